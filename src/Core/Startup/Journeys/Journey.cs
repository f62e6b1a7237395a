namespace Kroxy.Startup;

/// <summary>What hides the screen: a dark sheet, a white one, an iris that closes on a point, or nothing at all.</summary>
public enum Fade { Black, White, Circle, None }

/// <summary>One way from a place to another, or a fade within one place. <see cref="Journeys"/> lists them all.</summary>
public sealed record Journey(Place From, Place To)
{
    /// <summary>Tells apart the journeys between the same two places.</summary>
    public string Name { get; init; } = $"{From}To{To}";

    public Fade Fade { get; init; }

    /// <summary>What the screen has to know: it takes it with <see cref="KroxyParkFader.Unpack"/> while it starts.</summary>
    public object? Luggage { get; init; }

    /// <summary>Picks this journey's times from those that content has set; without it the fade's usual times hold.</summary>
    public Func<FadeTimes, Pace>? Pace { get; init; }

    /// <summary>Unloaded one after the other once the screen is covered.</summary>
    public IReadOnlyList<Place> Unload { get; init; } = [];

    /// <summary>Loaded after that, unless they are loaded.</summary>
    public IReadOnlyList<Place> Load { get; init; } = [];

    /// <summary>Whether the first of them becomes the active scene.</summary>
    public bool Activates { get; init; } = true;

    public bool LeavesPark => From == Place.Park && To != Place.Park;
    public bool ReturnsToPark => From is not (Place.Park or Place.Outside) && To == Place.Park;

    /// <summary>A fade within the park serves a friend's park as well, and the way out of the game begins anywhere.</summary>
    public bool CanBeginAt(Place place) =>
        From == place || To == Place.Outside || (From, To, place) is (Place.Park, Place.Park, Place.SpectatorPark);

    /// <summary>Whatever is carried along, and whatever hides the screen, it is the same way.</summary>
    public bool Equals(Journey? other) => other?.Name == Name;

    public override int GetHashCode() => Name.GetHashCode();

    public override string ToString() => Name;
}
