namespace Kroxy.Hatchery;

/// <summary>At the park's start and after every dig one dinosaur may get an egg, to lay in its cage.</summary>
public sealed class EggLaying : Component
{
    /// <summary>With more eggs than this in bag and incubator, none is laid.</summary>
    const int MostEggs = 2;

    public Template<KroxyParkCellObject_Egg> _EggTemplate = null!;

    /// <summary>From the draw until the egg is picked up.</summary>
    public bool IsEggAttachedToDino { get; private set; }

    KroxyParkManager Park => field ??= Object.Get<KroxyParkManager>()!;

    protected override void OnCreated()
    {
        KroxyParkManager.EventInitEggInCage.Listen(this, _ => InitEggInCage());
        KroxyParkFader.EventJourneyCovered.Listen(this, EvJourneyCovered);
        KroxyParkCageDino.EventEggLaid.Listen(this, SpawnEgg);
        KroxyEggsManager.EventCageEggCollected.Listen(this, (_, _) => IsEggAttachedToDino = false);
    }

    void EvJourneyCovered(Journey journey)
    {
        if (journey is (Place.DigSite, Place.Park)) InitEggInCage();
    }

    void InitEggInCage()
    {
        if (!SaveGame.File._IncubatorUnlocked || KroxyEggsManager.TotalNumEggs > MostEggs || IsEggAttachedToDino) return;
        var due = Park.GetAllCages().FindAll(cage => cage.CanPlaceEgg(SaveGame.File._GamesNoCounter));
        IsEggAttachedToDino = due.Count > 0 && Dice.Pick(due).AttachEggToDino();
    }

    /// <summary>In its own cage, even if the mother is on her way out.</summary>
    void SpawnEgg(KroxyParkCageDino mother)
    {
        var egg = _EggTemplate.Instantiate(mother.Cage._CageRoot.Object);
        egg.Transform.LocalPosition = mother.Cage.InSight(mother.LocalPosition);
        egg.Init(Park, mother.Cage);
        egg.Init(mother.DinoData);
    }
}
