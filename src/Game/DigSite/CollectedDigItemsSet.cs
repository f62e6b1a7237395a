namespace Kroxy.DigSite;

/// <summary>One entry of a dig's haul.</summary>
public sealed class cCollectedDigItem
{
    public Sprite _Sprite = null!;
    public int _Count;
    public Color _Color;

    /// <summary>The species of a bone.</summary>
    public eDinoID? _DinoID;

    /// <summary>Is shown as new.</summary>
    public bool _FirstTime;

    /// <summary>Is shown in a glow.</summary>
    public bool _Epic;
}

/// <summary>What the dig at hand has yielded.</summary>
public sealed class CollectedDigItemsSet : RuntimeSet<cCollectedDigItem>
{
    public int TotalItemsNo => Items.Sum(item => item._Count);

    /// <param name="compact">Counts it to an entry with the same picture, if there is one.</param>
    public void AddItem(Sprite sprite, int no, bool first_time, Color color, bool compact = false, eDinoID? species = null)
    {
        if (compact && Items.Find(item => item._Sprite == sprite) is { } known) known._Count += no;
        else Add(new() { _Sprite = sprite, _Count = no, _Color = color, _FirstTime = first_time, _DinoID = species });
    }
}
