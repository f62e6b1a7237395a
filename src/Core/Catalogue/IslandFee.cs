namespace Kroxy.Catalogue;

/// <summary>What a dig on an island costs, and a new set of pickaxes there. It grows with the park's fame.</summary>
public sealed class IslandFee : Asset
{
    public float _MultiDigPriceScale;

    /// <summary>What a pile of coins on an island is worth, as a part of the fee.</summary>
    public float _PileShare;
    public CurrencyVariable _LikesNo = null!;

    public int Pile => Math.Max(10, Maths.Round(_PileShare * Now.Coins));
    public Price Now => new(Coins: Maths.Round(_MultiDigPriceScale * _LikesNo.RealValue));
}
