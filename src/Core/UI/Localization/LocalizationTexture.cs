namespace Kroxy.UI;

/// <summary>
/// Spare: the game paints no words into pictures, and uses a <see cref="Text"/> on top. Gives its object's image or
/// sprite the picture of the player's language.
/// </summary>
public class LocalizationTexture : Component
{
    /// <summary>A row of the <see cref="LocalizationTextureManager"/>.</summary>
    public string _TextID = "";

    protected virtual void UpdateText()
    {
        var picture = LocalizationTextureManager.singleton.GetTextureText(_TextID);
        Object.Get<Image>()?.Sprite = picture;
        Object.Get<SpriteRenderer>()?.Sprite = picture;
    }

    protected override void OnCreated() => LocalizationTextureManager.EventNewLanguageLoaded.Listen(this, EvNewLanguageLoaded);
    protected override void OnStarted() => UpdateText();

    void EvNewLanguageLoaded(LocalizationManager.ELanguageID language) => UpdateText();
}
