namespace Kroxy.Arena;

/// <summary>
/// A house of battles. Its lesson opens it, and the mentor speaks instead of a spotlight: nobody has to fight at once.
/// </summary>
public abstract class KroxyParkCellObject_BattlePlace : KroxyParkCellObject_UnlockablePlace, IOpensOneDay
{
    /// <summary>The kind of goal that is won here, and the star that says that one is open.</summary>
    public AchievementSO.eType _Goal;
    public SceneObject? _StateActiveAchiementIcon;

    public Text _UnlockValue = null!;
    public Vector3Variable _ParkFaderCircleScreenPos = null!;
    public float _DelayShowMentor = 0.25f;

    /// <summary>Lets the new house spring up from the closed one.</summary>
    public ObjectInOutGroup? _Rise;

    public OpeningSeal _Seal = null!;

    /// <summary>The lesson waits until the player comes by.</summary>
    public virtual OpeningSeal? Seal =>
        Lesson.IsActive && !IsUnlocked && Lesson._XPNo.IsAvailable(Lesson.UnlockXP) ? _Seal : null;

    protected KroxyTutorial_UnlockArenaPlace Lesson => (KroxyTutorial_UnlockArenaPlace)_Tutorial;

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        AchievementSystem.EventParkInitCompleted.Listen(this, ShowGoalMarker);
        AchievementSystem.EventNewGroupAchievements.Listen(this, ShowGoalMarker);
        DialogAchievements.EventRewardClaimed.Listen(this, EvRewardClaimed);
    }

    /// <summary>The lesson's request.</summary>
    protected void EvUnlockPlace()
    {
        if (IsUnlocked)
        {
            Lesson.EvUnlockCompleted();
            return;
        }
        IsUnlocked = true;
        SaveGame.Save();
        UnlockBuildingInPark();
    }

    /// <summary>A journey from here closes on the house, and the way back leads to it.</summary>
    protected void MarkWay()
    {
        KroxyCameraPark.SetInitPos(Cell.ParkPosition);
        _ParkFaderCircleScreenPos.Value = ParkManager.ParkToScreenPoint(Transform.Position);
    }

    protected override void InitStateNotActive()
    {
        base.InitStateNotActive();
        _UnlockValue.Set(Lesson.UnlockXP);
    }

    protected override void UnlockPlace()
    {
        base.UnlockPlace();
        _Rise?.Replay();
    }

    protected override void StartTutorial() { }

    protected override void FireEventUnlockCompleted() => StartRoutine(LetItBeSeen());

    IEnumerator<Wait> LetItBeSeen()
    {
        ShowGoalMarker(AchievementSystem.singleton);
        yield return TutorialSteps.Pause(_DelayShowMentor);
        Lesson.EvUnlockCompleted();
    }

    void ShowGoalMarker(AchievementSystem goals) => _StateActiveAchiementIcon?.SetActive(Active && goals.IsAnyOpen(_Goal));

    void EvRewardClaimed(AchievementSO goal)
    {
        if (goal._Type == _Goal) _StateActiveAchiementIcon?.SetActive(false);
    }
}
