/*
 * Shows the result of a battle against the computer in timed stages, and pays the prize when the
 * player leaves. InitDialog must come before ShowDialog, since it stops what an earlier showing
 * left scheduled, hides rewards and buttons, and stores the result that the later stages read.
 * Both ways out go through CollectRewards before they raise their event and hide the dialog.
 */
namespace Kroxy.Arena;

/// <summary>Closes a battle against the computer: won or lost, the crowns, the reward. Either button collects it.</summary>
public sealed class DialogArenaSummary : BattleSummary
{
    /// <summary>Back to the park; tells whether the battle was won.</summary>
    public static QelEvent<bool> EventBtnBackToSaurvalePressed;

    public static QelEvent EventBtnFightAgainPressed, EventShowedReward;
    public static QelEvent<ArenaReward.EType> EventCollectedReward;

    public SceneObject _RootArenaCompleted = null!;
    public ArenaDlgSummaryProgress _ArenaProgress = null!;
    public ArenaReward _RewardCoins = null!, _RewardGems = null!;

    /// <summary>A completed arena has only the button that collects; otherwise there are the other two.</summary>
    public ObjectInOutGroup _FaderButtonReturnToPark = null!, _FaderButtonFightAgain = null!, _FaderButtonCollect = null!;

    public float _DelayShowReward = 0.25f, _DelayShowButtonsWon = 3, _DelayShowButtonsLost = 3;

    public AudioSource _SfxReward = null!;
    public RangedFloat _MinMaxSlotsShowPitch = new(1, 1.2f);

    ArenaResult m_pResult;

    ArenaReward Reward => m_pResult.IsArenaCompleted ? _RewardGems : _RewardCoins;

    public void InitDialog(ArenaResult result)
    {
        InitOutcome(result.Won, _FaderButtonReturnToPark, _FaderButtonFightAgain, _FaderButtonCollect);
        m_pResult = result;
        _ArenaProgress.Init(result);
        _RootArenaCompleted.SetActive(result.IsArenaCompleted);
        // Null keeps the picture each reward already has. Coins and gems exclude each other: the
        // win that completes the arena has 0 coins, any other result 0 gems.
        _RewardCoins.Init(ArenaReward.EType.COINS, null, result.Coins, Color.White);
        _RewardGems.Init(ArenaReward.EType.GEMS, null, result.Gems, Color.White);
        _RewardCoins.Object.SetActive(false);
        _RewardGems.Object.SetActive(false);
    }

    public override void ShowDialog()
    {
        base.ShowDialog();
        if (Won) Later(_DelayShowReward, ShowReward);
        // Each delay counts from this call, not from the stage before: by default the reward comes
        // after 0.25 seconds and the buttons after 3.
        Later(Won ? _DelayShowButtonsWon : _DelayShowButtonsLost, ShowButtons);
    }

    public void EvBtnFightAgainPressed()
    {
        CollectRewards();
        EventBtnFightAgainPressed.FastInvoke();
        HideDialog();
    }

    public void EvBtnBackToSaurvalePressed()
    {
        CollectRewards();
        EventBtnBackToSaurvalePressed.FastInvoke(Won);
        HideDialog();
    }

    public override void EvKeyBackPressed()
    {
        // The button for another fight needs no test, as it comes and goes together with the one
        // for the park.
        if (_FaderButtonReturnToPark.Object.IsActive || _FaderButtonCollect.Object.IsActive) EvBtnBackToSaurvalePressed();
    }

    protected override void ShowBattleStatus()
    {
        if (Won) _ArenaProgress.ShowBattleJustCompleted();
        else _ArenaProgress.ShowBattleJustLost();
    }

    void CollectRewards()
    {
        if (!Won) return;
        // The amount comes from the save, not from the numbers shown, and Collect empties it, so a
        // second press pays nothing more.
        ArenaPrize.Collect(from: Screen.PointOf(Reward._Image.Object));
        EventCollectedReward.FastInvoke(Reward.RewardType);
    }

    void ShowReward()
    {
        EventShowedReward.FastInvoke();
        Reward.Object.SetActive(true);
        _SfxReward.Pitch = _MinMaxSlotsShowPitch.GetRangeRandom();
        _SfxReward.Play();
    }

    void ShowButtons()
    {
        _FaderButtonCollect.StartTransition(m_pResult.IsArenaCompleted);
        _FaderButtonReturnToPark.StartTransition(!m_pResult.IsArenaCompleted);
        _FaderButtonFightAgain.StartTransition(!m_pResult.IsArenaCompleted);
    }
}
