/*
 * The sign is filled from a cage's species and save record, and two marks on it are switched by
 * crowding and by the player's purse. Init binds it to the cage and listens to both currencies.
 * The record itself sends no notice here, so whoever changes it must call the matching Ev method
 * afterwards. The next level is remembered between calls and read anew only in InitUpgradeCage.
 */
namespace Kroxy.Dinos;

/// <summary>The sign in front of a cage: who lives here, how well they are liked, and whether they need more room.</summary>
public sealed class KroxyParkCellObject_CageInfoBoard : KroxyParkCellObject, IPointerDown, IPointerUp
{
    public static QelEvent<KroxyParkCellObject_CageInfoBoard> EventSingPointerDown, EventSingPointerUp;

    public QelEvent<KroxyParkCellObject_CageInfoBoard> EventPressed;

    public CurrencyVariableContainer _Currency = null!;
    public GameplaySO _Gameplay = null!;

    /// <summary>All that is seen of the board; it stays away while the first dinosaurs are in their box.</summary>
    public SceneObject _Root = null!;

    public SpriteRenderer _DinoSticker = null!;
    public SceneObject _UpgradeNotification = null!, _MaxFullCapacityRoot = null!;
    public Text _DinoName = null!, _LikesValue = null!;

    /// <summary>
    /// The same object that the cage holds, so its changes are seen here at the next update.
    /// </summary>
    SaveFile.cDinoCage m_pSaveData = null!;

    /// <summary>What the cage can become next; null at the last level.</summary>
    CageUpgradeData? m_pNextLevel;

    public DinosaurSO DinoData { get; private set; } = null!;
    public int CageLikes { set => _LikesValue.Value = $"+{value}"; }
    public string DinoName { set => _DinoName.Value = value; }

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        Init((KroxyParkCell_Cage)cell);
    }

    /// <summary>
    /// The cage must have its DinoData and SaveData by now, which is why InitCage sets them first.
    /// </summary>
    public void Init(KroxyParkCell_Cage cage)
    {
        (DinoData, m_pSaveData) = (cage.DinoData, cage.SaveData);
        DinoName = DinoData.GetLocalizedName();
        _DinoSticker.Sprite = DinoData._StickerIcon;
        InitUpgradeCage(m_pSaveData, DinoData);
        UpdateInfo();
        UpdateNumLikes();
        // A cage still in its first time starts with the board hidden, and EvNewDinoInCage brings
        // it up.
        _Root.SetActive(!m_pSaveData._FirstTime);

        _Currency._Coins.EventRealValueChanged.Listen(this, EvPurseChanged);
        _Currency._Gems.EventRealValueChanged.Listen(this, EvPurseChanged);
    }

    public void InitUpgradeCage(SaveFile.cDinoCage record, DinosaurSO species)
    {
        m_pNextLevel = species.GetNextCageLevel(record);
        UpdateUpgradeBadge();
    }

    /// <summary>Shows the marks that depend on how crowded the cage is.</summary>
    public void UpdateInfo()
    {
        // A lone dinosaur never raises the mark, even where there is room for just one.
        _MaxFullCapacityRoot.SetActive(m_pSaveData._Dinos.Count >= 2 && !m_pSaveData.isCapacityAvailable());
        UpdateUpgradeBadge();
    }

    /// <summary>
    /// Rounded up, so 2.1 likes a minute show as +3.
    /// </summary>
    public void UpdateNumLikes() => CageLikes = (int)MathF.Ceiling(m_pSaveData.calcRewardPerMinute(DinoData, _Gameplay));

    /// <summary>
    /// The next level is read before the marks are updated, or the badge would go by the price of
    /// the level just bought.
    /// </summary>
    public void EvCageUpgraded()
    {
        InitUpgradeCage(m_pSaveData, DinoData);
        UpdateInfo();
    }

    public void EvNewDinoInCage()
    {
        UpdateInfo();
        // Only a hidden board springs up, so later arrivals do not replay the animation.
        if (!_Root.IsActiveSelf) SpringUp();
        UpdateNumLikes();
    }

    public void EvReleasedDino()
    {
        UpdateInfo();
        UpdateNumLikes();
    }

    public void OnButtonPressed() => EventPressed.FastInvoke(this);
    public void OnPointerDownSign() => EventSingPointerDown.FastInvoke(this);
    public void OnPointerUpSign() => EventSingPointerUp.FastInvoke(this);

    void IPointerDown.OnPointerDown(Pointer pointer) => OnPointerDownSign();
    void IPointerUp.OnPointerUp(Pointer pointer) => OnPointerUpSign();

    void SpringUp()
    {
        _Root.SetActive(true);
        _Root.Add(new KroxyAnimationHandler { _DestroyAnimationOnCompleted = true }).AddAnimation(ParkManager._UnlockClip);
    }

    /// <summary>
    /// Money alone is not enough: an affordable level stays unmarked while the cage has room. At
    /// the last level the price is null, which does not equal true, so the badge is off.
    /// </summary>
    void UpdateUpgradeBadge() =>
        _UpgradeNotification.SetActive(m_pNextLevel?.Price.IsAffordable == true
            && !m_pSaveData.isCapacityAvailable());

    /// <summary>
    /// Either currency leads here, since the price may need both coins and gems.
    /// </summary>
    void EvPurseChanged(CurrencyVariable currency) => UpdateUpgradeBadge();
}
