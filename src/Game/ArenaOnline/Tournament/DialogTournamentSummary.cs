/*
 * Shows the outcome of a tournament battle and leads on from it. InitDialog must run before
 * ShowDialog, which picks one of three ways after a delay: the reward of a completed run, the
 * button for the next battle, or EndRun after a loss. EndRun either opens the way to the park or
 * raises EventLastChance, and DialogTournamentLastChance answers with a purchase or a
 * cancellation. A collected reward passes through CollectCrown, and the button to the park comes
 * only after DialogTournamentReward has closed.
 */
namespace Kroxy.ArenaOnline;

/// <summary>
/// Closes a battle of a tournament. A win leads to the next battle or, after the last one, to crown and reward; a loss ends the
/// run, unless it was the last battle and is bought back.
/// </summary>
public sealed class DialogTournamentSummary : BattleSummary
{
    public static QelEvent EventLastChance, EventBtnBackToSaurvalePressed, EventBtnFightAgainPressed;
    public static QelEvent EventButtonCollectPressed, EventPlayerCrownEndFlying, EventEndShowing;

    public SceneObject _RootArenaCompleted = null!;
    public ArenaNetworkDlgSummaryTournamentProgress _ArenaProgress = null!;

    /// <summary>Why the battle ended early; if it did not, what a win or a loss means.</summary>
    public Text _ExtraMessage = null!;
    public string _LIDWon = "", _LIDLost = "";

    public ObjectInOutGroup _FaderButtonReturnToPark = null!, _FaderButtonFightAgain = null!, _FaderButtonCollect = null!;
    public ObjectInOutGroup _FaderReward = null!;
    public SceneObject _RewardNotCollected = null!, _RewardCollected = null!;

    /// <summary>The crown of a completed run, and where the player's crowns are counted on the screen.</summary>
    public SceneObject _Crown = null!;
    public Vector3Variable _PlayerCrownPosition = null!;
    public SceneObject _CrownFX = null!;
    public float _SecondsOfFlight = 0.7f;
    public AudioClip? _SfxCrown;

    public BoolVariable _PurchasedLastChanse = null!;
    public TournamentPrizes _Prizes = null!;

    /// <summary>Seconds after the dialog begins to show.</summary>
    public float _DelayShowReward = 0.25f, _DelayShowButtonReturnToParkLost = 3, _DelayShowButtonFightAgainWon = 3;

    public float _DelayToCollectRewards = 0.1f, _DelayShowButtonReturnToParkCollect = 0.5f;
    public float _DelayLastChancePurchasedShow = 0.5f, _DelayLastChancePurchasedHide = 1;

    ArenaNetworkManager m_pArenaManager = null!;
    /// <summary>
    /// Keeps the reward from being collected twice, since the button can still be active while it
    /// fades out.
    /// </summary>
    bool m_bCollected;

    bool IsArenaCompleted => Won && m_pArenaManager.IsTournamentCompleted;

    /// <summary>The last battle of the run has just been lost, for the first time in this visit.</summary>
    bool IsLastChanceActive => !_PurchasedLastChanse.Value && WonBefore + 1 == m_pArenaManager._NumTournamentBattles;

    /// <summary>
    /// The wins before this battle, which is also the index of this battle's crown. For a run of
    /// three, a loss with 2 here was the last battle, as 2 + 1 = 3.
    /// </summary>
    int WonBefore => m_pArenaManager.PrevNumTournamentsBattlesWon;

    public void InitDialog(ArenaNetworkManager arena, bool won)
    {
        InitOutcome(won, _FaderButtonReturnToPark, _FaderButtonFightAgain, _FaderButtonCollect, _FaderReward);
        // Has to be set before the lines below, as WonBefore, IsArenaCompleted and
        // IsLastChanceActive all read it.
        m_pArenaManager = arena;
        // The row starts as it was before the battle; ShowBattleStatus then changes the crown of
        // this one.
        _ArenaProgress.Init(WonBefore);
        _ExtraMessage.Object.SetActive(!IsArenaCompleted);
        _ExtraMessage.Value = arena.SummaryExtraMessage;
        // A loss that can still be bought back is not explained yet; EvLastChanceCancelled does
        // that if the offer is turned down.
        if (won || !IsLastChanceActive) Explain(won ? _LIDWon : _LIDLost);
        _RootArenaCompleted.SetActive(IsArenaCompleted);
    }

    public override void ShowDialog()
    {
        base.ShowDialog();
        if (IsArenaCompleted) Later(_DelayShowReward, ShowReward);
        else if (Won) Later(_DelayShowButtonFightAgainWon, _FaderButtonFightAgain.StartTransitionIn);
        else Later(_DelayShowButtonReturnToParkLost, EndRun);
    }

    /// <summary>
    /// Also the end of a bought last chance. The save is written before the event, so it already
    /// holds the current state when listeners begin the next battle.
    /// </summary>
    public void EvBtnDigAgainPressed()
    {
        SaveGame.Save();
        EventBtnFightAgainPressed.FastInvoke();
        HideDialog();
    }

