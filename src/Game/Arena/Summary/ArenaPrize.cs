namespace Kroxy.Arena;

/// <summary>The reward of a won battle. It waits in the save until it is collected, however the game ends in between.</summary>
public static class ArenaPrize
{
    /// <summary>Saves it together with the win.</summary>
    public static void Promise(int coins, int gems = 0)
    {
        SaveGame.File._ArenaPendingCoins += coins;
        SaveGame.File._ArenaPendingGems += gems;
        SaveGame.Save();
    }

    /// <summary>Pays whatever waits, saves, and lets it fly from a point of the screen.</summary>
    public static void Collect(Vector2 from)
    {
        var save = SaveGame.File;
        var (coins, gems) = (save._ArenaPendingCoins, save._ArenaPendingGems);
        if ((coins, gems) == (0, 0) || KroxySpectatorManager.SpectatorMode) return;

        (save._ArenaPendingCoins, save._ArenaPendingGems) = (0, 0);
        if (coins > 0) Price.Purse._Coins.Give(coins, from);
        if (gems > 0) Price.Purse._Gems.Give(gems, from);
        SaveGame.Save();
    }
}
