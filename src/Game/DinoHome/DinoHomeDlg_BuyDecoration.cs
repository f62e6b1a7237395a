/*
 * Opens when DinoHomeFitting reports a piece whose stock has gone below zero, and holds that piece
 * in SelectedItem until it is bought or refused. Closing raises an event on which the fitting
 * takes the unpaid piece off; buying raises another on which the fitting collects the price. This
 * dialog itself neither changes the stock nor dresses the dinosaur.
 */
namespace Kroxy.DinoHome;

/// <summary>Offers the piece that is being tried on. Whatever closes it without buying takes the piece off again.</summary>
public sealed class DinoHomeDlg_BuyDecoration : Component
{
    public static QelEvent<DinosaurDecorationSO> EventButtonClosePressed, EventButtonButtonBuyPressed;
    public static QelEvent<DinosaurDecorationSO> EventButtonButtonBuyPressedButNoCoins, EventButtonButtonBuyPressedButNoGems;

    public ObjectInOutGroup _Fader = null!;
    public PriceTag _Price = null!;
    public CategoryBar _Categories = null!;
    public AudioClip? _SfxBuy;

    /// <summary>The piece on offer while the dialog is open.</summary>
    public DinosaurDecorationSO? SelectedItem { get; private set; }

    public void EvButtonClosePressed()
    {
        // Close returns null when nothing was on offer. A swipe to another dinosaur therefore gets
        // here twice, at its start and at the selection, but raises the event only once.
        if (Close() is { } refused) EventButtonClosePressed.FastInvoke(refused);
    }

    public void EvButtonBuyPressed()
    {
        if (SelectedItem is not { } offered) return;
        var price = _Price.Price;
        // Gems are checked first. If both run short, the coins are set to 0 so that TryPay deals
        // with the gems alone. The offer stays open after a refusal.
        if (price.LacksGems) Refuse(EventButtonButtonBuyPressedButNoGems, price with { Coins = 0 });
        else if (price.LacksCoins) Refuse(EventButtonButtonBuyPressedButNoCoins, price);
        else
        {
            // SelectedItem is already empty when the listeners run, so a close request that comes
            // out of the purchase cannot count as a refusal and undo it.
            EventButtonButtonBuyPressed.FastInvoke(Close()!);
            KroxySfxManager.PlayOnceSfx(_SfxBuy);
        }

        void Refuse(QelEvent<DinosaurDecorationSO> news, Price lacking)
        {
            news.FastInvoke(offered);
            lacking.TryPay();   // which says where to get it
        }
    }

    protected override void OnCreated()
    {
        DinoHomeFitting.EventDecorationSelected.Listen(this, EvDecorationSelected);
        DinoHomeFitting.EventDecorationUnselected.Listen(this, EvDecorationUnselected);
        DinoHomeManager.EventSwipeLeftBegin.Listen(this, _ => EvButtonClosePressed());
        DinoHomeManager.EventSwipeRightBegin.Listen(this, _ => EvButtonClosePressed());
        DinoHomeManager.EventDinoSelected.Listen(this, _ => EvButtonClosePressed());
        DinoHomeMenu_MainMenu.EventButtonBackToParkPressed.Listen(this, EvButtonClosePressed);
        _Categories.EventPressed.Listen(this, _ => EvButtonClosePressed());
    }

    void EvDecorationSelected(DinosaurDecorationSO decoration)
    {
        // Trying on takes one from the stock: from 0 it falls to -1 and the piece is offered, from
        // 1 it falls to 0 and the piece is simply worn. In the second case an older offer closes,
        // and the fitting finds nothing unpaid to revert.
        if (DinoHomeFitting.Count(decoration) < 0) Open(decoration);
        else EvButtonClosePressed();
    }

    void EvDecorationUnselected(DinosaurDecorationSO decoration)
    {
        if (decoration == SelectedItem) EvButtonClosePressed();
    }

    void Open(DinosaurDecorationSO decoration)
    {
        SelectedItem = decoration;
        _Fader.StartTransitionIn();
        _Price.Show(DinoHomeFitting.PriceOf(decoration));
    }

    /// <summary>Returns what it has offered.</summary>
    DinosaurDecorationSO? Close()
    {
        (var offered, SelectedItem) = (SelectedItem, null);
        _Fader.StartTransitionOut();
        return offered;
    }
}

/// <summary>Says that a piece is not for sale, but comes home with an expedition.</summary>
public sealed class DinoHomeDlgLockedExpeditionDecoration : TDialog
{
    public void EvButtonClosePressed() => HideDialog();
}
