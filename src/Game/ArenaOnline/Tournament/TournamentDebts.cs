namespace Kroxy.ArenaOnline;

/// <summary>Settles in the park what the player has earned or paid for in the arena, and did not stay to get.</summary>
public sealed class TournamentDebts : Component
{
    public TournamentPrizes _Prizes = null!;

    protected override void OnStarted()
    {
        if (!KroxySpectatorManager.SpectatorMode) Price.PayBack(ref SaveGame.File._TournamentLastChanceGems);
        StartRoutine(BringRewards());
    }

    IEnumerator<Wait> BringRewards()
    {
        while (TournamentPrizes.IsOwed)
        {
            if (TutorialSteps.IsParkCalm) _Prizes.Pay();
            yield return Wait.NextFrame;
        }
    }
}
