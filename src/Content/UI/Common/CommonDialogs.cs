namespace Kroxy.Content;

/// <summary>The dialogs that serve the whole game.</summary>
public static class CommonDialogs
{
    public static void Register()
    {
        MentorDialog.Register();
        SettingsDialog.Register();
        LanguageDialog.Register();
        CreditsDialog.Register();
        IdentityDialogs.Register();
        InfoDialogs.Register();
        Notices.Register();
    }
}
