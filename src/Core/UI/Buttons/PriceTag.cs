namespace Kroxy.UI;

/// <summary>Shows a price and follows the purse: a missing amount is red, and its button grey.</summary>
public sealed class PriceTag : Component
{
    public ConfigColors _Colors = null!;

    /// <summary>The amounts; a tag has either or both.</summary>
    public Text? _Coins, _Gems;

    /// <summary>Each is shown only while its currency is asked for; the plus only between two.</summary>
    public SceneObject? _CoinsRoot, _GemsRoot, _Plus;

    /// <summary>Told whether the button should look grey.</summary>
    public Action<bool>? _Dim;

    Func<bool>? m_pIsUseful;
    Action? m_pWithdraw;
    bool m_bFollows, m_bDimmed;

    public Price Price { get; private set; }

    /// <summary>Whether what it offers is still worth having.</summary>
    public bool IsUseful => m_pIsUseful?.Invoke() ?? true;

    /// <summary>
    /// For what may become pointless while the player looks at it: then the offer goes by itself, and a click that was quicker
    /// takes nothing.
    /// </summary>
    public void OfferWhile(Func<bool> isUseful, Action withdraw) => (m_pIsUseful, m_pWithdraw) = (isUseful, withdraw);

    public void Show(Price price)
    {
        (Price, m_bFollows) = (price, true);
        _Coins?.SetGrouped(price.Coins);
        _Gems?.SetGrouped(price.Gems);
        _CoinsRoot?.SetActive(price.Coins > 0 || price.Gems == 0);
        _GemsRoot?.SetActive(price.Gems > 0);
        _Plus?.SetActive(price is { Coins: > 0, Gems: > 0 });
        Tint();
    }

    /// <summary>Pays what it shows. What has been paid for does not turn red as its dialog goes.</summary>
    public bool TryPay()
    {
        if (!IsUseful) return false;
        m_bFollows &= !Price.IsAffordable;
        return Price.TryPay();
    }

    protected override void OnShown() => Tint();

    protected override void OnStarted()
    {
        Price.Purse._Coins.EventRealValueChanged.Listen(this, _ => Tint());
        Price.Purse._Gems.EventRealValueChanged.Listen(this, _ => Tint());
    }

    protected override void Tick()
    {
        if (!m_bFollows || IsUseful) return;
        m_bFollows = false;
        m_pWithdraw!();
    }

    void Tint()
    {
        if (!m_bFollows) return;
        _Coins?.Color = Price.LacksCoins ? _Colors._DisabledButton : _Colors._ActiveButton;
        _Gems?.Color = Price.LacksGems ? _Colors._DisabledButton : _Colors._ActiveButton;
        if (m_bDimmed == Price.IsAffordable) _Dim?.Invoke(m_bDimmed = !m_bDimmed);
    }
}
