namespace Kroxy.Wire;

/// <summary>The release that the game and its services were built for.</summary>
public static class Release
{
    /// <summary>Compared as one decimal number, so it always has two decimals: "1.10" follows "1.09".</summary>
    public const string Version = "1.00";

    /// <summary>
    /// The oldest that may still play. An older guest of these services has no "Play", and gets none while they are out of reach
    /// either: so raise this only when old and new no longer understand each other.
    /// </summary>
    public const string Oldest = "1.00";
}
