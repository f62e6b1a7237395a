namespace Kroxy.DigSite;

/// <summary>Dresses the dig site as one location.</summary>
public sealed class DigSiteSkin : Component
{
    public Panorama _Surroundings = null!;
    public Image _Frame = null!;

    /// <summary>The tiles of the ground below the sand; they take a tinge of the location's colour.</summary>
    public Image[] _Colors = [];
    public SandSheet _PiasekImage = null!;

    public void Show(LocationSO location)
    {
        (_Surroundings.Sprite, _Frame.Sprite) = (location._SurroundingsPath, location._FramePath);
        var light = Color.Lerp(Color.White, location._LocationColor, 0.4f);
        foreach (var tile in _Colors) (tile.Sprite, tile.Color) = (location._GroundPath, light);
        _PiasekImage._Sand = location.LocationPiasek;
        _PiasekImage._RimColor = Color.Lerp(location._DigSmokeFXColor, Color.White, 0.7f);
    }
}
