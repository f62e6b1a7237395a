namespace Kroxy.Content;

/// <summary>Builds dialogs.</summary>
/// <example><code>
/// Dialogs.Register&lt;DialogExitGame&gt;(dialog =>
/// {
///     var body = dialog.AddFrame("ID_EXIT_TITLE", height: 520, close: dialog.HideDialog);
///     body.AddMessage("ID_EXIT_QUESTION");
///     var buttons = body.AddButtonRow();
///     buttons.AddButton("ButtonYes", Hue.Red, "ID_EXIT_LEAVE", dialog.OnButtonYesPressed);
///     buttons.AddButton("ButtonNo", Hue.Green, "ID_EXIT_STAY", dialog.HideDialog);
/// });
/// </code></example>
public static class Dialogs
{
    /// <summary>The width of a frame, and of the body inside it.</summary>
    public const float Width = 710, BodyWidth = Width - 128;

    /// <summary>What an emblem takes of the body's height.</summary>
    public const float EmblemRoom = 280;

    /// <summary>The highest frame that leaves the top panel free.</summary>
    public const float MaxHeight = 1246;

    /// <summary>What the big button at the foot takes of the body's height.</summary>
    public const float FootRoom = 150;

    const float ButtonRowHeight = 136, BelowTopPanel = (Screen.Height - MaxHeight) / 2 + 8;

    static readonly Dictionary<string, Action<TDialog>> Samples = [];

    /// <summary>Lets the dialog manager make a dialog by its name, which is that of its class unless one is given.</summary>
    public static void Register<T>(Action<T> build, string? name = null) where T : TDialog, new() =>
        Resources.Register(DialogManager.Folder, new Template<T>(name ?? typeof(T).Name, root =>
        {
            var dialog = root.Fill().Add(new T { _SfxShow = "sfx/ui/dialog_show", _SfxHide = "sfx/ui/dialog_hide" });
            dialog._DialogInOut = root.AddInOut().Fades();
            build(dialog);
        }));

    /// <summary>Says what a dialog is filled with when it is opened from the command line.</summary>
    public static void Sample<T>(Action<T> fill, string? name = null) where T : TDialog =>
        Samples[name ?? typeof(T).Name] = dialog => fill((T)dialog);

    public static void ShowSample(string name) => DialogManager.singleton.ShowDialog(name, Samples.GetValueOrDefault(name));

    extension(TDialog dialog)
    {
        /// <summary>The words on the frame's ribbon.</summary>
        public Text Title => dialog.Object.Find("Window/Title")!.Get<Text>()!;

        /// <summary>
        /// The paper frame with a ribbon in red, blue, green or purple. Given a way to close, it has the button for it, and
        /// Escape does the same. Returns the body, which is 174 pixels lower than the frame.
        /// </summary>
        public SceneObject AddFrame(Words title, float height, Action? close = null, Hue hue = Hue.Red, float width = Width)
        {
            var window = dialog.AddWindow(width, height);
            window.Add(new DialogFrame { _Dialog = dialog, _Group = window.Add<Group>() });
            window.AddPaper("Frame", hue).Fill();
            window.AddTitle(title, hue, besideClose: close is not null);
            var body = window.AddBody();
            if (close is null) return body;

            window.AddCornerClose(close);
            dialog._OnDeviceButtonBack.Add(close);
            return body;
        }

        /// <summary>An empty rectangle below the top panel that pops in: for dialogs with a look of their own.</summary>
        public SceneObject AddWindow(float width, float height)
        {
            var window = dialog.Object.Add("Window").Sized(width, height).At(0, -BelowTopPanel);
            dialog._DialogInOut!.Pops(window);
            return window;
        }
    }

    extension(SceneObject body)
    {
        /// <summary>
        /// A card at the head of the body, on which a picture floats in slowly turning rays: in the sky, or in one of the places
        /// of a <see cref="Dioramas">diorama</see>.
        /// </summary>
        public Image AddEmblem(Sprite? picture, float height = EmblemRoom, string? place = null)
        {
            var view = body.AddCard("Emblem", Cards.Width(), height).Pin(Anchor.Top, 0, 6).AddScenery("View");
            if (place is null) view.AddSheet("Sky", Palette.Sky);
            else view.AddPlace(place);
            view.AddRays(size: 760, period: 50, place is null ? Palette.Paper : Palette.Gold.WithAlpha(0.35f), unscaledTime: true);
            var icon = view.AddIcon("Icon", picture, 0).Fill(70, 10, 70, 10);
            icon.Object.Add(new Bob { Reach = new(0, 4), UnscaledTime = true });
            return icon;
        }

        /// <summary>What the dialog says, in all the room above the buttons and below so many pixels.</summary>
        public Text AddMessage(Words words, float top = 0) =>
            body.AddParagraph("Message", words).Fill(12, top, 12, ButtonRowHeight + 8);

        /// <summary>The one big button, in orange or green. Put it <c>OnEnter</c> unless it spends.</summary>
        public Button AddFootButton(string name, Hue hue, Words words, Action? pressed = null, float width = 480) =>
            body.AddBigButton(name, hue, words, pressed, width).At(Anchor.Bottom, 0, FootRoom / 2 - 6);

        /// <summary>A list of cards between two heights of the body, with its bar on the frame's right edge.</summary>
        public ScrollView AddFrameList(string name, int columns = Layout.Column, float top = 0, float bottom = 0)
        {
            var list = body.AddScrollList(name, Cards.Spacing, columns).Fill(-12, top - 6, -28, bottom - 8);
            list.Items.Across(0, 0).Transform.AnchoredPosition += new Vector2(-8, 0);
            return list;
        }

        /// <summary>The row at the foot of the body; the way on stands to the right.</summary>
        public SceneObject AddButtonRow() => body.AddRow("Buttons", spacing: 18).At(Anchor.Bottom, 0, ButtonRowHeight / 2 + 4);
    }
}
