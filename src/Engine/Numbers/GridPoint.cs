namespace Kroxy.Engine;

/// <summary>A column and a row.</summary>
public readonly record struct GridPoint(int X, int Y = 0)
{
    public static GridPoint operator +(GridPoint place, GridPoint step) => new(place.X + step.X, place.Y + step.Y);

    /// <summary>The point so many columns to the right, in the same row.</summary>
    public GridPoint Beside(int columns) => new(X + columns, Y);
}
