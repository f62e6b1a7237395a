/*
 * Builds a scroll view with 60 cards in four columns and times its frames while nothing on it
 * stands still. Run creates the tree once, and AddCard collects the text of each card in
 * m_vCounters. Stirred then wraps the frame to be measured and changes scrolling, pointer and
 * texts just before it, so the cards must exist before the measuring begins.
 */
namespace Kroxy.Bench;

/// <summary>
/// A screen full of cards with buttons and counting texts, laid out, masked, scrolling, under a moving pointer.
/// </summary>
sealed class FullCanvas : Scenario
{
    readonly List<Text> m_vCounters = [];
    ScrollView m_pScroll = null!;

    public override void Run(string[] arguments)
    {
        var view = Piece(Canvas.On(new("Canvas")), "ui;dialog", Screen.Size, default);
        var grid = view.Add("Grid");
        grid.Add(new Layout { Columns = 4, FitWidth = true, FitHeight = true });
        for (int i = 0; i < 60; i++) AddCard(grid);
        m_pScroll = view.Add(new ScrollView { Content = grid.Transform });
        AwaitPictures();

        Report("logic and draw list", FrameCost.Of(Stirred(Logic)));
        Report("frame", FrameCost.Compare(Stirred(Frame))[0]);
        Report("draw calls", Host.DrawCalls, "", atMost: 60);
    }

    static SceneObject Piece(SceneObject parent, Sprite sprite, Vector2 size, Vector2 place)
    {
        var piece = parent.Add(sprite.Name);
        (piece.Transform.Size, piece.Transform.AnchoredPosition) = (size, place);
        return piece.Add(new Engine.Image { Sprite = sprite, TakesPointer = true }).Object;
    }

    void AddCard(SceneObject grid)
    {
        var card = Piece(grid, "ui;card", new(180, 180), default);
        Piece(card, "icons;coin", new(64, 64), new(0, 40));
        var button = Piece(card, "ui;button_green", new(160, 80), new(0, -40));
        button.Add<Button>();
        var label = button.Add("Price");
        label.Transform.Size = new(140, 60);
        m_vCounters.Add(label.Add<Text>());
    }

    Action Stirred(Action frame) => () =>
    {
        // A sine brought into the range from 0 to 1: the view scrolls over its whole length, and
        // the pointer goes along the diagonal of the screen.
        float sway = 0.5f + 0.5f * MathF.Sin(Time.Frame / 30f);
        m_pScroll.VerticalPosition = sway;
        Input.Move(Screen.Size * sway);
        // The remainder is taken of the product, so the numbers keep four digits: in frame 500
        // text 20 shows 1000 + 10000 % 9000 = 2000.
        for (int i = 0; i < m_vCounters.Count; i++) m_vCounters[i].Set(1000 + Time.Frame * i % 9000);
        frame();
    };
}
