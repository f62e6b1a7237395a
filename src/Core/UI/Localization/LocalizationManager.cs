using System.Globalization;

namespace Kroxy.UI;

/// <summary>The game's texts in the player's language, by id. What is not translated yet is shown in English.</summary>
public sealed class LocalizationManager : TSingleton<LocalizationManager>
{
    /// <summary>The numbers are stored; 0 means "not chosen yet".</summary>
    public enum ELanguageID
    {
        NOTES, ENGLISH, FRENCH, ITALIAN, GERMAN, SPANISH, PORTUGUESE, POLISH, RUSSIAN,
        JAPANESE, CHINESE_SIMPLIFIED, KOREAN, VIETNAMESE, INDONESIAN, TURKISH,
    }

    /// <summary>The short codes, numbered like <see cref="ELanguageID"/>.</summary>
    public enum ELanguageISO { DEFAULT, EN, FR, IT, DE, ES, PT, PL, RU, JP, CN, KR, VN, ID, TR }

    /// <summary>How a language would like its letters set.</summary>
    public sealed class LanguageData
    {
        public ELanguageID _LanguageID;
        public int _FontSize;
        public float _CharacterSizeScale = 1;
        public float _MaxCharacterSizeScale = 1;
        public float _LineSpacing = 1;
    }

    public static QelEvent<ELanguageID> EventNewLanguageLoaded;
    public static QelEvent EventInitCompleted;

    public LanguageData[] _LanguagesData = [];

    ELanguageID m_eSelectedLanguage;
    OrderedDictionary<string, string> m_vText = [];
    readonly TextOrigins m_pOrigins = new();

    public ELanguageID SelectedLanguage => m_eSelectedLanguage;
    public ELanguageISO SelectedLanguageISO => (ELanguageISO)m_eSelectedLanguage;

    /// <summary>How the language writes numbers. The digits of large ones stand in threes, which reads well in all of them.</summary>
    public NumberFormatInfo Numbers { get; private set; } = NumberFormatInfo.InvariantInfo;

    public string this[string? id] => GetText(id);

    /// <summary>A language's own table; empty if it has none or that cannot be read.</summary>
    public static OrderedDictionary<string, string> LoadLocalizationFromFile(ELanguageID language) => TextTable.Read(language);

    /// <summary>All text ids: those of the English table, in which every text is written first.</summary>
    public static List<string> LoadLocalizationIDFromFile() => [.. TextTable.Read(ELanguageID.ENGLISH).Keys];

    /// <summary>The text, or the id in angle brackets and an error line.</summary>
    public string GetText(string? id)
    {
        if (id is not null && m_vText.TryGetValue(id, out string? text)) return text;
        Log.Error($"The given key was not present in the table. -> No Localized String ID -> {id}");
        return $"<{id}>";
    }

    /// <summary>The text with these values in the place of its "{0}", "{1}" and so on.</summary>
    public string Format(string? id, params ReadOnlySpan<object?> values)
    {
        string text = string.Format(Numbers, GetText(id), values);
        if (HasTextID(id)) m_pOrigins.Note(text, id!, [.. values]);
        return text;
    }

    public bool HasTextID(string? id) => !string.IsNullOrEmpty(id) && m_vText.ContainsKey(id);

    /// <summary>Switches to the language the player has chosen, and remembers it.</summary>
    public void LoadLanguage(ELanguageID language)
    {
        if (language == m_eSelectedLanguage) return;
        Select(language);
        LanguageChoice.Store(language);
        foreach (var label in Scenes.FindAll<Text>(includeInactive: true)) label.Value = m_pOrigins.SayAgain(label.Value);
        EventNewLanguageLoaded.FastInvoke(language);
    }

    /// <summary>All texts of the selected language in a row.</summary>
    public string GetWholeText() => string.Concat(m_vText.Values);

    /// <summary>Every character that the selected language needs, once.</summary>
    public List<char> GetUsedCharacters() => [.. GetWholeText().Distinct()];

    /// <summary>A language's font settings; the usual ones if it has no wishes.</summary>
    public LanguageData GetFontData(ELanguageID language) => GetFontDataFromTable(language) ?? new() { _LanguageID = language };

    public LanguageData? GetFontDataFromTable(ELanguageID language) =>
        Array.Find(_LanguagesData, data => data._LanguageID == language);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsSingleton) return;
        DontDestroyOnLoad();
        LanguageChoice.SettleFirstStart();
        Select(LanguageChoice.Current);
        EventInitCompleted.FastInvoke();
    }

    void Select(ELanguageID language)
    {
        m_eSelectedLanguage = language;
        Font.Language = LanguageChoice.LettersOf(language);
        m_vText = TextTable.Read(language);
        if (language != ELanguageID.ENGLISH)
            foreach (var (id, english) in TextTable.Read(ELanguageID.ENGLISH)) m_vText.TryAdd(id, english);
        foreach (var (id, text) in m_vText) m_pOrigins.Note(text, id);
        string point = m_vText.GetValueOrDefault("ID_DECIMAL_POINT", ".");
        Numbers = new() { NumberDecimalSeparator = point, NumberGroupSeparator = " " };
    }
}
