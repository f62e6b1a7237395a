namespace Kroxy.Framework;

/// <summary>A range of reals, both ends included.</summary>
public struct RangedFloat(float min, float max)
{
    public float minValue = min, maxValue = max;

    public readonly bool Contains(float value) => value >= minValue && value <= maxValue;
    public readonly float GetRangeRandom() => Dice.Range(minValue, maxValue);
}

/// <summary>Spare: the game uses a pair and <see cref="Dice"/>. A range of whole numbers, both ends included.</summary>
public sealed class RangedInt
{
    public int minValue, maxValue;

    public int GetRangeRandom() => Dice.Range(minValue, maxValue + 1);
}
