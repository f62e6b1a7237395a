/*
 * Completes the data of the battle cards and builds the dialog that lists them. Register hands
 * over Finish, which gives a card its text, sound and effect, and Build, which lays out the dialog
 * and passes it the Entry template; BuildEntry then makes one entry of the list. The effect is
 * built by RiseAndFade at the time it is needed, and removes itself. Furnish writes sample counts
 * into a save, 3 less the rarity's number.
 */
namespace Kroxy.Content;

/// <summary>The battle cards: how they look in the player's collection, and when they act.</summary>
static class BattleCardsLook
{
    const float EntryHeight = 540;

    static readonly float EntryWidth = Cards.Width(across: 2);
    static readonly TextStyle Small = Styles.Prose with { Size = 24, LineHeight = 1.1f };

    /// <summary>
    /// Static fields are set in the order in which they stand, so with EntryWidth and Small above
    /// it, both are ready however early the template calls BuildEntry.
    /// </summary>
    static readonly Template<ArenaDlgSelectorBattleCardSlot> Entry = new("BattleCardEntry", BuildEntry);

    /// <summary>
    /// Looked up at each use instead of being kept in a static field, so that the first touch of
    /// this class does not already ask the economy for it.
    /// </summary>
    static BattleCardsContainer Collection => Economy.One<BattleCardsContainer>();

    public static void Register()
    {
        Economy.Finish<BattleCardSO>(Finish);
        Dialogs.Register<DialogSelectorBattleCards>(Build);
        Dialogs.Sample<DialogSelectorBattleCards>(dialog => dialog.InitDialog(0, inSlot: null, EBattleType.MULTIPLAYER));
    }

    /// <summary>A few of every card.</summary>
    public static void Furnish(SamplePark sample) => sample.Save._BattleCards[Collection.SaveKey] =
        Json.Write(Collection._Cards.ToDictionary(card => card._ID, card => 3 - (int)card._Rarity));

    /// <summary>
    /// The text's key comes from the card's own id: an id of "abc" gives "ID_ABC_TEXT". The
    /// invariant upper case keeps the key the same in every locale; under Turkish rules an i would
    /// become a dotted capital.
    /// </summary>
    static void Finish(BattleCardSO card)
    {
        (card._LIDDescription, card._SfxActivated) = ($"ID_{card._ID.ToUpperInvariant()}_TEXT", "sfx/arena/card_play");
        card._FollowDino = true;
        // Height of the effect above its origin. The cases are tried from the top, so a passive
        // card gets 1.3 even if it is also of the type named in the second case.
        card._FxActivatedOffset = new(0, card switch
        {
            { _IsPassiveCard: true } => 1.3f,
            BattleCardDefensePercentOneTimeSO => 3.6f,   // above the damage that it has softened
            _ => 2.4f,                                   // on the front line a fighter is taller
        });
        // The icon is read inside the lambda, thus when the effect is built and not while the card
        // is being finished.
        card._FxActivated = new($"FX{card._ID}", top => RiseAndFade(top, card.Icon));
    }

    /// <summary>
    /// The icon swells to 1.2 at 0.2 seconds, settles at 1, then rises by 0.8 while it fades. At
    /// 1.4 it is fully clear and the whole effect is destroyed, so a longer rise or fade needs a
    /// later Destroy as well.
    /// </summary>
    static void RiseAndFade(SceneObject top, Sprite picture)
    {
        top.Sorting = new(SortingLayers.Effects);
        top.Add<BattleCardSign>();
        Effects.Burst(top.Add("Wave"), Particles.Wave with { Size = 1.6f }, 1);
        Effects.Burst(top.Add("Sparkles"), Particles.Sparkles, 8, ParticleShape.Disc(0.7f));
        var icon = top.Add("Icon").Add(new SpriteRenderer { Sprite = picture, Centered = true });
        top.Plays(new Clip("Rise")
            .Scale(icon.Object, (0, 0), (0.2f, 1.2f), (0.35f, 1)).Move(icon.Object, (0, 0, 0), (1.4f, 0, 0.8f))
            .Fade(icon, (1, 1), (1.4f, 0)).At(1.4f, top.Destroy));
    }

