/*
 * Builds the language picker from a fixed table, two languages to a row. A press hands the
 * button's short code to the dialog, and the tick of each button is kept in dialog._Ticks under
 * that same code.
 */
namespace Kroxy.Content;

/// <summary>A button for each language, in its own words, so that nobody is stranded in one they cannot read.</summary>
static class LanguageDialog
{
    /// <summary>
    /// The code is what the dialog receives and the key of the tick, so two entries with one code
    /// would share a single tick slot. The flag only completes a sprite name and may differ: "en"
    /// uses "ui;flag_gb".
    /// </summary>
    static readonly (string Code, string Flag, string Name)[] Languages =
    [
        ("en", "gb", "English"), ("fr", "fr", "Français"), ("it", "it", "Italiano"), ("de", "de", "Deutsch"),
        ("es", "es", "Español"), ("pt", "pt", "Português"), ("pl", "pl", "Polski"), ("tr", "tr", "Türkçe"),
        ("id", "id", "Indonesia"), ("vn", "vn", "Tiếng Việt"), ("ru", "ru", "Русский"), ("kr", "kr", "한국어"),
        ("jp", "jp", "日本語"), ("cn", "cn", "简体中文"),
    ];

    public static void Register() => Dialogs.Register<DialogChangeLanguage>(Build);

    static void Build(DialogChangeLanguage dialog)
    {
        var body = dialog.AddFrame("ID_SETTINGS_LANGUAGE", height: 1016, close: dialog.onLanguageCloseButton, Hue.Blue);
        var rows = body.AddColumn("Languages", spacing: -2);
        // Fourteen entries give seven rows; an odd count would leave one button alone in the last
        // row.
        foreach (var pair in Languages.Chunk(2))
        {
            var row = rows.AddRow("Row", spacing: -6);
            foreach (var (code, flag, name) in pair) AddLanguage(dialog, row, code, $"ui;flag_{flag}", name);
        }
    }

    static void AddLanguage(DialogChangeLanguage dialog, SceneObject row, string code, Sprite flag, string name)
    {
        var button = row.AddButton($"Button_{code}", Hue.White, Words.Plain(name), width: 300)
            .Calls(() => dialog.onChangeLanguageButton(code));
        button.WithIcon(flag, seated: false).Icon.Sized(64).At(Anchor.Left, 62, 8);
        // The letters come from the button's own language, not from the one in use, so that 日本語 is
        // drawn with Japanese letters while the game runs in English.
        button.Label.Fill(98, 16, 28, 32).Style =
            Styles.Body with { Language = LanguageChoice.LettersOf(LanguageChoice.OfShortCode(code)) };
        var tick = button.Inside.AddPicture("Chosen", "ui;tick").Sized(60).At(Anchor.TopRight, -30, -22);
        dialog._Ticks[code] = tick.Object;
    }
}
