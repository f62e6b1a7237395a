namespace Kroxy.Rave;

/// <summary>The park's dance floor. A party lasts one song. If the game ends before that, the save still owes its price.</summary>
public sealed class KroxyParkCell_RaveParty : KroxyParkCell_CageSpecial, IOpensOneDay
{
    const string PP_VISITED = "RaveFloorVisited";

    public static QelEvent<KroxyParkCell_RaveParty> EventGotFocus, EventStartParty;
    public static QelEvent<KroxyParkCell_RaveParty, KroxyParkCellObject_Dj> EventDjPressed;

    /// <summary>True if the party ran to its end.</summary>
    public static QelEvent<KroxyParkCell_RaveParty, bool> EventStopParty;

    /// <summary>One for each week, in turn.</summary>
    public RavePartySettingsSO[] _RavePartySettings = [];

    public KroxyParkCellObject_Dj _DjBrunsel = null!;
    public KroxyParkCellObject_RaveSlot[] _Slots = [];
    public ObjectInOutGroup _AnimPoliceBlock = null!;
    public KroxyNavPoint_Switch _NavPointPartyEntrance = null!;
    public KroxyNavPoint_RaveParty _NavPointPartyScene = null!;

    /// <summary>Shown only during a party.</summary>
    public SceneObject[] _RaveObjects = [];

    public OpeningSeal _Seal = null!;

    /// <summary>Follow the tempo: a second of their clips is a beat.</summary>
    public ClipPlayer[] _RaveAnimations = [];

    /// <summary>The slots' clip for a thump on a loudspeaker.</summary>
    public string _AnimOnOfflineSfxPressed = "";

    RaveEffects? m_pEffects;
    double m_fStartTime;
    DateTime m_pToday;

    public RavePartySettingsSO SelectedRavePartySettings { get; private set; } = null!;
    public bool IsPartyActive { get; private set; }

    /// <summary>The lesson may wait for days until the DJ is back, but one look at the floor is enough.</summary>
    public OpeningSeal? Seal => Preferences.GetInt(PP_VISITED) == 0
        && ParkManager.GetTutorial(KroxyTutorialSO.eTutorialID.RaveParty).IsActive ? _Seal : null;

    /// <summary>The seconds of a beat: of the song, and of the lights and visitors.</summary>
    public float BMPDinoScale => 60 / SelectedRavePartySettings._BPM;
    public float BMPCellScale { get; private set; } = 1;

    public int NumDinosInSlots => _Slots.Count(slot => slot.HasDino);
    public bool HasSelectedAnyDino => NumDinosInSlots > 0;

    RaveEffects Effects => m_pEffects ??= new(Object);

    /// <summary>Beats a second.</summary>
    public float CalcDinoAnimationSpeed() => 1 / BMPDinoScale;

    /// <summary>Beats a second.</summary>
    public float CalcCellAnimationSpeed() => 1 / BMPCellScale;

    public override void Init(KroxyParkManager manager, GridPoint parkPosition, Vector2 position)
    {
        base.Init(manager, parkPosition, position);   // the DJ counts the weeks here
        PickSong();
        _DjBrunsel.EventButtonPressed.Listen(this, dj => EventDjPressed.FastInvoke(this, dj));
        DialogRaveParty.EventButtonPartyPressed.Listen(this, EvDialogButtonPartyPressed);
        DialogManager.EventDeviceButtonBackPressed.Listen(this, _ => EvEscape());
        KroxyParkManager.EventInitCompleted.Listen(this, _ => PayBackSong());
    }

    /// <summary>A Friday may have begun since the park was built.</summary>
    public override void CellOnBecameActive()
    {
        LookAtCalendar();
        base.CellOnBecameActive();
    }

    public override void CellOnGotFocus()
    {
        base.CellOnGotFocus();
        if (!KroxySpectatorManager.SpectatorMode) Preferences.SetInt(PP_VISITED, 1);
        EventGotFocus.FastInvoke(this);
    }

    // The party's routine would end with the cell's sleep, and leave the camera held.
    public override void CellOnBecameDisabled()
    {
        if (IsPartyActive)
        {
            StopParty(completed: false);
            PayBackSong();
        }
        base.CellOnBecameDisabled();
    }

