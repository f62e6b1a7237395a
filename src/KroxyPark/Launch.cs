using Kroxy.Server;
using Kroxy.Startup;

namespace Kroxy;

/// <summary>One run of the game: puts the pieces together, in a window or without one, and plays until it ends.</summary>
sealed class Launch(CommandLine wishes)
{
    public const string GameName = "Kroxy Park";

    /// <summary>Long enough for a dialog to have arrived.</summary>
    const string MomentBeforeShot = "wait 1.5";

    /// <summary>A game that was closed a moment ago may still have its services to wait for.</summary>
    static readonly TimeSpan PatienceWithLastGame = TimeSpan.FromSeconds(6);

    string ProfileFolder => UserFolder.PlaceOf(wishes.Profile);

    /// <summary>Returns what went wrong in the visit, if there was one and anything did.</summary>
    public string? Run()
    {
        (LanguageChoice.ForThisRun, ShopTrial.Switches) = (wishes.Language, wishes.Shop);
        Desk.Main = DeskLook.Make();
        OpenProfile();
        if (wishes.Seed is { } seed) Dice.Source = new(seed);
        if (wishes.Date is { } date) Time.Device.Shift(date - Time.Device.GetUtcNow());
        var visit = wishes.Headless ? RunHeadless() : RunInWindow();
        return visit is { Failure: { } failure } ? $"{failure}\nThis is how it looked: {visit.FailurePicture}" : null;
    }

    /// <summary>Opens the window: of this size for once, or as it last was.</summary>
    public static DesktopHost OpenWindow(Vector2? size = null) => new(GameName, "title;app_icon", size);

    /// <summary>Takes up the profile and its log. Without a place for the save there is no game.</summary>
    void OpenProfile()
    {
        string log = Path.Combine(ProfileFolder, "game.log");
        try
        {
            if (!SpinWait.SpinUntil(() => Preferences.Open(wishes.Profile), PatienceWithLastGame)) throw new StuckException(
                $"The profile \"{wishes.Profile}\" is being played already. A second player can use --profile NAME.",
                StuckException.OpenAlready);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            LogFile.Open(log);
            throw StuckException.NothingSaved(failure, ProfileFolder);
        }
        LogFile.Open(log);
    }

    Visit? RunInWindow()
    {
        using var window = OpenWindow(wishes.Window);
        var speakers = new RaylibSoundDevice();
        Speakers.Device = speakers;
        App.Ended += speakers.Dispose;
        var visit = ReadVisit(window.SaveShot);
        if (visit is not null) window.Stepped += visit.Advance;
        window.SpareSoftwareDrawing(isScripted: visit is not null);
        Open();
        window.Run();
        return visit;
    }

    Visit RunHeadless()
    {
        Screen.WindowSize = wishes.Window ?? Screen.Size;
        var host = new HeadlessHost(wishes.Date ?? DateTimeOffset.UtcNow) { IsLifelike = wishes.Lifelike };
        var visit = ReadVisit(Snapshot.Save)!;
        Open();
        visit.PlayOn(host);
        App.Shutdown();
        return visit;
    }

    /// <summary>The services start on other threads while the first scene comes up.</summary>
    void ConnectServices()
    {
        var options = new ServerOptions(Path.Combine(UserFolder.Root, ServerOptions.FolderName))
        {
            Clock = Time.Device,
            Trial = wishes.Trial,
            Complain = text => Log.Once(LogLevel.Warning, text),   // a start that fails is tried again and again
        };
        var link = new ServiceLink(options, mayHost: !wishes.Guest);
        MainThread.After(link.WarmUp());
        Backend.Link = link;
        App.Ended += link.Dispose;
        if (wishes is { Play: null, Shot: null }) Device.Current = new DesktopDevice();   // a script opens no browser
    }

    void Open()
    {
        bool fromTheBeginning = wishes is { Scene: null, Dialog: null };
        if (fromTheBeginning) Opening.PaintTitle();
        ConnectServices();
        HeadStart.AwaitContent();
        Loader.EventLoadingAssetsCompleted += HeadStart.End;
        SampleSaves.Seed(wishes.Profile);
        if (wishes.Scene is { } scene) Opening.Scene(scene);
        if (wishes.Dialog is { } dialog) Opening.Dialog(dialog);
        if (fromTheBeginning) Opening.Game();
    }

    Visit? ReadVisit(Action<string> saveShot)
    {
        if (wishes is { Play: null, Shot: null }) return null;
        return new Visit(wishes.Play is null ? [MomentBeforeShot] : File.ReadAllLines(wishes.Play), saveShot, ReadBeside)
        {
            LastPicture = wishes.Shot,
            FailurePicture = wishes.Shot ?? Path.Combine(ProfileFolder, "failure.png"),
        };
    }

    string[] ReadBeside(string file) => File.ReadAllLines(Path.Combine(Path.GetDirectoryName(wishes.Play)!, file));
}
