namespace Kroxy.Minigames;

/// <summary>A small game on a screen of its own: a start button, a clock, and a prize at the end.</summary>
public abstract class Minigame : Component
{
    public QuizClock _Timer = null!;
    public ObjectInOutGroup _ButtonStart = null!;
    public Rewards _Prizes = null!;
    public ParticleSystem _Confetti = null!;
    public AudioClip _SfxSuccess = null!;

    /// <summary>What the last game has paid. It is in the save already.</summary>
    public List<Reward> Haul { get; private set; } = [];

    /// <summary>No game is on, and the start button shows.</summary>
    public bool IsReady
    {
        get;
        protected set => _ButtonStart.StartTransition(field = value);
    }

    public virtual void OnButtonStartPressed()
    {
        if (!IsReady) return;
        IsReady = false;
        Begin();
    }

    protected abstract void Begin();

    /// <summary>The player is on the way back to the park.</summary>
    protected virtual void Abandon()
    {
        StopAllRoutines();
        _Timer.Enabled = false;
    }

    protected override void OnCreated()
    {
        SceneManagementExtension.LoadCommonScenes();
        DialogExpeditionSummary.EventBtnClosePressed.Listen(this, () => IsReady = true);
        KroxyParkFader.EventJourneyBegan.Listen(this, EvJourneyBegan);
    }

    protected override void OnStarted() => StartRoutine(OfferStart());

    /// <summary>With a prize, the start button waits until that has been shown.</summary>
    protected void Pay(ExpeditionSO? prize)
    {
        Haul = prize is null ? [] : _Prizes.Grant(prize);
        if (prize is not null) Celebrate();
        IsReady = Haul.Count == 0;
    }

    protected void Celebrate()
    {
        _Confetti.Play();
        KroxySfxManager.PlayOnceSfx(_SfxSuccess);
    }

    IEnumerator<Wait> OfferStart()
    {
        yield return KroxyParkFader.Arrival;
        IsReady = true;
    }

    void EvJourneyBegan(Journey journey)
    {
        if (journey.To != journey.From) Abandon();
    }
}
