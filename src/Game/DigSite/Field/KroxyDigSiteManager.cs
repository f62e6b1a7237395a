namespace Kroxy.DigSite;

/// <summary>The grid of cells below the sand, and what the things buried in it need to know of the dig site.</summary>
public sealed class KroxyDigSiteManager : Component
{
    /// <summary>Something to tap that pays so much.</summary>
    public sealed class cTreasure
    {
        public KroxyDigSiteObject_Collectable.eSpecialType _Type;
        public int _ItemsNo;
        public Template<KroxyDigSiteObject_Collectable> _Template = null!;
    }

    /// <summary>The coins that are buried from so much XP on.</summary>
    public sealed class DigCoinTemplates
    {
        public int startingXP;
        public cTreasure[] _DigCoinTemplates = [];
    }

    public const int m_nNumCellsWidth = 5, m_nNumCellsHeight = 6;

    /// <summary>How near a carried part must come to its slot, in pixels.</summary>
    const float BoxRange = 66;

    /// <summary>How near a charge must come to a cell, in fractions of the screen.</summary>
    const float ChargeRange = 0.08f;

    /// <summary>Raised by every write of <see cref="IsDigSiteActive"/>.</summary>
    public static QelEvent<KroxyDigSiteManager> EventDigSiteActiveChanged;

    public CurrencyVariable _XPNo = null!;
    public GameplaySO _Gameplay = null!;
    public BoolVariable _PiggUnlocked = null!, _SpecialEventCandiesEnabled = null!;
    public KroxyTutorialsContainerSO _TutorialContrainer = null!, _TutorialContrainer_Collectables = null!;

    // What can be buried.
    public Template<KroxyDigSiteObject_Bone> _DigBone = null!;
    public DigCoinTemplates[] _DigCoinTemplates = [];
    public cTreasure _DigBillTemplate = null!, _DigPiggyTemplate = null!;
    public cTreasure[] _DigXMasTemplates = [];
    public Template<KroxyDigSiteObject_Junk> _DigJunkTemplate = null!, _DigJunkPickaxeTemplate = null!;
    public Template<KroxyDigSiteObject_Egg> _DigEggTemplate = null!;
    public TrashSO _ExtraPickaxeTrash = null!;
    public float _ProbExtraTool = 0.5f;
    public EggSO _FirstEgg = null!;
    public DinosaurSO _FirstEggDino = null!;

    /// <summary>One for each cell, row by row from the top.</summary>
    public SceneObject[] _FixedCells = [];

    /// <summary>The layer above the sand.</summary>
    public SceneObject _LPlus1Root = null!;
    public Group _Raycaster = null!;
    public ParticleSystem _TouchFX = null!, _PiasekDigFX = null!;
    public SandSheet _Piasek = null!;
    public PaluchMove _Paluch = null!;
    public KroxyDigSitePage _DigPage = null!;
    public DigHelper _Helper = null!;
    public DigCharges _Charges = null!;

    readonly List<KroxyDigSiteCell> m_vDigCellsList = [];
    List<BoneBox> m_vBoneBoxes = [];

    public LocationSO SelectedLocation { get; private set; } = null!;

    /// <summary>Row by row from the top.</summary>
    public List<KroxyDigSiteCell> Cells => m_vDigCellsList;

    /// <summary>The tutorial whose find lies in this field.</summary>
    public KroxyTutorial_DigSiteCollectable? BuriedTutorial { get; internal set; }

    /// <summary>Where that find lies.</summary>
    public KroxyDigSiteCell? TutorialCell { get; internal set; }

    /// <summary>Off while a dialog shows; whatever the player holds then falls back.</summary>
    public bool IsDigSiteActive
    {
        get;
        set
        {
            field = _Raycaster.TakesPointer = _Paluch.IsActive = value;
            if (value) _Helper.ResumeHelper();
            else _Helper.PauseHelper();
            if (!value) Input.LetGo();
            EventDigSiteActiveChanged.FastInvoke(this);
        }
    } = true;

    public void InitSite(LocationSO location, List<BoneBox> boxes)
    {
        (SelectedLocation, m_vBoneBoxes, BuriedTutorial) = (location, boxes, null);
        _TouchFX.StartColor = _PiasekDigFX.StartColor = _Paluch._Partikle.StartColor = location._DigSmokeFXColor;
        InitCells();
        new DigField(this).GenerateField(boxes);
        _Helper.InitHelper(m_vDigCellsList);
    }

