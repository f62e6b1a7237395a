namespace Kroxy.Wire;

/// <summary>The release that the game and its services were built for.</summary>
public static class Release
{
    /// <summary>Compared as one decimal number, so it always has two decimals: "1.10" follows "1.09".</summary>
    public const string Version = "1.00";
}
