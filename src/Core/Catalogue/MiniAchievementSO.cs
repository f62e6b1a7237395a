namespace Kroxy.Catalogue;

/// <summary>A small daily task from the professor.</summary>
public sealed class MiniAchievementSO : Asset
{
    public enum eTaskType { none, DigStones, FindBones, DigExpeditions, DinoReconstruct, BuyDecorations, WinFight }

    /// <summary>Raised once, by the step that reaches the quantity.</summary>
    public QelEvent<MiniAchievementSO> EventTaskCompleted;

    public string _ID = "";
    public eTaskType _Type;
    public Sprite _Icon = null!;
    public IntVariable _TaskVariable = new();
    public int _TaskQuantity;

    /// <summary>The id of a text in which "{0}" is the player's name.</summary>
    public string _Description = "";

    public int _UnlockXP;

    /// <summary>Whether the park has, today, what the task needs besides XP.</summary>
    public Func<bool> _CanBeDone = () => true;

    /// <summary>In gems.</summary>
    public int _Reward;

    /// <summary>Only the active task counts.</summary>
    public bool IsActive { get; set; }

    public int TaskValue => _TaskVariable.Value;
    public bool IsCompleted => TaskValue >= _TaskQuantity;

    public void Init(int value)
    {
        _TaskVariable.Value = value;
        IsActive = true;
    }

    /// <summary>The sign is ignored.</summary>
    public void Inc(int value)
    {
        if (!IsActive) return;
        bool wasCompleted = IsCompleted;
        _TaskVariable.Value += Math.Abs(value);
        if (!wasCompleted && IsCompleted) EventTaskCompleted.FastInvoke(this);
    }
}
