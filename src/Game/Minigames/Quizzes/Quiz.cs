namespace Kroxy.Minigames;

/// <summary>A stage with dinosaurs on it, played against a countdown.</summary>
public abstract class Quiz : Minigame
{
    public static QelEvent EventStarted;

    public GameplaySO _Gameplay = null!;
    public QuizBoard _Board = null!;

    /// <summary>Shows every dinosaur in its special colour.</summary>
    public bool _SpecialDinosActive;

    protected sealed override void Begin()
    {
        EventStarted.FastInvoke();
        StartRoutine(DelayStartSlots());
    }

    protected abstract IEnumerator<Wait> DelayStartSlots();
    protected abstract void EvMinigameTimeEnds();

    protected override void OnCreated()
    {
        base.OnCreated();
        _Timer.EventTimeEnd.Listen(this, EvMinigameTimeEnds);
    }

    /// <summary>No curtain opens, and no second is counted, before the dinosaurs can be seen.</summary>
    protected Wait UntilPainted()
    {
        var pictures = Pictures.Order(Object);
        return Wait.Until(() => pictures.IsReady);
    }
}
