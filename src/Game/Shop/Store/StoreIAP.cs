namespace Kroxy.Shop;

/// <summary>
/// The game's only contact with the store. A purchase becomes two events: one at once, at which it is granted and saved,
/// and one a little later, at which it is shown. Only what has been granted is confirmed, and nothing is granted twice.
/// </summary>
public sealed class StoreIAP : TSingleton<StoreIAP>, IStore.IListener
{
    public enum ItemType { Unknown, Gems, Piggy, Special }

    public enum eInitializationStatus { Idle, Success, Failed }

    const float CompletionDelay = 2, RetryDelay = 1;

    /// <summary>With the quantity, and the id of the offer that it was bought for, if any.</summary>
    public static QelEvent<ItemType, int, string> EventPrePurchaseSuccess;

    /// <summary>The product's id, and the same.</summary>
    public static QelEvent<string, int, string> EventPurchaseSuccess;

    /// <summary>The product's id; empty after the alert.</summary>
    public static QelEvent<string> EventPurchaseFailed;

    public static QelEvent<IReadOnlyDictionary<string, StoreProduct>> EventProductsInitialized;

    public IStore _Store = null!;
    public StoreCatalogItem[] _Catalog = [];

    readonly Queue<StorePurchase> m_vPurchases = [];
    readonly Dictionary<string, StoreProduct> m_vProducts = [];
    readonly PurchaseBooks m_pBooks = new();
    IReadOnlyList<StoreProduct>? m_vOffered;

    public bool IsPurchasingUnavailable { get; private set; }
    public eInitializationStatus InitializationStatus { get; private set; }
    public IStore.InitializationFailure FailureReason { get; private set; }

    /// <summary>A friend's park would swallow the goods; so might a save at the title, which the cloud's can replace.</summary>
    static bool CanGrant => SaveGame.IsSingletonCreated && SaveGame.IsSaveExists && QelInAppGameSpecific.IsSingletonCreated
        && !KroxySpectatorManager.SpectatorMode && !SaveGame.IsConsoleSave
        && DialogManager.IsSingletonCreated && !Scenes.IsLoaded(Loader.SceneName);

    public static ItemType TypeOf(string productId) =>
        productId.Contains("SpecialOffer") ? ItemType.Special
        : productId.Contains("PiggyBank") ? ItemType.Piggy
        : productId.Contains("GemPack") ? ItemType.Gems
        : ItemType.Unknown;

    /// <summary>Empty for what the store does not sell.</summary>
    public string GetLocalizedPrice(string productId) =>
        m_vProducts.TryGetValue(productId, out var product) ? $"{product.Price} {product.Currency}" : "";

    public int GetGemsReward(string productId) => m_vProducts.GetValueOrDefault(productId)?.Quantity ?? 0;

    public bool IsSoldOut(string productId) => _Store.IsSoldOut(productId);

    /// <summary>Always ends in a success or a failure, since a screen waits for one.</summary>
    public void PurchaseProduct(string productId, string offerId = "")
    {
        if (IsPurchasingUnavailable) OnPurchaseFailed(productId, IStore.PurchaseFailure.PurchasingUnavailable);
        else if (m_vOffered is null || !CanGrant) EventPurchaseFailed.FastInvoke(productId);
        else _Store.InitiatePurchase(productId, offerId);
    }

    public void ConsumePurchase()
    {
        if (m_vPurchases.Count == 0 || !CanGrant) return;
        var purchase = m_vPurchases.Dequeue();
        if (!PurchaseBooks.Has(purchase)) Grant(purchase);
        _Store.ConfirmPendingPurchase(purchase);
    }

    public void OnInitialized(IReadOnlyList<StoreProduct> products) =>
        (m_vOffered, InitializationStatus) = (products, eInitializationStatus.Success);

    public void OnInitializeFailed(IStore.InitializationFailure reason) =>
        (IsPurchasingUnavailable, InitializationStatus, FailureReason) = (true, eInitializationStatus.Failed, reason);

    public void ProcessPurchase(StorePurchase purchase) => m_vPurchases.Enqueue(purchase);

    public void OnPurchaseFailed(string productId, IStore.PurchaseFailure reason)
    {
        if (reason == IStore.PurchaseFailure.PurchasingUnavailable) ShowErrorAlert();
        EventPurchaseFailed.FastInvoke(productId);
    }

    protected override void SingletonStart()
    {
        Preferences.SetInt(AdsManager.RunningKey, 0);
        InitIAP();
    }

    protected override void Tick()
    {
        ConsumePurchase();
        var status = InitializationStatus;
        if (status == eInitializationStatus.Idle) return;
        InitializationStatus = eInitializationStatus.Idle;
        if (status == eInitializationStatus.Success) FireEventProductsInitialized();
        else if (FailureReason == IStore.InitializationFailure.NoProductsAvailable) CallAfter(RetryDelay, InitIAP);
        if (AdsManager.IsSingletonCreated) AdsManager.singleton.Initialize(new AdIntermission());
    }

    protected override void OnDestroyed()
    {
        m_pBooks.OnDestroyed();
        base.OnDestroyed();
    }

    static void ShowErrorAlert()
    {
        var texts = LocalizationManager.singleton;
        NativeAlert.ShowAlert(texts.GetText("ID_IAP_SYS_TITLE"), texts.GetText("ID_IAP_SYS_PERMISSION_ERR"),
            texts.GetText("ID_OK"), () => EventPurchaseFailed.FastInvoke(""));
    }

    void InitIAP() => _Store.Initialize(this, _Catalog);

    void FireEventProductsInitialized()
    {
        foreach (var product in m_vOffered!) m_vProducts.TryAdd(product.Id, product);
        IsPurchasingUnavailable = false;
        EventProductsInitialized.FastInvoke(m_vProducts);
    }

    void Grant(StorePurchase purchase)
    {
        var (product, type) = (purchase.Product, TypeOf(purchase.Product.Id));
        if (type != ItemType.Unknown) EventPrePurchaseSuccess.FastInvoke(type, product.Quantity, purchase.OfferId);
        m_pBooks.Enter(purchase, Array.Find(_Catalog, item => item.Id == product.Id));
        StartRoutine(FirePurchaseSuccess(purchase));
    }

    IEnumerator<Wait> FirePurchaseSuccess(StorePurchase purchase)
    {
        using (KroxyGameInput.Hold(this)) yield return Wait.RealSeconds(CompletionDelay);
        EventPurchaseSuccess.FastInvoke(purchase.Product.Id, purchase.Product.Quantity, purchase.OfferId);
    }
}
