namespace Kroxy.Tests.Keeper;

/// <summary>
/// A casual player, who comes three times a day for seven minutes. Plays the real game from a new profile through taps and
/// drags alone: follows the mentor, tidies the park, digs, and goes wherever else the park invites to.
/// </summary>
sealed class ParkKeeper
{
    const float Minutes = 7, PullOfDig = 4, PullOfNews = 2;

    static readonly float[] Hours = [7.5f, 13, 19.5f];

    readonly Hands m_pHands;
    readonly Manners m_pManners;
    readonly Chores m_pChores;
    readonly IOuting[] m_vOutings;
    readonly HashSet<IOuting> m_vTried = [];

    public ParkKeeper(HeadlessHost host, int seed = 1)
    {
        m_pHands = new(host, seed);
        m_pManners = new(m_pHands, host);
        m_pChores = new(m_pHands, m_pManners);
        Digging = new(m_pHands, m_pManners);
        m_vOutings =
        [
            .. new Errands(m_pHands).All, .. new Curiosity(m_pHands, m_pManners).All, .. Outings.All(m_pHands, m_pManners),
        ];
        m_pManners.Learn(Place.DigSite, Digging.Dig);
        m_pManners.Learn(Place.Reconstruction, m_pChores.Rebuild);
        m_pManners.Learn(Place.Expeditions, m_pChores.SendTrips);
        m_pManners.Learn(Place.Incubator, m_pChores.Hatch);
        m_pManners.Learn(Place.Collectables, m_pChores.TradeFinds);
    }

    public Digging Digging { get; }
    public Sights Sights { get; } = new();
    public List<string> Diary => m_pHands.Diary;

    /// <summary>Why the keeper cannot go on.</summary>
    public string? Stuck { get; private set; }

    static bool IsPlayUp => Scenes.Find("StartScreen/ButtonPlay") is { IsActive: true, Transform.Scale.X: > 0.9f };

    /// <summary>The mentor has left the park to the player.</summary>
    static bool IsTaught => SaveGame.File.isTutorialCompleted(KroxyTutorialSO.eTutorialID.RebuildPark);

    /// <summary>Plays a whole day, from wherever the clock is. The game runs before it, and is closed after it.</summary>
    public void Live()
    {
        var midnight = new DateTimeOffset(Time.Device.GetUtcNow().Date, TimeSpan.Zero);
        if (Time.Device.GetUtcNow() > midnight.AddHours(Hours[0])) midnight = midnight.AddDays(1);
        foreach (float hour in Hours)
        {
            if (Stuck is not null) return;
            Time.Device.Advance(midnight.AddHours(hour) - Time.Device.GetUtcNow());
            Visit();
        }
    }

    void Visit()
    {
        var end = Time.Device.GetUtcNow().AddMinutes(Minutes);
        m_pHands.Note("comes");
        if (!Enter()) Give("the park does not open");
        if (!IsTaught && !m_pManners.ObeyUntil(() => IsTaught && Hands.IsParkCalm)) Give("a lesson does not end");
        while (Stuck is null && Time.Device.GetUtcNow() < end)
        {
            if (m_pChores.Tidy() is { } trouble) Give(trouble);
            else if (!GoOut()) m_pHands.Dawdle(20);
        }
        if (Stuck is null) Leave();
    }

    bool Enter()
    {
        return m_pHands.Until(() => IsPlayUp && KroxyGameInput.IsActive, 60) && m_pHands.Tap("StartScreen/ButtonPlay")
            && m_pHands.Until(() => !Scenes.IsLoaded(Loader.SceneName) && Hands.Park is not null, 60) && m_pManners.GoHome();
    }

    /// <summary>Closes the game at the gate or by its window, and starts it again up to its title.</summary>
    void Leave()
    {
        var (coins, goals) = (Shared.Coins, Shared.Gameplay._Achivements.Open.Select(goal => goal._ID));
        m_pHands.Note($"leaves with {coins.RealValue} of {coins.MaxValue} coins and {Shared.Gems.RealValue} gems,"
            + $" after {string.Join(" and ", goals)}");
        if (m_pHands.Luck.Next(2) == 0 && m_pHands.WalkTo(0))
        {
            m_pHands.Press(Key.Escape);
            m_pHands.Until(() => m_pHands.Tap("DialogExitGame/ButtonYes"), 3);
            m_pHands.Wait(2);
        }
        App.Pause(true);
        m_pHands.Wait(0.1f);
        App.Pause(false);
        HerokuSessionManager.RestartGame();
        m_pHands.Wait(0.1f);
    }

    /// <summary>Mostly to dig; but what is new draws as well, and so does every attraction that has more than novelty.</summary>
    bool GoOut()
    {
        float allPulls = PullOfDig + PullOfNews + m_vOutings.Sum(outing => outing.Pull);
        for (int thoughts = 0; thoughts < 50; thoughts++)
        {
            float draw = m_pHands.Luck.NextSingle() * allPulls - PullOfDig;
            if (draw < 0)
            {
                if (Digging.CanPay) return Dig();
                continue;
            }
            var idea = (draw -= PullOfNews) < 0
                ? Array.Find(m_vOutings, outing => !m_vTried.Contains(outing) && outing.IsOpen)
                : Array.Find(m_vOutings, outing => (draw -= outing.Pull) < 0);
            if (idea is { IsOpen: true }) return Go(idea);
        }
        return false;
    }

    bool Dig()
    {
        m_pHands.Note("digs");
        if (!Digging.Go() && !m_pManners.GoHome()) Give("no way home from a dig");
        return true;
    }

    bool Go(IOuting outing)
    {
        m_vTried.Add(outing);
        m_pHands.Note($"goes to {outing.Name}");
        if (!outing.Go()) m_pHands.Note($"{outing.Name} could not be done");
        if (!m_pManners.GoHome()) Give($"no way home from {outing.Name}");
        return true;
    }

    void Give(string reason) => Stuck ??= $"{reason}; in {Places.Current} with {Hands.Dialog?.Object.Name ?? "no dialog"},"
        + $" input {(KroxyGameInput.IsActive ? "on" : "off")}";
}
