/*
 * Builds the makers' overlay in a scene: status lines, a friend list, an input with buttons, and a
 * log box for the arena. AddTo makes the hidden panel first, then the MakersOverlay that holds its
 * texts, and last the buttons, whose handlers need the overlay or the log to exist. The local
 * functions Line and Press give the rows and buttons their common look. What the controls do is
 * left to those two components.
 */
namespace Kroxy.Content;

/// <summary>The looks of the makers' overlay: a dark card below the friends' banner; only its controls take taps.</summary>
public static class MakersPanel
{
    const float LineHeight = 30, Margin = 36, ControlScale = 0.55f;

    static readonly TextStyle Small = Styles.Light with { Size = 20 };

    public static void AddTo(Scene scene)
    {
        var canvas = scene.AddCanvas("Makers", SortingLayers.Makers);
        var panel = canvas.AddPicture("Overlay", "ui;tooltip").Sized(520, 565).Object.Pin(Anchor.TopLeft, 0, -300).Hidden();
        // The component sits on the canvas and not on the panel, which starts hidden and is passed
        // in as _Panel.
        var overlay = canvas.Add(new MakersOverlay
        {
            _Panel = panel,
            _Time = Line(0, "Server time"),
            _Day = Line(1, "Day"),
            _DinoId = Line(2, "Dino ID"),
            _Connection = Line(3, "Connection"),
            _Cloud = Line(4, "Cloud save"),
            _Friends = Line(5, "Friends online"),
            _FriendList = panel.AddParagraph("FriendList", Words.None, Small).Across(274, 124, Margin).Verbatim(),
            _NewFriend = panel.AddInput("NewFriend", Words.Plain("A friend's Dino ID"), limit: 14, width: 360)
                .Scaled(ControlScale).At(Anchor.Top, -130, -244),
        });
        // Submitting the field takes the same path as the Add button; the event's argument is
        // dropped.
        overlay._NewFriend._Submitted.Add(_ => overlay.OnAddPressed());
        Press("ButtonAdd", Hue.Green, "Add", overlay.OnAddPressed, x: 18, width: 180);
        Press("ButtonCopy", Hue.Blue, "Copy mine", MakersOverlay.OnCopyPressed, x: 148, width: 290);
        var clock = Press("ButtonClock", Hue.White, "Clock", MakersOverlay.OnClockPressed, x: -130, width: 360, top: 440);
        overlay._ClockMarker = clock.Inside.AddAlert();
        Press("ButtonSwipes", Hue.White, "Swipes", MakersOverlay.OnSwipesPressed, x: 110, width: 360, top: 440);

        // As a child of the panel the box moves with it. Its height of 300 and offset of 310 leave
        // a gap of 10 below the panel.
        var arena = panel.AddPicture("ArenaLog", "ui;tooltip").Sized(740, 300).Pin(Anchor.BottomLeft, 0, -310).Object;
        var log = panel.Add(new MultiplayerLogManager
        {
            _PanelLog = arena,
            _Log = arena.AddParagraph("Lines", Words.Plain("Nothing yet"), Small with { Size = 15 })
                .Across(24, 250, 28).Verbatim(),
        });
        Press("ButtonArenaLog", Hue.White, "Arena log", log.EvBtnPressed, x: -130, width: 360, top: 500);

        // Row 0 starts at 28 and row 5 at 178, so the six lines end at 208, above the controls at
        // 246.
        Text Line(int row, string name)
        {
            var line = panel.Add(name).Across(28 + row * LineHeight, LineHeight, Margin);
            line.AddLabel("Name", Words.Plain(name), Small, TextAlign.Left).Tinted(Palette.Sky);
            return line.AddLabel("Value", Words.None, Small, TextAlign.Right);
        }

        // Width is given before scaling, but x and top are not scaled: a width of 360 shows as
        // 198. Allow for this when placing neighbours.
        Button Press(string name, Hue hue, string words, Action pressed, float x, float width, float top = 246) =>
            panel.AddButton(name, hue, Words.Plain(words), pressed, width).Scaled(ControlScale).At(Anchor.Top, x, -top);
    }
}
