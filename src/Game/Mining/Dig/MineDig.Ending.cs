namespace Kroxy.Mining;

// What becomes of a dig whose tools run out: the refill, the last look, and the way on.
public abstract partial class MineDig
{
    const float LongestLookAtMissed = 2.5f;

    Routine? m_pEnding;

    public void OfferRefill()
    {
        WasOffered = true;
        EventButtonBuyMoreShovelsPressed.FastInvoke(this);
    }

    public void GrantRefill()
    {
        m_pEnding?.Stop();
        IsDungeonCompleted = IsOverForGood = WasOffered = false;
        BoughtTools = true;
        Digger.Refill();
        _Grid._Gas.Resume();
        EventBoughtTools.FastInvoke(this);
    }

    public void WatchAd() => AdsManager.Watch(this, result =>
    {
        if (result != AdResult.Finished || !HasRefill) return;
        AdsManager.CustomAdEvent("RewardAd");
        GrantRefill();
    });

    /// <summary>What a dig that is broken off has missed shows itself first.</summary>
    public void DigAgain()
    {
        bool wasShown = IsOverForGood;
        m_pEnding?.Stop();
        _Finds.CollectFree();
        if (wasShown || _Finds.NumMissed == 0) ResetDungeon();
        else End(DelayResetDungeon());
    }

    public void Leave()
    {
        _Finds.CollectFree();
        DigBonesDispenser.Cleanup(Location);
        SaveGame.Save();
        StartRoutine(KroxyParkFader.GoAfterDialogs(this, Place.Park));
    }

    void End(IEnumerator<Wait> way)
    {
        m_pEnding?.Stop();
        m_pEnding = StartRoutine(way);
    }

    IEnumerator<Wait> DelayDungeonCompleted()
    {
        yield return Close();
        EventDungeonCompleted.FastInvoke(this);
    }

    IEnumerator<Wait> DelayResetDungeon()
    {
        BoughtTools = true;
        using (KroxyGameInput.Hold(this)) yield return Close();
        ResetDungeon();
    }

    /// <summary>Returns the time that the player gets to look at the ground.</summary>
    Wait Close()
    {
        (IsDungeonCompleted, IsOverForGood) = (true, !HasRefill);
        if (IsOverForGood) _Finds.ShowMissed();
        EventDungeonPreCompleted.FastInvoke(this);
        float forMissed = MathF.Min(LongestLookAtMissed, _ExtraDelayDungeonCompletedBonesNotCollected * _Finds.NumMissed);
        return Wait.UnscaledSeconds(_DelayDungeonCompleted + (BoughtTools ? forMissed : 0));
    }
}
