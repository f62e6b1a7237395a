/*
 * Lets the player fill the battle's bar from the catalogue, switching between browsing and
 * placing. A slot's use button starts placing and lifts its emoticon into the floating slot; a tap
 * on a place then saves the choice, shows it there and returns to browsing. Purchases leave
 * through EventButtonBuyPressed and come back through the confirm dialog's event. The places
 * themselves record what is in the bar, so they must be filled before Browse.
 */
namespace Kroxy.Arena;

/// <summary>The battle's bar of emoticons above all there are. One that is to be used floats until a place is tapped.</summary>
public sealed class DialogEmoticonsSelector : TDialog
{
    /// <summary>The player has the gems, and is to be asked once more.</summary>
    public static QelEvent<DialogEmoticonsSelectorSlot> EventButtonBuyPressed;

    public EmoticonContainerSO _EmoticonContainer = null!;
    public DialogEmoticonsSelectorSlot[] _Slots = [];
    public DialogEmoticonsSelectorSlotSelected[] _SelectedEmoticons = [];
    public DialogEmoticonsSelectorSlotToBeSelected _SlotToBeSelected = null!;

    /// <summary>The catalogue, and the request to choose a place; one gives way to the other.</summary>
    public ObjectInOutGroup _SlotsFader = null!, _TextSelectSlotFader = null!;

    DialogEmoticonsSelectorSlot? m_pSelectedSlot;

    public void InitDialog()
    {
        // Zip stops at the shorter of the two, so a place without a saved emoticon is left as it
        // was.
        foreach (var (place, emoticon) in _SelectedEmoticons.Zip(_EmoticonContainer.GetBar(_SelectedEmoticons.Length)))
            place._Player.Show(emoticon);
        Browse();
    }

    public override void CloseDialog() => HideDialog();

    public bool IsSelected(EmoticonSO emoticon) => _SelectedEmoticons.Any(place => place._Player.Emoticon == emoticon);

    protected override void OnCreated()
    {
        base.OnCreated();
        DialogEmoticonsConfirm.EventButtonConfirmPressed.Listen(this, slot => slot.EvButtonCofirmBuyPressed());
        foreach (var place in _SelectedEmoticons) place.EventButtonPressed.Listen(this, EvSlotSelectedPressed);
        foreach (var slot in _Slots)
        {
            slot.EventSelected.Listen(this, EvSlotSelected);
            slot.EventButtonUsePressed.Listen(this, EvSlotButtonUsePressed);
            slot.EventButtonBuyPressed.Listen(this, it => EventButtonBuyPressed.FastInvoke(it));
            slot.EventButtonBuyPressedButNoGems.Listen(this, _ => Price.EventNoGems.FastInvoke());
        }
    }

    void Browse()
    {
        m_pSelectedSlot = null;
        // All slots are set up anew, because filling a place can also push another emoticon out of
        // the bar.
        foreach (var slot in _Slots) slot.Init(inBar: IsSelected(slot._Emoticon));
        _SlotToBeSelected.Hide();
        ShowPhase(placing: false);
    }

    void ShowPhase(bool placing)
    {
        _SlotsFader.StartTransition(!placing);
        _TextSelectSlotFader.StartTransition(placing);
        foreach (var place in _SelectedEmoticons) place.Shakes = placing;
    }

    void EvSlotSelected(DialogEmoticonsSelectorSlot slot)
    {
        // A second tap on the same slot must not reach LostFocus, which would hide the button that
        // the tap has just brought in.
        if (m_pSelectedSlot != slot) m_pSelectedSlot?.LostFocus();
        m_pSelectedSlot = slot;
    }

    void EvSlotButtonUsePressed(DialogEmoticonsSelectorSlot slot)
    {
        ShowPhase(placing: true);
        _SlotToBeSelected.Init(slot);
    }

    void EvSlotSelectedPressed(DialogEmoticonsSelectorSlotSelected place)
    {
        // While nothing floats, a tap on a place changes nothing here.
        if (!_SlotToBeSelected.Visible) return;
        var emoticon = _SlotToBeSelected._Player.Emoticon;
        // The position of the place in _SelectedEmoticons is its index in the save, so the order
        // of that array matters.
        SaveGame.File.m_vEmoticonsSelectedID[Array.IndexOf(_SelectedEmoticons, place)] = emoticon._ID;
        SaveGame.Save();
        // Comes before Browse, which reads the places to mark what is in the bar.
        place.Receive(emoticon);
        Browse();
    }
}
