namespace Kroxy.Save;

/// <summary>Tells analytics about the milestones of a save.</summary>
public static class SaveReports
{
    static readonly DateTime Opening = new(2018, 7, 1, 12, 0, 0, DateTimeKind.Utc);

    public static void Send(string name, Dictionary<string, object> details)
    {
        QelAnalytics.Custom(name, details);
        QelAnalytics.FlushEvents();
    }

    /// <summary>
    /// Adds the number of digs and the purse. A save that is being put together outside the game has no purse, and is silent.
    /// </summary>
    public static void SendWithPurse(SaveFile save, string name, Dictionary<string, object> details)
    {
        if (!SaveGame.IsSingletonCreated) return;
        details["Game No"] = save._GamesNoCounter;
        details["Coins No"] = SaveGame.singleton._CurrencyContainer._Coins.RealValue;
        details["Gems No"] = SaveGame.singleton._CurrencyContainer._Gems.RealValue;
        Send(name, details);
    }

    public static void SendNewGame()
    {
        if (!SaveGame.IsSingletonCreated) return;
        int day = (Time.Device.GetUtcNow().UtcDateTime - Opening).Days;
        QelAnalytics.FirstInteraction("Init Empty Save", new Dictionary<string, object>
        {
            ["First Day"] = day,
            ["First Week"] = day / 7,
            ["Loading Time"] = Maths.Round((float)Time.Real),
        });
        QelAnalytics.FlushEvents();
    }
}
