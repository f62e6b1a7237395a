namespace Kroxy.Street;

/// <summary>Shows a look large, with its price, before it is bought.</summary>
public sealed class LookBuyPanel : Component
{
    public ObjectInOutGroup _InOut = null!;
    public Text _BuyName = null!;
    public Image _BuyImage = null!;
    public PriceTag _Price = null!;
    public SceneObject _RootButtonBuy = null!, _BuyExitButton = null!;
    public AudioClip? _SfxBuyDecorationPressed;

    /// <summary>The look on offer while the panel is open.</summary>
    public DlgSelectTypeObjectSlot? Slot { get; private set; }

    public void Show(DlgSelectTypeObjectSlot slot)
    {
        Slot = slot;
        (_BuyName.Value, _BuyImage.Sprite) = (slot.ObjectTypeData.Name, slot.ObjectTypeData.LoadMiniature());
        _Price.Show(slot.ObjectTypeData.Price);
        _InOut.StartTransitionIn();
        KroxySfxManager.PlayOnceSfx(_SfxBuyDecorationPressed);
    }

    public void Close()
    {
        Slot = null;
        _InOut.StartTransitionOut();
    }

    /// <summary>Missing gems are mentioned before missing coins.</summary>
    public bool TryPay() =>
        Slot is not null && (_Price.Price.LacksGems ? (_Price.Price with { Coins = 0 }).TryPay() : _Price.TryPay());
}
