/*
 * Completes the emoticons and builds two dialogs: one to put them into a bar of four places, one
 * to confirm a purchase. Selector lays out the bar, the list, a request that shares the list's
 * area and a large lifted copy, and hands all of these to the dialog, which switches between them.
 * AddPlace, AddEntry, AddLifted and Confirm make their pictures play through PlaysEmoticons. That
 * reads the frames set by Finish, so the dialogs can be built only once the catalogue is complete.
 */
namespace Kroxy.Content;

/// <summary>The emoticons, the dialog in which they are put into the bar, and the one that sells them.</summary>
static class EmoticonsLook
{
    const int PlacesInBar = 4;
    const float BarHeight = 190, ListTop = 246, EntryHeight = 256;

    static readonly float EntryWidth = Cards.Width(across: 3);

    static EmoticonContainerSO Catalogue => Economy.One<EmoticonContainerSO>();

    public static void Register()
    {
        Economy.Finish<EmoticonSO>(Finish);
        Economy.Finish<EmoticonContainerSO>(emoticons => emoticons._Emoticons = Economy.All<EmoticonSO>());
        Dialogs.Register<DialogEmoticonsSelector>(Selector);
        Dialogs.Sample<DialogEmoticonsSelector>(dialog => dialog.InitDialog());
        Dialogs.Register<DialogEmoticonsConfirm>(Confirm);
        // The sample shows the seventh emoticon, so the catalogue must hold at least seven or the
        // index fails.
        Dialogs.Sample<DialogEmoticonsConfirm>(dialog => dialog.Describe(Catalogue._Emoticons[6]));
    }

    /// <summary>Lets a picture show and play any emoticon.</summary>
    public static EmoticonPlayer PlaysEmoticons(this Image picture)
    {
        // The frames of the whole catalogue are named up front, since the emoticon to be played is
        // not known while the picture is built.
        picture.Spares.AddRange(Catalogue._Emoticons.SelectMany(emoticon => emoticon._AnimationFrames._Frames));
        return picture.Object.Add(new EmoticonPlayer { _Image = picture, _Sfx = "sfx/arena/emoticon" });
    }

    /// <summary>
    /// The row's note gives the stem of the picture names. Frames run 1, 2, 3, 2, so that a repeat
    /// goes smoothly back to 1; three loops make twelve frames.
    /// </summary>
    static void Finish(EmoticonSO emoticon, Row row)
    {
        string picture = row.Note("picture");
        emoticon._XPNo = Shared.XP;
        emoticon._AnimationFrames = new()
        {
            _Frames = [$"{picture}_1", $"{picture}_2", $"{picture}_3", $"{picture}_2"], _NumLoops = 3,
        };
    }

    static void Selector(DialogEmoticonsSelector dialog)
    {
        var body = dialog.AddFrame("ID_EMOTICONS_TITLE", Dialogs.MaxHeight, dialog.HideDialog, Hue.Purple);
        dialog._EmoticonContainer = Catalogue;

        var bar = body.AddCard("Bar", Cards.Width(), BarHeight, Palette.Drawer).Pin(Anchor.Top, 0, -46);
        dialog._SelectedEmoticons = [.. Enumerable.Range(0, PlacesInBar).Select(index => AddPlace(bar, index))];
        body.AddSection("Section", "ID_EMOTICONS_BAR", width: 420).At(Anchor.Top, 0, -30);

        var list = body.AddFrameList("List", columns: 3, top: ListTop - 12);
        dialog._Slots = [.. Catalogue._Emoticons.Select(emoticon => AddEntry(list.Items, emoticon))];
        // List and request lie over each other and fade in the same 0.2 seconds. The list starts
        // visible and the request starts out, so that one can give way to the other.
        dialog._SlotsFader = list.Object.AddInOut(0.2f).Fades(Curve.Linear);

        var request = body.Add("Request").Fill(0, ListTop, 0, 0);
        request.AddPicture("Arrow", "ui;arrow_up").At(Anchor.Top, 0, -70).Object.Add(new Bob { Reach = new(0, 10), Period = 1 });
        request.AddParagraph("Message", "ID_EMOTICONS_PLACE", Styles.Heading).Across(130, 150, margin: 30);
        // The rays belong behind the lifted emoticon. The request begins ListTop below the body's
        // top, so -510 here is -246 - 510 = -756 in the body, the very height given to "Lifted"
        // below. Change both together.
        request.AddRays(size: 520, period: 30, Palette.Gold).At(Anchor.Top, 0, -510);
        dialog._TextSelectSlotFader = request.AddInOut(0.2f).Fades(Curve.Linear).StartsOut();
        dialog._SlotToBeSelected = AddLifted(body.Add("Lifted").Sized(230).At(Anchor.Top, 0, -ListTop - 510));
    }

