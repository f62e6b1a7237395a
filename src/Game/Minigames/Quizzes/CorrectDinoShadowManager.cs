/*
 * Plays one round over a fixed cast. DelayStartSlots fills the slots, plays the intro and asks for
 * the first species; EvSlotPressed then leads to the next question, to failure or to Succeed. Both
 * endings go through CloseStage before they raise their event. The buttons of the dialogs that
 * follow bring the game on: OfferRetry shows the start button again, and LeaveWithCoins returns to
 * the park.
 */
namespace Kroxy.Minigames;

/// <summary>The shadow quiz: find every species that is named among the shadows. One mistake, and the game is lost.</summary>
public sealed class CorrectDinoShadowManager : Quiz
{
    public static QelEvent<CorrectDinoShadowManager> EventMinigameCompleted, EventMinigameFailed;

    public CorrectDinoShadowStageSlot[] _Slots = [];
    public ShadowIntro _Intro = null!;
    public float _MaxTime = 30;

    /// <summary>A shadow takes so many seconds at most to its new place, and runs so many units a second at least.</summary>
    public float _MaxShuffleTime = 1.5f, _MinShuffleSpeed = 5;

    /// <summary>Seconds before the cast is drawn, after a right answer, and after a wrong one.</summary>
    public float _IntroDelayShowFullDino = 0.25f, _DelaySelectNextDino = 0.25f, _DelayMinigameFailed = 0.5f;

    public ZooEventsSO _EventData = null!;
    public CurrencyVariable _CoinsNo = null!;

    /// <summary>He ducks away during a game.</summary>
    public ObjectInOutGroup _PorofessorButton = null!;

    public SceneObject _ButtonBack = null!;
    public string _LIDProfessor = "", _LIDNobodyDiscovered = "";

    /// <summary>
    /// The species not yet asked for. A right answer that finds it empty wins the game.
    /// </summary>
    readonly List<DinosaurSO> m_vSelectedDinos = [];
    List<(DinosaurSO Species, int Level)> m_vAllPlayerDinos = [];

    /// <summary>The species to find now.</summary>
    public DinosaurSO? SelectedDino { get; private set; }

    public int RewardCoins => _EventData.CoinsReward;

    public void OnButtonProfessorPressed() => DialogManager.ShowMentor(_LIDProfessor);

    public override void OnButtonStartPressed()
    {
        // The base method is not called here, so IsReady stays true and the button can be pressed
        // again.
        if (m_vAllPlayerDinos.Count == 0) DialogManager.ShowMentor(_LIDNobodyDiscovered);
        else base.OnButtonStartPressed();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        // Without a save the list stays empty, and the start button leads only to the mentor.
        if (SaveGame.IsSaveExists) m_vAllPlayerDinos = ShadowCast.Discovered(_Gameplay, SaveGame.File);
        foreach (var slot in _Slots) slot.EventPressed.Listen(this, EvSlotPressed);
        DialogMinigameShadowsFailed.EventButtonClosePressed.Listen(this, () => StartRoutine(OfferRetry()));
        DialogMinigameShadowsCompleted.EventButtonCollectPressed.Listen(this, () => StartRoutine(LeaveWithCoins()));
    }

    protected override IEnumerator<Wait> DelayStartSlots()
    {
        _PorofessorButton.StartTransitionOut();
        _Board.Ask("ID_QUIZ_SHADOW_REMEMBER");
        yield return Wait.Seconds(_IntroDelayShowFullDino);
        InitSlots();
        yield return UntilPainted();
        yield return Wait.For(_Intro.Play());
        // Set only after the intro, so that memorising costs no time. It leaves the clock disabled
        // until AwaitAnswer starts it.
        _Timer.Set(_MaxTime);
        SelectNewDinoToPress();
    }

    /// <summary>
    /// Serves a wrong answer as well, which calls it from EvSlotPressed after a short delay.
    /// </summary>
    protected override void EvMinigameTimeEnds()
    {
        CloseStage();
        EventMinigameFailed.FastInvoke(this);
    }

    void InitSlots()
    {
        foreach (var (slot, (species, level)) in _Slots.Zip(ShadowCast.Draw(m_vAllPlayerDinos, _Slots.Length)))
            slot.SetDino(species, level, _SpecialDinosActive);
        // A lost game can leave species that were not asked for, so the list is rebuilt from the
        // slots, after they have been filled.
        m_vSelectedDinos.Clear();
        m_vSelectedDinos.AddRange(_Slots.Select(slot => slot.SelectedDinoData!));
    }

    void SelectNewDinoToPress()
    {
        // Taking the species out keeps it from being drawn again: a cast of three gives three
        // questions, with 2, 1 and 0 left after each draw. The list must not be empty here.
        SelectedDino = m_vSelectedDinos.RemoveRandom();
        _Board.Ask("ID_QUIZ_SELECT", SelectedDino.GetLocalizedName());
        foreach (var slot in _Slots) slot.Expect(SelectedDino);
        AwaitAnswer(true);
    }

    /// <summary>
    /// Clock and slots switch together, so time passes only while an answer can be given.
    /// </summary>
    void AwaitAnswer(bool on)
    {
        _Timer.Enabled = on;
        foreach (var slot in _Slots) slot.Interactable = on;
    }

    void EvSlotPressed(QuizStageSlot slot)
    {
        bool right = slot.SelectedDinoData == SelectedDino;
        // Comes before the delays below, so that no second tap can start another routine while one
        // is waiting.
        AwaitAnswer(false);
        slot.Judge(right);
        if (!right) StartRoutine(After(_DelayMinigameFailed, EvMinigameTimeEnds));
        else if (m_vSelectedDinos.Count > 0) StartRoutine(After(_DelaySelectNextDino, SelectNewDinoToPress));
        else Succeed();
    }

    void Succeed()
    {
        // The coins are earned and saved before the event opens the dialog, which therefore only
        // has to show them. Pay is not used, so Haul and IsReady stay as they are.
        _CoinsNo.Earn(RewardCoins);
        SaveGame.Save();
        Celebrate();
        foreach (var slot in _Slots) slot.Act("happy");
        CloseStage();
        EventMinigameCompleted.FastInvoke(this);
    }

    void CloseStage()
    {
        (SelectedDino, _Timer.Enabled) = (null, false);
        _PorofessorButton.StartTransitionIn();
        _Timer._InOut.StartTransitionOut();
        _Board.ShowRules();
        foreach (var slot in _Slots) slot.Close();
    }

    IEnumerator<Wait> OfferRetry()
    {
        // Offers the start button only after a dialog has finished hiding.
        yield return DialogManager.EventDialogEndHiding.Next();
        IsReady = true;
    }

    IEnumerator<Wait> LeaveWithCoins()
    {
        // There is no yield in this method, so the button vanishes at the call itself, before the
        // returned routine takes its first step.
        _ButtonBack.SetActive(false);
        return KroxyParkFader.GoAfterDialogs(this, Place.Park, paid: RewardCoins > 0);
    }

    static IEnumerator<Wait> After(float seconds, Action next)
    {
        yield return Wait.Seconds(seconds);
        next();
    }
}
