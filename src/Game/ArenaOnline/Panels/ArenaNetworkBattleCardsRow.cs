namespace Kroxy.ArenaOnline;

/// <summary>The cards of one side. A passive one glows all through the battle; the others flash as they act.</summary>
public abstract class ArenaNetworkBattleCardsRow : Component
{
    /// <summary>All cards, and those that this side has played.</summary>
    public BattleCardsContainer _AllCardsContainer = null!, _CardsContainer = null!;

    public ArenaNetworkBattleCardsSelector_Slot[] _Slots = [];

    protected override void OnCreated()
    {
        _CardsContainer.EventCardConsumed.Listen(this, (_, card) => Holder(card)?.EvCardConsumed());
        _CardsContainer.EventCardBattleActivated.Listen(this, (_, card) => Holder(card)?.Flash());
        ArenaNetworkManager.EventPlayerWon.Listen(this, _ => Rest());
        ArenaNetworkManager.EventPlayerLost.Listen(this, _ => Rest());
    }

    protected void Glow(bool glows)
    {
        foreach (var slot in _Slots) slot.Glows = glows;
    }

    /// <summary>A card may lie in two slots, and is used up in one after the other.</summary>
    ArenaNetworkBattleCardsSelector_Slot? Holder(BattleCardSO card) =>
        Array.Find(_Slots, slot => slot.SelectedBattleCard == card && !slot.IsConsumed);

    void Rest()
    {
        Glow(false);
        foreach (var slot in _Slots) slot._CardInOut.StartTransitionOut();
    }
}

/// <summary>One slot: open and empty, or with a card.</summary>
public sealed class ArenaNetworkBattleCardsSelector_Slot : Component
{
    public QelEvent<ArenaNetworkBattleCardsSelector_Slot> EventPressed;

    public int _SlotIndex;

    /// <summary>The whole slot, and the picture of the card in it.</summary>
    public ObjectInOutGroup _Fader = null!, _CardInOut = null!;

    public SceneObject _StateEmptySlot = null!;
    public Image _CardSprite = null!;
    public ParticleSystem _FxActiveOneTime = null!, _FxActiveLoop = null!;
    public SceneObject? _TapTarget;

    public bool IsConsumed { get; private set; }

    public BattleCardSO? SelectedBattleCard
    {
        get;
        set
        {
            (field, IsConsumed) = (value, false);
            _StateEmptySlot.SetActive(value is null);
            _CardInOut.SetStateOut();
            if (value is null) return;
            _CardSprite.Sprite = value.Icon;
            _CardInOut.StartTransitionIn();
        }
    }

    /// <summary>Only a passive card does.</summary>
    public bool Glows
    {
        set
        {
            if (value && SelectedBattleCard is { _IsPassiveCard: true }) _FxActiveLoop.Play();
            else _FxActiveLoop.Stop();
        }
    }

    public void Show(bool visible, bool tappable)
    {
        _Fader.StartTransition(visible);
        _TapTarget?.SetActive(tappable);
    }

    public void OnPointerDown() => EventPressed.FastInvoke(this);

    public void EvCardConsumed() => IsConsumed = true;

    public void Flash()
    {
        if (SelectedBattleCard is { _IsPassiveCard: false }) _FxActiveOneTime.Play();
    }

    /// <summary>A card that another has put to sleep is pale.</summary>
    protected override void Tick()
    {
        bool sleeps = SelectedBattleCard is { IsEnabled: false } and not BattleCardAllCardsDisabler;
        _CardSprite.Color = Color.White.WithAlpha(sleeps ? 0.3f : 1);
    }
}
