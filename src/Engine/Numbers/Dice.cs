namespace Kroxy.Engine;

/// <summary>The game's chance. Tests seed it.</summary>
public static class Dice
{
    public static Random Source { get; set; } = new();

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => Source.Next((1 << 24) + 1) / (float)(1 << 24);

    public static Vector2 OnCircle => Maths.Rotate(Vector2.UnitX, Range(0f, 360f));

    /// <summary>Never the upper bound; an empty range gives the lower.</summary>
    public static int Range(int min, int max) => max > min ? Source.Next(min, max) : min;

    /// <summary>A number between the two, both ends included.</summary>
    public static float Range(float min, float max) => min + (max - min) * Value;

    public static bool Chance(float probability) => Source.NextSingle() < probability;

    public static Vector2 In(Rect rect) => rect.At(new(Value, Value));

    public static T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];
}
