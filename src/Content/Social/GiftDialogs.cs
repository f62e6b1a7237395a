/*
 * Registers how the four gift dialogs are built, and samples that let two of them open without a
 * real visit. Three of them share Notice, which frames a title, a scene, a paragraph and an OK
 * button, and takes the scene as a function that places people and gifts. The reward dialog has a
 * builder of its own, because it shows an amount in coins or gems.
 */
namespace Kroxy.Content;

/// <summary>The dialogs around friends' gifts: a picture, a few words and one big button.</summary>
static class GiftDialogs
{
    /// <summary>
    /// Notice uses this for the paragraph and for the frame's height, so the two grow together.
    /// </summary>
    const float WordsHeight = 150;

    public static void Register()
    {
        Dialogs.Register<DialogParkGiftReward>(Reward);
        Dialogs.Register<DialogParkGiftInfo>(dialog =>
            Notice(dialog, "ID_GIFT_INFO_TITLE", "ID_GIFT_INFO_TEXT", dialog.Close, GiftOnLawn));
        Dialogs.Register<DialogGiftSuccess>(dialog =>
            Notice(dialog, "ID_GIFT_SENT_TITLE", "ID_GIFT_SENT_TEXT", dialog.HideDialog, HappyFriend));
        // The message starts empty, and the dialog keeps its Text to fill in later. Verbatim fits
        // a player's name, which is no text ID.
        Dialogs.Register<DialogMaxGifts>(dialog =>
            dialog._DialogMaxGiftsPlayerName =
                Notice(dialog, "ID_GIFT_MAX_TITLE", Words.None, dialog.HideDialog, FullLawn).Verbatim());
        // The dialog itself is given nothing here: the sample name goes into the manager's static
        // alias.
        Dialogs.Sample<DialogMaxGifts>(_ => KroxySpectatorManager._FriendAlias = "Mary");
        Dialogs.Sample<DialogParkGiftReward>(dialog => dialog.InitDialog(SampleGift));
    }

    /// <summary>
    /// Each read instantiates another gift, so read it once per dialog. Init gives it a sender
    /// before Pay sets the reward, and it is switched off at the end so that it does not lie
    /// visibly in the scene behind the dialog.
    /// </summary>
    static ParkGift SampleGift
    {
        get
        {
            var gift = GiftBox.Template.Instantiate();
            gift.Init(new("", 0, "Mary"));
            gift.Pay(perCoin: 100);
            gift.Object.SetActive(false);
            return gift;
        }
    }

    static void Reward(DialogParkGiftReward dialog)
    {
        var body = dialog.AddFrame("ID_GIFT_REWARD_TITLE", height: 820, dialog.Close);
        body.AddDiorama("park").AddRays(size: 620, period: 40, Palette.Gold.WithAlpha(0.7f), unscaledTime: true);
        body.AddLabel("Caption", "ID_GIFT_FROM", Styles.Note).Across(Dialogs.EmblemRoom + 10, 36, 12);
        dialog._FriendAlias = body.AddLabel("Friend", Words.None, Styles.Heading).Across(Dialogs.EmblemRoom + 44, 52, 12).Verbatim();
        // The value starts 100 in from the card's left edge, which leaves room for the icon that
        // Kind lays over the card.
        var amount = body.AddCard("Reward", 330, 116, Palette.Ready).At(Anchor.Top, 0, -Dialogs.EmblemRoom - 162);
        dialog._Reward = amount.AddLabel("Value", Words.None, Styles.Body with { Size = 46 }).Fill(100, 16, 30, 20);
        dialog._StateCoins = Kind(body, "Coins", "offers;coins_4", "icons;coin");
        dialog._StateGems = Kind(body, "Gems", "offers;gems_4", "icons;gem");
        body.AddFootButton("ButtonOK", Hue.Green, "ID_LIVE_COLLECT", dialog.Close).OnEnter();
    }

    /// <summary>
    /// Coins and gems fill the same area with heap and icon in the same spots, so the picture reads
    /// well only while one of the two is shown. The icon's height repeats that of the reward card;
    /// move both together.
    /// </summary>
    static SceneObject Kind(SceneObject body, string name, Sprite heap, Sprite icon)
    {
        var kind = body.Add(name).Fill();
        kind.AddIcon("Heap", heap, 200).At(Anchor.Top, 0, -Dialogs.EmblemRoom / 2);
        kind.AddIcon("Icon", icon, 68).At(Anchor.Top, -96, -Dialogs.EmblemRoom - 162);
        return kind;
    }

    /// <summary>
    /// Returns the message's Text for a caller that has to write into it. The same close action
    /// serves the frame and the OK button.
    /// </summary>
    static Text Notice(TDialog dialog, Words title, Words words, Action close, Action<SceneObject> scene)
    {
        var body = dialog.AddFrame(title, height: 174 + Dialogs.EmblemRoom + WordsHeight + Dialogs.FootRoom, close);
        scene(body.AddDiorama("park"));
        body.AddFootButton("ButtonOK", Hue.Green, "ID_OK", close).OnEnter();
        return body.AddParagraph("Message", words).Across(Dialogs.EmblemRoom, WordsHeight, 12);
    }

    static void GiftOnLawn(SceneObject view)
    {
        view.AddPerson("child6", x: -130);
        AddGift(view, paper: 2, x: 30, size: 150);
        AddGift(view, paper: 5, x: 150, size: 110);
    }

    static void HappyFriend(SceneObject view)
    {
        view.AddPerson("child3", x: -90, "jump_joy");
        AddGift(view, paper: 4, x: 60, size: 150);
    }

    static void FullLawn(SceneObject view)
    {
        // Centres five gifts 104 apart, with odd papers larger: paper 1 stands at -208 with size
        // 134, paper 2 at -104 with 108, paper 3 at 0 with 134.
        for (int paper = 1; paper <= 5; paper++) AddGift(view, paper, x: (paper - 3) * 104, size: 108 + paper % 2 * 26);
    }

    static void AddGift(SceneObject view, int paper, float x, float size) =>
        view.AddThing("Gift", $"buildings;gift{paper}", x, size);
}
