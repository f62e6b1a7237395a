namespace Kroxy.Catalogue;

/// <summary>The levels of the ticket booth; level 0 is the booth before it is built.</summary>
public sealed class TicketBoothSO : Asset
{
    public sealed class cTicketBoothLevel
    {
        public float _ActivityTimeScale = 1;
        public int _ActivityTime;
        public int _UnlockXP;
        public int _CoinCost;
        public int _BillCost;
        public string _BuildingSpriteAssetPath = "";

        /// <summary>The seconds for which a tap on the booth keeps the park open.</summary>
        public int ActivityTime => Maths.Round(_ActivityTimeScale * _ActivityTime);

        public Sprite? BuildingSprite => ResourcesExtension.LoadSprite(_BuildingSpriteAssetPath);
    }

    public cTicketBoothLevel[] _TicketBoothLevels = [];

    public int NumUpgrades => _TicketBoothLevels.Length;
    public cTicketBoothLevel this[int level] => _TicketBoothLevels[level];

    /// <summary>Scales the activity time of every level.</summary>
    public void SetModificator(float scale)
    {
        foreach (var level in _TicketBoothLevels) level._ActivityTimeScale = scale;
    }
}
