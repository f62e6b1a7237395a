/*
 * Checks which language is chosen, what a text falls back to, and how labels and pictures follow a
 * change of language. The constructor points the content root at a temporary folder with a small
 * English and a smaller German table, and this has to happen before a test first touches Texts,
 * which reads them. Tests then switch languages through LoadLanguage or the language dialog and
 * read the labels.
 */
using static Kroxy.UI.LocalizationManager;

namespace Kroxy.Tests.UI;

/// <summary>Texts and pictures that follow the language.</summary>
public sealed class LocalizationTests : WorldTest
{
    readonly DirectoryInfo m_pContent = Directory.CreateTempSubdirectory("kroxy-texts");

    public LocalizationTests()
    {
        // The picture test asks for this same name after the root has moved to a folder without
        // pictures.
        _ = Pictures.Get("title;app_icon");   // read while the real content folder is still in place
        ContentFiles.Root = m_pContent.FullName;
        m_pContent.CreateSubdirectory("Localization");
        // The tables differ on purpose: German lacks ID_BONE, and its ID_COUNT swaps the two
        // places. The comma after the last English entry has to be accepted.
        WriteTable(ELanguageID.ENGLISH, """{ "ID_EGG": "Egg", "ID_BONE": "Bone", "ID_COUNT": "{0} x {1}", }""");
        WriteTable(ELanguageID.GERMAN, """{ "ID_EGG": "Ei", "ID_COUNT": "{1}: {0}" }""");
    }

    static LocalizationManager Texts => LocalizationManager.singleton;

    public override void Dispose()
    {
        m_pContent.Delete(recursive: true);
        base.Dispose();
    }

    [WorldTheory]
    [InlineData("es_MX.UTF-8", 0, ELanguageID.SPANISH)]
    [InlineData("zh-Hans-CN", 0, ELanguageID.CHINESE_SIMPLIFIED)]
    [InlineData("C.UTF-8", 0, ELanguageID.ENGLISH)]
    [InlineData("es_ES", 4, ELanguageID.GERMAN)]
    [InlineData("ja:en", 99, ELanguageID.JAPANESE)]
    public void The_device_decides_until_the_player_has(string locale, int stored, ELanguageID spoken)
    {
        // Both the device code and the stored number must be set before Texts is first read. A
        // stored 0 leaves the choice to the device, 4 is German and beats a Spanish device, and 99
        // is no language, so the device decides again. A device code without a language ends in
        // English.
        DeviceLanguage.Code = DeviceLanguage.CodeOf(locale);
        Preferences.SetInt("SelectedLanguage", stored);
        Assert.Equal(spoken, Texts.SelectedLanguage);
        Assert.Equal((int)spoken, Preferences.GetInt("SelectedLanguage"));
    }

    [WorldFact]
    public void What_is_not_translated_is_English_and_what_is_unknown_shows_its_id()
    {
        Texts.LoadLanguage(ELanguageID.GERMAN);
        Assert.Equal(["Ei", "Bone", "<ID_MOON>"], [Texts["ID_EGG"], Texts["ID_BONE"], Texts["ID_MOON"]]);
        ExpectError("No Localized String ID -> ID_MOON");

        // The table breaks off in the middle, so none of it is used: the egg is English, not
        // "Jaj".
        WriteTable(ELanguageID.POLISH, """{ "ID_EGG": "Jaj""");
        Texts.LoadLanguage(ELanguageID.POLISH);
        Assert.Equal("Egg", Texts["ID_EGG"]);
        ExpectError("Load Localization Failed -> Name = POLISH.txt");
    }

    [WorldFact]
    public void A_label_is_written_once_per_language()
    {
        var sign = new SceneObject("Sign");
        var text = sign.Add<Text>();
        var label = sign.Add(new LocalizationText { _TextID = "ID_EGG" });
        var dialog = new SceneObject("Dialog").Add<DialogChangeLanguage>();
        // Reading the property is enough to bring up the manager, which the label needs for its
        // text.
        _ = Texts;
        Assert.Equal("Egg", text.Value);

        // Words set by code outlive switching the sign off and on, choosing the same language
        // again and choosing an unknown one. A real change replaces them, even one made while the
        // sign was off.
        label.Text = "Three eggs";
        sign.SetActive(false);
        sign.SetActive(true);
        dialog.onChangeLanguageButton("en");
        dialog.onChangeLanguageButton("xx");
        Assert.Equal("Three eggs", text.Value);

        sign.SetActive(false);
        dialog.onChangeLanguageButton("de");
        sign.SetActive(true);
        Assert.Equal("Ei", text.Value);
    }

    [WorldFact]
    public void What_code_has_written_on_a_label_follows_the_language_too()
    {
        Text[] labels = [.. Enumerable.Range(0, 3).Select(_ => new SceneObject("Sign").Add<Text>())];
        // The first two strings come from the manager and are followed, down to the egg inside the
        // format: 2 and "Ei" in "{1}: {0}" give "Ei: 2". The third has the same letters but was
        // not handed out by the manager, so it stays. The second label is inactive and still has
        // to keep up.
        labels[0].Value = Texts["ID_EGG"];
        labels[1].Value = Texts.Format("ID_COUNT", 2, Texts["ID_EGG"]);
        labels[2].Value = "Egg";   // a player of that name
        labels[1].Object.SetActive(false);

        foreach (var language in (ELanguageID[])[ELanguageID.GERMAN, ELanguageID.ENGLISH, ELanguageID.GERMAN])
            Texts.LoadLanguage(language);
        Assert.Equal(["Ei", "Ei: 2", "Egg"], labels.Select(label => label.Value));
    }

    [WorldFact]
    public void A_picture_is_loaded_before_its_language_is_announced()
    {
        new SceneObject("Signs").Add(new LocalizationTextureManager
        {
            _TextureText =
                [new() { _TextID = "Gate", _LocalizedTextures = [new(), new("title;app_icon"), new("title;app_icon")] }],
        });
        var gate = new SceneObject("Gate").Add<SpriteRenderer>();
        gate.Object.Add(new LocalizationTexture { _TextID = "Gate" });
        Host.Step();
        Assert.NotNull(gate.Sprite);
        // No step lies between the change and the check, so the new picture has to be in place
        // when LoadLanguage returns.
        Texts.LoadLanguage(ELanguageID.GERMAN);
        Assert.Null(gate.Sprite);
        Texts.LoadLanguage(ELanguageID.FRENCH);
        Assert.NotNull(gate.Sprite);
    }

    /// <summary>
    /// The file is named after the enum member, and the path depends on ContentFiles.Root, so the
    /// root must be set first.
    /// </summary>
    static void WriteTable(ELanguageID language, string json) =>
        File.WriteAllText(ContentFiles.PathOf($"Localization/{language}.txt"), json);
}
