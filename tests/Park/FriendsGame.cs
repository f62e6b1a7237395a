namespace Kroxy.Tests.Park;

/// <summary>A friend's whole game, in the hands of a random player, too.</summary>
public sealed class FriendsGame : SecondGame
{
    /// <summary>Runs in the second world.</summary>
    public FriendsGame(string services, int uid, string key) : base(services, uid, key) { }

    /// <summary>Called in the first: both games keep step, frame by frame, until what is returned is called.</summary>
    public static Action Begin(TestServer server, int uid)
    {
        var (pace, now) = (new Barrier(2), Time.Device.GetUtcNow());
        string? company = "";
        var friend = Task.Factory.StartNew(Play, TaskCreationOptions.LongRunning);
        App.Settled += Settle;
        return () =>
        {
            App.Settled -= Settle;
            company = null;
            pace.RemoveParticipant();
            friend.Wait();
        };

        void Settle()
        {
            company = $"{Places.Current}";
            pace.SignalAndWait();
        }

        void Play()
        {
            try
            {
                var live = Start<Action<DateTimeOffset, Action, Func<string?>>>(typeof(FriendsGame), nameof(Live), server, uid);
                live(now, pace.SignalAndWait, () => company);
            }
            finally { pace.RemoveParticipant(); }
        }
    }

    /// <summary>Goes wherever the player is, until there is no such place.</summary>
    public void Live(DateTimeOffset now, Action keepPace, Func<string?> company)
    {
        Time.Device.Advance(now - Time.Device.GetUtcNow());
        SampleSaves.Grown().Store();
        (RodoUI.AgreementSigned, Screen.WindowSize) = (true, new(1920, 1080));
        Preferences.SetInt(ParentalControl.AgeKey, 30);
        Opening.Game();
        App.Settled += keepPace;
        for (var player = new RandomPlayer(Host, seed: 1); company() is { } place; player.Move())
            player.Haunts = [Enum.Parse<Place>(place)];
        App.Settled -= keepPace;
        Dispose();
    }
}
