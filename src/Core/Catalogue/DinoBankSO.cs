namespace Kroxy.Catalogue;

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

        public Sprite? Sprite => ResourcesExtension.LoadSprite(_SpriteResourcePath);
    }

    public cBankLevel[] _BankLevels = [];

    public int NumUpgrades => _BankLevels.Length;

    /// <summary>Levels count from 0; one beyond the table is the last.</summary>
    public cBankLevel this[int level] => _BankLevels[Clamp(level)];

    public int Clamp(int level) => Math.Clamp(level, 0, NumUpgrades - 1);

    /// <summary>The coins that fit in.</summary>
    public int CapacityAt(int level, float bonusPercent = 0) =>
        this[level]._Capacity + Maths.Round(bonusPercent * this[level]._Capacity * 0.01f);
}
