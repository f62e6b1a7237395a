namespace Kroxy.Dinos;

/// <summary>How new dinosaurs come into a cage: out of its box, by delivery, or from a merge.</summary>
sealed class CageArrivals(KroxyParkCell_Cage cage)
{
    /// <summary>The pattern on which dinosaurs land who leave the box reaches so many points to each side.</summary>
    const int PatternReach = 4;

    const float LandingStep = 1.45f;

    /// <summary>Stands in a cage that was never opened, in place of its dinosaurs.</summary>
    public KroxyParkCellObject_CageDinoBox? Box { get; private set; }

    public void CreateDinoBox()
    {
        var park = cage.ParkManager;
        string path = cage.DinoData._LivesUnderwater ? park._CageDinoBoxTemplateWater : park._CageDinoBoxTemplate;
        Box = Resources.Load<Template>(path)!.Instantiate(cage._CageRoot.Object).Get<KroxyParkCellObject_CageDinoBox>()!;
        Box.Init(park, cage);
        Box.EventPressed += EvDinoBoxPressed;
    }

    /// <summary>The others make room for the newcomer. While the box is shut it joins those inside.</summary>
    public void Deliver(SaveFile.cZooDino record, Vector2? localPosition = null)
    {
        if (Box is not null)
        {
            Box.UpdateDinosNum(cage.SaveData._Dinos.Count);
            return;
        }
        if (cage.AddDino(record) is not { } dino) return;
        if (localPosition is { } place) dino.LocalPosition = place;
        dino.SetFirstDayInCage();
        cage._InfoBoard.EvNewDinoInCage();
        foreach (var other in OthersThan(dino)) other.EvNewDinoInCageFromReconstruction(IsUndiscovered(dino));
        Announce(dino);
    }

    public void AddDinoFromMerging(KroxyParkCell_Cage.MergeData merge)
    {
        var record = cage.SaveData.CreateCombinedDino(merge._Dino1.SaveData, merge._Dino1.Level + 1);
        if (cage.AddDino(record) is not { } dino) return;
        dino.Position = merge._Dino1.Position;
        dino.SetFirstDayInCage();
        record._FirstTime = false;
        foreach (var other in OthersThan(dino)) other.EvNewDinoInCageFromMerging(IsUndiscovered(dino));
        Announce(dino);
    }

    static List<Vector2> BoxPattern()
    {
        List<Vector2> points = [];
        for (int row = -PatternReach; row <= PatternReach; row++)
            for (int column = -PatternReach; column <= PatternReach; column++)
                points.Add(new(Dice.Range(0.04f, 0.07f) * column, Dice.Range(0.04f, 0.07f) * row));
        return points;
    }

    /// <summary>Spreads the newcomers in a zigzag, so that each can be seen and picked up.</summary>
    static Vector2 LandingPlace(int index, int count) =>
        new((index - (count - 1) / 2f) * LandingStep, index % 2 == 0 ? -LandingStep / 5 : LandingStep / 3);

    void EvDinoBoxPressed(KroxyParkCellObject_CageDinoBox box)
    {
        box.EventPressed -= EvDinoBoxPressed;
        Box = null;   // it bursts and goes by itself
        cage.SaveData._FirstTime = false;
        var points = BoxPattern();
        foreach (var record in cage.SaveData._Dinos)
            AddNewDinoFromBox(record, points.Count > 0 ? points.RemoveRandom() : default);
        SaveGame.Save();
        cage._InfoBoard.EvNewDinoInCage();
        KroxyParkCell_Cage.EventDinoBoxPressed.FastInvoke(cage);
    }

    void AddNewDinoFromBox(SaveFile.cZooDino record, Vector2 localPosition)
    {
        if (cage.AddDino(record) is not { } dino) return;
        dino.LocalPosition = localPosition;
        dino.SetOutOfBox(LandingPlace(cage.NumDinosActive - 1, cage.SaveData._Dinos.Count));
        Announce(dino);
    }

    void Announce(KroxyParkCageDino dino)
    {
        bool isDiscovery = IsUndiscovered(dino) || dino.IsSpecial;
        cage.NewDinoInCage = true;
        KroxyParkCell_Cage.EventNewDinoInCage.FastInvoke(cage, dino);
        if (!isDiscovery) return;
        SaveGame.File.DiscoverID(cage.DinoData._ID.ToString());
        SaveGame.File.DiscoverID(cage.DinoData.getFullID(dino.Level));
        cage.ParkManager._FXNewDinoConfetti.Instantiate(position: cage._CageRoot.Position);
        KroxyParkCell_Cage.EventNewDinoDiscovered.FastInvoke(cage, dino);
    }

    bool IsUndiscovered(KroxyParkCageDino dino) => !SaveGame.File.isDiscoveredID(cage.DinoData.getFullID(dino.Level));
    List<KroxyParkCageDino> OthersThan(KroxyParkCageDino dino) => cage.Residents.Active.FindAll(other => other != dino);
}