    public void EvBtnBackToSaurvalePressed()
    {
        EventBtnBackToSaurvalePressed.FastInvoke();
        HideDialog();
    }

    public void EvButtonCollectPressed()
    {
        if (m_bCollected) return;
        m_bCollected = true;
        QelAnalytics.Custom("Tournament.Completed.Collect");
        _FaderButtonCollect.StartTransitionOut();
        _RewardNotCollected.SetActive(false);
        _RewardCollected.SetActive(true);
        StartRoutine(CollectCrown());
    }

    /// <summary>
    /// The back key stands for the button that is active, the one to the park first. While neither
    /// of these two is, as after a win in mid-run, it does nothing.
    /// </summary>
    public override void EvKeyBackPressed()
    {
        if (_FaderButtonReturnToPark.Object.IsActive) EvBtnBackToSaurvalePressed();
        else if (_FaderButtonCollect.Object.IsActive) EvButtonCollectPressed();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        DialogTournamentLastChance.EventPurchasedLastChance.Listen(this, () => StartRoutine(FightLastBattleAgain()));
        DialogTournamentLastChance.EventCancellLastChance.Listen(this, EvLastChanceCancelled);
        DialogTournamentReward.EventBtnClosePressed.Listen(this,
            () => Later(_DelayShowButtonReturnToParkCollect, _FaderButtonReturnToPark.StartTransitionIn));
    }

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        EventEndShowing.FastInvoke();
    }

    protected override void ShowBattleStatus()
    {
        if (Won) _ArenaProgress.ShowBattleJustCompleted(WonBefore);
        else _ArenaProgress.ShowBattleJustLost(WonBefore);
    }

    /// <summary>
    /// Fills the text only if it is empty, so the arena's reason for an early end is kept.
    /// </summary>
    void Explain(string textId)
    {
        if (_ExtraMessage.Value == "") _ExtraMessage.Value = LocalizationManager.singleton[textId];
    }

    /// <summary>
    /// Only reveals the reward; it is paid at the end of CollectCrown.
    /// </summary>
    void ShowReward()
    {
        QelAnalytics.Custom("Tournament.Completed");
        KroxySfxManager.PlayOnceSfx(_SfxCrown);
        _FaderReward.StartTransitionIn();
        _FaderButtonCollect.StartTransitionIn();
    }

    void EndRun()
    {
        // Asked again here, when the delay is over. After a last chance has been bought, the
        // variable is true and a second loss goes straight to the park button.
        if (!IsLastChanceActive)
        {
            _FaderButtonReturnToPark.StartTransitionIn();
            return;
        }
        _ArenaProgress.ShowLastChance();
        EventLastChance.FastInvoke();
    }

    void EvLastChanceCancelled()
    {
        _ArenaProgress.StopLastChanceBounce();
        Explain(_LIDLost);
        _FaderButtonReturnToPark.StartTransitionIn();
    }

    IEnumerator<Wait> FightLastBattleAgain()
    {
        // Input is held until the purchase has been shown, so no key or tap can leave the dialog
        // meanwhile; it is released before the next battle is asked for.
        using (KroxyGameInput.Hold(this))
        {
            _ArenaProgress.StopLastChanceBounce();
            // The offer still covers the crowns. Its Decide sends the purchase before it starts
            // hiding, so this event is yet to come.
            yield return DialogTournamentLastChance.EventEndHiding.Next();
            yield return Wait.Seconds(_DelayLastChancePurchasedShow);
            _ArenaProgress.PlayLastChancePurchased();
            yield return Wait.Seconds(_DelayLastChancePurchasedHide);
        }
        // Takes the run back to before the lost battle: with 2 wins before it, the count is 2
        // again and the third battle is fought once more.
        m_pArenaManager.NumTournamentsBattlesWon = WonBefore;
        EvBtnDigAgainPressed();
    }

    IEnumerator<Wait> CollectCrown()
    {
        _CrownFX.SetActive(true);
        _Crown.Sorting = new(SortingLayers.HUDAboveDialogs);   // the counter to which it flies lies there
        // Written by ArenaNetworkBattlePanelUI_Player at EventEndShowing, and read once here, so
        // the target stays fixed during the flight.
        var counter = _PlayerCrownPosition.Value;
        yield return Wait.For(Easing.TweenPosition(_Crown.Transform, counter, _SecondsOfFlight, Easing.EaseType.SineInOut));
        _Crown.SetActive(false);
        // The player's panel raises its crown count on this event, so it must not come before the
        // crown has arrived.
        EventPlayerCrownEndFlying.FastInvoke();
        yield return Wait.Seconds(_DelayToCollectRewards);
        EventButtonCollectPressed.FastInvoke();
        // Pays only what the save still owes. If the player leaves before this line, the debt
        // stays in the save and TournamentDebts pays it in the park.
        _Prizes.Pay();
    }
}
