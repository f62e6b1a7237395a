namespace Kroxy.Content;

/// <summary>The table of contents: makes every scene, template and settings asset known by its name.</summary>
public static class GameContent
{
    public static void Register()
    {
        SystemScene.Register();
        CommonScene.Register();
        ConsentScene.Register();
        LoaderScene.Register();
        SaveCompare.Register();
        SignIns.Register();
        Sounds.Register();
        CommonDialogs.Register();
        Effects.Register();
        Figures.Register();
        CageCells.Register();
        CageSigns.Register();
        CageDialogs.Register();
        DinoBoxes.Register();
        BuildingSite.Register();
        CageDinos.Register();
        ParkScene.Register();
        Wayside.Register();
        Screens.Register();
        SkeletalBench.Register();
        Gallery.Register();
        Ledger.Register();
        TopPanelBench.Register();
        SocketBench.Register();
    }
}
