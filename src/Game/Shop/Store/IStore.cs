namespace Kroxy.Shop;

/// <summary>Something that the catalogue lists, at its reference price in US dollars.</summary>
public sealed record StoreCatalogItem(string Id, decimal Price, double? Payout);

/// <summary>Something that the store sells, at the player's own price.</summary>
public sealed record StoreProduct(string Id, decimal Price, string Currency, string PriceText, double? Payout)
{
    public int Quantity => (int)(Payout ?? 0);
}

/// <summary>Something paid for. The store keeps the id of the offer that it was bought for along with it.</summary>
public sealed record StorePurchase(StoreProduct Product, string TransactionId, string Receipt, string OfferId);

/// <summary>Whoever takes the money. It delivers a purchase again at every start until that is confirmed.</summary>
public interface IStore
{
    enum InitializationFailure { PurchasingUnavailable, NoProductsAvailable }

    enum PurchaseFailure { PurchasingUnavailable, ProductUnavailable, UserCancelled, PaymentDeclined }

    interface IListener
    {
        void OnInitialized(IReadOnlyList<StoreProduct> products);
        void OnInitializeFailed(InitializationFailure reason);
        void ProcessPurchase(StorePurchase purchase);
        void OnPurchaseFailed(string productId, PurchaseFailure reason);
    }

    void Initialize(IListener listener, IReadOnlyList<StoreCatalogItem> catalog);

    /// <summary>Until tomorrow.</summary>
    bool IsSoldOut(string productId);

    void InitiatePurchase(string productId, string offerId);
    void ConfirmPendingPurchase(StorePurchase purchase);
}
