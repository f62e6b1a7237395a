namespace Kroxy.Facilities;

/// <summary>The park's eggs, from the cage to the incubator.</summary>
public sealed class KroxyEggsManager : Component
{
    /// <summary>An egg, and the species that hatches from it.</summary>
    public sealed record EggData(string DinoID, bool IsSpecial = false);
}
