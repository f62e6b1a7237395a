/*
 * Decodes the Dino ID typed into the form, asks the league service for that player's gifts and
 * writes them into a fixed set of slots. Show goes through all the slots each time, so a shorter
 * answer also wipes what an earlier one left.
 */
using Kroxy.Wire;
using static Kroxy.Support.SupportWords;

namespace Kroxy.Support;

/// <summary>Shows the first gifts that friends have left in a player's park.</summary>
public sealed class GiftsPage : SupportPage
{
    /// <summary>The fields of one gift.</summary>
    public sealed record GiftSlot(InputField _FriendId, InputField _FriendName, InputField _GiftId)
    {
        public void Fill(ParkGiftRecord? gift)
        {
            _FriendId.Value = gift is null ? "" : HerokuSessionManager.EncodeDinoID(gift.Fid);
            _FriendName.Value = gift?.Al ?? "";
            _GiftId.Value = gift?.Id ?? "";
        }
    }

    public InputField _DinoId = null!;
    public GiftSlot[] _GiftSlots = [];

    public void EvGiftsGetButtonPressed()
    {
        int player = PlayerOf(_DinoId.Value);
        if (player < 1) _Info.Say(InvalidDinoId);
        else Ask<ParkGifts>(Roles.League, "getGiftsDebug", new PlayerId(player), EvGiftsReceived, NoServer);
    }

    public void EvPlayerGiftBackButtonPressed()
    {
        _Info.Say("");
        Show([]);
    }

    protected override string Complain(Exception failure) => ServerError + failure.Message;

    void EvGiftsReceived(ParkGifts data)
    {
        // An answer without a list counts as one with no gifts.
        Show(data.Gifts ?? []);
        _Info.Say(GiftsLoaded);
    }

    void Show(ParkGiftRecord[] gifts)
    {
        // Past the end of the gifts the slot gets null, which Fill turns into blank fields: with 2
        // gifts and 5 slots, the last 3 are emptied.
        foreach (var (index, slot) in _GiftSlots.Index()) slot.Fill(gifts.ElementAtOrDefault(index));
    }
}
