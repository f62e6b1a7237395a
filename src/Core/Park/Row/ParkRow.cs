namespace Kroxy.Park;

/// <summary>
/// Lays out the row: the scene's own cells, the cages in the order of the save, a special cell after every few, and at
/// the end the two moving cells, rave party and empty plot, which step aside for each new species.
/// </summary>
sealed class ParkRow(KroxyParkManager park)
{
    KroxyParkCell? m_pCageRavePartyCell;
    KroxyParkCell m_pCageEmptyCell = null!;

    public void InitCells()
    {
        foreach (var (cell, position) in park._CellsOnAwake)
        {
            park.PlaceCell(cell, position);
            park.AddCell(cell, position, isNew: false);
        }
        GridPoint next = new(1);
        foreach (var (index, (id, record)) in SaveGame.File._Cages.Index())
        {
            if (park._Gameplay.GetDino(id) is { } species) CreateCellCage(species, ref next, record, isNew: false);
            if ((index + 1) % park._SpecialCageQueue == 0) CreateCageSpecial(ref next, isNew: false);
        }
        int xp = KroxySpectatorManager.SpectatorMode ? SaveGame.File._XPNum : park._XPNo.RealValue;   // the counter is the guest's
        if (xp >= park._Gameplay._RavePartyUnlockLevel) CreateCellRaveParty(ref next);
        CreateCellEmpty(next);
    }

    /// <summary>The cage, or its building site while the builders are at work.</summary>
    public void CreateCellCage(DinosaurSO species, ref GridPoint position, SaveFile.cDinoCage record, bool isNew)
    {
        if (record.isUnderConstruction())
            park.AddCageUnderConstruction(CreateSite(species, position, record), position, isNew);
        else
        {
            var cage = Create<KroxyParkCell_Cage>(species._KroxyCageTemplate!, position);
            cage.InitCage(species, record);
            park.AddCage(cage, position, isNew);
        }
        position = position.Beside(1);
    }

    /// <summary>Makes room at the end of the row and drops a building site there.</summary>
    public KroxyParkCell_CageUnderConstruction Extend(DinosaurSO species, SaveFile.cDinoCage record)
    {
        var position = (m_pCageRavePartyCell ?? m_pCageEmptyCell).ParkPosition;
        KroxyParkCell[] moving = m_pCageRavePartyCell is { } rave ? [rave, m_pCageEmptyCell] : [m_pCageEmptyCell];
        var site = CreateSite(species, position, record);
        site.DropCage();
        RemoveMovingCells(moving);
        park.AddCageUnderConstruction(site, position, isNew: true);

        var next = position.Beside(1);
        if (park.NumSpecialCages < (park.NumCages + park.NumCagesUnderConstruction) / park._SpecialCageQueue)
            CreateCageSpecial(ref next, isNew: true);
        MoveMovingCells(moving, next);
        return site;
    }

    KroxyParkCell_CageUnderConstruction CreateSite(DinosaurSO species, GridPoint position, SaveFile.cDinoCage record)
    {
        var site = Create<KroxyParkCell_CageUnderConstruction>(park.CageUndeConstraction, position);
        site.InitCage(species, record);
        return site;
    }

    void CreateCageSpecial(ref GridPoint position, bool isNew)
    {
        if (park._SpecialCagesSettings[park.NumSpecialCages]?._CageSpecialTemplate is not { } template) return;
        if (isNew) SaveGame.File._OpenAtVisit[template.Name] = 0;   // it calls the player from now on
        park.AddSpecialCage(Create<KroxyParkCell_CageSpecial>(template, position), position, isNew);
        position = position.Beside(1);
    }

    void CreateCellRaveParty(ref GridPoint position)
    {
        m_pCageRavePartyCell = Create<KroxyParkCell>(park._CellRaveParty, position);
        park.AddCell(m_pCageRavePartyCell, position, isNew: false);
        position = position.Beside(1);
    }

    // Until there is a first dinosaur, the plot only keeps the place for its cage: the camera cannot go there.
    void CreateCellEmpty(GridPoint position)
    {
        m_pCageEmptyCell = Create<KroxyParkCell>(park._EmptyCell, position);
        if (SaveGame.File.HasBegun()) park.AddCell(m_pCageEmptyCell, position, isNew: false);
    }

    void RemoveMovingCells(KroxyParkCell[] moving)
    {
        foreach (var cell in moving)
        {
            cell.CellOnLostFocus();
            park.RemoveCell(cell);
        }
    }

    void MoveMovingCells(KroxyParkCell[] moving, GridPoint position)
    {
        foreach (var cell in moving)
        {
            cell.MoveCell(position, park.CalcGlobalPosition(position, cell._CellSize));
            park.AddCell(cell, position, isNew: true);
            position = position.Beside(1);
        }
    }

    T Create<T>(Template template, GridPoint position) where T : KroxyParkCell
    {
        var cell = template.Instantiate(park.Object, name: template.Name).Get<T>()!;
        park.PlaceCell(cell, position);
        return cell;
    }
}
