namespace Kroxy.Street;

/// <summary>The levels of the bank, which limits the coins that a player can hold.</summary>
public sealed class DinoBankSO : Asset
{
    public sealed class cBankLevel
    {
        public int _Capacity;
        public int _UnlockXP;
        public int _CoinCost;
        public int _BillCost;
        public string _SpriteResourcePath = "";
    }

    public cBankLevel[] _BankLevels = [];

    /// <summary>The coins that fit in at a level, counted from 0.</summary>
    public int CapacityAt(int level) => _BankLevels[Math.Clamp(level, 0, _BankLevels.Length - 1)]._Capacity;
}
