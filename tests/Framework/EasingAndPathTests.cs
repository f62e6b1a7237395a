/*
 * Compares the motion code with values worked out independently. Single curves are sampled at
 * fixed times, then a tween is stepped through a running world, a path is measured and turned into
 * a ribbon, and a spring is held against the exact solution of its equation.
 */
using static Kroxy.Framework.Easing;

namespace Kroxy.Tests.Framework;

/// <summary>Easing curves, paths and the spring, against their equations.</summary>
public sealed class EasingAndPathTests : WorldTest
{
    [WorldTheory]
    [InlineData(EaseType.SineOut, 0.30902f, 0.89101f)]
    [InlineData(EaseType.QuadInOut, 0.08000f, 0.82000f)]
    [InlineData(EaseType.QuartOut, 0.59040f, 0.99190f)]
    [InlineData(EaseType.ExpoOut, 0.75000f, 0.99219f)]
    [InlineData(EaseType.CircInOut, 0.04174f, 0.90000f)]
    [InlineData(EaseType.ElasticOut, 1.12500f, 1.00391f)]
    [InlineData(EaseType.ElasticInOut, -0.00391f, 0.97606f)]
    [InlineData(EaseType.Punch, -0.21651f, 0.00677f)]
    [InlineData(EaseType.BackOut, 0.70580f, 1.08020f)]
    [InlineData(EaseType.BackInOut, -0.09256f, 1.07883f)]
    [InlineData(EaseType.BounceIn, 0.06000f, 0.31937f)]
    [InlineData(EaseType.BounceInOut, 0.11375f, 0.95500f)]
    [InlineData((EaseType)32, 0.2f, 0.7f)]
    public void Curves_match_the_classic_equations(EaseType type, float atTwoTenths, float atSevenTenths)
    {
        // Time is given in seconds of a two-second run, so 0.4 is the share 0.2 and 1.4 the share
        // 0.7. For QuadInOut that gives 2 × 0.2² = 0.08.
        Assert.Equal(atTwoTenths, ease(type, 0.4f, 2), 1e-4f);
        Assert.Equal(atSevenTenths, ease(type, 1.4f, 2), 1e-4f);
    }

    [WorldFact]
    public void Every_curve_runs_from_nought_to_one_except_the_punch() => Assert.All(Enum.GetValues<EaseType>(), type =>
    {
        Assert.Equal(0, ease(type, 0, 0.7f), 1e-6f);
        // A punch swings about its start and comes back to it, so it ends at nought.
        Assert.Equal(type == EaseType.Punch ? 0 : 1, ease(type, 0.7f, 0.7f), 1e-6f);
    });

    [WorldTheory]
    [InlineData(EaseType.BackInOut, 20)]
    [InlineData(EaseType.Punch, 10)]
    public void A_tween_reads_its_start_before_the_delay_and_never_overshoots(EaseType type, float end)
    {
        var box = new SceneObject("box").Transform;
        box.Position = new(10, 0);
        var tween = RoutineManager.singleton.StartChildRoutine(TweenPosition(box, new(20, 0), 1, type, 0.5f));
        // Moved during the delay, the box must still travel from 10, which shows that the start
        // was read when the tween began.
        box.Position = new(-99, 0);
        Host.Run(0.5f);
        while (!tween.IsDone)
        {
            // BackInOut dips to about -0.093 at a fifth of its time, which would put the box near
            // 9.07; the tween has to hold it within its two ends.
            Assert.InRange(box.Position.X, 10, 20);
            Host.Step();
        }
        Assert.Equal(end, box.Position.X);
    }

    [WorldFact]
    public void A_path_shares_its_length_by_distance_and_carries_a_ribbon()
    {
        var path = new SceneObject("path").Add<RNS>();
        path.Transform.Position = new(100, 0);
        path.AddNode(new(0, 0));
        path.AddNode(new(0, 10));
        var ribbon = path.Generate(2, 3, 2)!;
        Assert.Equal([1.5f, 0.75f], path._Nodes.Select(node => node._Velocity.Y));
        Assert.Equal([0.5f, 0, 0.5f], ribbon.Pieces.Select(piece => piece.Uv.A.Y));
        // Ribbon points lie in the path's own space, from -1 to 1, although the path stands at
        // 100. GetPosition below answers in world space.
        Assert.Equal((new Vector2(-1, 0), new Vector2(1, 10)), (ribbon.Pieces[0].Points.A, ribbon.Pieces[2].Points.C));

        path.AddNode(new(30, 10));
        // The lengths must be measured again after a node is added. The legs are now 10 and 30, so
        // a quarter of the way is the second node. NaN gives the start and 2 the end.
        path.Init();
        Assert.Equal([new(100, 0), new(100, 10), new(130, 10)], new[] { float.NaN, 0.25f, 2 }.Select(path.GetPosition));
    }

    [WorldFact]
    public void The_spring_swings_as_the_damped_oscillator_does()
    {
        var spring = new RK4 { Target = 1 };
        // Twenty-five fixed steps make up the half second used below, 0.02 seconds each.
        for (int i = 0; i < 25; i++) spring.FixedStep();
        spring.Step(0);

        const float seconds = 0.5f;
        float damping = spring.b / 2, pace = MathF.Sqrt(spring.k - damping * damping);
        // The share of the way still to go for an underdamped spring released at rest; the spring
        // itself should stand at one minus this.
        float left = MathF.Exp(-damping * seconds) * (MathF.Cos(pace * seconds) + damping / pace * MathF.Sin(pace * seconds));
        Assert.Equal(1 - left, spring.getValue(), 1e-4f);
    }
}
