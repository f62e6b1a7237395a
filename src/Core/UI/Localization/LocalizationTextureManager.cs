using static Kroxy.UI.LocalizationManager;

namespace Kroxy.UI;

/// <summary>
/// Spare: the game paints no words into pictures, and uses a <see cref="Text"/> on top. Pictures that differ by language,
/// such as signs with painted words. Only the selected language's are loaded.
/// </summary>
public sealed class LocalizationTextureManager : TSingleton<LocalizationTextureManager>
{
    /// <summary>Spare: see <see cref="LocalizationTextureManager"/>. One picture in one language.</summary>
    public sealed class LocalizedTexture(string path = "")
    {
        /// <summary>The picture's address, "sheet;name"; empty if the language has none.</summary>
        public string _TextureResourcePath = path;

        public Sprite? Texture { get; set; }

        public void LoadTexture() => Texture ??= _TextureResourcePath is "" ? null : Pictures.Get(_TextureResourcePath);
        public void UnloadTexture() => Texture = null;
    }

    /// <summary>
    /// Spare: see <see cref="LocalizationTextureManager"/>. One picture in all languages: a column for each, numbered
    /// like <see cref="ELanguageID"/>.
    /// </summary>
    public sealed class TextureRow
    {
        public string _TextID = "";
        public LocalizedTexture[] _LocalizedTextures = [];

        public int NumTextures => _LocalizedTextures.Length;

        public LocalizedTexture? this[int index] => _LocalizedTextures.ElementAtOrDefault(index);
    }

    public static QelEvent<ELanguageID> EventNewLanguageLoaded;
    public static QelEvent EventInitCompleted;

    public TextureRow[] _TextureText = [];

    readonly Dictionary<string, TextureRow> m_vTextureText = [];

    public ELanguageID SelectedLanguage { get; private set; }

    public Sprite? this[string id] => GetTextureText(id);

    /// <summary>The picture in the selected language; none if it has none.</summary>
    public Sprite? GetTextureText(string id)
    {
        if (m_vTextureText.TryGetValue(id, out var row)) return row[(int)SelectedLanguage]?.Texture;
        Log.Once(LogLevel.Error, $"LocalizationTextureManager -> There is no row \"{id}\".");
        return null;
    }

    public void LoadLocalizedTextures(ELanguageID language)
    {
        foreach (var row in _TextureText) row[(int)language]?.LoadTexture();
    }

    public void UnloadLocalizedTextures(ELanguageID language)
    {
        foreach (var row in _TextureText) row[(int)language]?.UnloadTexture();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsSingleton) return;
        SelectedLanguage = LanguageChoice.Current;
        foreach (var row in _TextureText) m_vTextureText[row._TextID] = row;
        LoadLocalizedTextures(SelectedLanguage);
        LocalizationManager.EventNewLanguageLoaded.Listen(this, EvNewLanguageLoaded);
        EventInitCompleted.FastInvoke();
    }

    void EvNewLanguageLoaded(ELanguageID language)
    {
        UnloadLocalizedTextures(SelectedLanguage);
        SelectedLanguage = language;
        LoadLocalizedTextures(language);
        EventNewLanguageLoaded.FastInvoke(language);
    }
}
