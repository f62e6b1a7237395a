namespace Kroxy.Content;

/// <summary>The shop, its offers and the ads.</summary>
public sealed class ShopContent : RoomContent
{
    public static StoreCatalogItem[] Catalog => field ??=
    [
        .. Tables.Root.GetProperty(nameof(StoreIAP)).GetProperty("catalogue").EnumerateArray()
            .Select(item => new StoreCatalogItem(item.GetProperty("id").GetString()!,
                item.GetProperty("price").GetDecimal(), item.GetProperty("gems").GetDouble())),
    ];

    public static InAppSpecialOfferContainerSO AllOffers => Offers("all");
    public static InAppSpecialOfferContainerSO Dragons => Offers("dragon_chests");
    public static InAppSpecialOfferSO Halloween => Economy.Named<InAppSpecialOfferSO>("halloween_wardrobe");
    public static InAppSpecialOfferSO Christmas => Economy.Named<InAppSpecialOfferSO>("christmas_wardrobe");

    public override Component Routes => new ShopRoutes();

    /// <summary>Store and ads lie below the age gate, switched off until the player has agreed to the terms.</summary>
    public static void AddManagers(Scene scene, ParentalControl ageGate)
    {
        ageGate._AdsManager = ageGate.Object.Add(nameof(AdsManager), active: false).Add<AdsManager>().Object;
        ageGate._IAPManager = ageGate.Object.Add(nameof(StoreIAP), active: false)
            .Add(new StoreIAP { _Store = new PretendStore(), _Catalog = Catalog }).Object;
        scene.Add(nameof(QelInAppGameSpecific)).Add(Economy.Fill(new QelInAppGameSpecific
        {
            _GemsNo = Shared.Gems, _PiggyNo = Shared.Piggy, _PiggyBankDestroyedCounter = Shared.PiggyBankDestroyedCounter,
            _SpecialOffers = AllOffers,
        }));
    }

    public override void Register()
    {
        Economy.Finish<AdsSettingsSO>(ads => ads._XPNo = Shared.XP);
        Economy.Finish<InAppSpecialOfferSO>(offer => (offer._XP, offer._Gems) = (Shared.XP, Shared.Gems));
        Economy.Finish<TrashSO>(find =>
        {
            if (find._ID == "piggy") (find._LIDName, find._LIDDescription) = ("ID_PIGGY_NAME", "ID_PIGGY_INFO_ALL");
        });
        ShopLook.Register();
        ShopChestLook.Register();
        ShopQuestions.Register();
        AdCinema.Register();
    }

    // Beside the park, not in it: an offer's time runs out behind the map too.
    public override void AddToPark(KroxyParkManager park) =>
        park.Object.Scene!.Add(nameof(KroxyInAppSpecialOfferManager)).Add(new KroxyInAppSpecialOfferManager
        {
            _GemsNo = Shared.Gems, _XPNo = Shared.XP,
            _SpecialEventWinterEnabled = Shared.Christmas, _SpecialEventHalloweenEnabled = Shared.Halloween,
            _SpecialOffers = Offers("regular"), _SpecialOffersDragons = Dragons,
            _SpecialOfferHalloween = Halloween, _SpecialOfferChristmas = Christmas,
        });

    /// <summary>A piggy bank worth breaking, the sets of the seasons, and a first bone of a dragon.</summary>
    public override void Furnish(SamplePark sample)
    {
        var save = sample.Save;
        (save._PiggyBank, save._PiggyBankDestroyedCounter) = (84, 1);
        save.AddBone(Dragons._SpecialOffers[0]._Bones[0]);
    }

    /// <summary>What a price says until the store has named its own.</summary>
    internal static Words ListPrice(string productId) =>
        Words.Plain($"{Catalog.First(item => item.Id == productId).Price} {PretendStore.PlayMoney}");

    static InAppSpecialOfferContainerSO Offers(string id) => Economy.Named<InAppSpecialOfferContainerSO>(id);
}
