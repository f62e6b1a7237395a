/*
 * Builds the WebSocketTest panel, with its labels and three columns of buttons, and hands the
 * parts that it needs to its fields. The panel component comes before them because the address
 * label reads from it and the buttons bind to its handlers.
 */
namespace Kroxy.Content;

/// <summary>The makers' panel for the room service. Open it with <c>--scene WebSocketTest</c>.</summary>
public static class SocketBench
{
    const float ButtonWidth = 420;

    public static void Register() => Scenes.Register(nameof(WebSocketTest), Build);

    static void Build(Scene scene)
    {
        var canvas = scene.AddCanvas("Panel");
        var panel = canvas.Add<WebSocketTest>();
        canvas.AddSheet("Sky", Palette.Sky).Solid();
        canvas.AddLabel("Address", Words.Plain($"Service: {panel._Address}"), Styles.Note).Across(180, 40);
        panel._State = canvas.AddLabel("State", Words.None).Across(230, 50);
        panel._LastMessage =
            canvas.AddParagraph("LastMessage", Words.None, Styles.Prose).Across(1000, 240, margin: 40).Verbatim();

        panel._WithoutClient = Column("WithoutClient");
        Press(panel._WithoutClient, "Create", Hue.Green, panel.OnCreate);
        panel._WhileClosed = Column("WhileClosed");
        Press(panel._WhileClosed, "Connect", Hue.Green, panel.OnConnect);
        panel._WhileOpen = Column("WhileOpen");
        Press(panel._WhileOpen, "Join Room", Hue.Blue, panel.OnJoinRoom);
        Press(panel._WhileOpen, "Pvt Message", Hue.Blue, panel.OnPrivateMessage);
        Press(panel._WhileOpen, "Srv Message", Hue.Blue, panel.OnServerMessage);
        // Press returns the button's object, so this one can be hidden here and shown by itself
        // through _InRoom, apart from the rest of its column.
        panel._InRoom = Press(panel._WhileOpen, "Room Message", Hue.Blue, panel.OnRoomMessage).Hidden();
        Press(panel._WhileOpen, "Diconnect", Hue.Red, panel.OnDisconnect);

        // The three columns are pinned to the same spot and would cover one another if shown
        // together.
        SceneObject Column(string name) => canvas.AddColumn(name, spacing: 12).Pin(Anchor.Top, 0, -300);
    }

    static SceneObject Press(SceneObject column, string words, Hue hue, Action pressed) =>
        column.AddButton(words.Replace(" ", ""), hue, Words.Plain(words), pressed, ButtonWidth).Object;
}
