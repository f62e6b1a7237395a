namespace Kroxy.Shop;

using Switch = ShopTrial.Switch;

/// <summary>
/// The desktop's store: it asks, takes no money, and keeps every purchase until the game has confirmed it. As its prices keep
/// nobody from buying, it sells each pack of gems once a day, and breaks one piggy bank.
/// </summary>
public sealed class PretendStore : IStore
{
    /// <summary>The standard's own code for tests, so that nobody takes it for money.</summary>
    public const string PlayMoney = "XTS";

    const string OpenKey = "StoreOpenPurchases", SoldKey = "StoreSoldOn.";

    IStore.IListener m_pListener = null!;
    List<StoreProduct> m_vProducts = [];

    /// <summary>By the game's own clock: a game that began offline sells before the day has been counted.</summary>
    static int Today => TimeManager.DayOf(TimeManager.Calendar);

    /// <summary>A line for each: transaction, product and offer.</summary>
    static string[] Open
    {
        get => Preferences.GetString(OpenKey).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        set => Preferences.SetString(OpenKey, string.Join('\n', value));
    }

    public void Initialize(IStore.IListener listener, IReadOnlyList<StoreCatalogItem> catalog)
    {
        m_pListener = listener;
        if (ShopTrial.Has(Switch.Closed)) listener.OnInitializeFailed(IStore.InitializationFailure.PurchasingUnavailable);
        else if (ShopTrial.Has(Switch.Empty)) listener.OnInitializeFailed(IStore.InitializationFailure.NoProductsAvailable);
        else
        {
            m_vProducts = [.. catalog.Select(item =>
                new StoreProduct(item.Id, item.Price, PlayMoney, $"{item.Price} {PlayMoney}", item.Payout))];
            listener.OnInitialized(m_vProducts);
            foreach (string line in Open) Deliver(line);
        }
    }

    public bool IsSoldOut(string productId)
    {
        if (StoreIAP.TypeOf(productId) is not (StoreIAP.ItemType.Gems or StoreIAP.ItemType.Piggy)) return false;
        return Preferences.GetInt(SoldKey + productId, -1) == Today;
    }

    public void InitiatePurchase(string productId, string offerId)
    {
        if (ProductOf(productId) is not { } product || IsSoldOut(productId))
            Refuse(productId, IStore.PurchaseFailure.ProductUnavailable);
        else if (ShopTrial.Has(Switch.Cancelled)) Refuse(productId, IStore.PurchaseFailure.UserCancelled);
        else DialogManager.singleton.ShowDialog<DialogPayment>(it => it.InitDialog(product, offerId, agreed =>
        {
            if (!agreed) Refuse(productId, IStore.PurchaseFailure.UserCancelled);
            else if (ShopTrial.Has(Switch.Declined)) Refuse(productId, IStore.PurchaseFailure.PaymentDeclined);
            else
            {
                Preferences.SetInt(SoldKey + productId, Today);
                Charge($"{Guid.NewGuid():N} {productId} {offerId}");
            }
        }));
    }

    public void ConfirmPendingPurchase(StorePurchase purchase) =>
        Open = [.. Open.Where(line => !line.StartsWith(purchase.TransactionId, StringComparison.Ordinal))];

    StoreProduct? ProductOf(string id) => m_vProducts.Find(product => product.Id == id);

    void Refuse(string productId, IStore.PurchaseFailure reason) => m_pListener.OnPurchaseFailed(productId, reason);

    void Charge(string line)
    {
        Open = [.. Open, line];
        ShopTrial.Answer(Switch.Late, () => Deliver(line));
    }

    void Deliver(string line)
    {
        if (line.Split(' ', 3) is not [var transaction, var productId, var offerId]) return;
        if (ProductOf(productId) is not { } product) return;
        var purchase = new StorePurchase(product, transaction, Receipt: "No money was taken.", offerId);
        m_pListener.ProcessPurchase(purchase);
        if (ShopTrial.Has(Switch.Twice)) m_pListener.ProcessPurchase(purchase);
    }
}
