namespace Kroxy.Engine;

/// <summary>A column and a row.</summary>
public readonly record struct GridPoint(int X, int Y = 0)
{
    /// <summary>So many columns to the right, in the same row.</summary>
    public GridPoint Beside(int columns) => new(X + columns, Y);
}
