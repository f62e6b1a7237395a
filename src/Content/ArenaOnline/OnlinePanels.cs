/*
 * Builds the part of an online battle's screen that belongs to the two players. Add lays out the
 * battle cards first, then a separate canvas with a plate and speech bubble for each side, then
 * the emoticon button and its bar. The helpers create pictures and labels and hand them to
 * components, which get their arena, shared variables and containers here and drive the display
 * later. Both sides come from the same helpers, with side -1 for the own player on the left and 1
 * for the rival on the right. An ArenaNetworkPlayersLayer holds two positions and a result size
 * for the four movable roots, so what must move along has to be a child of one of them.
 */
namespace Kroxy.Content;

/// <summary>What an online battle has besides the health of the fighters: the players, their cards and emoticons.</summary>
static class OnlinePanels
{
    /// <summary>
    /// NumEmoticons also rests on the width of the bar: AddEmoticons spaces its slots so that four
    /// of them leave room for the closing button.
    /// </summary>
    const int NumCards = 3, NumEmoticons = 4;
    const float CardSize = 88, PlateWidth = 316, Edge = 375;

    /// <summary>Large enough to be read at a result, where the plates shrink.</summary>
    const float NameSize = 28;

    /// <summary>
    /// The corners and places are empty holders. Each gets its contents first and is seated last,
    /// so positions inside them count from the holder and not from the screen: a plate at 163 in a
    /// corner at -375 has its middle at -212.
    /// </summary>
    public static void Add(SceneObject screen, ArenaNetworkManager arena)
    {
        AddCards(screen, arena);

        var players = Canvas.On(screen.Scene!.Add("Players"), ArenaNetworkPlayersLayer.InArena);
        var (ownCorner, rivalCorner) = (players.Add("OwnCorner"), players.Add("RivalCorner"));
        // The own panel alone gets the arena, the player's XP and the crown position. That
        // position is the same shared variable the tournament's summary receives, so both must
        // keep using it for a new crown to find its goal.
        var own = AddPlayer(ownCorner, "Own", Color.Rgb(0x4a90d0), side: -1, new ArenaNetworkBattlePanelUI_Player());
        (own._Arena, own._XPNo, own._PlayerCrownPosition) = (arena, Shared.XP, TournamentsContent.PlayerCrownPosition);
        // The run's crowns hang on the screen and not on the players' canvas, so the layer below
        // does not move or shrink them at a result. They start faded out, and the own panel holds
        // the animation that brings them in.
        var run = screen.Add("Run").Scaled(0.6f).At(Anchor.Top, 0, -270);
        (own._Crowns, own._CrownsInOut) = (run.AddTournamentCrowns("Crowns"), run.AddInOut().Fades().StartsOut());
        var rival = AddPlayer(rivalCorner, "Rival", Color.Rgb(0xd2566a), side: 1, new ArenaNetworkBattlePanelUI_EnemyAI());
        var (buttonPlace, barPlace) = (players.Add("ButtonPlace"), players.Add("BarPlace"));
        AddEmoticons(buttonPlace, barPlace);

        // At a result the plates leave room for the banner's crest, and the emoticons lie at the foot of the picture.
        players.Add(new ArenaNetworkPlayersLayer
        {
            _Parts =
            [
                Seat(ownCorner, new(-Edge, 0), new(-Edge, 8), 0.78f),
                Seat(rivalCorner, new(Edge, 0), new(Edge, 8), 0.78f),
                Seat(buttonPlace, new(0, -178), new(262, -764), 0.9f),
                Seat(barPlace, new(0, -284), new(-34, -764), 0.86f),
            ],
            _OnlyInArena = [own._PlayerXPRoot.Parent!, rival._PlayerXPRoot.Parent!],
        });

        // Puts a root at its place in the arena at once and records the same place for the layer,
        // so the first picture and the layer agree. The own corner starts at (-375, 0) and has
        // (-375, 8) with size 0.78 for the result; its name of size 28 then measures about 22.
        static ArenaNetworkPlayersLayer.Part Seat(SceneObject root, Vector2 inArena, Vector2 atResult, float size) =>
            new(root.At(Anchor.Top, inArena.X, inArena.Y).Transform, inArena, atResult, size);
    }

