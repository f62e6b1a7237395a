namespace Kroxy.Tests;

/// <summary>How often a test of chance plays. The suite plays a few; KROXY_ROUNDS=100 plays a hundred times as many.</summary>
static class Rounds
{
    static readonly int Factor = int.Parse(Environment.GetEnvironmentVariable("KROXY_ROUNDS") ?? "1");

    public static int Usually(int few) => few * Factor;
}
