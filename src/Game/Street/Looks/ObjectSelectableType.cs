namespace Kroxy.Street;

/// <summary>
/// A decoration whose look the player chooses. A press on one lifts all of them above the shade, until the dialog closes.
/// </summary>
public sealed class ObjectSelectableType : Component
{
    public static QelEvent<ObjectSelectableType> EventObjectPressed, EventStartSwitchingObject, EventSwitchingObjectCompleted;

    /// <summary>The key in the save, once <see cref="Init"/> has added the postfix.</summary>
    public string _Id = "";

    public ObjectSelectableTypeDataContainer _AllTypes = null!;
    public SceneObject _Root = null!;
    public BuildingSwap _Switch = null!;
    public SortingGroup _Group = null!;
    public BoxCollider _Collider = null!;

    /// <summary>Lies over the look and glows while this one is being decorated.</summary>
    public SpriteRenderer _SelectionMarker = null!;

    SceneObject? m_pCurrentObject;
    float m_fSelectorTimer;

    /// <summary>-1 is the look before the player has chosen.</summary>
    public int SelectedTypeIndex { get; private set; } = -1;

    public bool IsSwitching => _Switch.IsSwapping;
    public bool Interactable { get => _Collider.Enabled; set => _Collider.Enabled = value; }

    /// <summary>Starts the decorations of a cell; the postfix is made of how many before each had the same id.</summary>
    public static void InitAll(ObjectSelectableType[] decorations, Func<int, string> postfix)
    {
        string[] ids = Array.ConvertAll(decorations, decoration => decoration._Id);
        foreach (var (index, decoration) in decorations.Index()) decoration.Init(postfix(ids.AsSpan(0, index).Count(ids[index])));
    }

    public static void SetInteractable(IEnumerable<ObjectSelectableType> decorations, bool interactable)
    {
        foreach (var decoration in decorations) decoration.Interactable = interactable;
    }

    public void Init(string postfix)
    {
        _Id += postfix;
        int saved = SaveGame.File.GetSelectableTypeIndex(_Id);
        if (_AllTypes[saved] is not null) SelectedTypeIndex = saved;
        else if (_AllTypes._InitObjectType is null) Choose(0);
        InitObject();
        Highlight(false);
        EventObjectPressed.Listen(this, EvEventObjectPressed);
        DialogSelectDecoration.EventDialogClosed.Listen(this, EvDialogSelectDecorationClosed);
    }

    public void EvObjectPressed()
    {
        if (Object.GetInParents<KroxyParkCell>() is { } cell) cell.ParkManager._ParkCamera.TurnTo(cell);
        EventObjectPressed.FastInvoke(this);
    }

    public void SelectType(int index)
    {
        if (Choose(index)) InitObject();
    }

    /// <summary>The choice holds at once; only the picture takes its time.</summary>
    public void SwitchType(int index, float? switchTime = null)
    {
        if (!Choose(index)) return;
        if (switchTime is { } seconds) _Switch._InOut.AnimationTime = seconds;
        EventStartSwitchingObject.FastInvoke(this);
        _Switch.Play(InitObject, () => EventSwitchingObjectCompleted.FastInvoke(this));
    }

    /// <summary>Takes one of an offer's looks by chance; false if none of them is for this decoration.</summary>
    public bool TakeLookOf(IEnumerable<ObjectSelectableTypeData> looks, bool animated)
    {
        if (looks.Select(_AllTypes.GetTypeIndex).Where(index => index >= 0).ToList() is not [_, ..] fitting) return false;
        if (animated) SwitchType(Dice.Pick(fitting));
        else SelectType(Dice.Pick(fitting));
        return true;
    }

    public void SetSelected(bool selected) =>
        _Group.Override = selected ? new(SortingLayers.Spotlight, ByHeight: true) : null;

    protected override void Tick()
    {
        m_fSelectorTimer += Time.Delta;
        _SelectionMarker.Alpha = 0.4f * Maths.Clamp01(MathF.Sin(6 * m_fSelectorTimer));
    }

    bool Choose(int index)
    {
        if (index == SelectedTypeIndex || _AllTypes[index] is null) return false;
        SaveGame.File.SetSelectableTypeIndex(_Id, SelectedTypeIndex = index);
        return true;
    }

    void InitObject()
    {
        Destroy(m_pCurrentObject);
        m_pCurrentObject = (_AllTypes[SelectedTypeIndex] ?? _AllTypes._InitObjectType)?.LoadObject(_Root);
        if (m_pCurrentObject?.Get<SpriteRenderer>() is not { } picture) return;
        (_SelectionMarker.Sprite, _SelectionMarker.Transform.Scale) = (picture.Sprite, picture.Transform.Scale);
        _Collider.Box = picture.Bounds * picture.Transform.Scale.X;
    }

    void Highlight(bool on)
    {
        if (on != Enabled) (m_fSelectorTimer, _SelectionMarker.Alpha) = (0, 0);
        Enabled = _SelectionMarker.Enabled = on;
    }

    void EvEventObjectPressed(ObjectSelectableType pressed)
    {
        SetSelected(Interactable);
        Object.Layer = KroxyCameraPark.LAYER_PARK_DECORATION;
        Highlight(pressed == this);
    }

    void EvDialogSelectDecorationClosed()
    {
        SetSelected(false);
        Object.Layer = KroxyCameraPark.LAYER_PARK_INTERACTABLE;
        Highlight(false);
    }
}
