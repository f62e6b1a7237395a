namespace Kroxy.Shop;

/// <summary>Something that the catalogue lists, at its reference price in US dollars.</summary>
public sealed record CatalogItem(string Id, decimal Price, double? Payout);

/// <summary>Something that the store sells, at the player's own price.</summary>
public sealed record Product(string Id, decimal Price, string Currency, string PriceText, double? Payout)
{
    public int Quantity => (int)(Payout ?? 0);
}

/// <summary>Something paid for. The store keeps the id of the offer that it was bought for along with it.</summary>
public sealed record Purchase(Product Product, string TransactionId, string Receipt, string OfferId);

/// <summary>Whoever takes the money. It delivers a purchase again at every start until that is confirmed.</summary>
public interface IStore
{
    enum InitializationFailure { PurchasingUnavailable, NoProductsAvailable }

    enum PurchaseFailure { PurchasingUnavailable, ProductUnavailable, UserCancelled, PaymentDeclined }

    interface IListener
    {
        void OnInitialized(IReadOnlyList<Product> products);
        void OnInitializeFailed(InitializationFailure reason);
        void ProcessPurchase(Purchase purchase);
        void OnPurchaseFailed(string productId, PurchaseFailure reason);
    }

    void Initialize(IListener listener, IReadOnlyList<CatalogItem> catalog);
    void InitiatePurchase(string productId, string offerId);
    void ConfirmPendingPurchase(Purchase purchase);
}
