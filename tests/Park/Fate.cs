using Switch = Kroxy.Shop.ShopTrial.Switch;

namespace Kroxy.Tests.Park;

/// <summary>What a random player's seed has in store: the park and the day, the store's mood, company, and sudden ends.</summary>
sealed class Fate : IDisposable
{
    const int DaysToFriday = 4;

    static readonly string[] Samples =
        ["grown", "a new game", "champion", "festive", "rookie", "party", "pupil", "huge", "new"];

    static readonly string[] Languages = ["en", "de", "fr", "it", "es", "pt", "pl", "ru", "tr", "id", "vi", "ja", "zh", "ko"];

    /// <summary>Of the store and the ads.</summary>
    static readonly Switch[] Moods =
    [
        Switch.None, Switch.None, Switch.Late | Switch.Twice, Switch.Late | Switch.Twice, Switch.Late | Switch.AdsLate,
        Switch.Closed, Switch.Empty | Switch.NoAds, Switch.Declined | Switch.AdFails, Switch.Cancelled | Switch.AdSkipped,
    ];

    readonly Random m_pLuck;
    readonly Neighbour? m_pNeighbour;

    public Fate(HeadlessHost host, TestServer server, Random luck, int seed)
    {
        m_pLuck = luck;
        string sample = Samples[seed % Samples.Length];
        int day = luck.Next(365);
        Time.Device.Advance(TimeSpan.FromDays(sample == "party" ? day / 7 * 7 + DaysToFriday : day));
        (server.Trial.Winter, server.Trial.Halloween) = (luck.Next(6) == 0, luck.Next(6) == 0);
        Park = SampleSaves.Named(sample);
        if (Park is not null) BringToTheBrink(Park.Save);
        if (Park is not null && luck.Next(3) == 0) LiveEventsContent.Festive(Park);
        if (sample == "champion") Park!.Save._TournamentOwedRewards = luck.Next(2);
        Age = luck.Next(5) == 0 ? 9 : 30;
        DeviceLanguage.Code = luck.GetItems(Languages, 1)[0];
        ShopTrial.Switches = luck.GetItems(Moods, 1)[0];
        if (luck.Next(2) == 0) Preferences.SetString($"Account_{SocialType.GPGS}", LocalAccounts.Named("Ann").Id);
        if (luck.Next(6) == 0) server.Stop();
        else if (luck.Next(3) > 0) m_pNeighbour = new(host, server, luck);
    }

    /// <summary>The park to begin with; a new player has none.</summary>
    public SamplePark? Park { get; }

    /// <summary>Of a player who has been here before. Much is closed to children.</summary>
    public int Age { get; }

    /// <summary>How long the player stays away after a sudden end.</summary>
    public TimeSpan Absence => TimeSpan.FromHours(m_pLuck.GetItems([0, 0, 3, 24, 80, 900], 1)[0]);

    static bool IsOddMoment => KroxyParkFader.Underway is not null
        || DialogManager.singleton.OpenedDialogs.Any(dialog => dialog is DialogPayment || !dialog.IsActive);

    public void Act() => m_pNeighbour?.Act();
    public void Dispose() => m_pNeighbour?.Dispose();

    /// <summary>Whether the game is killed now: most likely while something is underway.</summary>
    public bool Strikes() => m_pLuck.Next(IsOddMoment ? 40 : 150) == 0;

    /// <summary>Next to nothing or more than ever fits, and one victory from the next division.</summary>
    void BringToTheBrink(SaveFile save)
    {
        save._ArenaMultiplayerRating = m_pLuck.Next(2) * 32;
        int capacity = Economy.One<DinoBankSO>().CapacityAt(save._BankLevel);
        (save._CoinsNo, save._BillsNo, save._PiggyBank) = m_pLuck.Next(5) switch
        {
            0 => (0, 0, 0),
            1 => (0, 1, save._PiggyBank),
            2 => (capacity - 1, save._BillsNo, save._PiggyBank),
            3 => (capacity * 3, 99_999, int.MaxValue / 2),
            _ => (save._CoinsNo, save._BillsNo, save._PiggyBank),
        };
    }
}
