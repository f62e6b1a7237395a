namespace Kroxy.Shop;

/// <summary>The chest in which bought bones arrive. They are the player's already; a tap shows them.</summary>
public sealed class DialogIAPShopDragonChest : TDialog
{
    public static QelEvent<InAppSpecialOfferSO> EventDragonChestPressed;

    public SceneObject _WawelRoot = null!, _ChineseRoot = null!, _CrateRoot = null!;

    /// <summary>Opens the lids, and takes the chest away when its contents come.</summary>
    public ClipPlayer _Opening = null!;

    InAppSpecialOfferSO m_pSelectedReward = null!;
    bool m_bOpened;

    public void InitDialog(InAppSpecialOfferSO offer)
    {
        m_pSelectedReward = offer;
        _WawelRoot.SetActive(offer.Chest == InAppSpecialOfferSO.EChest.CAVE);
        _ChineseRoot.SetActive(offer.Chest == InAppSpecialOfferSO.EChest.JADE);
        _CrateRoot.SetActive(offer.Chest == InAppSpecialOfferSO.EChest.CRATE);
    }

    public void OnDragonChestPressed()
    {
        if (m_bOpened) return;
        m_bOpened = true;
        _Opening.Play("Open");
        EventDragonChestPressed.FastInvoke(m_pSelectedReward);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        DialogIAPShopSpecialOffertReward.EventBtnClosePressed.Listen(this, _ => HideDialog());
    }
}

/// <summary>Shows the bones and gems of a bought offer one by one.</summary>
public sealed class DialogIAPShopSpecialOffertReward : RewardReveal
{
    public static QelEvent<InAppSpecialOfferSO> EventBtnClosePressed;

    /// <summary>The open chests, by <see cref="InAppSpecialOfferSO.EChest"/>.</summary>
    public Sprite[] _Chests = [];

    public InAppSpecialOfferSO SelectedSpecialOffer { get; private set; } = null!;

    public void InitDialog(InAppSpecialOfferSO offer)
    {
        SelectedSpecialOffer = offer;
        _Stage.ComeFrom(_Chests[(int)offer.Chest]);
        var bones = offer._Bones.CountBy(bone => bone).Select(kind => new Reward(kind.Value, kind.Key.Sprite, Reward.EType.BONE)
        {
            Bone = kind.Key,
        });
        Present(offer._AwardNumGems > 0 ? bones.Append(Gems(offer._AwardNumGems)) : bones);
    }

    protected override void OnReturned() => EventBtnClosePressed.FastInvoke(SelectedSpecialOffer);
}
