/*
 * Turns one ExpeditionLook into a panel component whose fields point at the scene parts it needs
 * later. Build makes a closed card and an open branch, hands the route to ExpeditionRoute, then
 * calls State for each phase of the trip; State makes a fading layer and passes it to an Add
 * method, which fills it and stores parts in m_pPanel. That component is the shared state, and the
 * click handlers give it to the page. It is attached to the scene last, when its fields are
 * filled, so one instance serves for one Build.
 */
namespace Kroxy.Content;

/// <summary>Builds one trip's panel in all its states. Places count from the panel's upper left corner.</summary>
sealed class ExpeditionPanel(KroxyExpeditionPage page, ExpeditionLook look)
{
    /// <summary>
    /// One scale for the explorer in the waiting, returned and collecting layers, so the figure
    /// keeps its size when one layer gives way to the next.
    /// </summary>
    public const float ExplorerScale = 0.36f;

    /// <summary>The start button lies where "Choose" was, and takes no click before.</summary>
    const float SecondsToPay = 0.6f;

    public static readonly Vector2 ExplorerPlace = new(76, 179);

    /// <summary>
    /// Where the crate stands on the card and where its leap in AddCollecting starts; with two
    /// different places it would jump as collecting begins.
    /// </summary>
    static readonly Vector2 CratePlace = new(164, 146);
    static readonly TextStyle Line = Styles.Body with { Size = 24 };

    readonly KroxyExpeditionPage_ExpeditionType m_pPanel = new()
    {
        _AnalyticsName = look.Name, _StateReadyToStartLIDExpeditionTime = "ID_EXPEDITION_TIME",
    };

    public KroxyExpeditionPage_ExpeditionType Build(SceneObject top)
    {
        // Must come before the states, because AddReadyToStart writes the explorer into this
        // component.
        m_pPanel._Helicopter = top.Add(new ExpeditionHelicopter { _Type = look.Type });
        m_pPanel._SfxReadyToCollect = Sounds.Source(top, "Bell", "sfx/park/bell");
        AddClosed(m_pPanel._Closed = top.Add("Closed").Fill());

        var open = m_pPanel._Root = top.Add("Open").Fill().Hidden();
        // The route goes in first, so the card and the layers added later lie over it. It gets the
        // same Choose, so a tap on the island does what a tap on the card does.
        ExpeditionRoute.Build(m_pPanel, open, look, Choose);
        var card = Card(open);
        card.AddPicture("Paper", look.Picture("panel")).Fill();
        card.AddLabel("Name", $"ID_EXPEDITION_{look.Type}", Styles.On(look.Hue, 28))
            .Box(left: 22, top: 14, width: 200, height: 42);
        card.AddTapArea("Choose", Choose);

        m_pPanel._StateReadyToStartRoot = State(open, "ReadyToStart", AddReadyToStart);
        m_pPanel._StateUpdatingRoot = State(open, "Updating", AddUpdating);
        m_pPanel._StateReadyToCollectRoot = State(open, "ReadyToCollect", AddReadyToCollect);
        m_pPanel._StateCollectingRoot = State(open, "Collecting", AddCollecting);
        m_pPanel._StateErrorRoot =
            State(open, "Error", (_, card) => card.AddIcon("Icon", "ui;offline", 96).At(Anchor.Bottom, 0, 80));
        // This slower fade, 0.6 seconds against the default 0.25, also drives the group of start
        // buttons in AddSelected, so shortening it shortens the pause before they take clicks.
        m_pPanel._StateReadyToStartSelected = State(open, "Selected", AddSelected, SecondsToPay);
        return top.Add(m_pPanel);
    }

    static Button Place(Button button) => button.At(Anchor.Bottom, 0, 58);

    static Text AddTime(SceneObject card)
    {
        var row = card.AddAmount("Time", "icons;clock", out var time, size: 24);
        row.At(Anchor.Top, 0, -204);
        return time;
    }

    void Choose() => page.EvBtnExpeditionPressed(m_pPanel);

    /// <summary>
    /// The parents fill the chart, so cards made for different layers cover one another exactly,
    /// and a place on one card holds for the others.
    /// </summary>
    SceneObject Card(SceneObject parent) => parent.Add("Card").Box(look.Panel.X, look.Panel.Y, width: 244, height: 324);

