namespace Kroxy.Content;

/// <summary>The dialogs that tell the player about a cage.</summary>
public static class CageDialogs
{
    public static void Register()
    {
        Dialogs.Register<DialogCageStats>(CageStatsLook.Build);
        Dialogs.Register<DialogDinoCard>(DinoCardLook.Build);
        Dialogs.Register<DialogGoldTotems>(GoldTotemsLook.Build);

        Dialogs.Sample<DialogCageStats>(DescribeSampleCage);
        Dialogs.Sample<DialogDinoCard>(card => card.InitDialog(Shared.Gameplay.GetDino(eDinoID.Dino2)!, levelIndex: 4));
        Dialogs.Sample<DialogGoldTotems>(totems => totems.Init(2, 7, Shared.Gameplay.GetDino(eDinoID.Dino2)));
    }

    /// <summary>With every kind of card, and an upgrade on offer.</summary>
    static void DescribeSampleCage(DialogCageStats dialog)
    {
        var park = new SamplePark(xp: 0, coins: 0, gems: 0);
        dialog.Describe(park.Save, park.Cage(eDinoID.Dino1, 1, 2, 2, 4), Shared.Gameplay.GetDino(eDinoID.Dino1)!);
    }
}
