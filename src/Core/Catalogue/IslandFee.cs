namespace Kroxy.Catalogue;

/// <summary>What a dig on an island costs, and a new set of pickaxes there. It grows with the park's fame.</summary>
public sealed class IslandFee : Asset
{
    public float _MultiDigPriceScale;
    public CurrencyVariable _LikesNo = null!;

    public Price Now => new(Coins: Maths.Round(_MultiDigPriceScale * _LikesNo.RealValue));
}
