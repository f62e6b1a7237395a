/*
 * Checks the finished content as a whole: wiring, tables, routes, text ids, translations, glossary
 * and fonts. Most tests gather faults as lines of text and pass them to AssertNone, so that one
 * run names them together. The wiring tests share WiringCheck, which walks from a root through all
 * that it refers to. Tests that look at registered content call GameContent.Register first, while
 * the tests of language tables read the files under ContentFiles.Root.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using static Kroxy.UI.LocalizationManager;

namespace Kroxy.Tests.Content;

/// <summary>
/// Builds all content once. A picture or sound that does not exist names itself in the log, which fails a test too.
/// </summary>
public sealed class ContentTests : WorldTest
{
    const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    readonly HashSet<string> m_vTextIds = [.. LoadLocalizationIDFromFile()];

    [WorldFact]
    public void Every_scene_template_and_asset_is_wired()
    {
        // One check serves all three loops and remembers what it has seen, so an object that is
        // reached twice is reported under the path that came first. The order is resources,
        // scenes, then static templates.
        GameContent.Register();
        var check = new WiringCheck(m_vTextIds);
        foreach (string path in Resources.Paths.ToList()) Log.Guard(() => check.Look(Resources.Load<object>(path), path), path);
        foreach (string name in Scenes.Registered) check.Look(Scenes.Build(name)?.Roots, name);
        foreach (var (name, read) in UnregisteredTemplates()) Log.Guard(() => check.Look(read(null), name), name);
        AssertNone(check.Faults);
    }

    /// <summary>
    /// RemoteSettings is the one table that may lack a class. A route is found by its field's type,
    /// wherever a static field of type Route is declared in the two assemblies, and its dialog must
    /// be a resource path below DialogManager.Folder.
    /// </summary>
    [WorldFact]
    public void Every_table_has_its_class_and_every_route_its_dialog()
    {
        GameContent.Register();
        AssertNone([
            .. Tables.Root.EnumerateObject().Select(table => table.Name)
                .Where(name => !Tables.HasClass(name) && name != "RemoteSettings"),
            .. new[] { typeof(Route), typeof(ShopRoutes) }.SelectMany(door => door.Assembly.GetTypes())
                .SelectMany(type => type.GetFields(Statics))
                .Where(field => field.FieldType == typeof(Route))
                .Select(field => ((Route)field.GetValue(null)!).Dialog)
                .Where(dialog => !Resources.Paths.Contains($"{DialogManager.Folder}/{dialog}")),
        ]);
    }

    /// <summary>
    /// The third part of the namespace is the folder: Kroxy.Tests.Content needs tests/Content with
    /// at least one *Tests.cs in it or below it. A namespace of fewer parts becomes "?", which is
    /// looked up like any other folder name.
    /// </summary>
    [Fact]
    public void Every_test_is_in_the_namespace_of_a_folder_or_it_would_never_run() => AssertNone(
        from type in typeof(ContentTests).Assembly.GetExportedTypes()
        where !type.IsAbstract && type.GetMethods().Any(method => method.IsDefined(typeof(FactAttribute)))
        let folder = Path.Combine(ContentFiles.Root, "..", "tests", type.Namespace!.Split('.').ElementAtOrDefault(2) ?? "?")
        where !Directory.Exists(folder) || !Directory.EnumerateFiles(folder, "*Tests.cs", SearchOption.AllDirectories).Any()
        select type.FullName);

    [WorldFact]
    public void A_name_that_is_registered_twice_is_an_error()
    {
        GameContent.Register();
        // Both names are taken by now, the path by Register and the scene by its own name, so each
        // call must log one error. That makes the 2 below.
        Resources.Register(Resources.Paths.First(), () => "another");
        Scenes.Register(Loader.SceneName, _ => { });
        Assert.Equal(2, ExpectError("registered twice"));
    }

    [WorldFact]
    public void The_check_names_what_is_wrong()
    {
        var check = new WiringCheck(m_vTextIds);
        check.Look(new Template("Sign", sign =>
        {
            sign.Add("Label").Add(new LocalizationText { _TextID = "ID_NO_SUCH_TEXT" });
            sign.Add(new KroxySfxManager { _SfxOverrides = [null!] });
        }), "");
        // Components name themselves and their place, which is why the empty path given to Look
        // does not show here. The blank in "_Text " below keeps that search from matching the
        // expected fault about _TextID.
        Assert.Contains("LocalizationText on Sign/Label: _TextID names \"ID_NO_SUCH_TEXT\", which ENGLISH.txt lacks",
            check.Faults);
        Assert.Contains("KroxySfxManager on Sign: _SFXMixer is not wired", check.Faults);
        Assert.Contains("KroxySfxManager on Sign: _SfxOverrides has a gap", check.Faults);
        Assert.DoesNotContain(check.Faults, fault => fault.Contains("_Text "));
    }

    /// <summary>
    /// Searches the source text itself. A sound is a plain literal such as "sfx/ui/tap"; one that
    /// is interpolated, is followed by " +" or ends in "_" or "/" is passed over, because its full
    /// name is known only when the code runs.
    /// </summary>
    [WorldFact]
    public void Texts_and_sounds_named_in_code_exist() => AssertNone(
        from file in Directory.EnumerateFiles(Path.Combine(ContentFiles.Root, "..", "src"), "*.cs", SearchOption.AllDirectories)
        from use in Regex.Matches(File.ReadAllText(file),
            """GetText\("(?<text>\w+)"\)|(?<!\$)"(?<sound>(sfx|music)/[\w/]*[a-z0-9])"(?! \+)""")
        where use.Groups["text"] is { Success: true } text
            ? !m_vTextIds.Contains(text.Value)
            : AudioClip.Find(use.Groups["sound"].Value) is null
        select $"{Path.GetFileName(file)}: {use.Value} does not exist");

    [WorldFact]
    public void Every_table_has_the_English_ids_with_their_blanks_and_marks()
    {
        var english = LoadLocalizationFromFile(ELanguageID.ENGLISH);
        List<string> faults = [];
        foreach (var language in Enum.GetValues<ELanguageID>().Except([ELanguageID.NOTES]))
        {
            // Counts the ids in the raw file, because a loaded table holds each key once and could
            // not show a duplicate. A file that cannot be read counts as empty here.
            var ids = Regex.Matches(ContentFiles.ReadText($"Localization/{language}.txt") ?? "", """(?m)^\s*"([^"]+)"\s*:""");
            faults.AddRange(ids.CountBy(id => id.Groups[1].Value).Where(id => id.Value > 1)
                .Select(id => $"{language} has {id.Key} twice"));
            var table = LoadLocalizationFromFile(language);
            faults.AddRange(english.Keys.Except(table.Keys).Select(id => $"{language} lacks {id}"));
            // An id gets one fault at most, in this order: unknown to English, blank, different
            // marks. For "{0:d MMM} <b>{1}</b>" Marks finds "{0", "}", "<b>", "{1", "}" and
            // "</b>", so a translation may swap the two blanks or change the date's form, but not
            // drop a tag.
            foreach (var (id, text) in table)
            {
                if (!english.TryGetValue(id, out string? original)) faults.Add($"{language} has {id}, which ENGLISH lacks");
                else if (string.IsNullOrWhiteSpace(text)) faults.Add($"{language} says nothing for {id}");
                else if (Marks(text) != Marks(original)) faults.Add($"{language} has other blanks or marks in {id}");
            }
        }
        AssertNone(faults);

        // Blanks, marks, pauses, page breaks and stray brackets; sorted, because each language has its own order of words,
        // and without the forms of dates, because it has its own of these too.
        static string Marks(string text) => string.Concat(
            Regex.Matches(text, @"\{\d|<[^>]*>|\[[^\]]*\]|#\n|[{}<>\[\]]").Select(mark => mark.Value).Order());
    }

    [WorldFact]
    public void No_text_uses_a_word_that_the_glossary_rules_out()
    {
        string[] fixedLabels = ["ID_SUPERMINER_TAP", "ID_SUPERMINER_SWIPE"];
        // Rows of the table in the README, cut at each bar. The cells are not trimmed, so a header
        // must be the bare start of a language's name, and an empty header cell would match any
        // language.
        string[][] glossary = [.. (ContentFiles.ReadText("Localization/README.md") ?? "").Split('\n')
            .Where(line => line.StartsWith('|')).Select(line => line.Trim('|').Split('|'))];
        // The last row holds the forbidden words, separated by a comma and a blank. Words from
        // U+3000 upwards are sought anywhere, since such scripts write words without gaps and \b
        // would not find them. Others must stand alone in either case: "egg" finds "Egg!" but not
        // "eggs". A word goes into the pattern unescaped.
        AssertNone(
            from language in Enum.GetValues<ELanguageID>().Skip(1)
            let column = Array.FindIndex(glossary[0], name => $"{language}".StartsWith(name, StringComparison.OrdinalIgnoreCase))
            from word in glossary[^1][column].Replace("**never** ", "").Split(", ")
            let pattern = char.IsBetween(word[0], '\u3000', '\uffff') ? word : $@"(?i)\b{word}\b"
            from text in LoadLocalizationFromFile(language)
            where Regex.IsMatch(text.Value, pattern) && !fixedLabels.Contains(text.Key)
            select $"{language}: {text.Key} says \"{word}\"");
    }

    [WorldFact]
    public void Every_character_of_every_language_has_a_shape()
    {
        // East Asian scripts come from the system's fonts, and not every computer has them.
        bool hasEastAsianFonts = "あ汉한".All(HasShape);
        foreach (var language in Enum.GetValues<ELanguageID>().Skip(1))
        {
            // GetUsedCharacters is asked of the language just loaded, so this must come first.
            // AssertNone stands inside the loop, and the first language with gaps ends the test.
            LocalizationManager.singleton.LoadLanguage(language);
            AssertNone(
                from character in LocalizationManager.singleton.GetUsedCharacters()
                where !char.IsControl(character) && (hasEastAsianFonts || character < '\u2E80') && !HasShape(character)
                select $"{language}: no font of this computer has U+{(int)character:X4}");
        }

        static bool HasShape(char character) => Font.Of(FontWeight.Bold).GlyphOf(character).Face.ContainsGlyph(character);
    }

    /// <summary>
    /// Yields static properties and fields that hold a Template, registered or not; those already
    /// walked are stopped by the check's memory. Generic type definitions are left out, because
    /// their static members have no value to read. Nothing is read here: the caller does that
    /// inside Log.Guard, one name at a time.
    /// </summary>
    static IEnumerable<(string Name, Func<object?, object?> Read)> UnregisteredTemplates() =>
        typeof(GameContent).Assembly.GetTypes().Where(type => !type.ContainsGenericParameters).SelectMany(type =>
            type.GetProperties(Statics).Where(property => property.PropertyType.IsAssignableTo(typeof(Template)))
                .Select(property => ($"{type.Name}.{property.Name}", (Func<object?, object?>)property.GetValue))
                .Concat(type.GetFields(Statics).Where(field => field.FieldType.IsAssignableTo(typeof(Template)))
                    .Select(field => ($"{type.Name}.{field.Name}", (Func<object?, object?>)field.GetValue))));
}
