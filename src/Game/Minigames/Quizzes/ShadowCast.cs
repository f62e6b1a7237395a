namespace Kroxy.Minigames;

/// <summary>Who appears in the shadow quiz, and where each one runs to.</summary>
public static class ShadowCast
{
    /// <summary>The levels that the player has discovered, of each species up to the first that is missing.</summary>
    public static List<(DinosaurSO Species, int Level)> Discovered(GameplaySO gameplay, SaveFile save) =>
    [
        .. from species in gameplay._Dinozaury
           from level in Enumerable.Range(1, species.NumLevels).TakeWhile(level => save.isDiscoveredID(species.getFullID(level)))
           select (species, level),
    ];

    /// <summary>No species comes twice before every one has come.</summary>
    public static IEnumerable<(DinosaurSO Species, int Level)> Draw(List<(DinosaurSO Species, int Level)> pool, int count)
    {
        List<(DinosaurSO Species, int Level)> left = [];
        for (int i = 0; i < count; i++)
        {
            if (left.Count == 0) left.AddRange(pool);
            var drawn = left.RandomItem();
            left.RemoveAll(other => other.Species == drawn.Species);
            yield return drawn;
        }
    }

    /// <summary>The place to which each place sends its shadow. Only the last may find none left but its own.</summary>
    public static IEnumerable<int> Destinations(int places)
    {
        List<int> free = [.. Enumerable.Range(0, places)];
        for (int place = 0; place < places; place++)
        {
            int destination = free.Count == 1 ? free[0] : free.FindAll(other => other != place).RandomItem();
            free.Remove(destination);
            yield return destination;
        }
    }
}
