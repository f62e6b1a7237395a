namespace Kroxy.Shop;

/// <summary>Makes the store and the ads misbehave, to see the game cope.</summary>
public static class ShopTrial
{
    [Flags]
    public enum Switch
    {
        None = 0, Closed = 1, Empty = 2, Declined = 4, Cancelled = 8, Late = 16, Twice = 32,
        NoAds = 64, AdFails = 128, AdSkipped = 256, AdsLate = 512,
    }

    public const string Help = """
          closed, empty          the store is unavailable; it has no products
          declined, cancelled    every payment ends so
          late, twice            the store delivers after 5 seconds; it delivers every purchase twice
          no-ads, ads-late       no ad loads; ads load after 5 seconds
          ad-fails, ad-skipped   every ad ends so
        """;

    const float LateSeconds = 5;

    public static Switch Switches { get; set; }

    public static bool Has(Switch wanted) => (Switches & wanted) != 0;

    /// <summary>Null if there is no switch of this name.</summary>
    public static Switch? Named(string word) => Enum.GetValues<Switch>().Cast<Switch?>()
        .FirstOrDefault(known => word.Replace("-", "").Equals(known.ToString(), StringComparison.OrdinalIgnoreCase));

    /// <summary>Answers at once, or late if this switch is on.</summary>
    internal static void Answer(Switch late, Action answer)
    {
        if (Has(late)) RoutineManager.singleton.StartRoutine(Later(answer));
        else answer();
    }

    static IEnumerator<Wait> Later(Action answer)
    {
        yield return Wait.RealSeconds(LateSeconds);
        answer();
    }
}
