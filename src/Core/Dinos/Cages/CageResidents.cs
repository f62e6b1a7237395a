/*
 * Saved records become dinosaur objects here, and lists keep track of where each one is. Add hooks
 * a dinosaur's events to the cage and enters it as active; Remove undoes both. Training moves are
 * made directly, while the move between Active and Disabled follows from the dinosaur's own state
 * event. WithBoost overlaps the other lists, so a boosted dinosaur is in two at once.
 */
namespace Kroxy.Dinos;

/// <summary>The live dinosaurs of a cage, by where they are: present, at training, or lent out and hidden.</summary>
sealed class CageResidents(KroxyParkCell_Cage cage)
{
    /// <summary>At load the dinosaurs stand on a grid that divides the walking area into so many steps each way.</summary>
    const int GridSteps = 10;

    int m_nLastNumber;

    public List<KroxyParkCageDino> Active { get; } = [];
    public List<KroxyParkCageDino> Training { get; } = [];
    public List<KroxyParkCageDino> Disabled { get; } = [];

    /// <summary>The dinosaurs whose training boost runs, wherever they are.</summary>
    public List<KroxyParkCageDino> WithBoost { get; } = [];

    /// <summary>
    /// The lists are not touched here; EvDinoActiveStateChanged sorts the dinosaur by its IsActive
    /// flag.
    /// </summary>
    public static void SetPresent(KroxyParkCageDino? dino, bool present)
    {
        if (dino is null) return;
        dino.Object.SetActive(present);
        dino.IsActive = present;
    }

    public void InitDinos()
    {
        foreach (var record in cage.SaveData._Dinos)
        {
            if (Add(record) is not { } dino) continue;
            // Draws of 3 and 7 give the fractions 0.3 and 0.7 of the area; starting at 1 keeps the
            // figures off the edge at 0.
            Vector2 steps = new(Dice.Range(1, GridSteps), Dice.Range(1, GridSteps));
            dino.InitCageLocalPosition(cage.WalkingArea.At(steps / GridSteps));
            // Add has just put the dinosaur into Active, and this moves it on, so the order
            // matters.
            if (!string.IsNullOrEmpty(record._TrainingCompletedDate)) SendToTraining(dino);
            cage.NewDinoInCage |= record._FirstTime;
        }
    }

    public KroxyParkCageDino? Add(SaveFile.cZooDino record)
    {
        if (cage.DinoData.KroxyDinoGfxTemplate is not { } template) return null;
        var dino = template.Instantiate(cage._CageRoot.Object, name: $"Resident{++m_nLastNumber}").Get<KroxyParkCageDino>()!;
        dino.Init(cage.ParkManager, cage);
        // A record that yields no dinosaur is given up before any list or event knows the object;
        // the record itself stays in the save.
        if (!dino.InitDino(record))
        {
            dino.Object.Destroy();
            return null;
        }
        Add(dino);
        return dino;
    }

    public void Add(KroxyParkCageDino dino)
    {
        dino.EventGrabbed += cage.Grabs.EvDinoGrabbed;
        dino.EventDroppedOverDinoLair += EvDinoDroppedOverDinoLair;
        dino.EventActiveStateChanged += EvDinoActiveStateChanged;
        Active.Include(dino);
        if (dino.IsBoostActive) WithBoost.Include(dino);
    }

    public void Remove(KroxyParkCageDino dino, bool destroy)
    {
        cage.Grabs.Forget(dino);
        dino.EventGrabbed -= cage.Grabs.EvDinoGrabbed;
        dino.EventDroppedOverDinoLair -= EvDinoDroppedOverDinoLair;
        dino.EventActiveStateChanged -= EvDinoActiveStateChanged;
        // Removing an entry that is not there does nothing, so the caller need not know whether
        // the dinosaur was present or lent out.
        Active.Remove(dino);
        Disabled.Remove(dino);
        WithBoost.Remove(dino);
        if (destroy) dino.Object.Destroy();
    }

    public void SendToTraining(KroxyParkCageDino? dino)
    {
        if (dino is null) return;
        dino.Object.SetActive(false);
        // IsActive keeps its value, unlike in SetPresent, since training has a list of its own.
        Move(dino, Active, Training);
    }

    public void ReturnFromTraining(SaveFile.cZooDino record, bool boosted)
    {
        if (Training.WithRecord(record) is not { } dino) return;
        if (boosted)
        {
            dino.IsBoostActive = true;
            WithBoost.Include(dino);
        }
        Move(dino, Training, Active);
        dino.ActivateDinoToIdleState();
    }

    public void ReviewBoosts()
    {
        // FindAll returns a new list, which lets the loop remove from WithBoost; looping over
        // WithBoost itself would throw at the next step.
        foreach (var dino in WithBoost.FindAll(dino => string.IsNullOrEmpty(dino.SaveData._TrainingBoostActiveDate)))
        {
            dino.IsBoostActive = false;
            WithBoost.Remove(dino);
        }
    }

    public int CountActive(Predicate<KroxyParkCageDino> counts)
    {
        int count = 0;
        foreach (var dino in Active)
            if (counts(dino)) count++;
        return count;
    }

    /// <summary>
    /// Null if no other dinosaur is present; of two equally near, the earlier in the list wins.
    /// </summary>
    public KroxyParkCageDino? Nearest(KroxyParkCageDino to)
    {
        KroxyParkCageDino? nearest = null;
        foreach (var dino in Active)
            if (dino != to && (nearest is null || dino.DistanceTo(to) < nearest.DistanceTo(to))) nearest = dino;
        return nearest;
    }

    static void Move(KroxyParkCageDino dino, List<KroxyParkCageDino> from, List<KroxyParkCageDino> to)
    {
        from.Remove(dino);
        to.Include(dino);
    }

    void EvDinoDroppedOverDinoLair(KroxyParkCageDino dino) => KroxyParkCell_Cage.EventButtonLairPressed.FastInvoke(cage, dino);

    /// <summary>
    /// Include refuses duplicates, so a repeated event for the same state changes nothing. A loop
    /// over Active must not set this off, as the list would change under it.
    /// </summary>
    void EvDinoActiveStateChanged(KroxyParkCageDino dino)
    {
        if (dino.IsActive) Move(dino, Disabled, Active);
        else Move(dino, Active, Disabled);
    }
}
