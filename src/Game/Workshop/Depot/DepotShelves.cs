namespace Kroxy.Workshop;

/// <summary>The house of the crates. It has one storey more than they fill, as long as it can grow.</summary>
public sealed class DepotShelves : Component
{
    /// <summary>Where a crate stands, and the door that is shut while none does.</summary>
    public sealed record Bay(Transform _Place, SceneObject? _Door);

    /// <summary>In the order in which they are taken: first the dock before the house.</summary>
    public Bay[] _Bays = [];

    public SceneObject[] _Storeys = [];
    public Transform _Roof = null!;
    public float _StoreyHeight;

    public void Fill(IReadOnlyList<KroxyParkCellObject_Crate> crates)
    {
        int perStorey = (_Bays.Length - 1) / _Storeys.Length;
        int storeys = Math.Clamp((crates.Count - 1) / perStorey + 1, 1, _Storeys.Length);
        foreach (var (index, storey) in _Storeys.Index()) storey.SetActive(index < storeys);
        _Roof.LocalPosition = new(0, storeys * _StoreyHeight);

        // A crate that is about to drop needs its bay open.
        foreach (var (index, bay) in _Bays.Index()) bay._Door?.SetActive(index >= crates.Count);
        foreach (var (crate, bay) in crates.Zip(_Bays))
            (crate.Transform.Position, crate.Transform.Scale) = (bay._Place.Position, bay._Place.Scale);
    }
}
