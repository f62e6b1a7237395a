namespace Kroxy.Content;

/// <summary>The tiles of an island in each of its looks.</summary>
static class IslandSkins
{
    /// <summary>The frame row by row, then the inner corners.</summary>
    static readonly string[] Cases = ["nw", "n", "ne", "w", "full", "e", "sw", "s", "se", "in_se", "in_sw", "in_ne", "in_nw"];

    public static void Finish(MultiDigSkinSO skin)
    {
        skin._Dug = [.. Cases.Select(edge => Pictures.Get($"island;{skin.AssetName}_dug_{edge}"))];
    }
}
