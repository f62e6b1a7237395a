namespace Kroxy.Engine;

/// <summary>Moves letters closer whose shapes leave a hole between them. The font brings no such table of its own.</summary>
static class Kerning
{
    const string Peaked = "AÀÁÂÃÄĄА", Round = "acdegoqsàáâãäąçćèéêęòóôõöśаеос", Stops = ".,";

    static readonly (string Left, string Right, float Shift)[] Pairs =
    [
        (Peaked, "TVYТУ", -0.06f), (Peaked, "W", -0.04f),
        ("TVYТУГ", Peaked + Stops, -0.06f), ("WPFР", Peaked + Stops, -0.04f),
        ("TYТУГ", Round, -0.06f), ("VW", Round, -0.025f),
        ("LŁ", "TVWY", -0.05f), ("rvwyгу", Stops, -0.04f),
    ];

    /// <summary>What is added to the way from one character to the next, as a fraction of the size.</summary>
    public static float Between(int left, int right)
    {
        if (left > char.MaxValue || right > char.MaxValue) return 0;
        foreach (var pair in Pairs)
            if (pair.Left.Contains((char)left) && pair.Right.Contains((char)right)) return pair.Shift;
        return 0;
    }
}