    /// <summary>
    /// Fills the fields that both kinds of panel share and attaches the panel to the corner as the
    /// last step, when its parts are in place. The side mirrors the layout: side * -163 moves the
    /// own plate right and the rival's left, so both lean from their corners towards the middle.
    /// </summary>
    static T AddPlayer<T>(SceneObject corner, string name, Color tint, int side, T panel) where T : ArenaNetworkBattlePanelUI
    {
        var plate = corner.AddPicture($"{name}Player", "ui;row_light").Tinted(tint).Sized(PlateWidth, 100)
            .At(side * -163, -178).Object;
        // The layout keeps its contents at the left and centres them vertically, so the name stays
        // in the middle of the plate when the row of facts below it is hidden.
        var who = plate.Add("Who").Sized(288, 88).Pin(Anchor.Left, 20, 1).Add(new Layout { Align = new(0, 0.5f) }).Object;
        var title = who.Add("Title").Sized(288, 42);
        panel._Flag = title.AddIcon("Flag", "ui;flag_unknown", 42).Pin(Anchor.Left, 0, 0);
        panel._PlayerName = title.AddLabel("Name", Words.None, Styles.Outlined with { Size = NameSize }, TextAlign.Left)
            .Fill(52, 0, 0, 0).Verbatim();
        // The smallest size equals the normal one, so a long name cannot be made smaller to fit.
        panel._PlayerName.MinSize = NameSize;
        var facts = who.AddRow("Facts", spacing: 10);
        panel._PlayerXPRoot = AddFact("XP", "icons;xp", out panel._PlayerXP);
        // The row of the battle value is not kept, unlike the other three: the panel gets only its
        // number and can hide it only together with the whole row of facts.
        AddFact("BattleValue", "icons;battle", out panel._BattleValue);
        panel._PlayerCrownsRoot = AddFact("Crowns", "icons;crown_gold", out panel._PlayerCrownsNum);
        panel._PlayerTotemsRoot = AddFact("Totems", "icons;totem", out panel._PlayerTotemsCounter);
        panel._InOut = plate.AddInOut(0.4f).Slides(plate, 0, 300).StartsOut();

        // The bubble is a child of the corner beside the plate, so it does not slide with the
        // plate. Only its shape is mirrored and turned over; the emoticon is a sibling of the
        // shape and stays upright.
        var bubble = corner.Add($"{name}Bubble").At(side * -120, -330);
        bubble.AddPicture("Shape", "effects;bubble").Sized(190, 180).Object.Transform.Scale = new(side, -1);   // it points up
        panel._EmoticonPlayer = bubble.AddIcon("Emoticon", null, 132).At(0, -10).PlaysEmoticons();
        panel._EmoticonInOut = bubble.AddInOut().Grows(bubble).StartsOut();
        (panel._FlagsManager, panel._EmoticonContainer) =
            (Economy.One<ArenaNetworkFlagsManager>(), Economy.One<EmoticonContainerSO>());
        return corner.Add(panel);

        // Adds one icon with a number to the row of facts. The number goes out for the panel to
        // write, and the row is returned for callers that must show or hide it.
        SceneObject AddFact(string fact, Sprite icon, out Text number)
        {
            var row = facts.AddAmount(fact, icon, out number, size: 22);
            number.Style = Styles.Caption;
            return row;
        }
    }

    /// <summary>
    /// Both sides get the container of all cards, but each its own container of held cards: the
    /// selector the player's, the remote player's component the enemy's. Swapping them would show
    /// each side the other's hand.
    /// </summary>
    static void AddCards(SceneObject screen, ArenaNetworkManager arena)
    {
        var own = screen.Add(new ArenaNetworkBattleCardsSelector
        {
            _Arena = arena,
            _XPNo = Shared.XP,
            _AllCardsContainer = arena._CardsContainerAll,
            _CardsContainer = arena._CardsContainerPlayer,
            _Slots = AddSlots(screen, "OwnCard", side: -1),
        });
        // Only the own slots get a tap area. The rival's are built by the same AddSlots but keep
        // no tap target, so they only display.
        foreach (var slot in own._Slots)
            slot._TapTarget = slot.Object.AddTapArea("Tap", slot.OnPointerDown).Object;
        // The hint sits on the first slot, which is the outermost one, and stands for the whole
        // hand.
        var hint = own._Slots[0].Object.AddPicture("Hint", "ui;badge_plus").At(Anchor.TopRight, -10, -10).Object;
        own._CardsAvailableMarker = hint.AddInOut().Grows(hint).StartsOut();

        screen.Add(new ArenaNetworkBattleCardsRemotePlayer
        {
            _Player = arena._PlayerDinosManager,
            _AllCardsContainer = arena._CardsContainerAll,
            _CardsContainer = arena._CardsContainerEnemy,
            _Slots = AddSlots(screen, "RivalCard", side: 1),
        });
    }

