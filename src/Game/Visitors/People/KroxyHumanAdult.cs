namespace Kroxy.Visitors;

/// <summary>The ordinary visitor, alone or with children.</summary>
public class KroxyHumanAdult : KroxyHuman
{
    public override void Init(KroxyParkManager parkManager, KroxyHumanManager humanManager)
    {
        base.Init(parkManager, humanManager);
        if (!_Settings.HasChilds) return;
        foreach (var child in _Settings.InstantiateChilds(Object.Parent)) AddChild(child);
    }

    /// <summary>The very first dinosaur of a new park draws no crowd.</summary>
    public override void EvNewDinoDiscovered(KroxyParkCell_Cage cage, KroxyParkCageDino dino)
    {
        if (cage is not { ParkPosition.X: 1, ActiveDinos: [] or [{ Level: < 2 }] }) base.EvNewDinoDiscovered(cage, dino);
    }

    /// <summary>Who has seen it all goes home.</summary>
    public override void ProcessNavPoint(KroxyNavPoint_DeadEnd point)
    {
        base.ProcessNavPoint(point);
        if (IsVisible) this.PlayMoodSad();
        TimeCreate -= _Settings._MinTimeInParkToExit;
    }
}
