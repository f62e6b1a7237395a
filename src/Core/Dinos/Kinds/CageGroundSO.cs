namespace Kroxy.Dinos;

/// <summary>What a land cage is covered with, and the lair and scenery that go with it.</summary>
public sealed class CageGroundSO : Asset
{
    public Sprite _Floor = null!, _Lair = null!;
    public Sprite[] _Decor = [];

    /// <summary>So dark by day that dinosaurs would be lost on it at dusk.</summary>
    public bool _IsDark;

    /// <summary>The species' first ground, or its second if the cage to its left has the same. None in a tank.</summary>
    public static CageGroundSO? Of(DinosaurSO species)
    {
        CageGroundSO? left = null;
        foreach (string id in SaveGame.File._Cages.Keys)
        {
            if (species._Gameplay.GetDino(id) is not { } neighbour) continue;
            if (neighbour == species) break;
            left = Beside(left, neighbour);
        }
        return Beside(left, species);
    }

    static CageGroundSO? Beside(CageGroundSO? left, DinosaurSO species) =>
        species._Grounds?.First(ground => ground != left);
}
