namespace Kroxy.Shop;

/// <summary>What a piggy bank yields: its content, 1 % more for every bonus find, and 10 % for every one broken before.</summary>
public readonly record struct PiggyPayout(int Content, int Finds, int Broken)
{
    public int FindsBonus => Maths.Round(Content * Finds * 0.01f);
    public int BrokenBonus => Maths.Round(Content * Broken * 0.1f);
    public int Total => Content + FindsBonus + BrokenBonus;
}
