namespace Kroxy.Dinos;

/// <summary>Something on the ground of a cage that the player can carry to another of its kind, or to the bin.</summary>
public class KroxyParkCageItem : KroxyParkCellObject, IPointerDown, IPointerUp, IPointerCarry
{
    /// <summary>The item was picked up and put down again.</summary>
    public QelEvent<KroxyParkCageItem> EventItemGrabbed;

    public AudioClip? _SfxGrabbed, _SfxDropped;

    /// <summary>Carries the picture. The hand lifts this; the item and its shadow stay on the ground.</summary>
    public Transform _ItemRoot = null!;

    public SpriteRenderer _ItemSprite = null!, _ShadowSprite = null!;
    public SortingGroup _Order = null!;
    public float _GrabbedHeight = 0.7f;

    /// <summary>What visitors think of a player who keeps picking it up; none if they do not care.</summary>
    public Sprite? _GrabbedIconForHumans;

    /// <summary>Shows it through water in a tank, up to so far above its ground point.</summary>
    public Group _Water = null!;

    public float _WaterOffset;

    public KroxyParkCell_Cage Cage => (KroxyParkCell_Cage)Cell;
    public bool Interactable { get; set; } = true;

    /// <summary>In the hand, or on its way from there to a partner or into the bin.</summary>
    public bool IsGrabbed => FSM.StateCurrent is not (FSMCageItemStateIdle or FSMCageItemStateDropped);

    public bool CanBeCarried => Interactable && FSM.StateCurrent is (FSMCageItemStateIdle or FSMCageItemStateGrabbed);
    public Vector2 Position { get => Transform.Position; set => Transform.Position = value; }
    public Vector2 LocalPosition { get => Transform.LocalPosition; set => Transform.LocalPosition = value; }
    public Vector2 ItemPosition => _ItemRoot.Position;

    internal FSMCageItem FSM => field ??= new(this);

    /// <summary>Lays it somewhere in the middle half of the cage.</summary>
    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        LocalPosition = Dice.In(Cage.WalkingArea * 0.5f);
        _ShadowSprite.Enabled = !Cage.DinoData._LivesUnderwater;
    }

    public void OnPointerDown(Pointer pointer)
    {
        if (Interactable) FSM.StateCurrent?.OnPointerDown();
    }

    public void OnPointerUp(Pointer pointer) => FSM.StateCurrent?.OnPointerUp();

    public virtual void EvItemDispossed() { }

    public virtual void EvItemConnected(KroxyParkCageItem grabbed) { }

    protected override void Tick()
    {
        FSM.Update(Time.Delta);
        if (Cage.DinoData._LivesUnderwater) _Water.WaterLine = Position.Y + _WaterOffset;
    }

    protected override void OnHidden() => FSM.StateCurrent?.OnObjectBecameDisabled();

    protected override void OnDestroyed() => FSM.OnDestroy();
}
