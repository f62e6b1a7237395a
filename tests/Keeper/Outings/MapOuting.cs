namespace Kroxy.Tests.Keeper;

/// <summary>A place that is reached over the map, and its price is paid there.</summary>
abstract class MapOuting(Hands hands, Manners manners) : Outing(hands, manners)
{
    const float Top = 1100, Bottom = 250;

    protected override SceneObject? Door => Scenes.Find("ButtonGo");

    /// <summary>What is tapped on the map.</summary>
    protected abstract string Spot { get; }

    protected override bool Enter()
    {
        if (!Hands.Until(() => Places.Current == Place.DigSiteSelector && KroxyParkFader.Underway is null)) return false;
        return Soon(TapSpot, patience: 20) || !LeaveMap();
    }

    /// <summary>For who finds nothing to do there.</summary>
    protected bool LeaveMap() => Soon(() =>
    {
        if (Hands.Dialog is not null) Hands.Press(Key.Escape);
        return Hands.Tap("MapControls/Back");
    }, patience: 20);

    /// <summary>Pulls the map up or down until the spot lies well in view.</summary>
    bool TapSpot()
    {
        if (Scenes.Find(Spot) is not { } spot) return false;
        float height = Screen.PointOf(spot).Y;
        if (height is > Bottom and < Top) return Hands.Tap(spot);
        float pull = Math.Clamp(Screen.Center.Y - height, -500, 500);
        Hands.Drag(Screen.Center with { X = 20 }, new(20, Screen.Center.Y + pull), seconds: 0.3f);
        return false;
    }
}
