namespace Kroxy.Catalogue;

/// <summary>One cell of a footprint: columns to the right of its first cell, and rows below it.</summary>
public readonly record struct XYOffset(int x, int y)
{
    /// <summary>A full rectangle, row after row.</summary>
    public static XYOffset[] Block(int width, int height) =>
        [.. Enumerable.Range(0, width * height).Select(cell => new XYOffset(cell % width, cell / width))];
}

/// <summary>Spare: the game asks <see cref="BoneSO.GetOffsets"/>. A shape of cells in which a bone can be buried.</summary>
public sealed class ContainerSO : Asset
{
    public XYOffset[] _Offsets = [];
    public float _BoneRotation;
    public bool _RandomBoneRotation;

    public XYOffset[] GetOffsets() => _Offsets;

    /// <summary>Whether the bone covers exactly these cells.</summary>
    public bool canFit(BoneSO bone) => bone.GetOffsets().ToHashSet().SetEquals(_Offsets);
}
