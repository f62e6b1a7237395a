/*
 * Drives one incubator slot, where one of four state objects shows at a time. PutEgg chooses the
 * first state from the egg's progress, and UpdateDevice, polled by the page, moves a warming egg
 * on to ready. From there OnOpenEgg starts the hatchling's animation, at whose end
 * OnOpeningEggCompleted shows the open state and records it in the save. Nothing here clears the
 * egg or IsReady again, so a device keeps its egg for as long as it lives.
 */
namespace Kroxy.Hatchery;

/// <summary>The machine that warms one egg: empty, working, ready, or with the hatchling looking out.</summary>
public sealed class IncubatorDevice : Component
{
    const float DoorSeconds = 1.5f, StepSeconds = 0.1f;

    public static QelEvent<KroxyEggsManager.EggData> EventEggReadyPressed;
    public static QelEvent<IncubatorDevice> EventButtonSpeedUpPressed, EventOpenEggPressed;

    public GameplaySO _Gameplay = null!;
    public KroxyIncubatorPage _IncubationPage = null!;
    public Animator _Door = null!;
    public AudioClip? _SfxOpenDoor;
    public Transform _DropPoint = null!;
    public SceneObject _StateEmpty = null!, _StateIncubating = null!, _StateReady = null!, _StateReadyAndOpen = null!;
    public SceneObject _IncubatingRedDotLight = null!;
    public SpriteRenderer _IncubatingEggImage = null!;
    public Text _TimerText = null!;
    public PriceTag _SpeedUpPrice = null!;
    public ObjectInOutGroup _ButtonSpeedUpInOut = null!;
    public float _DelayShowSpeedUp = 2;

    /// <summary>Is told how far the egg has come, from 0 to 1.</summary>
    public CallList<float> _Progress = new();

    /// <summary>The ready egg and what comes out of it.</summary>
    public IncubatorHatchling _Hatchling = null!;

    /// <summary>
    /// The first flag refuses taps on the egg while the door swings open. The second holds the
    /// timer back until the door has shut on a new egg.
    /// </summary>
    bool m_bDoorIsOpening, m_bIsDoorClosed;

    public int Index { get; set; }
    public KroxyEggsManager.EggData? EggData { get; private set; }
    public bool IsOccupied => EggData is not null;
    public bool IsReady { get; private set; }
    /// <summary>
    /// Follows the time left, so it falls as the egg warms; without an egg it is the price of a
    /// zero time span.
    /// </summary>
    public int SpeedUpPrice => _Gameplay.MinutesToBills(EggData?.TimeSpanToComplete ?? default);

    /// <summary>An egg that lay here already when the screen opened needs no show.</summary>
    public void PutEgg(KroxyEggsManager.EggData egg, bool init)
    {
        EggData = egg;
        // May mark the record as special, so it has to run before IsSpecial is read for the
        // pictures below.
        FixFullCage(egg);
        var kind = egg.Kind ?? _Gameplay._Eggs[0];
        _IncubatingEggImage.Sprite = kind._EggIncubatorSprite;
        _Hatchling.Show(kind, _Gameplay.GetDino(egg.DinoID), egg.IsSpecial, egg.IsReadyAndOpen);

        if (!egg.IsReady) SetStateIncubating(init);
        else if (egg.IsReadyAndOpen) Finish(_StateReadyAndOpen);
        else SetStateReady();
    }

    public void ShowRedDotLight(bool visible) => _IncubatingRedDotLight.SetActive(visible);

    public void UpdateDevice()
    {
        // Once IsReady is set the polls do nothing, which keeps the ready event and the save below
        // from repeating every second.
        if (IsReady || EggData is not { } egg) return;
        if (egg.IsReady)
        {
            SetStateReady();
            egg.HatchAt(TimeManager.Now);
            SaveGame.Save();
        }
        else if (m_bIsDoorClosed) UpdateTimer(egg);
    }

    public void onSpeedUp()
    {
        if (IsOccupied && !IsReady) EventButtonSpeedUpPressed.FastInvoke(this);
    }

    public void SpeedUp()
    {
        // The page counts an egg when it is placed, so a count of 1 means that the player's first
        // egg is being sped up.
        if (SaveGame.File._IncubatedEggsNo == 1) SaveReports.Send("EggTutorial", new() { ["Result"] = "SpeedUP" });
        EggData?.SpeedUp();
        // Shows the new time, or the ready state, at once instead of at the page's next poll.
        UpdateDevice();
    }

