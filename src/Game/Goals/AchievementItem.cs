/*
 * Fills a goal's card from three sources: the goal's own asset, the progress that
 * AchievementSystem measures, and the reached and completed flags in the save. Init chooses
 * between a real goal, a placeholder and an empty card, and InitAchievement writes the real one. A
 * claim pays the reward, marks the goal in the save and then raises EventClaimedReward. To change
 * goals, SwitchToNewAchievement stores the next one and starts a clip, whose two callbacks refill
 * the card and report the end.
 */
namespace Kroxy.Goals;

/// <summary>The card of one goal: how far it has come, its reward to claim, or the mark that it is done.</summary>
public sealed class AchievementItem : Component
{
    /// <summary>How much of the bar shows even at the very beginning.</summary>
    const float LeastFill = 0.05f;

    public QelEvent<AchievementItem> EventClaimedReward, EventSwitchToNewAchievementCompleted;

    public ConfigColors _Colors = null!;
    public CurrencyVariable _CoinsNo = null!, _GemsNo = null!, _XPNo = null!;
    public SceneObject _AchievementRoot = null!, _CommingSoonRoot = null!;

    /// <summary>One of the three shows at a time.</summary>
    public SceneObject _OpenRoot = null!, _ClaimRewardRoot = null!, _CompletedRoot = null!;

    public SceneObject _RewardRoot = null!;
    public SceneObject _GemsRoot = null!;
    public Text _StarsValueText = null!, _GemsValueText = null!;
    public Text _HeaderText = null!, _DescriptionText = null!, _RewardValueText = null!, _ProgressValueText = null!;
    public Image _ProgressBar = null!, _BkgImage = null!, _RewardImage = null!;
    public Image _TypeImage = null!, _SpeciesImage = null!, _CommingSoonTypeImage = null!;
    public Sprite _CoinSprite = null!, _BillSprite = null!;
    public AudioClip? _SfxClaim, _SfxSwitch;

    /// <summary>Calls <see cref="OnAnimSwitchAchievement"/> when the card is edge on, and the other one at its end.</summary>
    public ClipPlayer _AnimSwitchToNewAnim = null!;

    AchievementSO? m_pNewAchievement;

    public AchievementSO? AttachedAchievement { get; private set; }

    public void Init(AchievementSO? goal)
    {
        // A null goal fails this pattern too, and since the placeholder needs a goal, both roots
        // are then hidden.
        bool isReal = goal is { _Type: not AchievementSO.eType.CommingSoon };
        _AchievementRoot.SetActive(isReal);
        _CommingSoonRoot.SetActive(goal is not null && !isReal);
        if (isReal) InitAchievement(goal!);
        else _CommingSoonTypeImage.Sprite = goal?._TypeSprite;
    }

    public void onClaimRewardButton()
    {
        if (AttachedAchievement is not { } goal || !SaveGame.File.isAchievementReadyToConsume(goal._ID)) return;
        var purse = Screen.PointOf(_RewardImage.Object);
        if (goal._CoinsReward > 0) _CoinsNo.Give(goal._CoinsReward, purse);
        if (goal._BillsReward > 0) _GemsNo.Give(goal._BillsReward, purse);
        _XPNo.Give(goal._XPReward, Screen.PointOf(Object));
        // Comes before ShowState and the event, because both depend on it: ShowState reads the
        // completed flag from the save, and DialogAchievements counts the goals still uncompleted
        // when it hears of the claim.
        SaveGame.File.AchievementConsume(goal._ID);
        ShowState(goal);
        KroxySfxManager.PlayOnceSfx(_SfxClaim);
        EventClaimedReward.FastInvoke(this);
    }

    /// <summary>Without a goal, the card turns over to nothing.</summary>
    public void SwitchToNewAchievement(AchievementSO? goal)
    {
        // Kept aside until the clip calls OnAnimSwitchAchievement, so the old goal stays readable
        // during the first half of the turn.
        m_pNewAchievement = goal;
        KroxySfxManager.PlayOnceSfx(_SfxSwitch);
        _AnimSwitchToNewAnim.Play();
    }

    public void OnAnimSwitchAchievement() => Init(m_pNewAchievement);
    public void OnAnimSwitchAchievementCompleted() => EventSwitchToNewAchievementCompleted.FastInvoke(this);

    void InitAchievement(AchievementSO goal)
    {
        var texts = LocalizationManager.singleton;
        AttachedAchievement = goal;
        _HeaderText.Value = texts[goal._Header];
        _DescriptionText.Value = texts.Format(goal._Description, goal._DescriptionValue, goal._Dino?.GetLocalizedName());
        _BkgImage.Color = _Colors.FindAchievementTypeColor(goal._Type);
        _SpeciesImage.Sprite = goal._Dino?._StickerIcon;

        // The first merge counts from one dinosaur to two, and would look half done before it has begun.
        int start = goal._Type == AchievementSO.eType.FirstCombine ? 1 : 0;
        // Only the progress is wanted here. Whether the goal counts as reached is read from the
        // save in ShowState.
        AchievementSystem.singleton.DetectAchievement(goal, out int value);
        // For a first merge with a target of 2, a value of 1 reads 0/1 and a value of 2 reads 1/1.
        _ProgressValueText.Value = $"{value - start}/{goal._DescriptionValue - start}";
        // With a start of 0 and a target of 20, a value of 5 fills 0.25 of the bar, while 0 still
        // shows 0.05.
        _ProgressBar.Fill = MathF.Max(LeastFill, Maths.InverseLerp(start, goal._DescriptionValue, value));

        // Coins take the main place. A goal with 100 coins and 5 gems shows 100 here and the 5 in
        // _GemsRoot; one with 5 gems alone shows them here and hides _GemsRoot.
        _RewardImage.Sprite = goal._CoinsReward > 0 ? _CoinSprite : _BillSprite;
        _RewardValueText.SetGrouped(goal._CoinsReward > 0 ? goal._CoinsReward : goal._BillsReward);
        _StarsValueText.Set(goal._XPReward);
        _GemsValueText.Set(goal._BillsReward);
        _GemsRoot.SetActive(goal is { _CoinsReward: > 0, _BillsReward: > 0 });
        ShowState(goal);
    }

    void ShowState(AchievementSO goal)
    {
        // Reached but not done offers the claim. The three roots exclude each other as long as a
        // completed goal also counts as unlocked in the save.
        bool reached = SaveGame.File.isAchievementUnlocked(goal._ID), done = SaveGame.File.isAchievementCompleted(goal._ID);
        _TypeImage.Sprite = reached ? goal._TypeSpriteReached : goal._TypeSprite;
        _OpenRoot.SetActive(!reached);
        _ClaimRewardRoot.SetActive(reached && !done);
        _CompletedRoot.SetActive(done);
        _RewardRoot.SetActive(!done);
    }
}
