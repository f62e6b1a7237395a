/*
 * Keeps a new cage's dinosaurs boxed until a tap. OnClick disables the collider, starts the
 * animation and the Open routine, and raises EventPressed. The routine turns on the effects, waits
 * again and calls Vanish, which raises EventDinoUnboxed and destroys the box. Init must get a
 * KroxyParkCell_Cage, as it casts the cell to count the dinosaurs.
 */
namespace Kroxy.Dinos;

/// <summary>The crate or tank in which a new cage's dinosaurs wait for a tap.</summary>
public sealed class KroxyParkCellObject_CageDinoBox : KroxyParkCellObject, IPointerClick, IPointerDrag
{
    /// <summary>From the tap to the burst, and from there until the box is gone.</summary>
    public const float SecondsToBurst = 0.75f, SecondsToVanish = 2.5f;

    public QelEvent<KroxyParkCellObject_CageDinoBox> EventPressed, EventDinoUnboxed;

    public Collider _Collider = null!;
    public List<ParticleSystem> _OpenFX = [];
    public Animator _Animator = null!;
    public SceneObject _AchievementMarker = null!, _DinosNoRoot = null!;
    public Text _DinosNo = null!;
    public Transform _TutorialArrowPoint = null!;
    public float _DelayTutorialArrow = 3;

    Routine? m_enumDelayShowTutorialArrow;
    KroxyTutorialArrow? m_COTutorialArrow;

    /// <summary>
    /// The collider is the only record of opening, so enabling it again would let a second tap
    /// restart the sequence.
    /// </summary>
    bool IsOpened => !_Collider.Enabled;

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        UpdateDinosNum(((KroxyParkCell_Cage)cell).SaveData._Dinos.Count);
        _Animator.SetBool("Initialized", true);
        UpdateAchievementMarker();
        if (!parkManager.IsIntroCompleted) m_enumDelayShowTutorialArrow = CallAfter(_DelayTutorialArrow, ShowTutorialArrow);
    }

    public void UpdateDinosNum(int count)
    {
        // One dinosaur gets no number; two or more do.
        _DinosNoRoot.SetActive(count > 1);
        _DinosNo.Set(count);
    }

    public void UpdateAchievementMarker() =>
        _AchievementMarker.SetActive(ParkManager.IsIntroCompleted
            && ParkManager._Gameplay._Achivements.IsAnyOpen(AchievementSO.eType.SpiecesNumber));

    public override void CellOnGotFocus() => UpdateAchievementMarker();

    public void OnPointerClick(Pointer pointer) => OnClick();

    public void OnClick()
    {
        if (IsOpened) return;
        _Collider.Enabled = false;
        _Animator.SetTrigger("Open");
        StartRoutine(Open());
        // A tap may come before the delay has run out or after the arrow has appeared, so both are
        // ended.
        m_enumDelayShowTutorialArrow?.Stop();
        m_COTutorialArrow?.Hide();
        EventPressed.FastInvoke(this);
    }

    // Hidden in the middle of its opening, it must not be found standing there later.
    protected override void OnHidden()
    {
        // A box that has vanished still counts as opened; IsAlive keeps it from raising
        // EventDinoUnboxed again.
        if (IsOpened && IsAlive) Vanish();
    }

    IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(SecondsToBurst);
        foreach (var effect in _OpenFX) effect.Object.SetActive(true);
        // Counted from the burst, so the box goes 3.25 seconds after the tap.
        yield return Wait.Seconds(SecondsToVanish);
        Vanish();
    }

    void ShowTutorialArrow() => m_COTutorialArrow = ParkManager.PointAt(_TutorialArrowPoint.Position);

    void Vanish()
    {
        // Raised before the destruction, so listeners are called while the box still exists.
        EventDinoUnboxed.FastInvoke(this);
        Destroy(Object);
    }
}
