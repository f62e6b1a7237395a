namespace Kroxy.DigSite;

/// <summary>A haul with the offer of another dig.</summary>
public abstract class DialogHaulAndAgain : DialogHaul
{
    public SceneObject _DigAgainButton = null!;
    public PriceTag _DigAgainPrice = null!;

    /// <summary>Makes room on the button for its price, or takes it back.</summary>
    public Action<bool> _HasPrice = null!;

    public void Describe(List<cCollectedDigItem> haul, int price)
    {
        Describe(haul);
        _DigAgainPrice.Show(new(price));
        _HasPrice(price > 0);
    }
}
