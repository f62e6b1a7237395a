namespace Kroxy.UI;

/// <summary>Keeps a label, on a canvas or in the world, in the player's language. It writes the text once per language.</summary>
public class LocalizationText : Component
{
    /// <summary>Raised right after the label has been rewritten for a language.</summary>
    public QelEvent<LocalizationText> EventNewLanguageLoaded;

    /// <summary>Without one, the text on the same object.</summary>
    public Text? _Text;

    [LocalizationID] public string _TextID = "";

    protected LocalizationManager.ELanguageID m_eCurrLanguage;

    /// <summary>What the label says. Writing it leaves the id alone, and lasts until the language changes.</summary>
    public virtual string Text { get => Label.Value; set => Label.Value = value; }

    Text Label => _Text ??= Object.Get<Text>() ?? throw new InvalidOperationException($"{this} has no text to write to.");

    /// <summary>Shows another text at once.</summary>
    public void SetTextID(string textId)
    {
        _TextID = textId;
        UpdateText();
    }

    protected virtual void UpdateText() => Text = LocalizationManager.singleton.GetText(_TextID);

    protected override void OnShown()
    {
        LocalizationManager.EventNewLanguageLoaded += EvNewLanguageLoaded;
        if (LocalizationManager.IsSingletonCreated) EvLocalizationManagerInitCompleted();
        else LocalizationManager.EventInitCompleted += EvLocalizationManagerInitCompleted;
    }

    protected override void OnHidden()
    {
        LocalizationManager.EventInitCompleted -= EvLocalizationManagerInitCompleted;
        LocalizationManager.EventNewLanguageLoaded -= EvNewLanguageLoaded;
    }

    void EvLocalizationManagerInitCompleted()
    {
        LocalizationManager.EventInitCompleted -= EvLocalizationManagerInitCompleted;
        EvNewLanguageLoaded(LocalizationManager.singleton.SelectedLanguage);
    }

    void EvNewLanguageLoaded(LocalizationManager.ELanguageID language)
    {
        if (language == m_eCurrLanguage) return;
        m_eCurrLanguage = language;
        UpdateText();
        EventNewLanguageLoaded.FastInvoke(this);
    }
}