    static DialogEmoticonsSelectorSlotSelected AddPlace(SceneObject bar, int index)
    {
        // Centres the row: for four places, index - 1.5 gives x of -207, -69, 69 and 207. The 1.5
        // is half of PlacesInBar - 1 and must change with it.
        var root = bar.AddSlot($"Place{index + 1}", null, size: 140).At(138 * (index - 1.5f), -4);
        // A round of the shake lasts 0.32 seconds for the first place and 0.02 more for each next
        // one, so the places drift out of step. A shake may be broken off while tilted, therefore
        // "Rest" and "Receive" both set the turn back to 0.
        var place = root.Add(new DialogEmoticonsSelectorSlotSelected
        {
            _Player = root.Find("Icon")!.Sized(108).Get<Image>()!.PlaysEmoticons(),
            _FxReceived = AddStars(root),
            _AnimShake = root.Add<ClipPlayer>()
                .Add(new Clip("Shake").Looping().Turn(root, (0, 0), (0.08f, 4), (0.24f, -4), (0.32f + 0.02f * index, 0)))
                .Add(new Clip("Rest").Turn(root, (0, 0), (0.1f, 0)))
                .Add(new Clip("Receive").Turn(root, (0, 0)).Scale(root, (0, 1), (0.12f, 1.25f), (0.35f, 1))),
        });
        root.AddTapArea("Button", place.EvButtonPressed);
        return place;
    }

    /// <summary>
    /// Movement and size act on the root, the fade on the copy inside it, and the bobbing on the
    /// picture, so that none of them overwrites another.
    /// </summary>
    static DialogEmoticonsSelectorSlotToBeSelected AddLifted(SceneObject root)
    {
        var copy = root.Add("Copy").Fill();
        // The flight ends where the root stands at this moment, so the caller must place the root
        // before it calls this method. Where the flight starts is not set here.
        var lifted = root.Add(new DialogEmoticonsSelectorSlotToBeSelected
        {
            _Player = copy.AddIcon("Picture", null, 230).PlaysEmoticons(),
            _Fader = copy.AddInOut(0.2f).Fades(Curve.Linear).StartsOut(),
            _Flight = root.Add(new ObjectInOutTranslate { _PositionTo = root.Transform.AnchoredPosition, _Anim = Curve.EaseOut }),
        });
        // The growth starts at 0.58 because 230 * 0.58 is about 134, the size of the face in a
        // list entry: the copy seems to be lifted from there.
        var growth = root.Add(new ObjectInOutScale { _ScaleCurve = Curve.Through((0, 0.58f), (1, 1)) });
        lifted._Mover = root.AddInOut(0.35f).Drives(lifted._Flight).Drives(growth).StartsOut();
        lifted._Player.Object.Add(new Bob { Reach = new(0, 8) });
        copy.AddTapArea("Button", lifted._Player.Play);
        return lifted;
    }

