namespace Kroxy.UI;

/// <summary>Lets the player pick a language. It stays open, so that the change can be seen.</summary>
public sealed class DialogChangeLanguage : TDialog
{
    /// <summary>The mark on each button, by its code, of which the present language's is shown.</summary>
    public Dictionary<string, SceneObject> _Ticks = [];

    /// <param name="code">One of the game's own short codes, such as "jp".</param>
    public void onChangeLanguageButton(string code)
    {
        if (LanguageChoice.OfShortCode(code) is { } language) LocalizationManager.singleton.LoadLanguage(language);
        ShowChoice();
    }

    public void onLanguageCloseButton() => HideDialog();

    protected override void OnShown() => ShowChoice();

    void ShowChoice()
    {
        foreach (var (code, mark) in _Ticks)
            mark.SetActive(LanguageChoice.OfShortCode(code) == LocalizationManager.singleton.SelectedLanguage);
    }
}
