namespace Kroxy.DigMap;

/// <summary>
/// A mine, which opens later than its area. Its count of visits is its state: 0 never opened, 1 opened, more seen open.
/// </summary>
public sealed class KroxyDigSiteSelector_LocationSpecial : KroxyDigSiteSelector_LocationPaid
{
    public static QelEvent<KroxyDigSiteSelector_LocationSpecial> EventPressed;

    public Text _RequiredXP = null!;

    /// <summary>Takes the lock away, and ends with a call of <see cref="Unlock"/>.</summary>
    public Clip _HideClip = null!;

    bool m_bAwaitsDialog;

    public override bool IsJustUnlocked => LocationArea.IsAvailable && IsUnlocked && NumLocationVisited == 0;

    public override void Init(KroxyDigSiteSelector_LocationArea area, LocationSO location)
    {
        base.Init(area, location);
        _RequiredXP.Set(location._UnlockXP);
        if (IsJustUnlocked) CallAfter(area.DigSiteSelector._DelayUnlockLocation, () => _Animation.Play(_HideClip));
        else if (area.IsAvailable && !IsUnlocked) _XPNo.EventRealValueChanged.Listen(this, EvNumXPChanged);
    }

    /// <summary>When its area opens before it, it only comes into view: its own day is still to come.</summary>
    public override void Unlock()
    {
        if (!IsUnlocked)
        {
            Init(LocationArea, Location);
            return;
        }
        CountVisit();
        base.Unlock();
    }

    public override void OnPointerClick()
    {
        if (PayForDig()) Descend();
    }

    protected override void InitUnlocked()
    {
        InitPrice();
        IsNewLocation = NumLocationVisited == 1;
        if (!IsNewLocation) return;
        CountVisit();
        SaveGame.File.UnlockLocation(Location._ID);
    }

    void Descend()
    {
        CountVisit();
        KroxyCameraPark.SetInitPos(CameraErrands.Garage);
        EventPressed.FastInvoke(this);
    }

    void EvNumXPChanged(CurrencyVariable xp)
    {
        if (IsUnlocked && !m_bAwaitsDialog) StartRoutine(OpenAfterDialog());
    }

    IEnumerator<Wait> OpenAfterDialog()
    {
        m_bAwaitsDialog = true;
        yield return DialogManager.EventDialogEndHiding.Next();
        Unlock();
    }
}
