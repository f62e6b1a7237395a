namespace Kroxy.Arena;

/// <summary>Shows how many battles the player has won against the computer.</summary>
public sealed class ArenaPlayerCurrentRank : Component
{
    public CurrencyVariable _PlayerRank = null!;
    public Text _Rank = null!;

    protected override void OnStarted()
    {
        _PlayerRank.EventRealValueChanged.Listen(this, EvRankChanged);
        EvRankChanged(_PlayerRank);
    }

    void EvRankChanged(CurrencyVariable rank) => _Rank.Set(rank.RealValue);
}
