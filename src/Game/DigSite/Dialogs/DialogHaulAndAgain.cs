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

    /// <summary>Sets off for another dig, or leads to where coins are sold.</summary>
    protected void DigAgain(Action setOff)
    {
        // That saves what the old dig has brought. A kill takes the new one, so its price waits for a find, as on the map.
        if (_DigAgainPrice.Price.IsAffordable) setOff();
        _DigAgainPrice.TryPay();
    }
}
