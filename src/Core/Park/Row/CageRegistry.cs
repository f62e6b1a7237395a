namespace Kroxy.Park;

/// <summary>The park's built cages, in the order in which they were placed.</summary>
sealed class CageRegistry
{
    public List<KroxyParkCell_Cage> All { get; } = [];

    public KroxyParkCell_Cage? Random => All.Count > 0 ? Dice.Pick(All) : null;

    public KroxyParkCell_Cage? this[int index] => index >= 0 && index < All.Count ? All[index] : null;
    public KroxyParkCell_Cage? this[DinosaurSO species] => All.Find(cage => cage.DinoData == species);
    public KroxyParkCell_Cage? this[string name] => name.Length > 0 ? All.Find(cage => cage.Object.Name == name) : null;
}
