/*
 * Fills the two side columns of the top panel, with rosettes on the right and power-up badges on
 * the left. An entry is a slot in a Layout column that carries the panel element, with a child
 * named Look that does the growing and holds the button. Slots made by Slot open and close through
 * the in-out group handed back to their element, while those made by Button play a short clip.
 * AddButton looks up the panel and its Markers column, so TopPanel.AddTo must have run on that
 * scene first.
 */
namespace Kroxy.Content;

/// <summary>The rosettes that call the player to something, and the badges of the power-ups.</summary>
static class Markers
{
    const float Pitch = 102, PowerUpPitch = 128, RosetteScale = 0.88f;

    public static void AddColumn(SceneObject side, KroxyTopPanel panel)
    {
        // AddButton finds this column by the name given here, and the order of the calls below is
        // the order of the entries among its children.
        var column = Column(side, "Markers", Anchor.TopRight);
        AddCageBox(column, panel);
        AddOpening(column, panel);

        // The element has to exist before Marker is called, since Marker attaches it to the slot
        // and wires the button to it; only then is there a group to store in it.
        var egg = new KroxyTopPanelEgg { _TutorialIncubator = Shared.Tutorials[KroxyTutorialSO.eTutorialID.FirstEgg] };
        egg._Fader = Marker(column, "MarkerEgg", panel, egg, Hue.Coral, "icons;egg_basket", "ID_SCREEN_INCUBATOR",
            out egg._Marker);

        var trip = new KroxyTopPanelExpedition { _ExpeditionUnlocked = Shared.ExpeditionUnlocked };
        trip._Fader = Marker(column, "MarkerExpedition", panel, trip, Hue.Blue, "icons;helicopter", "ID_SCREEN_EXPEDITIONS", out _);

        var training = new KroxyTopPanelTraining { _TrainingData = Economy.One<TrainingCampManagerSharedData>() };
        training._Fader = Marker(column, "MarkerTraining", panel, training, Hue.Teal, "trash;whistle", "ID_TRAINING_CAMP", out _);

        var parkEvent = new KroxyTopPanelEvent();
        parkEvent._Fader = Marker(column, "MarkerEvent", panel, parkEvent, Hue.Yellow, "icons;calendar", "ID_LIVE_EVENT_TITLE",
            out parkEvent._Marker);

        var gift = new KroxyTopPanelGift();
        gift._InOut = Marker(column, "MarkerGift", panel, gift, Hue.Purple, "icons;gift", "ID_HUD_GIFTS", out gift._Marker);

        var offer = new KroxyTopPanelSpecialOffer();
        offer._InOut = Marker(column, "MarkerOffer", panel, offer, Hue.Purple, "icons;offer", "ID_HUD_OFFER", out offer._Marker);

        var promo = new KroxyTopPanelPromo();
        Marker(column, "MarkerPromo", panel, promo, Hue.Coral, "icons;shop", "ID_SHOP_TITLE", out promo._Marker);
    }

    public static void AddPowerUps(SceneObject side, KroxyTopPanelPark panel)
    {
        var column = Column(side, "PowerUps", Anchor.TopLeft);
        // The data of a power-up is looked up by the name of its enum member, so the two names
        // must stay the same.
        var income = Economy.Named<PowerUpSO>(nameof(PowerUpSO.eType.Income));
        var digging = Economy.Named<PowerUpSO>(nameof(PowerUpSO.eType.DigCost));
        panel._PowerUpIncome = PowerUp(column, panel, income, Hue.Purple, "icons;coins", "ID_INFO_INCOME");
        panel._PowerUpDigDiscount = PowerUp(column, panel, digging, Hue.Green, "icons;pickaxe", "ID_INFO_DIG_COST");
    }

    /// <summary>Adds a room's own button below the others. Gives out its exclamation mark.</summary>
    public static SceneObject AddButton(
        Scene common, string name, KroxyTopPanelButtonPark button, Hue hue, Sprite icon, string says)
    {
        // Roots without the panel yield null, which OfType drops; Single then throws unless
        // exactly one root carries it.
        var panel = common.Roots.Select(root => root.Get<KroxyTopPanelPark>()).OfType<KroxyTopPanelPark>().Single();
        return Button(panel._RightPanelRoot.Object.Find("Markers")!.Add(name), panel, button, hue, icon, says);
    }

    /// <summary>What a power-up does, in short: "×2", or "-50%" for a discount.</summary>
    public static Words GainOf(PowerUpSO powerUp) =>
        Words.Plain(powerUp._Value >= 1 ? $"×{powerUp._Value}" : $"-{(1 - powerUp._Value) * 100:0}%");

    /// <summary>The beat of whatever asks for a tap.</summary>
    public static Pulse Throb() => new() { Period = 1.1f, Amount = 0.08f, UnscaledTime = true };

    static SceneObject Column(SceneObject side, string name, Vector2 corner) =>
        side.Add(name).Sized(104, 0).Pin(corner).Add(new Layout { Align = Anchor.Top }).Object;

