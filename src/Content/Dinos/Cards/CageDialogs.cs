namespace Kroxy.Content;

/// <summary>The dialogs that tell the player about a cage.</summary>
public static class CageDialogs
{
    public static void Register()
    {
        Dialogs.Register<DialogCageStats>(CageStatsLook.Build);
        Dialogs.Register<DialogDinoCard>(DinoCardLook.Build);
        Dialogs.Register<DialogGoldTotems>(GoldTotemsLook.Build);
    }
}
