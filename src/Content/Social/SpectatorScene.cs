/*
 * Builds the overlay of a friend's park. Register makes the screen and its manager, then Head and
 * Gift fill in the fields through which the manager and the gift button reach their texts and
 * looks. The gift button is a stack of looks in one place, one for each state, and they all start
 * hidden until the component shows one.
 */
namespace Kroxy.Content;

/// <summary>What lies over a friend's park: whose it is, the gift for them, and the way home.</summary>
static class SpectatorScene
{
    public static void Register() => Scenes.Register(Place.SpectatorPark.SceneName, scene =>
    {
        var screen = scene.AddScreen(Place.SpectatorPark);
        // Made before the rest, since Head writes into its fields and the back button needs its
        // handler.
        var overlay = screen.Add(new UISpectatorManager());
        Head(screen.AddPicture("Head", "ui;card_wood").Sized(560, 150).Pin(Anchor.Top, 44, -14).Object, overlay);
        screen.AddBackButton(overlay.OnButtonBackPressed).At(Anchor.TopLeft, 66, -84).OnEscape();
        Gift(screen.Add("Gift").Sized(260, 250).Pin(Anchor.BottomLeft, 12, 30));
    });

    static void Head(SceneObject head, UISpectatorManager overlay)
    {
        overlay._PlayerName = head.AddLabel("Name", Words.None, Styles.Heading).Across(24, 52, 40).Verbatim();
        var figures = head.AddRow("Figures", spacing: 44).At(Anchor.Bottom, 0, 46);
        figures.AddAmount("XP", "icons;xp", out overlay._PlayerXP);
        figures.AddAmount("Likes", "icons;heart", out overlay._PlayerLikes);
    }

    static void Gift(SceneObject place)
    {
        var gift = place.Add(new ButtonSendFriendlyGift());
        gift._StateRetrieveData = Look(place, "Asking", Hue.Grey);
        gift._StateRetrieveData.AddSpinner().At(0, 10).Scaled(0.7f);
        gift._StateReady = Look(place, "Ready", Hue.Purple, "ID_GIFT_GIVE", gift.SendGift);
        // Relies on the name that Look gives its button; rename it there and this lookup finds
        // nothing.
        gift._StateReady.Find("Button")!.Add(new Pulse { Period = 1.3f, Amount = 0.05f });
        gift._StateSending = Look(place, "Sending", Hue.Purple, "ID_GIFT_SENDING");
        gift._StateError = Look(place, "Error", Hue.Grey, "ID_GIFT_TROUBLE");
        gift._StateNoInternetConnection = Look(place, "NoInternet", Hue.Grey, "ID_FRIEND_NO_INTERNET");
        // Grey like the looks that cannot be pressed, yet it has a handler, so a press still gets
        // an answer.
        gift._StateMax = Look(place, "Max", Hue.Grey, "ID_GIFT_FULL", gift.EvButtonMaxPressed);
        gift._StateWaiting = Look(place, "Waiting", Hue.Grey);
        // Takes the spot at the foot where Look would put the plate, which is left out here
        // because no words are given.
        gift._StateWaiting.AddTimer("Time", out gift._WaitingTime, width: 240).At(Anchor.Bottom, 0, 34);
        // A sibling of the looks and not a child of one, so it can go on flying when the look
        // beneath it is hidden.
        gift._MovingGift = place.AddIcon("Flying", "buildings;gift4", 150).Hidden().Object;
    }

    /// <summary>
    /// Makes one hidden look. Without an action its button is not interactable; without words it
    /// ends after the button and has no plate, as with "Asking" and "Waiting", which get a spinner
    /// and a timer instead.
    /// </summary>
    static SceneObject Look(SceneObject place, string name, Hue hue, string? words = null, Action? pressed = null)
    {
        var look = place.Add(name).Fill().Hidden();
        var button = look.AddRosette("Button", hue, "icons;gift", pressed).At(0, 10).Scaled(1.1f);   // below the park's signs
        if (pressed is null) button.Interactable = false;
        if (words is null) return look;
        var plate = look.AddPicture("Plate", "ui;plate").Wide(260).At(Anchor.Bottom, 0, 34).Object;
        plate.AddLabel("Label", words, Styles.Caption with { Size = 24 }).Fill(20, 10, 20, 12);
        return look;
    }
}
