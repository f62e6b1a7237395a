namespace Kroxy.Catalogue;

/// <summary>One kind of trip: what it costs, how long it takes and what it may bring. Contests use the rewards alone.</summary>
public sealed class ExpeditionSO : Asset
{
    /// <summary>One possible haul.</summary>
    public sealed class Reward
    {
        /// <summary>The weight of this haul in the draw.</summary>
        public float _ProbWage = 1;

        public int _NumBones = 1;

        /// <summary>More coins, as a share of what a full till holds: so the prizes of skill grow with the park.</summary>
        public float _TillShare;

        public int _NumItems, _NumCoins, _NumBills, _NumCommonCards, _NumRareCards, _NumEpicBones;
        public LocationSO? _LocationForEpicBones;
        public int _NumEpicCards, _NumEpicDinoDecorations;
    }

    public TrashSO _UnlockItem = null!;

    /// <summary>Gems.</summary>
    public float _Price = 2;

    /// <summary>Seconds.</summary>
    public float _ExpeditionTime = 120;

    public float _LikesToCoinsMultipier = 0.4f;
    public CurrencyVariable _LikesNo = null!;
    public Reward[] _Rewards = [];

    public float ExpeditionTime => _ExpeditionTime;

    public int CalcLikesToCoins(int coins) => Maths.Ceiling((1 + _LikesToCoinsMultipier * _LikesNo.RealValue) * coins);

    public Reward DrawReward() => RewardAt(Dice.Range(0, _Rewards.Sum(row => row._ProbWage)));

    /// <summary>The first row at which the weights add up to so much.</summary>
    public Reward RewardAt(float weight)
    {
        float total = 0;
        return Array.Find(_Rewards, row => (total += row._ProbWage) >= weight) ?? _Rewards[0];
    }
}
