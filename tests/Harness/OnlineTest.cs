namespace Kroxy.Tests;

/// <summary>The base of tests that need the game together with its real services.</summary>
public abstract class OnlineTest : WorldTest
{
    protected OnlineTest()
    {
        Server = new TestServer();
        UserFolder.Root = Server.Options.Folder;
        GameContent.Register();
    }

    protected TestServer Server { get; }

    /// <summary>Fills the store as if the player had been here before.</summary>
    protected static void Agree(SamplePark? park = null, int age = 30)
    {
        park?.Store();
        Preferences.SetInt(ParentalControl.AgeKey, age);
        RodoUI.AgreementSigned = true;
    }

    /// <summary>Brings up the managers for a player who has agreed and is so old, and waits for the clock.</summary>
    protected void Boot(int age = 30)
    {
        Agree(age: age);
        Scenes.Load(SystemScene.Name);
        Until(() => TimeManager.IsTimeUpdated);
    }

    /// <summary>Signs in to the games account of this name, and waits until the server has answered.</summary>
    protected void SignIn(string account)
    {
        LocalAccounts.Picker = choice => choice.Create(account);
        HerokuSessionManager.LoginToGPGS(silent: false);
        Host.Step(5);
    }

    /// <summary>Restarts as far as the managers are concerned, without a loading screen or a park.</summary>
    protected void Restart()
    {
        Scenes.ReplaceBuilder(Loader.SceneName, _ => { });
        HerokuSessionManager.RestartGame();
        Host.Step(2);
        Scenes.Load(SystemScene.Name);
        Host.Step(2);
    }

    /// <summary>Minimises the game for so long.</summary>
    protected void StayAway(TimeSpan absence)
    {
        App.Pause(true);
        Host.Step();
        Time.Device.Advance(absence);
        Host.Step();
        App.Pause(false);
    }

    /// <summary>Plays on until news has come over the presence channel, for which the host cannot hold its clock.</summary>
    protected void UntilHeard(Func<bool> condition) =>
        Until(() => SpinWait.SpinUntil(condition, millisecondsTimeout: 10), seconds: 60);
}