    public void OnOpenEgg()
    {
        // A tap counts only on a whole egg behind a fully open door, and only once: IsOpening
        // stays true after the first.
        if (!_StateReady.IsActiveSelf || m_bDoorIsOpening || _Hatchling.IsOpening) return;
        _Hatchling.Open();
        EventOpenEggPressed.FastInvoke(this);
    }

    public void OnOpeningEggCompleted()
    {
        // SetStateReady has already been through Finish, so only the picture changes here. The
        // saved flag also keeps KroxyEggsManager.IsEggReady true until the egg is collected.
        ActivateState(_StateReadyAndOpen);
        EggData!.SaveData._ReadyAndOpen = true;
        SaveGame.Save();
    }

    /// <summary>A cage that has all its totems and every level has no use for another plain hatchling.</summary>
    void FixFullCage(KroxyEggsManager.EggData egg)
    {
        // A missing cage or an unknown species fails the match and leaves the flag as it was; it
        // is only ever raised here.
        if (SaveGame.File.getCage(egg.DinoID) is { _GoldsNo: >= SaveFile.cDinoCage.MaxGolds } cage
            && _Gameplay.GetDino(egg.DinoID) is { } species && cage.isFullHouse(species.NumLevels)) egg.SaveData._Special = true;
    }

    void SetStateIncubating(bool init)
    {
        ActivateState(_StateIncubating);
        _Door.SetBool("Occupied", true);
        // An egg found on opening the screen gets its timer at the next poll; a fresh one waits
        // until DelayClosedDor sets the flag.
        m_bIsDoorClosed = init;
        if (init) _Door.Play("Working");
        else StartRoutine(DelayClosedDor());
    }

    void SetStateReady()
    {
        // Must come first: a DelayClosedDor still under way would bring back the close button that
        // Finish hides, and stopping later would also end the door routine started below.
        StopAllRoutines();
        Finish(_StateReady);
        StartRoutine(DelayDoorOpening());
        EventEggReadyPressed.FastInvoke(EggData!);
    }

    /// <summary>The way out goes, so that the player collects before leaving.</summary>
    void Finish(SceneObject state)
    {
        IsReady = true;
        ActivateState(state);
        _Progress.Invoke(1);
        _IncubationPage._ButtonClose.SetActive(false);
    }

    void ActivateState(SceneObject state)
    {
        // Exactly one state object stays on, and the red light burns only with the incubating one.
        foreach (var each in (ReadOnlySpan<SceneObject>)[_StateEmpty, _StateIncubating, _StateReady, _StateReadyAndOpen])
            each.SetActive(each == state);
        ShowRedDotLight(state == _StateIncubating);
    }

    void UpdateTimer(KroxyEggsManager.EggData egg)
    {
        var left = egg.TimeSpanToComplete;
        _TimerText.Value = UtilTime.FormatClock((int)left.TotalSeconds);
        _SpeedUpPrice.Show(new(Gems: SpeedUpPrice));
        // With 600 seconds in all and 150 left this gives 1 - 0.25 = 0.75. An egg without a kind
        // divides by 1, so its progress stays at 0 until the last second.
        _Progress.Invoke(1 - Maths.Clamp01(egg.TimeSecondsToComplete / (egg.Kind?._IncubationTime ?? 1)));
    }

    /// <summary>
    /// Plays the closing for a new egg: after the default 2 seconds the timer is filled in, a step
    /// later it is shown, and after another step the speed-up button slides in. UpdateDevice runs
    /// before the text is enabled, so no stale time is seen. The close button returns at the end
    /// because the page's hint may have hidden it.
    /// </summary>
    IEnumerator<Wait> DelayClosedDor()
    {
        KroxySfxManager.PlayOnceSfx(_SfxOpenDoor);
        _ButtonSpeedUpInOut.SetStateOut();
        _TimerText.Enabled = false;
        yield return Wait.Seconds(_DelayShowSpeedUp);
        m_bIsDoorClosed = true;
        UpdateDevice();
        yield return Wait.Seconds(StepSeconds);
        _TimerText.Enabled = true;
        yield return Wait.Seconds(StepSeconds);
        _ButtonSpeedUpInOut.StartTransitionIn();
        _IncubationPage._ButtonClose.SetActive(true);
    }

    IEnumerator<Wait> DelayDoorOpening()
    {
        m_bDoorIsOpening = true;
        _Door.Play("Working");
        _Door.SetBool("Occupied", false);
        yield return Wait.Seconds(DoorSeconds);
        m_bDoorIsOpening = false;
    }
}
