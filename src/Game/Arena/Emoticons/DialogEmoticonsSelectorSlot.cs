/*
 * Shows one emoticon's state and turns taps into events for the selector dialog. Init sets the
 * whole look from the emoticon and from whether it is in the bar. A tap brings in the buy or the
 * use button; buying only asks by event, and the purchase happens in EvButtonCofirmBuyPressed once
 * the player has confirmed.
 */
namespace Kroxy.Arena;

/// <summary>An emoticon of the catalogue: locked, for sale, owned or in the bar. A tap plays it and shows its button.</summary>
public sealed class DialogEmoticonsSelectorSlot : Component
{
    public QelEvent<DialogEmoticonsSelectorSlot> EventSelected, EventButtonUsePressed;
    public QelEvent<DialogEmoticonsSelectorSlot> EventButtonBuyPressed, EventButtonBuyPressedButNoGems;

    public EmoticonSO _Emoticon = null!;
    public EmoticonPlayer _Player = null!;
    public Button _Button = null!;
    public ObjectInOutGroup _BuyRoot = null!, _UseRoot = null!;

    /// <summary>On the entry, and on its button.</summary>
    public PriceTag[] _Prices = [];

    public SceneObject _StateLocked = null!, _StateUnlocked = null!;
    public SceneObject _StateUnlockedBuy = null!, _StateUnlockedSelect = null!, _StateUnlockedSelected = null!;
    public Text _UnlockXP = null!;
    public ParticleSystem _FxBought = null!;
    public AudioClip? _SfxBought;

    public Price Price => new(Gems: _Emoticon._PriceGems);

    public void Init(bool inBar)
    {
        bool unlocked = _Emoticon.Unlocked, owned = _Emoticon.Purchased;
        _Player.Show(_Emoticon);
        _UnlockXP.Set(_Emoticon._UnlockXP);
        foreach (var tag in _Prices) tag.Show(Price);
        _StateLocked.SetActive(!unlocked);
        _StateUnlocked.SetActive(unlocked);
        _StateUnlockedBuy.SetActive(!owned);
        _StateUnlockedSelect.SetActive(owned && !inBar);
        _StateUnlockedSelected.SetActive(owned && inBar);
        // Locked entries and those already in the bar cannot be tapped, which also keeps an
        // emoticon from being placed twice.
        _Button.Interactable = unlocked && !(owned && inBar);
        // Both buttons go out at once, without the transition that LostFocus uses.
        _BuyRoot.SetStateOut();
        _UseRoot.SetStateOut();
    }

    public void LostFocus()
    {
        _BuyRoot.StartTransitionOut();
        _UseRoot.StartTransitionOut();
    }

    public void EvButtonPressed()
    {
        (_Emoticon.Purchased ? _UseRoot : _BuyRoot).StartTransitionIn();
        // The dialog answers by taking the focus from the slot chosen before.
        EventSelected.FastInvoke(this);
        _Player.Play();
    }

    public void EvButtonBuyPressed() =>
        (Price.IsAffordable ? EventButtonBuyPressed : EventButtonBuyPressedButNoGems).FastInvoke(this);

    public void EvButtonCofirmBuyPressed()
    {
        // If the purchase fails, the entry stays as it was.
        if (!_Emoticon.TryBuy()) return;
        Init(inBar: false);
        _FxBought.Play();
        KroxySfxManager.PlayOnceSfx(_SfxBought);
        // Acts as a tap on the emoticon now owned, to play it and offer the use button. It has to
        // follow Init, which would put that button out again.
        EvButtonPressed();
    }

    public void EvButtonUsePressed()
    {
        LostFocus();
        EventButtonUsePressed.FastInvoke(this);
    }
}