    /// <summary>
    /// Gives build two things: the fading layer, whose Object spans the chart, for parts placed by
    /// chart coordinates, and a card within it for parts placed on the panel. The layer starts out,
    /// so it stays unseen until it is brought in.
    /// </summary>
    ObjectInOutGroup State(
        SceneObject parent, string name, Action<ObjectInOutGroup, SceneObject> build, float seconds = 0.25f)
    {
        var root = parent.Add(name).Fill();
        var state = root.AddInOut(seconds).Fades(Curve.Linear).StartsOut();
        build(state, Card(root));
        return state;
    }

    void AddClosed(SceneObject closed)
    {
        closed.AddDrawing("Clouds", "rooms;isle_clouds", look.Island).Scaled(look.Type == 0 ? 0.7f : 1)
            .Object.Add(new Bob { Reach = new(5, 0), Period = 6 });
        var card = Card(closed);
        card.AddPicture("Paper", "rooms;panel_closed").Fill();
        card.AddIcon("Find", look.Settings._UnlockItem.Sprite, 130).At(0, 62);
        card.AddPicture("Lock", "ui;lock").At(52, 22).Scaled(0.75f);
        card.AddParagraph("Hint", "ID_EXPEDITION_LOCKED", Styles.Outlined with { Size = 24 }).Fill(24, 190, 24, 28);
    }

    void AddReadyToStart(ObjectInOutGroup state, SceneObject card)
    {
        var explorer = m_pPanel._Helicopter._ExpeditionExplorer = card.AddPoint("Waiting", ExplorerPlace);
        look.AddExplorer(explorer, ExplorerScale, "idle");
        state.Slides(explorer, -30, 0);
        card.AddLabel("Farewell", "ID_EXPEDITION_FAREWELL", Line).At(Anchor.Bottom, 0, 64).Sized(180, 34);   // under the button

        // A layer within a layer, with a fader of its own: price, time and button can go while the
        // explorer and the farewell, which belong to the outer layer, stay.
        m_pPanel._StateReadyToStartFader = State(state.Object, "Offer", (offer, card) =>
        {
            // The helipad is one place for the whole chart, so only type 0 puts its helicopter
            // there at this stage.
            if (look.Type == 0) look.AddHelicopter(offer.Object.AddPoint("Pad", ExpeditionLook.Helipad), 0.46f, flying: false);
            m_pPanel._StateReadyToStartExpeditionTime = AddTime(card);
            var price = card.AddPlate("Price", "icons;gem", out var gems, width: 112).At(Anchor.TopRight, -62, -92);
            m_pPanel._Price = price.Add(new PriceTag { _Colors = Shared.Colors, _Gems = gems });
            Place(card.AddSmallButton("ButtonChoose", Hue.Blue, "ID_EXPEDITION_CHOOSE", Choose, width: 216));
        });
    }

    void AddSelected(ObjectInOutGroup state, SceneObject card)
    {
        card.AddPicture("Frame", "rooms;panel_selected").Fill(-8);
        var arrow = state.Object.AddPoint("Arrow", look.Pin - new Vector2(0, 76));
        arrow.AddPicture("Picture", "ui;arrow_bounce").Sized(96, 111).At(0, 42)
            .Object.Add(new Bob { Reach = new(0, 8), Period = 0.9f });
        state.Grows(arrow);

        // The second click of a double click on "Choose" must not buy the trip.
        var buttons = card.Add("Start").Fill().Add<Group>();
        state.Drives(buttons.Object.Add(new ObjectInOutPointer { _Group = buttons }));
        // Both buttons share one place and one handler. The panel gets the free button's object
        // and the paid button's price, to tell the two apart.
        var free = Place(buttons.Object.AddSmallButton("ButtonStart", Hue.Green, "ID_EXPEDITION_FREE", Start, width: 216));
        var paid = Place(buttons.Object.AddSmallButton("ButtonStart", Hue.Green, Words.None, Start, width: 216)
            .WithIcon("icons;gem"));
        (m_pPanel._StartExpeditionFreeRoot, m_pPanel._StartExpeditionPrice) = (free.OnEnter().Object, paid.Priced(inGems: true));

        void Start() => page.EvBtnStartExpeditionPressed(m_pPanel);
    }

