namespace Kroxy.Engine;

/// <summary>A number left to chance, written as <c>(0.5f, 2)</c>, or as <c>1</c> where it is always the same.</summary>
public readonly record struct Spread(float Min, float Max)
{
    public static implicit operator Spread(float value) => new(value, value);
    public static implicit operator Spread((float Min, float Max) range) => new(range.Min, range.Max);

    /// <summary>Does not touch the game's <see cref="Dice"/>: how much glitter is in the air must not decide a prize.</summary>
    public float Draw() => Min + (Max - Min) * Random.Shared.NextSingle();
}
