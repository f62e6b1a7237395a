/*
 * Presents an OnlineResult: the outcome, the coins flying in and the rating counting to its new
 * value. InitDialog must come before ShowDialog, since the latter and the steps after it read
 * m_pResult. ShowDialog schedules the buttons and the reward, ShowBattleStatus starts the counter,
 * and Tick moves it. Both buttons end in Leave, which hands over the prize and raises the event of
 * the chosen way.
 */
namespace Kroxy.ArenaOnline;

/// <summary>Closes a battle against another player: won or lost, the coins, and the rating that counts up or down.</summary>
public sealed class DialogMultiplayerSummary : BattleSummary
{
    public static QelEvent EventBtnBackToSaurvalePressed, EventBtnFightAgainPressed, EventStartShowing, EventEndShowing;

    /// <summary>Why the battle ended early; empty if it did not.</summary>
    public Text _ExtraMessage = null!;
    public SceneObject _ExtraMessageRoot = null!;

    public ArenaReward _Reward = null!;

    /// <summary>Where the coins will lie, or what is said if there are none.</summary>
    public SceneObject _RewardTray = null!, _ForHonour = null!;

    public ClipPlayer _RewardJump = null!;
    public AudioClip? _SfxReward, _SfxRefreshExtraCoins;

    public ObjectInOutGroup _CurrentRatingRoot = null!, _DeltaRatingRoot = null!;
    public Text _CurrentRatingVal = null!, _DeltaRatingVal = null!;
    public Color _RatingColorWon = Color.White, _RatingColorLost = Color.White;

    /// <summary>Points a second.</summary>
    public float _RatingSpeed = 5;

    public ObjectInOutGroup _FaderButtonReturnToPark = null!, _FaderButtonFightAgain = null!;

    /// <summary>Seconds after the dialog begins to show; the last one after the coins.</summary>
    public float _DelayShowReward = 0.25f, _DelayStartRatingCounter = 0.1f, _DelayShowButtons = 3;
    public float _DelayRefresExtraCoins = 0.1f;

    OnlineResult m_pResult = null!;
    /// <summary>
    /// A fraction, because a frame moves it by less than a point; ShowRating rounds it.
    /// </summary>
    float m_fShownRating;
    bool m_bCounting;

    public void InitDialog(OnlineResult result)
    {
        InitOutcome(result.Won, _CurrentRatingRoot, _DeltaRatingRoot, _FaderButtonReturnToPark, _FaderButtonFightAgain);
        (m_pResult, m_fShownRating, m_bCounting) = (result, result.PrevRating, false);
        _ExtraMessage.Value = result.Message;
        _ExtraMessageRoot.SetActive(result.Message != "");
        _Reward.Init(ArenaReward.EType.COINS, null, result.Coins, Color.White);
        _Reward.Object.SetActive(false);
        _RewardTray.SetActive(!result.IsFriendly);
        _ForHonour.SetActive(result.IsFriendly);
        _DeltaRatingVal.Color = result.DeltaRating < 0 ? _RatingColorLost : _RatingColorWon;
        // Puts the old rating and the whole difference on the labels before anything is seen.
        ShowRating();
    }

    public override void ShowDialog()
    {
        // Raised ahead of the base call; ArenaFriendState freezes the friendly session on it.
        EventStartShowing.FastInvoke();
        base.ShowDialog();
        Later(_DelayShowButtons, _FaderButtonFightAgain.StartTransitionIn);
        Later(_DelayShowButtons, _FaderButtonReturnToPark.StartTransitionIn);
        // A friendly battle pays no coins, so the reward stays hidden as InitDialog left it.
        if (!m_pResult.IsFriendly) Later(_DelayShowReward, () => StartRoutine(ShowReward()));
    }

    public void EvBtnDigAgainPressed() => Leave(EventBtnFightAgainPressed);
    public void EvBtnBackToSaurvalePressed() => Leave(EventBtnBackToSaurvalePressed);

    public override void EvKeyBackPressed()
    {
        // The back key works only once the return button is there, so it cannot skip the wait for
        // the buttons.
        if (_FaderButtonReturnToPark.Object.IsActive) EvBtnBackToSaurvalePressed();
    }

    protected override void ShowBattleStatus()
    {
        if (m_pResult.IsFriendly) return;
        _CurrentRatingRoot.StartTransitionIn();
        // An unchanged rating is shown without a difference, and Tick stays idle.
        if (m_pResult.DeltaRating == 0) return;
        _DeltaRatingRoot.StartTransitionIn();
        Later(_DelayStartRatingCounter, () => m_bCounting = true);
    }

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        EventEndShowing.FastInvoke();
    }

    protected override void Tick()
    {
        if (!m_bCounting) return;
        m_fShownRating = Maths.MoveTowards(m_fShownRating, m_pResult.Rating, _RatingSpeed * Time.Delta);
        ShowRating();
        // Compares rounded values, so counting stops as soon as the label is right. From 1000 to
        // 1012 at 5 points a second that is after some 2.3 seconds, not 2.4.
        m_bCounting = Maths.Round(m_fShownRating) != m_pResult.Rating;
        if (!m_bCounting) _DeltaRatingRoot.StartTransitionOut();
    }

    void ShowRating()
    {
        // What is still to be counted, with its sign. From 1000 to 988, a shown 995.4 rounds to
        // 995, which leaves -7: the labels read 995 and -7.
        int left = m_pResult.Rating - Maths.Round(m_fShownRating);
        _CurrentRatingVal.SetGrouped(m_pResult.Rating - left);
        _DeltaRatingVal.Value = left == 0 ? "" : $"{(left < 0 ? '-' : '+')}{Math.Abs(left)}";
    }

    /// <summary>What the cards add comes in after it.</summary>
    IEnumerator<Wait> ShowReward()
    {
        _Reward.Object.SetActive(true);
        KroxySfxManager.PlayOnceSfx(_SfxReward);
        foreach (int extra in m_pResult.ExtraCoins)
        {
            // Unscaled time, so the coins keep coming even if the game's time is slowed or
            // stopped.
            yield return Wait.UnscaledSeconds(_DelayRefresExtraCoins);
            _Reward.NumItems += extra;
            _RewardJump.Play();
            KroxySfxManager.PlayOnceSfx(_SfxRefreshExtraCoins);
        }
    }

    void Leave(QelEvent way)
    {
        // A second press while the dialog is hiding must not collect the prize or raise the event
        // again.
        if (IsHiding) return;
        // Ends ShowReward if it is still adding coins.
        StopAllRoutines();
        ArenaPrize.Collect(from: Screen.PointOf(_Reward._Image.Object));
        if (!m_pResult.IsFriendly) DialogArenaSummary.EventCollectedReward.FastInvoke(_Reward.RewardType);
        way.FastInvoke();
        HideDialog();
    }
}
