namespace Kroxy.Hatchery;

/// <summary>At the park's start and after every dig one dinosaur may get an egg, to lay in its cage.</summary>
public sealed class EggLaying : Component
{
    /// <summary>With more eggs than this in bag and incubator, none is laid.</summary>
    const int MostEggs = 2;

    /// <summary>The place in its cage, in parts of that, at which an egg is found again: hardly anybody stands before it.</summary>
    static readonly Vector2 InFront = new(0.5f, 0.2f);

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
        if (IsEggAttachedToDino) return;
        var cages = Park.GetAllCages();
        if (cages.Find(static cage => !string.IsNullOrEmpty(cage.SaveData._LaidEgg)) is { } nest)
        {
            IsEggAttachedToDino = true;
            PutEgg(nest, nest.WalkingArea.At(InFront));
            return;
        }
        if (!SaveGame.File._IncubatorUnlocked || KroxyEggsManager.TotalNumEggs > MostEggs) return;
        var due = cages.FindAll(cage => cage.CanPlaceEgg(SaveGame.File._GamesNoCounter));
        if (due.Count == 0) return;
        IsEggAttachedToDino = (due.Find(static cage => cage.OwesEgg) ?? Dice.Pick(due)).AttachEggToDino();
        if (IsEggAttachedToDino) SaveGame.Save();
    }

    /// <summary>In its own cage, even if the mother is on her way out.</summary>
    void SpawnEgg(KroxyParkCageDino mother)
    {
        PutEgg(mother.Cage, mother.LocalPosition);
        SaveGame.Save();
    }

    void PutEgg(KroxyParkCell_Cage cage, Vector2 localPosition)
    {
        var egg = _EggTemplate.Instantiate(cage._CageRoot.Object);
        egg.Transform.LocalPosition = cage.InSight(localPosition);
        egg.Init(Park, cage);
        egg.Init(cage.DinoData);
    }
}
