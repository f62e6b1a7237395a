/*
 * Starts 1,000 routines that never end, each on an object of its own, and times App.Step while
 * they wait and wake.
 */
namespace Kroxy.Bench;

/// <summary>1,000 routines that wait in every way, wake, and wait again.</summary>
sealed class WaitingRoutines : Scenario
{
    public override void Run(string[] arguments)
    {
        // The waits go from 0 to 0.999 seconds, so the sleepers drift apart instead of waking
        // together.
        for (int i = 0; i < 1000; i++) new SceneObject("Sleeper").Add(new Sleeper { _Seconds = i / 1000f });
        Report("step", FrameCost.Of(App.Step));
    }

    sealed class Sleeper : Component
    {
        public float _Seconds;

        protected override void OnStarted() => StartRoutine(Doze());

        IEnumerator<Wait> Doze()
        {
            while (true)
            {
                yield return Wait.NextFrame;
                yield return Wait.Seconds(_Seconds);
                yield return Wait.EndOfFrame;
                // A hundredth of the other wait: sleeper 500 waits 0.5 seconds above and 5
                // milliseconds here.
                yield return Wait.RealSeconds(_Seconds / 100);
            }
        }
    }
}
