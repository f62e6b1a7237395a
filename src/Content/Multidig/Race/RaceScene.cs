/*
 * Builds the scene in which the race is dug. The digging object comes first, the common island
 * page is built around it, and the roster and the race's own page are added on top. The ten player
 * rows are made once, hidden, and shared by roster and page.
 */
namespace Kroxy.Content;

/// <summary>The island of the race, with all who dig there.</summary>
static class RaceScene
{
    const int Seats = 10;

    public static void Register() => Scenes.Register(Place.Multidig.SceneName, Build);

    static void Build(Scene scene)
    {
        // The island page needs the dig to be built, and the dig needs that page's view, so _View
        // can be set only afterwards.
        var dig = scene.Add("Dig").Add(new RaceDig { _Gameplay = Shared.Gameplay });
        var page = IslandScene.Build(scene, Place.Multidig, dig);
        dig._View = page._View;
        var roster = page.Object.Add("Roster").Fill().Add<ShownBounds>().Object;
        MultiDigPlayerUI[] rows = [.. Enumerable.Range(0, Seats)
            .Select(seat => RaceRow.OnPlate(roster, RaceRoster.RowWidth).Named($"Player{seat}").Hidden())];
        roster.Add(new RaceRoster { _Camera = page._View._Camera, _Rows = rows });
        page.Object.Add(new MultiDigPage
        {
            _Dig = dig, _Names = MultidigContent.RaceNames, _Players = rows,
            _ConnectingRoot = AddMist(page.Object),
            _ServerBlock = page.Object.AddSpinner("Asking").Sized(90).At(Anchor.Bottom, 0, 226)
                .AddInOut(0.4f).Fades(Curve.Linear).StartsOut(),
        });
    }

    /// <summary>The mist hides no button: who does not want to wait can go.</summary>
    static ObjectInOutGroup AddMist(SceneObject screen)
    {
        var mist = screen.Add("Connecting").Fill();
        // The mist is added after the roster and the page's other parts; as the last child it
        // would lie over the buttons.
        mist.SiblingIndex = 0;
        mist.AddSheet("Mist", Palette.Night.WithAlpha(0.5f)).Object.Add<WindowCover>();
        mist.AddSpinner();
        return mist.AddInOut(0.5f).Fades(Curve.Linear);
    }
}
