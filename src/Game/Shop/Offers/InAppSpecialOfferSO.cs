namespace Kroxy.Shop;

/// <summary>A package that the shop sells for a while, or to some: who may have it, when, and what is in it.</summary>
public sealed class InAppSpecialOfferSO : Asset
{
    public enum EAvailableType { ONE_TIME, PERIODICALLY, TIME_PERIOD, REQUIREMENTS }
    public enum EChest { CRATE, CAVE, JADE }

    public string _ID = "", _MiniatureAssetPath = "";
    [LocalizationID] public string _LIDDescription = "";

    /// <summary>Once bought or over, it never comes back.</summary>
    public bool _OneTimePurchase;

    public bool _FreeOffer;
    public string _IAPName = "", _DefaultPrice = "$2,99";

    public CurrencyVariable _XP = null!, _Gems = null!;
    public bool _RequireXP, _RequireMaxXP, _RequireGemsBelowValue, _RequireDinoBones;
    public int _RequiredNumXP, _RequiredNumMaxXP, _RequiredNumGemsBelowValue;
    public DinosaurSO? _DinoBones;

    public EAvailableType _AvailableType;

    /// <summary>Seconds: how long it runs; and from one start to the next, or for how long a one-time offer may resume.</summary>
    public float _AvailableTime, _AvailablePeriodicallyTime;

    /// <summary>The first day of a yearly window, or of the first period: the next ones begin on the same day of the week.</summary>
    public string _AvailableStartDate = "";

    public bool _ShowUnlockedDecorationsInGate;
    public ObjectSelectableTypeData[] _UnlockDecorations = [];
    public BoneSO[] _Bones = [];
    public int _AwardNumGems;

    /// <summary>The seconds that were left when last asked.</summary>
    public float ActiveTime { get; private set; }

    public bool IsActive { get; set; }

    public Sprite? Miniature => ResourcesExtension.LoadSpriteFromAtlas(_MiniatureAssetPath);
    public bool HasBones => _Bones.Length > 0;

    /// <summary>What its bones arrive in.</summary>
    public EChest Chest => _ID.Contains("Wawel") ? EChest.CAVE : _ID.Contains("jade") ? EChest.JADE : EChest.CRATE;

    public string Description => _LIDDescription == "" ? "" : LocalizationManager.singleton.GetText(_LIDDescription);

    public string PriceText => StoreIAP.IsSingletonCreated && StoreIAP.singleton.GetLocalizedPrice(_IAPName) is not "" and var own
        ? own
        : _DefaultPrice;

    public bool HasAllRequirements() =>
        (!_RequireXP || _XP.RealValue >= _RequiredNumXP)
        && (!_RequireMaxXP || _XP.RealValue < _RequiredNumMaxXP)
        && (!_RequireGemsBelowValue || _Gems.RealValue <= _RequiredNumGemsBelowValue)
        && (!_RequireDinoBones || ContainDinoBones());

    public bool GetCanStartIAP(SaveFile save) => HasAllRequirements() && save.GetSpecialOfferData(_ID)._Available;

    public bool StartIAP(DateTime now, SaveFile save) => IsActive = GetCanStartIAP(save) && _AvailableType switch
    {
        EAvailableType.ONE_TIME => TryStartOneTime(now, save.GetSpecialOfferData(_ID)),
        EAvailableType.PERIODICALLY => TryStartPeriodically(now, save.GetSpecialOfferData(_ID)),
        EAvailableType.TIME_PERIOD => TryStartTimePeriod(now, save.GetSpecialOfferData(_ID)),
        _ => IsKnownKind(),
    };

    /// <summary>The seconds left. An offer that only has requirements runs for one second at a time.</summary>
    public float UpdateIAP(DateTime now, SaveFile save)
    {
        if (_AvailableType == EAvailableType.REQUIREMENTS) return ActiveTime = HasAllRequirements() ? 1 : 0;
        if (!IsKnownKind()) return ActiveTime = 0;
        var record = save.GetSpecialOfferData(_ID);
        ActiveTime = (float)Math.Max(0, _AvailableTime - SecondsSinceStart(now, record));
        if (ActiveTime == 0) End(record, forGood: _AvailableType == EAvailableType.ONE_TIME);
        return ActiveTime;
    }

