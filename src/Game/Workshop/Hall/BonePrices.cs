namespace Kroxy.Workshop;

/// <summary>What a spare bone fetches: a share of the price of a dig for it, a bonus of the day, and a little luck.</summary>
public sealed class BonePrices
{
    static readonly DateTime FirstDay = new(2019, 7, 3);

    public GameplaySO _Gameplay = null!;
    public float _BoneValuePercentExpedition = 0.1f;

    /// <summary>In percent: a bone's luck never reaches its upper bound, the day's may.</summary>
    public (int Min, int Max) _BoneValueExtraPercentPerBone = (0, 6), _ExtraPercentValuePerDay = (0, 20);

    /// <summary>What species are priced by that lie in no field.</summary>
    public IslandFee _IslandFee = null!;
    public LocationSO _MultidigLocal = null!;

    int m_nLocationPrice = 1;

    public static int Value(float plain, int extraPercent) =>
        Math.Max(1, Maths.Ceiling(plain + Maths.Round(plain * (extraPercent / 100f))));

    public void Init(DinosaurSO species)
    {
        int today = (TimeManager.Calendar - FirstDay).Days;
        if (today != SaveGame.File._SellBonesFirstDay)
        {
            SaveGame.File._SellBonesFirstDay = today;
            SaveGame.File._SellBonesExtraValue = Dice.Range(_ExtraPercentValuePerDay.Min, _ExtraPercentValuePerDay.Max + 1);
        }
        var home = Array.Find(_Gameplay._Lokacje,
            site => site._Type == LocationSO.EType.NORMAL && site._Name != "Mine" && site.DinoList.Contains(species));
        m_nLocationPrice = home is null || home == _MultidigLocal ? _IslandFee.Now.Coins : home.FullPrice;
    }

    public int Draw() => Value(_BoneValuePercentExpedition * m_nLocationPrice,
        SaveGame.File._SellBonesExtraValue + Dice.Range(_BoneValueExtraPercentPerBone.Min, _BoneValueExtraPercentPerBone.Max));
}
