/*
 * Holds the slot whose emoticon is up for sale from InitDialog until Close, and sends it out with
 * the confirm event when the player agrees. Every way out goes through Close, which reports the
 * slot and forgets it.
 */
namespace Kroxy.Arena;

/// <summary>Asks whether an emoticon is worth its gems.</summary>
public sealed class DialogEmoticonsConfirm : TDialog
{
    public static QelEvent<DialogEmoticonsSelectorSlot> EventButtonConfirmPressed, EventClosed;

    public EmoticonPlayer _Player = null!;
    public PriceTag _Price = null!;

    DialogEmoticonsSelectorSlot? m_pSelectedSlot;

    public void InitDialog(DialogEmoticonsSelectorSlot slot)
    {
        m_pSelectedSlot = slot;
        Describe(slot._Emoticon);
    }

    public void Describe(EmoticonSO emoticon)
    {
        _Player.Show(emoticon);
        _Price.Show(new(Gems: emoticon._PriceGems));
    }

    public void OnButtonPressed()
    {
        // Kept in a local, since Close clears the field.
        var slot = m_pSelectedSlot;
        Close();   // first, since the shop opens if the gems have gone meanwhile
        if (slot is not null) EventButtonConfirmPressed.FastInvoke(slot);
    }

    public void Close()
    {
        // Also sent on a confirmed purchase, ahead of the confirm event. With no slot, as after
        // Describe alone, nothing is sent.
        if (m_pSelectedSlot is { } slot) EventClosed.FastInvoke(slot);
        m_pSelectedSlot = null;
        HideDialog();
    }

    public override void CloseDialog() => Close();

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        _Player.Play();
    }
}
