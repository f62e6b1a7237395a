/*
 * Pays the reward of the day, saves it, and only then shows it. On days 1 to 4 OnConsumeButton
 * pays gems and closes the dialog; on day 5 it offers the boxes, and OnBoxClicked draws the gifts,
 * pays the first and starts the count of days over. Money paid waits in m_pUnshown until
 * ShowFlight sends it to its counter, at once for gems and after the box has opened for a gift.
 * InitDialog must run first, as it sets the day that the others go by.
 */
namespace Kroxy.Street;

/// <summary>Rewards days in a row: gems on the first four, and on the fifth the pick of three boxes.</summary>
public sealed class DialogDailyGift : TDialog
{
    const int SuperDay = 5;
    const float SecondsToButton = 0.5f, SecondsToHide = 0.6f, SecondsToAdmire = 3;

    public static QelEvent<DialogDailyGift> EventEndHiding;

    public TotemPerk _TotemPerkDailyReward = null!;
    public GameplaySO _Gameplay = null!;
    public IntVariable _VehicleAbilityNo = null!;
    public CurrencyVariable _XPNo = null!, _GemsNo = null!, _PiggyNo = null!;
    public VehicleSO _DynamiteCar = null!;

    /// <summary>The gems of days 1 to 4.</summary>
    public int[] _RewardValues = [];

    public GiftOfTheDaySO[] _SuperRewards = [];
    public DailyGiftElement[] _Days = [];
    public Text _Headline = null!;
    public ObjectInOutGroup _CollectButtonRoot = null!, _NormalWindow = null!;
    public DailyGiftBoxes _Boxes = null!;
    public Template _CollectFXTemplate = null!;
    public AudioClip? _SfxGemCollect;

    int m_nToday;

    /// <summary>What has been paid but has not set off for its counter yet.</summary>
    (CurrencyVariable Currency, int Amount)? m_pUnshown;

    public void InitDialog()
    {
        // A count of 0 gives day 1 and a count of 8 gives day 5. The day then stays fixed, even
        // when OnBoxClicked sets the saved count to 0.
        m_nToday = Math.Clamp(SaveGame.File._DaysInRow, 1, SuperDay);
        _Headline.Value = LocalizationManager.singleton.Format(_Days[0]._LIDDay, m_nToday);
        InjectDays();
        CallAfter(SecondsToButton, _CollectButtonRoot.StartTransitionIn);
    }

    public void OnConsumeButton()
    {
        // The first test stops a second click while the dialog is closing. The second is for day
        // 5, whose reward is not consumed until a box is picked.
        if (SaveGame.File._DayRewardConsumed || _Boxes.IsOffered) return;
        _CollectButtonRoot.StartTransitionOut();
        if (m_nToday == SuperDay)
        {
            _NormalWindow.StartTransitionOut();
            _Boxes.Offer();
            return;
        }
        SaveGame.File._DayRewardConsumed = true;
        Pay(_GemsNo, WithPerk(_RewardValues[m_nToday - 1]));
        SaveGame.Save();
        var today = _Days[m_nToday - 1].Transform.Position;
        _CollectFXTemplate.Instantiate(Object, today);
        ShowFlight(today);
        InjectDays();
        CallAfter(SecondsToHide, Close);
    }

    /// <summary>The gift is drawn, paid and saved at the click; the rest is show.</summary>
    public void OnBoxClicked(int box)
    {
        if (_Boxes.IsChosen) return;
        // This is a new list, so removing drawn gifts from it leaves _SuperRewards whole. Fewer
        // eligible gifts than boxes give a shorter draw.
        var eligible = DrawRandomGifts();
        List<GiftOfTheDaySO> drawn = [];
        while (eligible.Count > 0 && drawn.Count < _Boxes.Count)
        {
            drawn.Add(Dice.Pick(eligible));
            eligible.Remove(drawn[^1]);
        }
        (SaveGame.File._DaysInRow, SaveGame.File._DayRewardConsumed) = (0, true);
        // The first gift drawn is the one paid, whichever box was clicked, and Open shows that
        // same gift in it. If none was eligible, nothing is paid, but the day is still used up.
        if (drawn is [var won, ..]) Pay(won);
        SaveGame.Save();
        _Boxes.Open(box, drawn, EvBoxOpened);
    }

    public List<GiftOfTheDaySO> DrawRandomGifts() => [.. _SuperRewards.Where(IsEligible)];

    public override void EvKeyBackPressed()
    {
        // On day 5 the key does nothing, as the player has to pick a box.
        if (m_nToday != SuperDay) OnConsumeButton();
    }

    public void Close() => HideDialog();

    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        EventEndHiding.FastInvoke(this);
        base.EvEndHiding(group);
    }

    void InjectDays()
    {
        foreach (var (index, day) in _Days.Index()) day.Inject(index + 1, _RewardValues.ElementAtOrDefault(index));
    }

    /// <summary>
    /// The XP must be above the limit: at a limit of 100, 100 XP is too little. A piggygem also
    /// needs its unlock item discovered and room for the whole amount, perk included.
    /// </summary>
    bool IsEligible(GiftOfTheDaySO gift) => gift._UnlockXP < _XPNo.RealValue && (gift._Type != GiftOfTheDaySO.eRewardType.piggygem
        || SaveGame.File.isDiscoveredID(_Gameplay._PiggyBankUnlockItem._ID) && _PiggyNo.Room >= WithPerk(gift._Value));

    /// <summary>
    /// The bonus is rounded up: 5 with a perk of 10 percent gives (50 + 99) / 100 = 1, so 6 in all.
    /// An amount of 0 stays 0.
    /// </summary>
    int WithPerk(int amount) =>
        _TotemPerkDailyReward.IsActive ? amount + (amount * _TotemPerkDailyReward._Value + 99) / 100 : amount;

    void Pay(GiftOfTheDaySO gift)
    {
        int amount = WithPerk(gift._Value);
        // A currency decides before the type does, so a gift that has one is paid as money.
        if (gift._Currency is { } currency) Pay(currency, amount);
        else if (gift._Type == GiftOfTheDaySO.eRewardType.dynamite) LoadDynamite(amount);
        else gift._PowerUP?.StartPowerup();
    }

    void Pay(CurrencyVariable currency, int amount)
    {
        currency.Earn(amount);
        m_pUnshown = (currency, amount);
    }

    void LoadDynamite(int charges)
    {
        var save = SaveGame.File;
        save.unlockVehicle(_DynamiteCar._ID);
        save.SelectVehicle(_DynamiteCar._ID);
        save._VehiclesAbilityCounter.Add(_DynamiteCar._ID, charges);
        // Takes the total from the save, as charges from earlier may be added to the new ones.
        _VehicleAbilityNo.SetValue(save._VehiclesAbilityCounter.Get(_DynamiteCar._ID));
    }

    void EvBoxOpened(Vector2 box)
    {
        ShowFlight(box);
        CallAfter(SecondsToAdmire, Close);
    }

    void ShowFlight(Vector2 from)
    {
        // Dynamite and power-ups leave nothing here, so they bring neither flight nor sound.
        if (m_pUnshown is not var (currency, amount)) return;
        m_pUnshown = null;
        currency.Fly(amount, from);
        KroxySfxManager.PlayOnceSfx(_SfxGemCollect);
    }
}