    /// <summary>From the edge of the screen inwards.</summary>
    static ArenaNetworkBattleCardsSelector_Slot[] AddSlots(SceneObject screen, string name, int side) =>
        [.. Enumerable.Range(0, NumCards).Select(index =>
        {
            // With a card size of 88 the middles lie at 322, 234 and 146 from the centre, so the
            // cards touch without overlapping. The side only changes the sign, which makes index 0
            // the outermost on both sides.
            var root = screen.Add($"{name}{index + 1}").Sized(CardSize).At(Anchor.Top, side * (322 - index * CardSize), -276);
            // The card is a child of its own because two animations scale here: the card grows
            // when it is dealt, while the root pops with the whole slot. On one object they would
            // disturb each other.
            var card = root.Add("Card").Fill();
            return root.Add(new ArenaNetworkBattleCardsSelector_Slot
            {
                _SlotIndex = index,
                _StateEmptySlot = root.AddPicture("Empty", "ui;slot_empty").Fill().Object,
                _CardSprite = AddCard(card),
                _CardInOut = card.AddInOut().Grows(card).StartsOut(),
                _FxActiveLoop =
                    Effects.Stream(root.Add("Glow").Scaled(40), Particles.Sparkles, 6, ParticleShape.Ring(1)).OnCall(),
                _FxActiveOneTime = Effects.Burst(root.Add("Flash").Scaled(60), Particles.Stars, 14).OnCall(),
                _Fader = root.AddInOut().Fades().Pops(root).StartsOut(),
            });
        })];

    /// <summary>
    /// Returns the image inside an empty slot, for the slot's component to fill. Every card's icon
    /// is entered in Spares, since any card of the container may turn up here. The slot must have a
    /// child named Icon with an Image, or this fails while the screen is built.
    /// </summary>
    static Image AddCard(SceneObject card)
    {
        var picture = card.AddSlot("Slot", null, CardSize).Find("Icon")!.Get<Image>()!;
        picture.Spares.AddRange(Economy.One<BattleCardsContainer>()._Cards.Select(it => it.Icon));
        return picture;
    }

    /// <summary>
    /// The alert is created before the buttons because they call its methods, and is attached at
    /// the end with its fields set.
    /// </summary>
    static void AddEmoticons(SceneObject buttonPlace, SceneObject barPlace)
    {
        var alert = new AlertMultiplayerEmoticons { _EmoticonContainer = Economy.One<EmoticonContainerSO>() };
        // The button grows on this child and not on buttonPlace, whose transform and size belong
        // to the players' layer.
        var place = buttonPlace.Add("Emoticons");
        alert._Button =
            place.AddRoundButton("Button", Hue.White, "emoticons;laugh_1", alert.EvButtonEmoticonsPressed)
                .Says("ID_EMOTICONS_TITLE").Scaled(0.85f);
        alert._EmoticonsOff = alert._Button.Inside.AddIcon("Off", "ui;cross", 54).At(18, -14).Object;
        alert._ButtonInOut = place.AddInOut().Grows(place).StartsOut();

        var panel = barPlace.AddPanel("EmoticonPanel", "ui;row_light").Sized(540, 128);
        alert._PanelInOut = panel.AddInOut().Fades().Pops(panel).StartsOut();
        // The middles lie at -192, -94, 4 and 102, left of the bar's centre, which keeps its right
        // end free for the closing button. Each slot captures its own index, so the order here is
        // the number that PlayEmoticon receives.
        alert._SelectedEmoticons = [.. Enumerable.Range(0, NumEmoticons).Select(index =>
        {
            var slot = panel.AddSlot($"Emoticon{index + 1}", null, size: 94).At(98 * (index - 2) + 4, 0);
            slot.AddTapArea("Button", () => alert.PlayEmoticon(index));
            return slot.Find("Icon")!.Get<Image>()!.PlaysEmoticons();
        })];
        panel.AddRoundButton("ButtonOff", Hue.Grey, "ui;cross", alert.EvButtonEmoticonsEnabled)
            .Scaled(0.66f).At(Anchor.Right, -66, 0);
        buttonPlace.Add(alert);
    }
}
