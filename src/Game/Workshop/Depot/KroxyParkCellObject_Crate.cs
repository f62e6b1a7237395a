namespace Kroxy.Workshop;

/// <summary>The bones of one species in the park. It drops in with the first of them, and leads to the workshop.</summary>
public sealed class KroxyParkCellObject_Crate : KroxyParkCellObject
{
    public static QelEvent<KroxyParkCellObject_Crate> EventPressed, EventUnlocked, EventDropCompleted, EventTutorialCompleted;

    public QelEvent<KroxyParkCellObject_Crate> EventFullDino, EventJustUnlocked;

    public DinosaurSO _Dino = null!;

    /// <summary>All of the crate; it is off until there are bones, and while it waits to drop.</summary>
    public SceneObject _StateActive = null!;

    public SpriteRenderer _DinoIcon = null!;
    public SceneObject _FullDinoMarker = null!;

    /// <summary>With the state "Closed" and the flag "Open".</summary>
    public Animator _CrateAnimator = null!;

    public ClipPlayer _AnimDrop = null!;

    /// <summary>The bars that grow as the crate fills; the first lies over the second.</summary>
    public Transform _ProgressBarInserted = null!, _ProgressBarWaiting = null!;

    /// <summary>Whole bars a second.</summary>
    public float _UpdateProgressBarSpeed = 1;

    public Vector2 _TutorialArrowCrateOffset;
    public AudioClip? _SfxClick;

    Spotlight? m_pSpotlight;
    KroxyTutorialArrow? m_GOTutorialArrow;

    public bool IsCrateActive { get; private set; }
    public bool IsAnimDropActive { get; private set; }
    public SkeletonProgress Progress { get; private set; }
    public bool IsFullDinoReady => Progress.IsReady;

    /// <summary>Whether the species lies where the player dug last.</summary>
    public bool IsSelectedLocation =>
        ((KroxyParkCell_Reconstruction)Cell).SelectedLocation?.DinoList.Contains(_Dino) == true;

    public WorkshopOrder Order => new(_Dino, ParkManager.GetCage(_Dino));

    bool HasBones => SaveGame.File.isBoneChest($"{_Dino._ID}");

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        _StateActive.SetActive(IsCrateActive = HasBones);
        Refresh();
        ShowInserted(1);
    }

    public override void CellOnBecameActive() => _CrateAnimator.SetBool("Open", false);
    public override void CellOnGotFocus() => OpenLid();

    public void OnPointerClick()
    {
        KroxySfxManager.PlayOnceSfx(_SfxClick);
        EventPressed.FastInvoke(this);
    }

    /// <summary>Leaves the player nothing else to tap.</summary>
    public void ShowcaseCrate()
    {
        m_pSpotlight ??= Spotlight.On(Object);
        ShowTutorialArrow();
    }

    public void ShowTutorialArrow() => m_GOTutorialArrow ??= ParkManager.PointAt(Transform.ToWorld(_TutorialArrowCrateOffset));

    public void HideTutorialArrow()
    {
        m_GOTutorialArrow?.Hide();
        m_GOTutorialArrow = null;
    }

    /// <summary>Looks into the chest again. A crate whose first bones have come gets ready to drop.</summary>
    internal void Refresh()
    {
        if (!HasBones) return;
        if (!IsCrateActive)
        {
            IsCrateActive = IsAnimDropActive = true;
            EventJustUnlocked.FastInvoke(this);
        }
        Progress = SkeletonProgress.Of(_Dino.GetAllBonesIDs(), SaveGame.File.GetBoneChest($"{_Dino._ID}"));
        if (SaveGame.File.isCageAvailable($"{_Dino._ID}")) _DinoIcon.Sprite = _Dino._StickerIcon;
        _ProgressBarWaiting.Scale = new((float)(Progress.Inserted + Progress.Waiting) / Progress.Total, 1);
        if (Progress is { Inserted: 0, Waiting: 0 } || IsAnimDropActive) ShowInserted(1);
        _FullDinoMarker.SetActive(IsFullDinoReady);
        if (IsFullDinoReady) EventFullDino.FastInvoke(this);
    }

    /// <summary>The player can see the park again: now what has changed may move.</summary>
    internal void EvParkInView()
    {
        if (IsAnimDropActive && !_StateActive.IsActiveSelf) ParkManager.StartRoutine(Drop());
        else OpenLid();
        if (IsCrateActive) ParkManager.StartRoutine(UpdateProgressBar());
    }

    internal void EvWorkshopEntered()
    {
        HideTutorialArrow();
        if (m_pSpotlight is null) return;
        m_pSpotlight.Dispose();
        m_pSpotlight = null;
        EventTutorialCompleted.FastInvoke(this);
    }

    void OpenLid() => _CrateAnimator.SetBool("Open", IsCrateActive && !IsAnimDropActive && IsSelectedLocation);

    /// <summary>Moves the bar by at most so much of its length; true once it shows the truth.</summary>
    bool ShowInserted(float step)
    {
        float goal = IsCrateActive ? (float)Progress.Inserted / Progress.Total : 0;
        _ProgressBarInserted.Scale = new(Maths.MoveTowards(_ProgressBarInserted.Scale.X, goal, step), 1);
        return _ProgressBarInserted.Scale.X == goal;
    }

    IEnumerator<Wait> UpdateProgressBar()
    {
        while (!ShowInserted(_UpdateProgressBarSpeed * Time.Delta)) yield return Wait.NextFrame;
    }

    // Out of sight the clip does not play, and nobody is kept waiting.
    IEnumerator<Wait> Drop()
    {
        EventUnlocked.FastInvoke(this);
        _StateActive.SetActive(true);
        try
        {
            using var hold = Object.IsActive ? KroxyGameInput.Hold(this) : null;
            if (Object.IsActive) _AnimDrop.Play();
            do yield return Wait.NextFrame;
            while (_AnimDrop.IsPlaying);
        }
        finally
        {
            _AnimDrop.DefaultClip!.Sample(_AnimDrop.DefaultClip.Length);
            IsAnimDropActive = false;
        }
        OpenLid();
        EventDropCompleted.FastInvoke(this);
    }
}
