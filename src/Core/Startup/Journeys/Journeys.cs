namespace Kroxy.Startup;

using static Place;

/// <summary>The map of the game: every journey that the navigator can make.</summary>
public static class Journeys
{
    public static readonly Journey FirstEntry = new(Outside, Park) { Fade = Fade.Circle };

    /// <summary>Two ways out that can begin anywhere, and after which the screen does not open again.</summary>
    public static readonly Journey Reload = new(Park, Outside) { Name = nameof(Reload) },
        Exit = Reload with { Name = nameof(Exit) };

    public static readonly Journey FastTravel = new(Park, Park)
    {
        Name = nameof(FastTravel),
        Pace = t => new(
            In: t._BlackTimeBackToGatePressed, Covered: t._DelayBackToGateFadeOut, Out: t._BlackTimeBackToGateFadeOut),
    };

    public static readonly Journey CageConstruction = new(Park, Park)
    {
        Name = nameof(CageConstruction),
        Fade = Fade.None,   // the dust of the falling scaffold is enough
        Pace = t => new(t._DelayCageConstructionCompleted, t._BlackTimeCageConstructionCompleted,
            Covered: 1.2f, Out: t._BlackTimeCageConstructionCompletedFadeOut),
    };

    public static readonly Journey PuzzleStart = new(Puzzle, Puzzle) { Name = nameof(PuzzleStart) };

    /// <summary>Back to the park with a dinosaur that has just come to life.</summary>
    public static readonly Journey DinoRebuilt = Home(Reconstruction) with
    {
        Fade = Fade.White,
        Pace = t => new(In: t._BlackTimeReconstructionCompleted),
    };

    static readonly Journey[] m_vWays =
    [
        // The jeep has time to drive off first.
        Over(DigSiteSelector) with
        {
            Activates = true, Pace = t => new(Before: t._DelayGotToDigSiteSelector, In: t._BlackTimeParkToSelector),
        },
        Over(Expeditions), Over(Collectables), Over(DinoBestiary), Over(Reconstruction), Over(Incubator), Over(Multidig),
        Over(Place.Factory),

        Instead(Multiplayer), Instead(Arena), Instead(PhotoBooth), Instead(Lottery), Instead(DinoLair),
        Instead(MinigameCorrectDinoShadow),
        Instead(Puzzle, Fade.Circle), Instead(MinigameCorrectLevel, Fade.Circle), Instead(MinigameCorrectDino, Fade.Circle),
        Instead(Superminer, Fade.Circle), Instead(Superdrill, Fade.Circle), Instead(Fonts, Fade.Circle),

        Dig(DigSite),
        Dig(SpecialDigSite) with { Unload = [DigSiteSelector, Park] },
        Swap(DigSiteSelector, MultidigLocal),
        Swap(DigSite, DigSite),

        Swap(Park, SpectatorPark) with { Load = [Park, SpectatorPark] },
        Home(SpectatorPark) with { Unload = [Park, SpectatorPark] },
        .. Enum.GetValues<Place>().Where(place => place.LiesOverPark || place.ReplacesPark).Select(Home),
    ];

    /// <summary>Null if no way leads straight from the one to the other.</summary>
    public static Journey? Between(Place from, Place to) => Array.Find(m_vWays, way => way.From == from && way.To == to);

    static Journey Swap(Place from, Place to) => new(from, to) { Unload = [from], Load = [to] };
    static Journey Home(Place from) => Swap(from, Park);
    static Journey Over(Place place) => new(Park, place) { Load = [place], Activates = false };
    static Journey Instead(Place place, Fade fade = Fade.Black) => Swap(Park, place) with { Fade = fade };

    static Journey Dig(Place site) => Swap(DigSiteSelector, site) with
    {
        Fade = Fade.Circle,
        Pace = t => new(In: t._CircleTimeFadeInDigSite, Out: t._CircleTimeFadeOutDigSite),
    };
}
