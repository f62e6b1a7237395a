using static Kroxy.Framework.ContractSO.cReward;

namespace Kroxy.Coop;

/// <summary>One reward of the team's challenge: the stones that it takes, and the gems that it brings each member.</summary>
public sealed class ChallengeTaskItem : Component
{
    /// <summary>The reward has been taken, and is the player's to get.</summary>
    public QelEvent<ChallengeTaskItem> EventCollectedReward;

    /// <summary>The three looks. The one for a completed task has the button.</summary>
    public SceneObject _NotCompleted = null!, _Completed = null!, _Consumed = null!;

    public Text _DescriptionText = null!, _RewardValueText = null!;
    [LocalizationID] public string _LIDDescription = "";

    int m_TotalStones;

    public int Index { get; private set; }
    public ContractSO.cReward Task { get; private set; } = null!;

    public void Inject(ContractSO.cReward task, int index, int totalStones)
    {
        (Task, Index, m_TotalStones) = (task, index, totalStones);
        _DescriptionText.Value = LocalizationManager.singleton.Format(_LIDDescription, task._Goal);
        _RewardValueText.Value = $"{task._Reward}";
        UpdateStatus();
    }

    public void UpdateStatus()
    {
        var save = SaveGame.File;
        var status = save.StatusOfTier(Index);
        if (status is eStatus.not_completed && m_TotalStones >= Task._Goal)
            save.SetStatusOfTier(Index, (status = eStatus.completed).Value);
        _Consumed.SetActive(status is eStatus.consumed);
        _Completed.SetActive(status is eStatus.completed);
        _NotCompleted.SetActive(status is null or eStatus.not_completed);
    }

    public void onCollectButton()
    {
        if (SaveGame.File.StatusOfTier(Index) is not eStatus.completed) return;
        SaveGame.File.SetStatusOfTier(Index, eStatus.consumed);
        UpdateStatus();
        EventCollectedReward.FastInvoke(this);
    }
}
