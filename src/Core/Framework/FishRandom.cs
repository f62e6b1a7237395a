namespace Kroxy.Framework;

/// <summary>A draw in which each entry has a weight of its own.</summary>
public sealed class FishRandom
{
    /// <summary>For each entry, its weight and those of all before it.</summary>
    readonly List<float> m_vThresholds = [];

    float Total => m_vThresholds.LastOrDefault();

    public void AddElement(float weight) => m_vThresholds.Add(Total + weight);

    /// <summary>Draws an entry, counted from 1; 0 if nothing has any weight.</summary>
    public int Losuj()
    {
        if (Total <= 0) return 0;
        float drawn = Dice.Range(0, Total);
        return m_vThresholds.FindIndex(threshold => threshold > 0 && drawn <= threshold) + 1;
    }
}
