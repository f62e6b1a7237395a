namespace Kroxy.Catalogue;

/// <summary>The professor's tasks, of which at most one is active.</summary>
public sealed class MiniAchievementsSO : Asset
{
    public static QelEvent<MiniAchievementsSO, MiniAchievementSO> EventMiniAchievementTaskCompleted;

    public MiniAchievementSO[] _MiniAchievements = [];

    public MiniAchievementSO? ActiveMiniAchievement { get; private set; }

    /// <summary>The player has done something that a task may ask for. It goes by kind, since each comes in two sizes.</summary>
    public static void Count(MiniAchievementSO.eTaskType deed, int times = 1)
    {
        if (!SaveGame.IsSingletonCreated) return;
        var values = SaveGame.singleton._Values;
        if (deed == MiniAchievementSO.eTaskType.DigStones) values._StonesNo.ApplyChange(Math.Abs(times));   // the team's count
        if (values._MiniAchievementsDatabase.ActiveMiniAchievement is { } task && task._Type == deed) task.Inc(times);
    }

    public MiniAchievementSO? GetTask(string? id) => Array.Find(_MiniAchievements, task => task._ID == id);

    /// <summary>A task by chance; null if the XP allows none that can be done.</summary>
    public MiniAchievementSO? RandomTask(int xp)
    {
        var allowed = Array.FindAll(_MiniAchievements, task => xp >= task._UnlockXP && task._CanBeDone());
        return allowed.Length > 0 ? Dice.Pick(allowed) : null;
    }

    public void Init(SaveFile save) => Activate(GetTask(save._MiniAchievementID), save._MiniAchievementVariableValue);

    /// <summary>Makes a task, or none, the active one and notes it in the live save; the caller saves.</summary>
    public void SelectActiveMiniAchievement(MiniAchievementSO? task, int value)
    {
        Activate(task, value);
        if (!SaveGame.IsSaveExists) return;
        SaveGame.File._MiniAchievementID = task?._ID ?? "";
        SaveGame.File._MiniAchievementVariableValue = task is null ? 0 : value;
    }

    public void Save(SaveFile save)
    {
        if (ActiveMiniAchievement is { } task) save._MiniAchievementVariableValue = task.TaskValue;
    }

    void Activate(MiniAchievementSO? task, int value)
    {
        ActiveMiniAchievement?.IsActive = false;
        ActiveMiniAchievement?.EventTaskCompleted -= EvMiniAchievementTaskCompleted;
        ActiveMiniAchievement = task;
        task?.Init(value);
        task?.EventTaskCompleted += EvMiniAchievementTaskCompleted;
    }

    void EvMiniAchievementTaskCompleted(MiniAchievementSO task)
    {
        EventMiniAchievementTaskCompleted.FastInvoke(this, task);
        SaveGame.Save();   // a dig may go on for long before it saves anything
    }
}