    static void Build(DialogSelectorBattleCards dialog)
    {
        // The frame gets no title words, because the dialog serves both park and arena: it
        // receives the title as _Header, together with one text for either place.
        var body = dialog.AddFrame(Words.None, Dialogs.MaxHeight, dialog.EvBtnClosePressed, Hue.Blue);
        (dialog._CardsContainer, dialog._Slot, dialog._Header) = (Collection, Entry, dialog.Title);
        (dialog._LIDHeaderForPark, dialog._LIDHeaderForArena) = ("ID_CARDS_TITLE", "ID_CARDS_PICK");
        (dialog._ScrollRect, dialog._InitScrollVal) = (body.AddFrameList("List", columns: 2), 1.04f);
        dialog._SlotsRoot = dialog._ScrollRect.Items;
        dialog._SlotsRoot.Get<Layout>()!.Align = Anchor.TopLeft;
        dialog._SlotsRoot.Get<Layout>()!.Padding = new(8, 0);
        dialog._HintRoot = body.AddEmptyNote("Hint", "cards;back", "ID_CARDS_HINT");

        // A first entry that stands for no card at all: its button passes null to the handler that
        // picks a card. It has the size of a real entry, so the two columns stay even.
        var none = dialog._SlotRemoveCard = dialog._SlotsRoot.AddCard("NoCard", EntryWidth, EntryHeight);
        none.AddPicture("Picture", "cards;empty").Pin(Anchor.Top, 0, -28);
        none.AddParagraph("Description", "ID_PICK_REMOVE_TEXT", Small).Across(334, 100, margin: 26);
        AddButton(none, Hue.Blue, "ID_CARDS_NONE", () => dialog.EvSlotBtnSelectPressed(null));
    }

    static void BuildEntry(SceneObject root)
    {
        // The initializer runs before Add is called, so the slot joins the object with these
        // fields already set. Colours and frames come three each, the frames from common to epic.
        var slot = root.Sized(EntryWidth, EntryHeight).Add(new ArenaDlgSelectorBattleCardSlot
        {
            _Background = root.Add(new Image { Sprite = "ui;row_light" }),
            _BackgroundColors = [Color.White, Color.Rgb(0xd6ecff), Color.Rgb(0xe9dcff)],
            _Frames = ["cards;frame_common", "cards;frame_rare", "cards;frame_epic"],
            _Sprite = root.AddPicture("Picture", "cards;back").Pin(Anchor.Top, 0, -28),
        });
        var card = slot._Sprite.Object;
        slot._Frame = card.AddPicture("Frame", slot._Frames[0]).Fill();
        // The frame starts as the common one and may change with the card shown, so all three are
        // named as spares.
        slot._Frame.Spares.AddRange(slot._Frames);
        slot._Name = card.AddParagraph("Name", Words.None, Styles.Body with { Size = 24, LineHeight = 1 })
            .Box(left: 26, top: 222, width: 168, height: 56);
        card.AddCountPlate(out slot._NumCards, width: 80).Pin(Anchor.TopLeft, -26, 8);
        // Both badges are put on the same spot of the corner; shown together, the second would
        // cover the first.
        slot._HerbIcon = AddDiet(card, "herbivore");
        slot._CarniIcon = AddDiet(card, "carnivore");

        slot._Description = root.AddParagraph("Description", Words.None, Small).Across(332, 108, margin: 24);
        slot._ButtonSelect = AddButton(root, Hue.Green, "ID_PICK_CHOOSE", slot.EvBtnSelectPressed);
        // Stands about where the button does, so that a locked entry can show this note in its
        // place.
        slot._Locked = root.Add("Locked").Sized(EntryWidth - 50, 70).At(Anchor.Bottom, 0, 64);
        slot._Locked.AddIcon("Icon", "ui;lock", 54).At(Anchor.Left, 30, 0);
        slot._Locked.AddParagraph("Label", "ID_CARDS_LOCKED", Styles.Body with { Size = 24 }).Fill(60, 0, 0, 0);
    }

    static SceneObject AddDiet(SceneObject card, string diet)
    {
        var seat = card.AddPicture(diet, "ui;seat").Sized(66).At(Anchor.TopRight, -8, -18).Object;
        seat.AddIcon("Icon", $"icons;{diet}", 42);
        return seat;
    }

    static SceneObject AddButton(SceneObject entry, Hue hue, Words words, Action pressed) =>
        entry.AddSmallButton("ButtonPick", hue, words, pressed, width: EntryWidth - 32).At(Anchor.Bottom, 0, 58).Object;
}
