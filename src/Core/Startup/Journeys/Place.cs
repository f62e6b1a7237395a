namespace Kroxy.Startup;

/// <summary>The screens of the game.</summary>
public enum Place
{
    /// <summary>The loading screen, or no screen at all.</summary>
    Outside,
    Park,

    // Over the park, which waits hidden.
    DigSiteSelector, DigSite, Expeditions, Collectables, DinoBestiary, Reconstruction, Incubator, Factory,
    Multidig, MultidigLocal,

    /// <summary>A friend's park: the park's scene built from their save, and an overlay.</summary>
    SpectatorPark,

    // Instead of the park, which is built anew on the way back.
    SpecialDigSite, Multiplayer, Arena, PhotoBooth, Lottery, DinoLair, Puzzle,
    MinigameCorrectLevel, MinigameCorrectDino, MinigameCorrectDinoShadow, Superminer, Superdrill, Fonts,
}

/// <summary>Which scene shows which place.</summary>
public static class Places
{
    /// <summary>The place whose scene was loaded last.</summary>
    public static Place Current => Scenes.Loaded.Select(Of).LastOrDefault(place => place != Place.Outside);

    extension(Place place)
    {
        public bool LiesOverPark => place is >= Place.DigSiteSelector and <= Place.MultidigLocal;
        public bool ReplacesPark => place >= Place.SpecialDigSite;

        /// <summary>The park's music falls silent there, and the screen brings its own.</summary>
        public bool HasTune => place is >= Place.Lottery and <= Place.MinigameCorrectDinoShadow or Place.Fonts;

        public string SceneName => place switch
        {
            Place.Outside => Loader.SceneName,
            Place.Park => KroxyParkManager.SceneName,
            Place.SpectatorPark => "KroxyParkSpectator",
            Place.SpecialDigSite => "NoweKopanie",
            Place.Arena => "Nowa Walka",
            Place.DinoLair => "DinoHome",
            _ => place.LiesOverPark ? $"KroxyPark{place}" : $"{place}",
        };
    }

    static Place Of(Scene scene) => Array.Find(Enum.GetValues<Place>(), place => place.SceneName == scene.Name);
}
