/*
 * Defines the daily tasks and keeps track of the active one. Init takes the task's id and progress
 * from the save, and Save writes the progress back; in between, the count lives in the task's
 * _TaskVariable.
 */
namespace Kroxy.Goals;

/// <summary>A small daily task from the professor.</summary>
public sealed class MiniAchievementSO : Asset
{
    public enum eTaskType { none, DigStones, FindBones, DigExpeditions, DinoReconstruct, BuyDecorations, WinFight }

    public string _ID = "";
    public eTaskType _Type;
    public IntVariable _TaskVariable = new();
    public int _TaskQuantity;
    public string _Description = "";
    public int _UnlockXP;

    /// <summary>In gems.</summary>
    public int _Reward;
}

/// <summary>The professor's tasks, of which at most one is active.</summary>
public sealed class MiniAchievementsSO : Asset
{
    public MiniAchievementSO[] _MiniAchievements = [];

    public MiniAchievementSO? ActiveMiniAchievement { get; private set; }

    public MiniAchievementSO? GetTask(string? id) => Array.Find(_MiniAchievements, task => task._ID == id);

    public void Init(SaveFile save)
    {
        // An id that matches no task leaves none active, and DialogMiniAchievements then does not
        // open.
        ActiveMiniAchievement = GetTask(save._MiniAchievementID);
        ActiveMiniAchievement?._TaskVariable.SetValue(save._MiniAchievementVariableValue);
    }

    public void Save(SaveFile save)
    {
        // Without an active task the saved value stays untouched.
        if (ActiveMiniAchievement is { } task) save._MiniAchievementVariableValue = task._TaskVariable.Value;
    }
}
