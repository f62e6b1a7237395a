namespace Kroxy.Content;

/// <summary>Cages and those who live in them.</summary>
public sealed class DinosContent : RoomContent
{
    public override Component Routes => new DinosRoutes();

    public override void Register()
    {
        Economy.Finish<KroxyCageCommonSettingsSO>(cages =>
            (cages._SfxNewTotemInCage, cages._ReleaseTemplate) = ("sfx/ui/unlock", Airship.Template));
        Figures.Register();
        CageDinos.Register();
        CageCells.Register();
        CageSigns.Register();
        CageDialogs.Register();
        BuildingSite.Register();
        DinoBoxes.Register();
    }

    public static void Bestiary(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.DinoBestiary, "buildings;bestiary", plot, scale: 0.66f);
}
