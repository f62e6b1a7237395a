/*
 * Sets up a scene with one SkeletalAnimTestScene component and a grid of buttons that call its
 * handlers. Register only files Build under the scene's name; Build makes the bench before the
 * buttons, because they bind to its methods.
 */
namespace Kroxy.Content;

/// <summary>The makers' scene in which all levels of one species make their arena moves together.</summary>
public static class SkeletalBench
{
    static readonly Template Stand = new("TestTemplate", stand =>
    {
        stand.Sorting = new(SortingLayers.Zoo, ByHeight: true);
        stand.Add<Animator>();
        Scenery.Put(stand, "effects;shadow", 0, 0, 1.2f);
        stand.Add("Root").Add("Sprite");
    });

    public static void Register() => Scenes.Register("SkeletalAnimTest", Build);

    static void Build(Scene scene)
    {
        scene.Add("Camera").Add(new Camera { Background = Color.Rgb(0xcdeab0) });
        var bench = scene.Add("Bench").Add(new SkeletalAnimTestScene
        {
            _Gameplay = Shared.Gameplay, _TestTemplate = Stand,
            _StartPosition = new(-1.7f, 4.3f), _OffsetPosition = new(0.65f, -1.25f),
        });

        var canvas = Canvas.On(scene.Add("Buttons"));
        Button("Prepare", Hue.Blue, 0, 0, bench.EvBtnPreparePressed);
        Button("Attack", Hue.Green, 1, 0, bench.EvBtnAttackPressed);
        Button("Hit", Hue.Red, 2, 0, bench.EvBtnTakeDamagePressed);
        Button("Hit from above", Hue.Red, 2, 1, bench.EvBtnTakeDamageUpPressed);
        foreach (int n in (int[])[1, 2, 3])
        {
            // Each pass of a foreach has its own n, so the handlers of one pass keep their number
            // after the loop ends.
            Button($"Fury {n}", Hue.Orange, 0, n, () => bench.EvBtnFuryPressed(n));
            Button($"Miss {n}", Hue.Yellow, 1, n, () => bench.EvBtnMissPressed(n));
        }

        // Columns 0, 1 and 2 lie at -242, 0 and 242 from the middle. Rows go down by 86, from 310
        // for row 0 to 52 for row 3.
        void Button(string label, Hue hue, int column, int row, Action pressed) =>
            canvas.AddButton(label, hue, Words.Plain(label), pressed, width: 290).Scaled(0.8f)
                .At(Anchor.Bottom, (column - 1) * 242, 310 - row * 86);
    }
}
