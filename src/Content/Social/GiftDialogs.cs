namespace Kroxy.Content;

/// <summary>The dialogs around friends' gifts: a picture, a few words and one big button.</summary>
static class GiftDialogs
{
    const float WordsHeight = 150;

    public static void Register()
    {
        Dialogs.Register<DialogParkGiftReward>(Reward);
        Dialogs.Register<DialogParkGiftInfo>(dialog =>
            Notice(dialog, "ID_GIFT_INFO_TITLE", "ID_GIFT_INFO_TEXT", dialog.Close, GiftOnLawn));
        Dialogs.Register<DialogGiftSuccess>(dialog =>
            Notice(dialog, "ID_GIFT_SENT_TITLE", "ID_GIFT_SENT_TEXT", dialog.HideDialog, HappyFriend));
        Dialogs.Register<DialogMaxGifts>(dialog =>
            dialog._DialogMaxGiftsPlayerName =
                Notice(dialog, "ID_GIFT_MAX_TITLE", Words.None, dialog.HideDialog, FullLawn).Verbatim());
        Dialogs.Sample<DialogMaxGifts>(_ => KroxySpectatorManager._FriendAlias = "Mary");
        Dialogs.Sample<DialogParkGiftReward>(dialog => dialog.InitDialog(SampleGift));
    }

    static ParkGift SampleGift
    {
        get
        {
            var gift = GiftBox.Template.Instantiate();
            gift.Init(new("", 0, "Mary"));
            gift.Object.SetActive(false);
            return gift;
        }
    }

    static void Reward(DialogParkGiftReward dialog)
    {
        Economy.Fill(dialog);
        (dialog._Coins, dialog._Gems, dialog._LikesNo) = (Shared.Coins, Shared.Gems, Shared.Likes);
        var body = dialog.AddFrame("ID_GIFT_REWARD_TITLE", height: 820, dialog.Close);
        body.AddMeadow().AddRays(size: 620, period: 40, Palette.Gold.WithAlpha(0.7f), unscaledTime: true);
        body.AddLabel("Caption", "ID_GIFT_FROM", Styles.Note).Across(Meadow.Height + 10, 36, 12);
        dialog._FriendAlias = body.AddLabel("Friend", Words.None, Styles.Heading).Across(Meadow.Height + 44, 52, 12).Verbatim();
        var amount = body.AddCard("Reward", 330, 116, Palette.Ready).At(Anchor.Top, 0, -Meadow.Height - 162);
        dialog._Reward = amount.AddLabel("Value", Words.None, Styles.Body with { Size = 46 }).Fill(100, 16, 30, 20);
        dialog._StateCoins = Kind(body, "Coins", "offers;coins_4", "icons;coin");
        dialog._StateGems = Kind(body, "Gems", "offers;gems_4", "icons;gem");
        body.AddFootButton("ButtonOK", Hue.Green, "ID_LIVE_COLLECT", dialog.Close).OnEnter();
    }

    static SceneObject Kind(SceneObject body, string name, Sprite heap, Sprite icon)
    {
        var kind = body.Add(name).Fill();
        kind.AddIcon("Heap", heap, 230).At(Anchor.Top, 0, -Meadow.Height / 2);
        kind.AddIcon("Icon", icon, 68).At(Anchor.Top, -96, -Meadow.Height - 162);
        return kind;
    }

    static Text Notice(TDialog dialog, Words title, Words words, Action close, Action<SceneObject> scene)
    {
        var body = dialog.AddFrame(title, height: 174 + Meadow.Height + WordsHeight + Dialogs.FootRoom, close);
        scene(body.AddMeadow());
        body.AddFootButton("ButtonOK", Hue.Green, "ID_OK", close).OnEnter();
        return body.AddParagraph("Message", words).Across(Meadow.Height, WordsHeight, 12);
    }

    static void GiftOnLawn(SceneObject view)
    {
        view.AddPerson("people;child6", -150);
        view.AddGift(2, 70, scale: 1.2f);
        view.AddGift(5, 190, scale: 0.9f);
    }

    static void HappyFriend(SceneObject view)
    {
        view.AddPerson("people;child3", -110, "jump_joy");
        view.AddGift(4, 110, scale: 1.2f);
    }

    static void FullLawn(SceneObject view)
    {
        for (int gift = 1; gift <= 5; gift++) view.AddGift(gift, (gift - 3) * 108, scale: 0.85f + gift % 2 * 0.15f);
    }
}
