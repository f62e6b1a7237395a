namespace Kroxy.DinoHome;

/// <summary>Whom the lair shows, as GUIDs: who lives in the cage, and who comes to the stage first.</summary>
public sealed record LairVisit(string[] Residents, string Guest)
{
    /// <summary>Without a guest the first resident comes to the stage.</summary>
    public LairVisit(KroxyParkCell_Cage cage, KroxyParkCageDino? guest)
        : this([.. cage.GetAllActiveDinos().Select(dino => dino.GUID)], guest?.GUID ?? "") { }
}
