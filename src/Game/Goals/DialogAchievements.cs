namespace Kroxy.Goals;

/// <summary>The four goals of the current group. When the last reward is claimed, the cards turn over to the next four.</summary>
public sealed class DialogAchievements : TDialog
{
    public static QelEvent EventLevelUp, EventButtonClosePressed;
    public static QelEvent<AchievementSO> EventRewardClaimed;

    public CurrencyVariable _XPNo = null!;
    public AchievementsSO _AchievementsContainer = null!;
    public Template<AchievementItem> _ItemTemplate = null!;
    public SceneObject _ItemsRoot = null!;
    public float _DelayBtwItems = 0.4f, _DelayShowItems = 0.4f;

    readonly List<AchievementItem> m_vSlots = [];
    AchievementSO?[] m_vNewSortedAchievements = [];
    int m_nSwitchIndex, m_SelectedGroupID;

    /// <summary>A group that the player has not come to yet keeps its goals to itself.</summary>
    AchievementSO?[] Places =>
        AchievementSystem.SelectedGroupID >= m_SelectedGroupID ? _AchievementsContainer.PlacesOf(m_SelectedGroupID) : [];

    public void InitDialog()
    {
        // The dialog also opens away from the park, where a full bar would otherwise wait for the way home.
        AchievementSystem.singleton.DetectNewAchievements();
        m_SelectedGroupID = Math.Clamp(AchievementSystem.SelectedGroupID, 1, _AchievementsContainer.GetMaxGroup() + 1);
        Init(sequence: false);
    }

    /// <summary>Lays the cards out anew: all at once, or one by one.</summary>
    public void Init(bool sequence)
    {
        foreach (var item in m_vSlots) Destroy(item.Object);
        m_vSlots.Clear();
        foreach (var goal in Places.OfType<AchievementSO>())
        {
            var item = _ItemTemplate.Instantiate(_ItemsRoot, name: $"Goal{goal._GroupIndex + 1}");
            item.Init(goal);
            item.EventClaimedReward += EvAchievementClaimedReward;
            item.EventSwitchToNewAchievementCompleted += _ => SwitchItem(m_nSwitchIndex + 1);
            m_vSlots.Add(item);
            item.Object.SetActive(!sequence);
            if (sequence) CallAfter(_DelayBtwItems * m_vSlots.Count, () => item.Object.SetActive(true));
        }
    }

    public void Close()
    {
        HideDialog();
        EventButtonClosePressed.FastInvoke();
    }

    public void onBackButton() => Close();
    public override void CloseDialog() => Close();

    public int CheckGroupAchievemetsLeft() => _AchievementsContainer._Achievements.Count(goal =>
        goal._GroupID == AchievementSystem.SelectedGroupID && !SaveGame.File.isAchievementCompleted(goal._ID));

    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        base.EvEndHiding(group);
        if (m_vSlots.Count > 0 && _XPNo.RealValue > SaveGame.File._ProcessedXPNum) EventLevelUp.FastInvoke();
    }

    void EvAchievementClaimedReward(AchievementItem item)
    {
        EventRewardClaimed.FastInvoke(item.AttachedAchievement!);
        if (CheckGroupAchievemetsLeft() == 0)
        {
            AchievementSystem.singleton.MoveToNextGroupAchievements();
            AchievementSystem.singleton.DetectNewAchievements();   // now, since the dialog may be closed before its cards turn
            CallAfter(_DelayShowItems, InitNewAchievements);
        }
        SaveGame.Save();
    }

    void InitNewAchievements()
    {
        m_SelectedGroupID = AchievementSystem.SelectedGroupID;
        m_vNewSortedAchievements = Places;
        SwitchItem(0);
    }

    void SwitchItem(int index)
    {
        m_nSwitchIndex = index;
        if (index < m_vSlots.Count) m_vSlots[index].SwitchToNewAchievement(m_vNewSortedAchievements.ElementAtOrDefault(index));
    }
}
