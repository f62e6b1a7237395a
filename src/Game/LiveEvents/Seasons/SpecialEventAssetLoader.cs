namespace Kroxy.LiveEvents;

/// <summary>
/// Brings in a season's art when the scene starts, if it is that season. Out of season the art is never painted.
/// </summary>
public abstract class SpecialEventAssetLoader : Component
{
    public BoolVariable _SpecialEventActive = null!;
    public string _AssetPath = "";

    protected abstract void LoadAsset();

    protected override void OnStarted()
    {
        if (_SpecialEventActive.Value) LoadAsset();
    }
}

/// <summary>Puts a copy of a template below itself.</summary>
public sealed class SpecialEventAssetLoader_Template : SpecialEventAssetLoader
{
    protected override void LoadAsset() => Resources.Load<Template>(_AssetPath)?.Instantiate(Object);
}

/// <summary>Swaps a picture for the one named "sheet;name".</summary>
public sealed class SpecialEventAssetLoader_Sprite : SpecialEventAssetLoader
{
    public SpriteRenderer? _Renderer;

    protected override void LoadAsset()
    {
        if (ResourcesExtension.LoadSprite(_AssetPath) is { } picture) _Renderer?.Sprite = picture;
    }
}
