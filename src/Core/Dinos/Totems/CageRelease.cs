namespace Kroxy.Dinos;

/// <summary>
/// A dinosaur of the top level leaves for gems and a totem. As in a merge, the save changes only at the end and all at
/// once: a game that ends while it is carried away still has it.
/// </summary>
sealed class CageRelease(KroxyParkCell_Cage cage)
{
    DinoSellSequence? m_pSequence;
    IDisposable? m_pInputHold;

    /// <summary>The totems' stand, from the first totem on.</summary>
    public KroxyParkCellObject_CageTotems? Stand { get; private set; }

    KroxyParkManager Park => cage.ParkManager;
    bool HasAllTotems => cage.NumTotems >= SaveFile.cDinoCage.MaxGolds;

    public void InitTotems() => Stand = KroxyParkCellObject_CageTotems.PutUp(cage);

    public void Begin()
    {
        if (m_pInputHold is not null || HasAllTotems || Choose() is not { } dino) return;
        m_pInputHold = KroxyGameInput.Hold(cage);
        m_pSequence = cage._CommonSettings._ReleaseTemplate!.Instantiate(cage.Object);

        dino.EvReleaseDinoBegin();
        cage.RemoveDino(dino, destroy: false);   // or a show or a zoo event could still call it away
        dino.Position = m_pSequence.Transform.Position - new Vector2(0, dino.SpriteBounds.Bottom);
        dino.Figure._Decorations.ReturnAllDecorations(cage._DressRoom.Transform);
        m_pSequence.Run(dino.Object, () => Complete(dino));
    }

    public void Skip() => m_pSequence?.Finish();

    /// <summary>A special dinosaur never goes: it has taken dozens of special hatchlings.</summary>
    KroxyParkCageDino? Choose()
    {
        var top = cage.Residents.Active.FindAll(dino => dino.Level == cage.DinoData.NumLevels && !dino.IsSpecial);
        return top.Count > 0 ? Dice.Pick(top) : null;
    }

    void Complete(KroxyParkCageDino dino)
    {
        m_pSequence = null;
        SaveGame.DressRoomFile.ReleaseDinoItems(dino.GUID);
        SaveGame.SaveDressRoom();
        cage.SaveData.RemoveDino(dino.SaveData);
        dino.Object.Destroy();

        Park._GemsNo.Earn(Park._Gameplay._SellDinoReward);
        AddTotem();
        SaveGame.Save();
        SaveGame.RecalcParkIncome();
        SaveGame.RecalcTotemsPerks();

        cage._InfoBoard.EvReleasedDino();
        KroxyParkCell_Cage.EventDinoReleased.FastInvoke(cage);
    }

    void AddTotem()
    {
        cage.SaveData._GoldsNo++;
        if (Stand is null) InitTotems();
        else Stand.Fill();

        Stand!.Totems[^1].Add(new KroxyAnimationHandler { _DestroyAnimationOnCompleted = true })
            .AddAnimation(Park._UnlockClip, OnUnlockCompleted);
        Park._FXNewDino.Instantiate(cage.Object, Stand.Totems[^1].Transform.Position);
        KroxySfxManager.PlayOnceSfx(cage._CommonSettings._SfxNewTotemInCage);
    }

    void OnUnlockCompleted(KroxyAnimationHandler totem)
    {
        var point = Park.ParkToScreenPoint(totem.Transform.Position);
        Park._GemsNo.Fly(Park._Gameplay._SellDinoReward, point);
        m_pInputHold?.Dispose();
        m_pInputHold = null;
        KroxyParkCell_Cage.EventNewTotemInCage.FastInvoke(cage);
    }
}
