/*
 * Lays a dynamite or radar charge in a cell and carries out its effect when it goes off. Both
 * kinds go through Lay, which marks the cells within reach, books the use and spawns the charge;
 * the charge's Run is then handed the explosion as a callback. Reach is given as offsets from the
 * middle cell, which CellsAt turns into cells.
 */
namespace Kroxy.DigSite;

/// <summary>What the vehicle's charges do once they lie in the field.</summary>
public sealed class DigCharges : Component
{
    public static readonly XYOffset[] Sides = [new(-1, 0), new(1, 0), new(0, -1), new(0, 1)];
    static readonly XYOffset[] Middle = [new(0, 0)];
    /// <summary>
    /// Static fields are set in the order they are written, so this must stay below Sides and
    /// Middle: spreading either while still null would throw.
    /// </summary>
    static readonly XYOffset[] Cross = [.. Middle, .. Sides];
    static readonly XYOffset[] Around = [.. Sides, new(1, 1), new(-1, -1), new(1, -1), new(-1, 1)];

    public KroxyDigSiteManager _DigSite = null!;
    public Template<DigDynamite> _DynamiteTemplate = null!, _RadarTemplate = null!;
    public Template _DynamiteExplosionTemplate = null!, _RadarExplosionTemplate = null!, _RadarFXTemplate = null!;
    public AudioClip _SfxDynamite = null!, _SfxRadar = null!;

    /// <summary>Rattles the field.</summary>
    public ClipPlayer _Quake = null!;

    public void UseDynamite(KroxyDigSiteCell cell) => Lay(_DynamiteTemplate, cell, Cross).Run(() => EvDynamiteExploded(cell));

    public void UseRadar(KroxyDigSiteCell cell) => Lay(_RadarTemplate, cell, Middle).Run(() => EvRadarExploded(cell));

    DigDynamite Lay(Template<DigDynamite> charge, KroxyDigSiteCell cell, XYOffset[] reach)
    {
        // Marked as the charge is laid, not as it goes off, so the cells carry the flag throughout
        // the wait.
        foreach (var doomed in CellsAt(cell, reach)) doomed.AwaitsBlast = true;
        SaveGame.File.UseCarAbility(SaveGame.File._SelectedVehicleID!, _DigSite._Gameplay._DefaultVehicle._ID);
        return charge.Instantiate(_DigSite._LPlus1Root, cell.Transform.Position);
    }

    /// <summary>Clears its own cell and the four beside it.</summary>
    void EvDynamiteExploded(KroxyDigSiteCell middle)
    {
        KroxySfxManager.PlayOnceSfx(_SfxDynamite);
        _Quake.Play();
        foreach (var cell in CellsAt(middle, Cross))
        {
            Show(_DynamiteExplosionTemplate, cell);
            _DigSite.PiasekDig(cell);
            // Up to five cells are hit in one go, but just the middle one asks for the sound.
            cell.EvHitByExplosion(bPlaySfxDestroyed: cell == middle);
        }
    }

    /// <summary>Breaks the stone under it, unless a pickaxe was quicker; the true parts around answer the blow.</summary>
    void EvRadarExploded(KroxyDigSiteCell middle)
    {
        KroxySfxManager.PlayOnceSfx(_SfxRadar);
        Show(_RadarExplosionTemplate, middle);
        middle.EvHitByExplosion(bPlaySfxDestroyed: true);
        // Index comes after Where, so the delays count true parts, not cells: three of them show
        // at 1, 1.1 and 1.2 seconds, without gaps.
        foreach (var (ping, cell) in CellsAt(middle, Around).Where(cell => cell.HasTrueBone).Index())
            CallAfter(1 + 0.1f * ping, () => Show(_RadarFXTemplate, cell));
    }

    /// <summary>
    /// OfType drops the nulls of offsets that have no cell: with two sides missing, Cross yields
    /// three cells instead of five.
    /// </summary>
    IEnumerable<KroxyDigSiteCell> CellsAt(KroxyDigSiteCell middle, XYOffset[] offsets) =>
        offsets.Select(offset => _DigSite.CellAt(middle.DigSitePosition, offset)).OfType<KroxyDigSiteCell>();

    void Show(Template effect, KroxyDigSiteCell cell) => effect.Instantiate(_DigSite._LPlus1Root, cell.Transform.Position);
}
