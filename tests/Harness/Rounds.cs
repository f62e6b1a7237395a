namespace Kroxy.Tests;

/// <summary>How often a test of chance plays. The suite plays a few; KROXY_ROUNDS=100 plays a hundred times as many.</summary>
static class Rounds
{
    static readonly int Factor = int.Parse(Environment.GetEnvironmentVariable("KROXY_ROUNDS") ?? "1");
    static readonly int First = int.Parse(Environment.GetEnvironmentVariable("KROXY_SEED") ?? "0");

    public static int Usually(int few) => few * Factor;

    /// <summary>The seeds to play with, the first of which KROXY_SEED can name.</summary>
    public static IEnumerable<int> Seeds(int few) => Enumerable.Range(First, Usually(few));
}