    public void Clear()
    {
        foreach (var cell in m_vDigCellsList)
        {
            cell.Clear();
            Destroy(cell.Object);
        }
        m_vDigCellsList.Clear();
    }

    public void CloseSite() => _Helper.PauseHelper();

    /// <summary>Null outside the grid.</summary>
    public KroxyDigSiteCell? CellAt(GridPoint position, XYOffset offset = default)
    {
        int x = position.X + offset.x, y = position.Y + offset.y;
        return x is >= 0 and < m_nNumCellsWidth ? m_vDigCellsList.ElementAtOrDefault(y * m_nNumCellsWidth + x) : null;
    }

    /// <summary>The cell at which a charge over this point of the screen is aimed.</summary>
    public KroxyDigSiteCell? FindDynamiteCell(Vector2 screenPoint)
    {
        var (nearest, least) = (default(KroxyDigSiteCell), ChargeRange);
        foreach (var cell in m_vDigCellsList)
        {
            float distance = ((cell.Transform.Position - screenPoint) / Screen.Size).Length();
            if (distance < least) (nearest, least) = (cell, distance);
        }
        return nearest;
    }

    public void UseDynamite(KroxyDigSiteCell cell) => _Charges.UseDynamite(cell);

    public void UseRadar(KroxyDigSiteCell cell) => _Charges.UseRadar(cell);

    /// <summary>Sweeps a cell clean. What lies bare answers the next press.</summary>
    public void PiasekDig(KroxyDigSiteCell cell)
    {
        cell.Dig();
        _Piasek.Sweep(cell.Area);
    }

    public void RaiseDust(Vector2 point, int puffs)
    {
        _PiasekDigFX.Transform.Position = point;
        _PiasekDigFX.Emit(puffs);
    }

    /// <summary>The box that a carried part is near enough to fall into.</summary>
    public BoneBox? CheckBoxRange(KroxyDigSiteObject_Bone part)
    {
        var point = part.Transform.Position;
        foreach (var box in m_vBoneBoxes)
            if (box.canPlace(part.Sprite)
                && (box.Covers(point) || Vector2.Distance(box.getBonePosition(part.Sprite), point) < BoxRange))
                return box;
        return null;
    }

    /// <summary>
    /// The box of a part that is let go. Over any of them it finds its own, since the same part of two species looks the same.
    /// </summary>
    public BoneBox? FindBox(KroxyDigSiteObject_Bone part)
    {
        if (CheckBoxRange(part) is { } near) return near;
        bool isOverBox = m_vBoneBoxes.Exists(box => box.Covers(part.Transform.Position));
        return isOverBox ? m_vBoneBoxes.Find(box => box.canPlace(part.Sprite)) : null;
    }

    public void HighlightBoxPlace(KroxyDigSiteObject_Bone part) => m_vBoneBoxes.ForEach(box => box.HighlightBone(part.Sprite));

    public void HideHighlightBoxPlace() => m_vBoneBoxes.ForEach(box => box.ResetHighlights());

    public bool isTrueBonesLeft() => m_vDigCellsList.Exists(cell => cell.HasTrueBone);

    /// <summary>Shows the true parts that were left behind, and counts the cells that they cover.</summary>
    public int ShowTrueBones() => m_vDigCellsList.Sum(cell => cell.HighlightTrueBone());

    protected override void OnCreated()
    {
        DialogManager.EventDialogStartShowing.Listen(this, (_, _) => IsDigSiteActive = false);
        DialogManager.EventDialogEndHiding.Listen(this, (dialogs, _) => IsDigSiteActive = dialogs.NumOpenedDialogs < 1);
    }

    void InitCells()
    {
        foreach (var (index, slot) in _FixedCells.Index())
        {
            var cell = SelectedLocation._DigButtonTemplate2!.Instantiate(slot).Get<KroxyDigSiteCell>()!;
            cell.Init(this, index % m_nNumCellsWidth, index / m_nNumCellsWidth);
            m_vDigCellsList.Add(cell);
        }
    }
}