    /// <summary>Whether the player has seen it in the shop since it started.</summary>
    public bool IsSeen(SaveFile save) =>
        save.GetSpecialOfferData(_ID) is var record && record._SeenStartDate == record._StartDate;

    public void NoteSeen(SaveFile save)
    {
        var record = save.GetSpecialOfferData(_ID);
        record._SeenStartDate = record._StartDate;
    }

    public void EvSpecialOfferEnded(SaveFile save)
    {
        IsActive = false;
        End(save.GetSpecialOfferData(_ID), forGood: _OneTimePurchase);
    }

    public void EvSpecialOfferPurchased(SaveFile save)
    {
        foreach (var look in _UnlockDecorations) save.SetSelectableTypePurchased(look.AssetName);
        IsActive = false;
        var record = save.GetSpecialOfferData(_ID);
        record._EndDate = "";
        if (_OneTimePurchase) record._Available = false;
    }

    static double SecondsSinceStart(DateTime now, SaveFile.SpecialOfferIAPData record) =>
        Math.Max(0, (now - UtilTime.LoadTime(record._StartDate)).TotalSeconds);

    /// <summary>Notes the moment: if the clock was ahead then, the offer goes on once that is set right.</summary>
    static void End(SaveFile.SpecialOfferIAPData record, bool forGood)
    {
        if (record is { _Available: true, _EndDate: null or "" }) record._EndDate = UtilTime.SaveTime(TimeManager.Now);
        if (forGood) record._Available = false;
    }

    static bool Begin(DateTime now, SaveFile.SpecialOfferIAPData record)
    {
        (record._StartDate, record._EndDate) = (UtilTime.SaveTime(now), "");
        return true;
    }

    bool IsKnownKind()
    {
        bool known = _AvailableType is >= EAvailableType.ONE_TIME and <= EAvailableType.REQUIREMENTS;
        if (!known) Log.Warning("UpdateIAP -> Not Supported Type !!!!");
        return known;
    }

    bool ContainDinoBones() => _DinoBones is not null && SaveGame.File.isBoneChest(_DinoBones._ID.ToString());

    bool TryStartOneTime(DateTime now, SaveFile.SpecialOfferIAPData record) => string.IsNullOrEmpty(record._StartDate)
        ? Begin(now, record)
        : SecondsSinceStart(now, record) < _AvailablePeriodicallyTime;

    bool TryStartPeriodically(DateTime now, SaveFile.SpecialOfferIAPData record)
    {
        var (start, pause) = (now, _AvailablePeriodicallyTime);
        if (_AvailableStartDate != "")
        {
            var sinceFirst = TimeManager.OnTheWall(now) - UtilTime.LoadTime(_AvailableStartDate);
            if (sinceFirst < TimeSpan.Zero) return false;
            start = now.AddSeconds(-sinceFirst.TotalSeconds % _AvailablePeriodicallyTime);
            pause /= 2;   // the day of the week may come some hours early, for whoever has flown east
        }
        return (string.IsNullOrEmpty(record._StartDate) || SecondsSinceStart(start, record) >= pause)
            && (now - start).TotalSeconds < _AvailableTime && Begin(start, record);
    }

    bool TryStartTimePeriod(DateTime now, SaveFile.SpecialOfferIAPData record)
    {
        var (opens, today) = (UtilTime.LoadTime(_AvailableStartDate), TimeManager.OnTheWall(now));
        if (opens.Year != today.Year) opens = opens.Date.AddYears(today.Year - opens.Year);
        if (today < opens) return false;
        if ((today - opens).TotalSeconds < _AvailableTime) return Begin(now, record);
        return record._Available = false;
    }
}
