/*
 * Pays out what one treasure cell holds. HiddenFind.EvCollected first has Grant earn the amounts,
 * then saves, then has Fly show the same Shares on their way to the counters. Gem dust needs no
 * press: it is collected when its cell is destroyed.
 */
namespace Kroxy.Mining;

/// <summary>The coins, gems or gem dust behind a treasure cell. They fly to their counters, and dust does so by itself.</summary>
public sealed class HiddenPile : HiddenFind
{
    public CurrencyVariable _CoinsNo = null!, _GemsNo = null!, _PiggyNo = null!;
    public AudioClip[] _SfxCollected = [];

    MineStageSettings.CellSettings m_pAmounts = null!;

    public void Init(MineDig dig, GridPoint place, MineStageSettings.CellSettings amounts)
    {
        m_pAmounts = amounts;
        Lay(dig, place, width: 1, height: 1, _SpriteRenderer.Sprite!, Color.White);
        if (amounts._Type == MineCellType.SAND_GEM_DUST) dig._Grid.EventCellDestroyed.Listen(this, EvCellDestroyed);
    }

    protected override void Grant()
    {
        foreach (var (currency, amount) in Shares()) currency.Earn(amount);
    }

    protected override void Fly()
    {
        foreach (var (currency, amount) in Shares()) currency.Fly(amount, Screen.PointOf(Object), behindDialogs: true);
        foreach (var clip in _SfxCollected) KroxySfxManager.PlayOnceSfx(clip);
    }

    (CurrencyVariable, int)[] Shares() =>
        [(_GemsNo, m_pAmounts._NumGems), (_CoinsNo, m_pAmounts._NumCoins), (_PiggyNo, m_pAmounts._NumGemDust)];

    void EvCellDestroyed(MineCell cell)
    {
        // The event reports other cells of the grid too, so the place must match; IsCollected
        // keeps the amounts from being paid twice.
        if (IsAlive && !IsCollected && cell.Place == Cells[0]) EvCollected();
    }
}