    public void StartParty()
    {
        StopAllRoutines();
        ParkManager._ParkCamera.TurnTo(this);   // the DJ may have been asked from next door
        (m_fStartTime, BMPCellScale) = (Time.Game, BMPDinoScale);
        SetPartyActive(true);
        _DjBrunsel.PlayMusic(SelectedRavePartySettings._Song);
        foreach (var animation in _RaveAnimations) PlayOnBeat(animation, animation.DefaultClip!.Name, CalcCellAnimationSpeed());
        _NavPointPartyScene.StartParty(CalcCellAnimationSpeed(), NumDinosInSlots);
        StartRoutine(PlayGroups());
        StartRoutine(DelayStopDancing());
        EventStartParty.FastInvoke(this);
    }

    public void StopParty(bool completed)
    {
        if (!IsPartyActive) return;
        StopAllRoutines();
        SetPartyActive(false);
        _DjBrunsel.StopMusic();
        foreach (var slot in _Slots) slot.StopParty();
        foreach (var animation in _RaveAnimations)
        {
            animation.Rewind();
            animation.Stop();
        }
        Effects.Clear();
        _NavPointPartyScene.StopParty(completed);
        EventStopParty.FastInvoke(this, completed);
    }

    /// <summary>A thump on a loudspeaker makes one of the waiting dancers jump.</summary>
    public void OnPlaySfxOffline()
    {
        if (!IsPartyActive && HasSelectedAnyDino)
            Dice.Pick(Array.FindAll(_Slots, slot => slot.HasDino)).OnOffileSfxPressed(_AnimOnOfflineSfxPressed);
    }

    /// <summary>Joins a looping clip where it would be had it begun with the song.</summary>
    public void PlayOnBeat(ClipPlayer player, string clip, float speed)
    {
        player.Speed = speed;
        player.Play(clip);
        player.NormalizedTime = Maths.Repeat((float)(Time.Game - m_fStartTime) * speed / player.Current!.Length, 1);
    }

    /// <summary>The DJ also comes and goes before the player's eyes, but never in the middle of a song or of a talk.</summary>
    protected override void Tick()
    {
        if (m_pToday == TimeManager.WallClock.Date || IsPartyActive || DialogManager.singleton.NumOpenedDialogs > 0) return;
        LookAtCalendar();
        foreach (var slot in _Slots) slot.CellOnBecameActive();
    }

    void LookAtCalendar()
    {
        m_pToday = TimeManager.WallClock.Date;
        _DjBrunsel.LookAtCalendar();
        PickSong();
    }

    void PickSong()
    {
        SaveGame.File._RaveSettingsIndex %= _RavePartySettings.Length;
        SelectedRavePartySettings = _RavePartySettings[SaveGame.File._RaveSettingsIndex];
        _DjBrunsel.Init(this);
    }

    void EvDialogButtonPartyPressed(bool start)
    {
        if (start) StartParty();
        else EndSong(completed: false);
    }

    /// <summary>The song holds the park, and only the DJ ends it early.</summary>
    void EvEscape()
    {
        if (IsPartyActive) _DjBrunsel.OnClicked();
    }

    void SetPartyActive(bool active)
    {
        IsPartyActive = _NavPointPartyEntrance.SecondaryNavPointsActive = active;
        foreach (var thing in _RaveObjects) thing.SetActive(active);
        _AnimPoliceBlock.StartTransition(active);
        ParkManager.CameraMovementActive = !active;
    }

    IEnumerator<Wait> PlayGroups()
    {
        foreach (var (index, group) in SelectedRavePartySettings._Groups.Index())
        {
            if (index > 0) yield return Wait.Seconds(group._StartTime);
            foreach (var slot in _Slots) slot.StartGroup(group, turn: index > 0);
            Effects.Switch(group._CellFxOffTemplates, group._CellFxOnTemplates, oneOfEach: false);
            if (index > 0 && group._OverrideSceneBMP) SetCellBMP(group._OverrideSceneBMPValue);
        }
    }

    IEnumerator<Wait> DelayStopDancing()
    {
        yield return Wait.Seconds(SelectedRavePartySettings._Song.Length);
        EndSong(completed: true);
    }

    /// <summary>The player has had the song, or enough of it.</summary>
    void EndSong(bool completed)
    {
        SaveGame.File._RaveSongGems = 0;
        StopParty(completed);
        SaveGame.Save();
    }

    static void PayBackSong()
    {
        if (!KroxySpectatorManager.SpectatorMode) Price.PayBack(ref SaveGame.File._RaveSongGems);
    }

    void SetCellBMP(float beatsAMinute)
    {
        BMPCellScale = 60 / beatsAMinute;
        _NavPointPartyScene.EvCellBMPChanged(CalcCellAnimationSpeed());
        foreach (var animation in _RaveAnimations) PlayOnBeat(animation, animation.DefaultClip!.Name, CalcCellAnimationSpeed());
    }
}
