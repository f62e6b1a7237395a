namespace Kroxy.Mining;

using EType = KroxyCollectedResource.EType;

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
        foreach (var (currency, _, amount) in Shares()) currency.Earn(amount);
    }

    protected override void Fly()
    {
        foreach (var (_, type, amount) in Shares()) KroxyCurrencyEmitter.EmitCurrencyBackUI(type, amount, Screen.PointOf(Object));
        foreach (var clip in _SfxCollected) KroxySfxManager.PlayOnceSfx(clip);
    }

    IEnumerable<(CurrencyVariable, EType, int)> Shares()
    {
        if (m_pAmounts._NumGems > 0) yield return (_GemsNo, EType.GEM, m_pAmounts._NumGems);
        if (m_pAmounts._NumCoins > 0) yield return (_CoinsNo, EType.COIN, m_pAmounts._NumCoins);
        if (m_pAmounts._NumGemDust > 0) yield return (_PiggyNo, EType.PIGGY, m_pAmounts._NumGemDust);
    }

    void EvCellDestroyed(MineCell cell)
    {
        if (IsAlive && !IsCollected && cell.Place == Cells[0]) EvCollected();
    }
}