    void AddUpdating(ObjectInOutGroup state, SceneObject card)
    {
        var view = card.Add("View").Box(left: 20, top: 68, width: 204, height: 118).Add<Mask>().Object;
        look.AddHelicopter(view, 0.4f, flying: true).At(-10, -28).Add(new Bob { Reach = new(6, 5), Period = 2 });
        m_pPanel._StateUpdatingRemainTimeToFinish = AddTime(card);

        var hurry = Place(card.AddSmallButton("ButtonSpeedUp", Hue.Yellow, Words.None, width: 216))
            .Calls(() => page.EvBtnSpeedUpExpeditionPressed(m_pPanel));
        hurry.Inside.AddIcon("Hurry", "icons;speedup", 44).At(Anchor.Left, 52, 7);
        hurry.Inside.AddIcon("Gem", "icons;gem", 42).At(Anchor.Left, 104, 7);
        hurry.Label.Fill(124, 12, 24, 26);
        m_pPanel._StateUpdatingSpeedUpPrice = hurry.Priced(inGems: true);
        state.Pops(hurry.Object);
    }

    void AddReadyToCollect(ObjectInOutGroup state, SceneObject card)
    {
        // Steps the pad by type, so that helicopters back at the same time stand apart: type 0 on
        // the helipad itself, type 1 moved by (14, 10), type 2 by (28, 20).
        var pad = ExpeditionLook.Helipad + new Vector2(14, 10) * (int)look.Type;
        look.AddHelicopter(state.Object.AddPoint("Pad", pad), 0.44f, flying: false);
        var explorer = card.AddPoint("Back", ExplorerPlace);
        look.AddExplorer(explorer, ExplorerScale, "cheer");
        var crate = card.AddPoint("Crate", CratePlace);
        crate.AddDrawing("Picture", "dig;itembox_closed", default).Scaled(0.5f)
            .Object.Add(new Sway { Degrees = 4, Period = 0.7f });
        state.Slides(explorer, -30, 0).Grows(crate);

        card.AddLabel("Line", "ID_EXPEDITION_BACK", Line).Box(left: 20, top: 188, width: 204, height: 34);
        m_pPanel._StateReadyToCollectBtnCollect =
            Place(card.AddSmallButton("ButtonCollect", Hue.Orange, "ID_EXPEDITION_COLLECT", width: 216))
            .Calls(() => page.EvBtnCollectExpeditionPressed(m_pPanel));
    }

    /// <summary>The crate leaps from the panel to where the summary will open it.</summary>
    void AddCollecting(ObjectInOutGroup state, SceneObject card)
    {
        look.AddExplorer(card.AddPoint("Back", ExplorerPlace), ExplorerScale, "cheer");
        card.AddLabel("Line", "ID_EXPEDITION_BACK", Line).Box(left: 20, top: 188, width: 204, height: 34);

        // The crate hangs from the layer, not from the card, so the card's corner is added to get
        // chart coordinates.
        var from = look.Panel + CratePlace;
        var crate = state.Object.AddPoint("Crate", from);
        crate.Sorting = new(SortingLayers.Screen, 1);
        var rays = crate.AddRays(size: 460, period: 8, Palette.Gold);
        var box = crate.AddDrawing("Picture", "dig;itembox_closed", default).Object;
        // Clip positions count y upwards, hence -from.Y. The crate rises to 590 below the top at
        // 0.45 seconds and drops to 710 at 0.7, with the second sound, then shakes from 0.8 to 1.8
        // and is switched off with its rays at 2.4. Its scale starts at 0.5, like the crate in
        // AddReadyToCollect, so its size does not jump.
        crate.Plays(new Clip("Deliver")
            .Move(crate, (0, from.X, -from.Y), (0.45f, 375, -590), (0.7f, 375, -710))
            .Scale(crate, (0, 0.5f), (0.7f, 1.2f))
            .Fade(rays, (0.4f, 0), (0.9f, 0.9f))
            .Turn(box, (0.8f, 0), (0.9f, 9), (1.05f, -9), (1.2f, 11), (1.35f, -11), (1.5f, 12), (1.65f, -8), (1.8f, 0))
            .Active(box, (0, true), (2.4f, false)).Active(rays.Object, (0, true), (2.4f, false))
            .At(0, () => KroxySfxManager.PlayOnceSfx("sfx/games/crate_throw"))
            .At(0.7f, () => KroxySfxManager.PlayOnceSfx("sfx/digsite/box_full")));
    }
}