    static void AddCageBox(SceneObject column, KroxyTopPanel panel)
    {
        var box = new KroxyTopPanelCageBox();
        box._Marker = Button(column.Add("MarkerCageBox"), panel, box, Hue.Green, "cage;crate", "ID_HUD_NEWCOMERS");
    }

    static void AddOpening(SceneObject column, KroxyTopPanel panel)
    {
        var opening = new KroxyTopPanelOpening();
        Button(column.Add("MarkerOpening"), panel, opening, Hue.Yellow, "icons;map", "ID_HUD_NEW_SITE");
        // Button has just attached the element, so its Object can be used here. The search takes
        // in inactive children and so doesn't depend on the entry being shown.
        var button = opening.Object.GetInChildren<Button>(includeInactive: true)!;
        (opening._Icon, opening._Label) = (button.Icon, button.Object.Get<IconLabel>()!);
    }

    /// <summary>Pops up whenever it is switched on.</summary>
    static SceneObject Button(
        SceneObject slot, KroxyTopPanel panel, KroxyTopPanelButtonPark button, Hue hue, Sprite icon, string says)
    {
        slot.Sized(Pitch).AddElement(panel, button);
        var look = slot.Add("Look");
        // Only the look is scaled, from nothing to full size in 0.3 seconds. The slot keeps its
        // size, so unlike in Slot the room in the column doesn't grow along with it.
        var entrance = new Clip("Enter").Scale(look, (0, 0), (0.3f, 1)).Eased(Curve.Overshoot);
        slot.Plays(entrance, unscaledTime: true);
        return Rosette(look, button, hue, icon, says);
    }

    static ObjectInOutGroup Marker(SceneObject column, string name, KroxyTopPanel panel, KroxyTopPanelButton marker,
        Hue hue, Sprite icon, string says, out SceneObject alert)
    {
        var entrance = Slot(column.Add(name).Sized(Pitch), panel, marker);
        // The group sits on the Look child and not on the slot, so the rosette added here grows
        // with it.
        alert = Rosette(entrance.Object, marker, hue, icon, says);
        return entrance;
    }

    /// <summary>A place in a column that opens as its look grows, so that the ones below slide along.</summary>
    static ObjectInOutGroup Slot(SceneObject slot, KroxyTopPanel panel, KroxyTopPanelButton element)
    {
        slot.AddElement(panel, element);
        var look = slot.Add("Look");
        // The in-out group drives both the scale of the look and the room its slot takes in the
        // column, so picture and gap grow together over 0.3 seconds. It starts closed.
        var room = look.Add(new ObjectInOutScaleUILayoutElement { _LayoutElement = slot.Transform, _ScaleCurve = Curve.EaseOut });
        return look.AddInOut(0.3f).Grows(look).Drives(room).StartsOut();
    }

    /// <summary>Gives out the rosette's exclamation mark.</summary>
    static SceneObject Rosette(SceneObject look, KroxyTopPanelButton marker, Hue hue, Sprite icon, string says)
    {
        var button = look.AddRosette("Button", hue, icon).Says(says).Scaled(RosetteScale);
        // Triggers empties the button's pressed handlers and has the marker act on pointer down,
        // so a handler put in _Pressed before this call would be lost.
        button.Triggers(marker);
        button.Icon.Object.Add(new Sway { Degrees = 5, Period = 2.2f, UnscaledTime = true });
        return button.Inside.AddAlert().At(Anchor.TopRight, -26, -24).Scaled(0.85f).Add(Throb()).Object;
    }

    static KroxyTopPanelPowerUp PowerUp(SceneObject column, KroxyTopPanel panel, PowerUpSO powerUp, Hue hue,
        Sprite icon, string says)
    {
        var badge = new KroxyTopPanelPowerUp { _PowerUpData = powerUp };
        badge._FadeInOut = Slot(column.Add($"PowerUp{powerUp._Type}").Sized(PowerUpPitch), panel, badge);
        var look = badge._FadeInOut.Object;

        var button = look.AddPictureButton("Button", "ui;ring").Says(says).At(8, 12).Scaled(0.9f);
        button.Triggers(badge);
        badge._TimeRing = button.Inside.AddRingFill("TimeLeft", hue);
        button.Inside.AddIcon("Icon", icon, 62).At(0, 3);
        // The text is worked out once, when the badge is built: a value of 2 reads "×2", and 0.75
        // reads "-25%", from (1 - 0.75) * 100.
        button.Inside.AddLabel("Gain", GainOf(powerUp), Styles.Caption with { Size = 26 }).At(28, 32).Sized(80, 34).Turned(-10);

        var plate = look.AddPicture("Plate", "ui;plate").At(8, -38).Wide(172).Scaled(0.66f).Object;
        badge._Timer = plate.AddLabel("Timer", Words.None, Styles.Outlined).Fill(20, 10, 20, 12);
        return badge;
    }
}
