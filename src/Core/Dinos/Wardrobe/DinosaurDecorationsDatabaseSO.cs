/*
 * Gathers the decorations of its containers, as joined lists or as a random pick for one body
 * part.
 */
namespace Kroxy.Dinos;

/// <summary>The whole wardrobe.</summary>
public sealed class DinosaurDecorationsDatabaseSO : Asset
{
    /// <summary>
    /// Their order is that of the indexer and of the joined lists. A random pick uses the first
    /// filled container of its type.
    /// </summary>
    public DinosaurDecorationContainerSO[] _Containers = [];

    public int NumContainers => _Containers.Length;

    /// <summary>Null outside the list.</summary>
    public DinosaurDecorationContainerSO? this[int index] => _Containers.ElementAtOrDefault(index);

    /// <summary>
    /// A new list for each call, so changing it leaves the containers alone.
    /// </summary>
    public List<DinosaurDecorationSO> GetCommonDecorations() => [.. _Containers.SelectMany(slot => slot.GetCommonDecorations())];

    public List<DinosaurDecorationSO> GetExpeditionDecorations() =>
        [.. _Containers.SelectMany(slot => slot.GetExpeditionDecorations())];

    /// <summary>Null if there is nothing for that part of the body.</summary>
    public DinosaurDecorationSO? GetRandomDecoration(DinosaurDecorationSO.EType type) =>
        Array.Find(_Containers, slot => slot._Type == type && slot.NumDecorations > 0) is { } filled
            ? Dice.Pick(filled._Decorations)
            : null;
}
