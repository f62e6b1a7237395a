namespace Kroxy.Save;

/// <summary>An island's map as saves and messages describe it.</summary>
public static class MultiDigView
{
    /// <summary>One bone buried on an island.</summary>
    public sealed class cServerBone
    {
        public int index;   // from 1
        public string? id;
        public int pi;   // the cell of its anchor
        public int ox;   // its middle, seen from the anchor, in 256ths of a cell
        public int oy;
        public bool r;   // lies turned by a quarter
    }
}
