/*
 * Builds the curtain that closes between scenes, and the fader that works it with its table of
 * times. The curtain can close in two ways, by a ring that thickens or by a sheet that fades, both
 * in the same colour. AddTo has BuildCurtain make the objects under the canvas and passes the
 * result to the fader.
 */
namespace Kroxy.Content;

/// <summary>The navigator and its curtain, in the night blue of the game's line work.</summary>
public static class Navigator
{
    public static void AddTo(Scene scene)
    {
        var root = scene.AddCanvas(nameof(KroxyParkFader), SortingLayers.Fader);
        // The initializer runs before Add, so curtain and times are complete when the fader joins
        // its object.
        root.Add(new KroxyParkFader
        {
            _Curtain = BuildCurtain(root),
            _Times = new()
            {
                _CircleDefaultTimeFadeIn = 0.5f, _CircleDefaultTimeFadeOut = 0.7f,
                _CircleTimeFadeInDigSite = 0.55f, _CircleTimeFadeOutDigSite = 0.6f,
                _BlackDefaultTimeFadeIn = 0.18f, _BlackDefaultTimeFadeOut = 0.22f,
                _DelayGotToDigSiteSelector = 1.3f, _BlackTimeParkToSelector = 0.45f,
                _DelayCageConstructionCompleted = 1.1f,   // the builders' last flurry
                _BlackTimeCageConstructionCompleted = 0.02f, _BlackTimeCageConstructionCompletedFadeOut = 0.02f,
                _BlackTimeReconstructionCompleted = 1.4f,
                _BlackTimeBackToGatePressed = 0.28f, _DelayBackToGateFadeOut = 0.05f, _BlackTimeBackToGateFadeOut = 0.25f,
            },
        });
    }

    static Curtain BuildCurtain(SceneObject root)
    {
        // Holds both ring and sheet, so one cover over the window serves either way of closing.
        var cloth = root.Add("Curtain").Fill().Add(new WindowCover { SparesFrame = true }).Object;
        var ring = cloth.Add("Circle").Add(new Ring { Color = Palette.Night });
        var sheet = cloth.AddSheet("Black", Palette.Night);
        // Works by thickness: at 0 the ring covers nothing, at Ring.Endless it leaves nothing open
        // around its hole.
        var iris = cloth.Add(new ObjectInOutUICircle { _UICircle = ring, _Thickness = new(0, Ring.Endless) });
        // Fades the sheet through a Group put on it here, apart from the ring, so either can move
        // without the other.
        var veil = cloth.Add(new ObjectInOutCanvasGroup { _Renderers = [sheet.Object.Add<Group>()] });
        // Hangs on the root beside the cloth, not in it, so it has a fade of its own. Being added
        // later, it lies over the cloth.
        var egg = root.Add("Egg").At(0, -60);
        // Unscaled time keeps the egg swaying even while game time stands still.
        egg.AddPicture("Picture", "title;egg").Pin(Anchor.Bottom).Object.Add(new Sway { Degrees = 9, Period = 1.1f, UnscaledTime = true });
        // Ring and veil are handed over singly and also joined in _Fader, which drives the two
        // together. Egg and fader start out, so nothing covers the screen at first.
        return root.Add(new Curtain
        {
            _Egg = egg.AddInOut(0.15f).Fades().StartsOut(),
            _Fader = cloth.AddInOut().Drives(iris).Drives(veil).StartsOut(),
            _Circle = ring,
            _CircleInOut = iris,
            _CircleAnimFadeIn = Curve.EaseOut,
            _CircleAnimFadeOut = Curve.EaseOut,
            _CircleScreenPos = Shared.CircleScreenPos,
            _BlackImage = sheet,
            _BlackColor = Palette.Night,
            _BlackInOut = veil,
            _BlackAnimFadeIn = Curve.EaseInOut,
            _BlackAnimFadeOut = Curve.EaseInOut,
        });
    }
}
