namespace Kroxy.Multidig;

/// <summary>An island as the player sees and digs it, whoever decides on the digs.</summary>
public sealed class IslandView : Component
{
    /// <summary>Set by whoever builds the scene.</summary>
    public IIslandDig Dig { get; set; } = null!;

    /// <summary>Shows what the map knows: dug cells, bones that are won or gone, and what stands around.</summary>
    public void Refresh() { }

    /// <summary>Moves another player's flag to the cell that they dug last, and shows them at work there if it is news.</summary>
    public void ShowDigger(int slot, int cell, bool isNews) { }

    public void HideDigger(int slot) { }
}
