using static Kroxy.UI.LocalizationManager;

namespace Kroxy;

/// <summary>Tells the player why there is no game, or no longer: in its own window if that can open, else in a box.</summary>
static class Excuse
{
    /// <summary>In English, as the texts are missing too.</summary>
    public const string Incomplete = $"{Launch.GameName} cannot find all of its files. "
        + "Start it in the folder that it came in, or get that whole folder again.";

    /// <summary>Returns when the player has read it.</summary>
    /// <param name="folder">Where the save lies, or would.</param>
    public static void Make(Exception failure, string folder)
    {
        if (failure is StuckException stuck) ShowInWindow(Say(stuck.TitleId), Say(stuck.TextId), stuck.ExitCode);
        else SystemBox.Show(Launch.GameName, failure switch
        {
            DllNotFoundException or DirectoryNotFoundException or FileNotFoundException => Incomplete,
            NoWindowException => Say("ID_STUCK_WINDOW"),
            _ => Say("ID_STUCK_FAULT"),
        });

        string Say(string id) => string.Format(TextOf(id), folder);
    }

    static void ShowInWindow(string title, string text, int exitCode)
    {
        DesktopHost.GiveUp = _ =>
        {
            SystemBox.Show(title, text);
            Environment.Exit(exitCode);
        };
        try
        {
            using var window = Launch.OpenWindow();
            HeadStart.AwaitContent();
            StuckScene.Show(title, text);
            window.Run();
        }
        catch (NoWindowException noWindow) { DesktopHost.GiveUp(noWindow); }
    }

    /// <summary>No scene is up that could look it up.</summary>
    static string TextOf(string id) =>
        LoadLocalizationFromFile(LanguageChoice.Current).GetValueOrDefault(id)
        ?? LoadLocalizationFromFile(ELanguageID.ENGLISH)[id];
}
