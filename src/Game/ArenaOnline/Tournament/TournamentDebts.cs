namespace Kroxy.ArenaOnline;

/// <summary>Settles in the park what the player has earned or paid for in the arena, and did not stay to get.</summary>
public sealed class TournamentDebts : Component
{
    public TournamentPrizes _Prizes = null!;

    protected override void OnStarted()
    {
        if (!KroxySpectatorManager.SpectatorMode) PayBackLastBattle();
        StartRoutine(BringRewards());
    }

    static void PayBackLastBattle()
    {
        int gems = SaveGame.File._TournamentLastChanceGems;
        if (gems == 0) return;
        SaveGame.File._TournamentLastChanceGems = 0;
        Price.Purse._Gems.Earn(gems);
        Price.Purse._Gems.ResetCounter();
        SaveGame.Save();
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
