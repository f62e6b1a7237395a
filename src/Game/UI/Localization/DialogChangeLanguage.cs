namespace Kroxy.UI;

/// <summary>Lets the player pick a language. It stays open, so that the change can be seen.</summary>
public sealed class DialogChangeLanguage : TDialog
{
    /// <summary>The codes of its buttons. The other languages are spoken only on computers that are set to them.</summary>
    public static readonly IReadOnlyList<string> Codes = ["en", "fr", "it", "de", "es", "pt", "pl", "ru", "jp", "cn", "kr"];

    public void onChangeLanguageButton(string code)
    {
        if (Codes.Contains(code) && LanguageChoice.OfShortCode(code) is { } language)
            LocalizationManager.singleton.LoadLanguage(language);
    }

    public void onLanguageCloseButton() => HideDialog();
}
