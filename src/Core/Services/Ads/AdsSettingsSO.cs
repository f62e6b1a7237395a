namespace Kroxy.Services;

/// <summary>Rations the ads of the digging games: a beginner gets a batch, and the next only after some more games.</summary>
public sealed class AdsSettingsSO : Asset
{
    const string AdsKey = "AdsNumWatched", GamesKey = "AdsGamesPlayed";

    public CurrencyVariable _XPNo = null!;

    /// <summary>The XP from which ads are always offered.</summary>
    public int _XpBloker = 20;

    public Vector2 _MinMaxGamesToPlay = new(1, 6), _MinMaxAdsToWatch = new(3, 6);

    public bool CanWatchAd => _XPNo.IsAvailable(_XpBloker) || NumAdsToWatch > 0;

    /// <summary>What is left of the batch. Take one off when the player chooses to watch, whatever comes of it.</summary>
    public int NumAdsToWatch
    {
        get => Preferences.GetInt(AdsKey);
        set
        {
            Preferences.SetInt(AdsKey, value);
            if (value < 1) NumGamesToPlay = GetRandomGamesToPlay();
        }
    }

    public int NumGamesToPlay { get => Preferences.GetInt(GamesKey); set => Preferences.SetInt(GamesKey, value); }

    /// <summary>Counts the start of a game.</summary>
    public void UpdateNumGames()
    {
        if (NumAdsToWatch <= 0 && --NumGamesToPlay < 0) NumAdsToWatch = GetRandomAdsToWatch();
    }

    public int GetRandomGamesToPlay() => Draw(_MinMaxGamesToPlay);
    public int GetRandomAdsToWatch() => Draw(_MinMaxAdsToWatch);

    static int Draw(Vector2 range) => Dice.Range((int)range.X, (int)range.Y + 1);
}
