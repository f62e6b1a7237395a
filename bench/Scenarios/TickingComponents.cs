namespace Kroxy.Bench;

/// <summary>10,000 components that do a little in every step.</summary>
sealed class TickingComponents : Scenario
{
    public override void Run(string[] arguments)
    {
        for (int i = 0; i < 10_000; i++) new SceneObject("Wheel").Add<Turning>();
        Report("step", FrameCost.Of(App.Step));
    }

    sealed class Turning : Component
    {
        protected override void Tick() => Transform.Rotation += 90 * Time.Delta;
    }
}
