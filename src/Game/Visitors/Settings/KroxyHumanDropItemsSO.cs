namespace Kroxy.Visitors;

/// <summary>What falls from visitors' pockets once the player has so much XP.</summary>
public sealed class KroxyHumanDropItemsSO : Asset
{
    public int _MinXp;
    public Template[] _ItemsTemplates = [];

    public Template GetRandomItem() => Dice.Pick(_ItemsTemplates);
}

/// <summary>The sets of what visitors drop, by rising XP.</summary>
public sealed class KroxyHumanDropItemsContainerSO : TAssetsContainer<KroxyHumanDropItemsSO>
{
    public CurrencyVariable _XPNo = null!;

    /// <summary>The set before the first that is out of reach; the very first asks for no XP.</summary>
    public KroxyHumanDropItemsSO? GetDropItems()
    {
        int reached = 0;
        while (this[reached + 1] is { } next && _XPNo.IsAvailable(next._MinXp)) reached++;
        return this[reached];
    }
}
