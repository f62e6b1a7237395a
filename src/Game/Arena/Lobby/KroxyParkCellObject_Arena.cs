namespace Kroxy.Arena;

/// <summary>The arena in the park: a ruin until the player has the XP, and crowned with a cup once every arena is won.</summary>
public sealed class KroxyParkCellObject_Arena : KroxyParkCellObject_UnlockablePlace
{
    public static QelEvent EventPressed, EventPressedLocked, EventDinoSelectorPressed;

    public SceneObject _RootCompleted = null!, _StateActiveAchiementIcon = null!;
    public Text _UnlockValue = null!;
    public CurrencyVariable _ArenaRank = null!;
    public ArenaBattleSettingsContainer _ArenaBattleSettingsContainer = null!;
    public Vector3Variable _ParkFaderCircleScreenPos = null!;
    public float _DelayShowMentor = 0.25f;

    /// <summary>Lets the new house spring up from the ruin.</summary>
    public ObjectInOutGroup _Rise = null!;

    public override bool IsUnlocked
    {
        get => SaveGame.IsSaveExists && SaveGame.File._ArenaUnlocked;
        set => _VariableUnlocked.Value = SaveGame.File._ArenaUnlocked = value;
    }

    KroxyTutorial_Arena Tutorial => (KroxyTutorial_Arena)_Tutorial;

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        KroxyTutorial_Arena.EventUnlockPlace.Listen(this, EvUnlockPlace);
        KroxyParkFader.EventFadeOutFromArenaToParkCompleted.Listen(this, _ => EvBackFromArena());
        AchievementSystem.EventParkInitCompleted.Listen(this, ShowGoalMarker);
        AchievementSystem.EventNewGroupAchievements.Listen(this, ShowGoalMarker);
        DialogAchievements.EventRewardClaimed.Listen(this, EvRewardClaimed);
    }

    public void OnPointerDown()
    {
        KroxyCameraPark.SetInitPos(Cell.ParkPosition);
        _ParkFaderCircleScreenPos.Value = ParkManager.ParkToScreenPoint(Transform.Position);
        EventPressed.FastInvoke();
    }

    public void OnPointerDownLocked() => EventPressedLocked.FastInvoke();
    public void OnPointerDownDinoSelector() => EventDinoSelectorPressed.FastInvoke();

    protected override void InitStateActive()
    {
        base.InitStateActive();
        var arenas = _ArenaBattleSettingsContainer;
        _RootCompleted.SetActive(arenas.GetNumArenasCompleted(_ArenaRank.RealValue) >= arenas.Count);
    }

    protected override void InitStateNotActive()
    {
        base.InitStateNotActive();
        _UnlockValue.Set(Tutorial._UnlockXP);
    }

    protected override void UnlockPlace()
    {
        base.UnlockPlace();
        _Rise.Replay();
    }

    // The mentor speaks instead of a spotlight: nobody has to fight at once.
    protected override void StartTutorial() { }

    protected override void FireEventUnlockCompleted() => StartRoutine(LetItBeSeen());

    IEnumerator<Wait> LetItBeSeen()
    {
        ShowGoalMarker(AchievementSystem.singleton);
        yield return TutorialSteps.Pause(_DelayShowMentor);
        Tutorial.EvUnlockCompleted();
    }

    void EvUnlockPlace()
    {
        if (IsUnlocked)
        {
            Tutorial.EvUnlockCompleted();
            return;
        }
        IsUnlocked = true;
        UnlockBuildingInPark();
    }

    void EvBackFromArena()
    {
        if (DialogSelectBattleArena.IsJustUnlocked) OnPointerDown();
    }

    void ShowGoalMarker(AchievementSystem goals) => _StateActiveAchiementIcon.SetActive(Active && goals.isArenaUsed());

    void EvRewardClaimed(AchievementSO goal)
    {
        if (goal._Type == AchievementSO.eType.Arena) _StateActiveAchiementIcon.SetActive(false);
    }
}

/// <summary>Tells whoever knocks at the ruin when the arena will open.</summary>
public sealed class DialogArenaLocked : TDialog
{
    public void Close() => HideDialog();

    public override void CloseDialog() => Close();
}
