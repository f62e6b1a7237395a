namespace Kroxy.Content;

/// <summary>The table of contents: makes every scene, template and settings asset known by its name.</summary>
public static class GameContent
{
    public static void Register()
    {
        RegisterStartUp();
        RegisterInterface();
        RegisterPark();
        RegisterDinos();
        RegisterMakersScenes();
    }

    static void RegisterStartUp()
    {
        SystemScene.Register();
        ConsentScene.Register();
        LoaderScene.Register();
        CommonScene.Register();
        Screens.Register();
    }

    static void RegisterInterface()
    {
        Sounds.Register();
        CommonDialogs.Register();
        SignIns.Register();
        SaveCompare.Register();
    }

    static void RegisterPark()
    {
        ParkScene.Register();
        Wayside.Register();
        Effects.Register();
    }

    static void RegisterDinos()
    {
        Figures.Register();
        CageDinos.Register();
        CageCells.Register();
        CageSigns.Register();
        CageDialogs.Register();
        BuildingSite.Register();
        DinoBoxes.Register();
    }

    static void RegisterMakersScenes()
    {
        Gallery.Register();
        Ledger.Register();
        SkeletalBench.Register();
        SocketBench.Register();
        TopPanelBench.Register();
    }
}
