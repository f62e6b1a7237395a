using Kroxy.Wire;

namespace Kroxy.Shop;

/// <summary>Notes every purchase: beside the save, so that it is granted once, and for support and analytics.</summary>
sealed class PurchaseBooks
{
    const string Key = "GrantedPurchases";
    const int Kept = 50;

    readonly NetTransporterContainer m_pTransporterContainer = new();

    static string[] Granted => Preferences.GetString(Key).Split('\n', StringSplitOptions.RemoveEmptyEntries);

    public static bool Has(StorePurchase purchase) => Granted.Contains(purchase.TransactionId);

    /// <summary>To be called in the frame of the grant's save, which makes the two one write.</summary>
    public void Enter(StorePurchase purchase, StoreCatalogItem? listed)
    {
        Preferences.SetString(Key, string.Join('\n', Granted.Append(purchase.TransactionId).TakeLast(Kept)));
        Log.Guard(() => RegisterPurchase(purchase));
        if (listed is null) Log.Warning($"StoreIAP -> {purchase.Product.Id} has no reference price.");
        else QelAnalytics.Custom("iap_transaction", new Dictionary<string, object>
        {
            ["transaction_context"] = "store", ["price"] = (float)listed.Price, ["item_id"] = listed.Id,
            ["net_price"] = NetPriceCalculator.CalcNetPrice(purchase.Product.Price),
        });
    }

    public void OnDestroyed() => m_pTransporterContainer.OnDestroyed();

    void RegisterPurchase(StorePurchase purchase)
    {
        var record = new PurchaseRecord(HerokuSessionManager.HerokuId, purchase.Product.Id, purchase.Product.PriceText,
            purchase.TransactionId, purchase.Receipt != "", purchase.Receipt);
        m_pTransporterContainer.Add(NetTransporter.SendDataConsole("register_purchase", Envelope.Write(record),
            (request, _, _) => m_pTransporterContainer.Remove(request)));
    }
}