    /// <summary>
    /// Builds all states of an entry at once, one over another, and hands them to the slot to
    /// switch: locked with a silhouette and the XP needed, or open and then in the bar, owned or
    /// for sale.
    /// </summary>
    static DialogEmoticonsSelectorSlot AddEntry(SceneObject list, EmoticonSO emoticon)
    {
        var root = list.AddCard($"Emoticon{emoticon._ID}", EntryWidth, EntryHeight);
        var slot = root.Add(new DialogEmoticonsSelectorSlot { _Emoticon = emoticon, _SfxBought = "sfx/ui/purchase" });

        var locked = slot._StateLocked = root.AddPicture("Locked", "ui;row_dark").Fill().Object;
        AddFace(locked, emoticon).Object.AsSilhouette();
        locked.AddIcon("Lock", "ui;lock", 56).At(Anchor.Top, 52, -140);
        AtFoot(locked.AddAmount("Needs", "icons;xp", out slot._UnlockXP));

        var open = slot._StateUnlocked = root.Add("Open").Fill();
        slot._StateUnlockedSelected = open.AddPicture("InBar", "ui;row_light").Fill().Tinted(Palette.Ready).Object;
        AtFoot(slot._StateUnlockedSelected.AddIcon("Tick", "ui;tick", 56).Object);
        slot._StateUnlockedSelect = AtFoot(open.AddLabel("Owned", "ID_EMOTICONS_OWNED", Styles.Note).Object).Sized(160, 40);
        var price = open.AddPrice("Price", gemsWidth: 130);
        slot._StateUnlockedBuy = AtFoot(price.Object);
        slot._Player = AddFace(open, emoticon).PlaysEmoticons();
        slot._FxBought = AddStars(slot._Player.Object);
        // Added before the two buttons, an order to keep, so that this area does not come to lie
        // over them and take their taps.
        slot._Button = open.AddTapArea("Button", slot.EvButtonPressed);

        var buy = AddButton(open, "ButtonBuy", Hue.Yellow, Words.None, slot.EvButtonBuyPressed, out slot._BuyRoot);
        // The price stands twice, as a plain label and on the button that replaces it, so the slot
        // gets both to fill.
        slot._Prices = [price, buy.WithIcon("icons;gem").Priced(inGems: true)];
        AddButton(open, "ButtonUse", Hue.Green, "ID_EMOTICONS_USE", slot.EvButtonUsePressed, out slot._UseRoot);
        return slot;
    }

    static ParticleSystem AddStars(SceneObject around) =>
        Effects.Burst(around.Add("Stars").Scaled(70), Particles.Stars, 14).OnCall();

    static Image AddFace(SceneObject entry, EmoticonSO emoticon) =>
        entry.AddIcon("Picture", emoticon.Sprite, 134).At(Anchor.Top, 0, -94);

    /// <summary>
    /// The one place at the foot shared by the XP needed, the tick, the owned label, the price and
    /// both buttons. They would overlap if shown together.
    /// </summary>
    static SceneObject AtFoot(SceneObject piece) => piece.At(Anchor.Bottom, 0, 58);

    /// <summary>
    /// The button starts out, scaled away; the caller gets the group with which to bring it in.
    /// </summary>
    static Button AddButton(SceneObject entry, string name, Hue hue, Words words, Action pressed, out ObjectInOutGroup group)
    {
        var button = entry.AddSmallButton(name, hue, words, pressed, width: EntryWidth - 24);
        group = AtFoot(button.Object).AddInOut(0.15f).Grows(button.Object).StartsOut();
        return button;
    }

    static void Confirm(DialogEmoticonsConfirm dialog)
    {
        var body = dialog.AddFrame("ID_EMOTICONS_BUY", height: 740, dialog.Close, Hue.Purple);
        // The emblem has no picture of its own, as the player supplies the frames of the emoticon
        // on sale.
        dialog._Player = body.AddEmblem(null, place: "stage").PlaysEmoticons();
        body.AddMessage("ID_EMOTICONS_BUY_TEXT", top: Dialogs.EmblemRoom);
        dialog._Price = body.AddPriceButton("ButtonBuy", "icons;gem", dialog.OnButtonPressed, width: 300)
            .At(Anchor.Bottom, 0, 70).Priced(inGems: true);
    }
}
