namespace Kroxy.Dinos;

/// <summary>The decorations for one part of the body.</summary>
public sealed class DinosaurDecorationContainerSO : Asset
{
    public DinosaurDecorationSO.EType _Type;
    public DinosaurDecorationSO[] _Decorations = [];

    public int NumDecorations => _Decorations.Length;

    /// <summary>Null outside the list.</summary>
    public DinosaurDecorationSO? this[int index] => _Decorations.ElementAtOrDefault(index);

    public bool HasDecoration(DinosaurDecorationSO? decoration) => GetDecorationIndex(decoration) >= 0;
    public bool HasDecoration(string? id) => GetDecorationIndex(id) >= 0;

    /// <summary>-1 if it is not here.</summary>
    public int GetDecorationIndex(DinosaurDecorationSO? decoration) =>
        decoration is null ? -1 : Array.IndexOf(_Decorations, decoration);

    /// <summary>-1 if it is not here.</summary>
    public int GetDecorationIndex(string? id) =>
        string.IsNullOrEmpty(id) ? -1 : Array.FindIndex(_Decorations, piece => piece._ID == id);

    public List<DinosaurDecorationSO> GetCommonDecorations() => [.. _Decorations.Where(piece => !piece._ExpeditonReward)];
    public List<DinosaurDecorationSO> GetExpeditionDecorations() => [.. _Decorations.Where(piece => piece._ExpeditonReward)];
}
