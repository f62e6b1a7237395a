namespace Kroxy.Tournaments;

/// <summary>Brings the reward that the player did not stay to collect, as soon as the park is calm.</summary>
public sealed class TournamentOwedReward : Component
{
    protected override void OnStarted() => StartRoutine(Deliver());

    static IEnumerator<Wait> Deliver()
    {
        while (DialogTournamentReward.IsOwed)
        {
            if (TutorialSteps.IsParkCalm) TournamentRoutes.ShowReward();
            yield return Wait.NextFrame;
        }
    }
}
