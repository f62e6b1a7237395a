namespace Kroxy.Shop;

public sealed partial class DialogIAPShop
{
    /// <summary>The card of one pack.</summary>
    public abstract class TierSettings
    {
        public Text _Reward = null!;

        /// <summary>Where its coins or gems take off.</summary>
        public Transform _ResourceSpawnPoint = null!;

        /// <summary>Covers the button, and says why the pack cannot be bought now.</summary>
        public SceneObject _ButtonOff = null!;
    }

    public sealed class TierSettingsCoins : TierSettings
    {
        public PriceTag _Price = null!;

        /// <summary>The coins that it holds at the bank's present level.</summary>
        public int BankPartFill { get; private set; }

        public void Show(int coins, int gems, bool fits)
        {
            _Reward.SetGrouped(BankPartFill = coins);
            _Price.Show(new(Gems: gems));
            _ButtonOff.SetActive(!fits);
        }
    }

    public sealed class TierSettingsGems : TierSettings
    {
        public Text _Price = null!;
        public string _InAppID = "";
        public Template? _FxTemplate;
        public SceneObject _FxRoot = null!;
        public AudioClip _SfxPurchased = null!;
        public Template<KroxyCollectedResource>? _FlyingGemsTemplate;

        /// <summary>A pack that the store does not know keeps the texts that it came with.</summary>
        public void Show(StoreIAP store)
        {
            _ButtonOff.SetActive(store.IsSoldOut(_InAppID));
            if (store.GetGemsReward(_InAppID) is not (> 0 and var gems) || store.GetLocalizedPrice(_InAppID) is "") return;
            _Reward.SetGrouped(gems);
            _Price.Value = store.GetLocalizedPrice(_InAppID);
        }

        public void EmitFx()
        {
            _FxTemplate?.Instantiate(_FxRoot);
            KroxySfxManager.PlayOnceSfx(_SfxPurchased);
        }
    }
}
