/*
 * Builds the contents of the dialog that shows a move between two divisions. Register hands Build
 * to Dialogs, and Build fills the dialog's fields with the pieces it makes. The two cards come
 * first, because Glory puts its rays inside the upper one. Pieces for a rise and for a fall go
 * into separate lists, and each of them starts out.
 */
namespace Kroxy.Content;

/// <summary>Two divisions, one above the other, and an arrow that shows which way the player went.</summary>
static class LeagueChangeLook
{
    /// <summary>
    /// Arrows and ribbons are centred in the gap: 8 + 270 + 120 / 2 = 338 below the body's top. The
    /// lower card runs from 398 to 668, and the season line, placed by hand, from 684 to 744, so it
    /// must move if these grow.
    /// </summary>
    const float Top = 8, CardHeight = 270, Gap = 120;

    public static void Register()
    {
        Dialogs.Register<DialogMultiplayerLeague>(Build);
        Dialogs.Sample<DialogMultiplayerLeague>(dialog => dialog.InitDialog(previousRating: 296, rating: 306));
    }

    static void Build(DialogMultiplayerLeague dialog)
    {
        var body = dialog.AddFrame("ID_LEAGUE_CHANGE", height: 1080, dialog.EvButtonClosePressed, Hue.Blue);
        dialog._LeagueSettings = LeagueContent.Leagues;
        dialog._TopDivisions = Division(body, "Upper", Top);
        dialog._BottomDivision = Division(body, "Lower", Top + CardHeight + Gap);

        // Both lists use the same spots for arrow and ribbon, so showing both at once would
        // overlap them.
        dialog._FadersWon = [Glory(dialog._TopDivisions), Arrow(body, "promotion"), News(body, "ID_LEAGUE_UP", Hue.Green)];
        dialog._FadersLost = [Arrow(body, "relegation"), News(body, "ID_LEAGUE_DOWN", Hue.Blue)];

        var season = body.Add("Season").Sized(560, 60).At(Anchor.Top, 0, -714);
        // The right margin of 330 equals the timer's width, which keeps the two apart.
        var number = season.AddLabel("Number", Words.None, Styles.Body, TextAlign.Left).Fill(10, 0, 330, 0);
        season.AddTimer("Timer", out var time, width: 330).Pin(Anchor.Right, 4, 0);
        season.Add(new SeasonClock { _SeasonId = number, _SeasonTimer = time });
        body.AddFootButton("ButtonOk", Hue.Green, "ID_OK", dialog.EvButtonClosePressed).OnEnter();
    }

    static DivisionSettings Division(SceneObject body, string name, float top)
    {
        var card = body.AddCard(name, Cards.Width(), CardHeight).Pin(Anchor.Top, 0, -top);
        card.AddAmount("Gems", "icons;gem", out var reward, size: 36).Pin(Anchor.Left, 290, -58);
        return new()
        {
            _Root = card, _Bkg = card.Get<Image>()!, _Reward = reward,
            _Plate = card.AddIcon("Plate", null, 230).At(Anchor.Left, 146, 4),
            _Name = card.AddLabel("Name", Words.None, Styles.Heading, TextAlign.Left).Box(290, 50, 280, 56),
            _Range = card.AddLabel("Range", Words.None, Styles.Note with { Size = 28 }, TextAlign.Left).Box(290, 108, 280, 40),
        };
    }

    /// <summary>
    /// Rays turn behind the plate, clipped to the card less 22 pixels on each side.
    /// </summary>
    static ObjectInOutGroup Glory(DivisionSettings division)
    {
        var rays = division._Root.Add("Glory").Fill(22).Add<Mask>().Object;
        // First among the card's children, so that plate and words are drawn over the rays.
        rays.SiblingIndex = 0;
        // The plate's middle is 146 from the card's left edge; less the mask's margin of 22 that
        // gives 124.
        rays.AddRays(size: 620, period: 40, Palette.Gold.WithAlpha(0.8f), unscaledTime: true).At(Anchor.Left, 124, 4);
        return rays.AddInOut(0.3f).Fades(Curve.Linear).StartsOut();
    }

    static ObjectInOutGroup Arrow(SceneObject body, string way)
    {
        var arrow = body.AddPicture($"Arrow_{way}", $"league;{way}").At(Anchor.Top, -190, -Top - CardHeight - Gap / 2).Object;
        return arrow.AddInOut(0.4f).Grows(arrow).StartsOut();
    }

    static ObjectInOutGroup News(SceneObject body, Words words, Hue hue)
    {
        var ribbon = body.AddRibbon("News", words, hue, width: 420).At(Anchor.Top, 70, -Top - CardHeight - Gap / 2);
        return ribbon.AddInOut(0.3f).Grows(ribbon).StartsOut();
    }
}
