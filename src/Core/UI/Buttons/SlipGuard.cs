namespace Kroxy.UI;

/// <summary>For purchases that leave their button where it is: a second click this soon is a slip of the finger.</summary>
public sealed class SlipGuard
{
    const double SecondsBetweenPurchases = 0.5;

    double m_fNextPurchase;

    public bool IsSlip => Time.Unscaled < m_fNextPurchase;

    public void NotePurchase() => m_fNextPurchase = Time.Unscaled + SecondsBetweenPurchases;
}
