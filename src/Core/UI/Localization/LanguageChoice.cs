using static Kroxy.UI.LocalizationManager;

namespace Kroxy.UI;

/// <summary>Which language the game speaks: the player's choice or, until there is one, the computer's.</summary>
public static class LanguageChoice
{
    const string Key = "SelectedLanguage";

    /// <summary>A language asked for on the command line. It is not stored, and ends when the player chooses.</summary>
    public static ELanguageID? ForThisRun { get; set; }

    public static ELanguageID Current => ForThisRun ?? Stored ?? OfDevice;

    static ELanguageID OfDevice => OfCode(DeviceLanguage.Code) ?? ELanguageID.ENGLISH;

    static ELanguageID? Stored =>
        (ELanguageID)Preferences.GetInt(Key) is var stored and not ELanguageID.NOTES && Enum.IsDefined(stored) ? stored : null;

    /// <summary>The language of an ISO 639 code; none if the game does not speak it.</summary>
    public static ELanguageID? OfCode(string code) => code switch
    {
        "en" => ELanguageID.ENGLISH,
        "fr" => ELanguageID.FRENCH,
        "it" => ELanguageID.ITALIAN,
        "de" => ELanguageID.GERMAN,
        "es" => ELanguageID.SPANISH,
        "pt" => ELanguageID.PORTUGUESE,
        "pl" => ELanguageID.POLISH,
        "ru" => ELanguageID.RUSSIAN,
        "ja" => ELanguageID.JAPANESE,
        "zh" => ELanguageID.CHINESE_SIMPLIFIED,
        "ko" => ELanguageID.KOREAN,
        "vi" => ELanguageID.VIETNAMESE,
        "id" => ELanguageID.INDONESIAN,
        "tr" => ELanguageID.TURKISH,
        _ => null,
    };

    /// <summary>The language of one of the game's own short codes, such as "jp".</summary>
    public static ELanguageID? OfShortCode(string code) =>
        Array.IndexOf(Enum.GetNames<ELanguageISO>(), code.ToUpperInvariant()) is > 0 and var number ? (ELanguageID)number : null;

    /// <summary>Whose letters a language is written with: see <see cref="Font.Language"/>.</summary>
    public static string LettersOf(ELanguageID? language) => language switch
    {
        ELanguageID.CHINESE_SIMPLIFIED => "zh-CN",
        ELanguageID.KOREAN => "ko",
        ELanguageID.TURKISH => "tr",
        _ => "ja",
    };

    internal static void SettleFirstStart()
    {
        if (Stored is null) Preferences.SetInt(Key, (int)OfDevice);
    }

    internal static void Store(ELanguageID language)
    {
        ForThisRun = null;
        Preferences.SetInt(Key, (int)language);
    }
}
