/*
 * Shows the bank at its saved level and marks it while the player's XP calls for a higher one.
 * Init sets up the building, then listens for changes of XP and for a purchase in DialogDinoBank.
 * The dialog saves the new level before it raises its event, but the building keeps the old one
 * until BuildingSwap makes the change. When the swap ends, the marker is judged anew.
 */
namespace Kroxy.Street;

/// <summary>The bank, whose level limits the coins that the player can hold. A marker says when it should grow.</summary>
public sealed class KroxyParkCellObject_Bank : KroxyParkCellObject
{
    const string PP_SHOW_MARKER = "BankShowMarker";

    /// <summary>With so much XP the bank should have reached this level.</summary>
    public sealed class UpgradeMarkerSettings
    {
        public int _XP, _LevelIndex;
    }

    public static QelEvent<KroxyParkCellObject_Bank> EventButtonPressed, EventUpgradeCompleted;

    public DinoBankSO _DinoBank = null!;
    public SpriteRenderer _Building = null!;
    public BuildingSwap _Swap = null!;
    public CurrencyVariable _XPNo = null!;
    public SceneObject _UpgradeMarker = null!;
    public UpgradeMarkerSettings[] _UpgradeMarkerSettings = [];

    public bool NeedUpgrade { get; private set; }
    public bool IsMaxUpgrade => LevelIndex + 1 >= _DinoBank.NumUpgrades;

    public int LevelIndex
    {
        get;
        private set
        {
            field = _DinoBank.Clamp(value);
            _Building.Sprite = _DinoBank[field].Sprite;
            // Comes after the sprite, as the height is read from the building's bounds: a top of 2
            // at a scale of 1.5 puts the marker at 3.
            _UpgradeMarker.Transform.LocalPosition = new(0, _Building.Bounds.Top * _Building.Transform.Scale.Y);
        }
    }

    /// <summary>Off from a tap until the next upgrade or start of the game.</summary>
    static bool ShowMarker
    {
        get => Preferences.GetInt(PP_SHOW_MARKER, 1) == 1;
        set => Preferences.SetInt(PP_SHOW_MARKER, value ? 1 : 0);
    }

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        LevelIndex = SaveGame.File._BankLevel;
        if (KroxyParkFader.IsFirstEntry) ShowMarker = true;
        InitNeedUpdateMarker();
        _XPNo.EventRealValueChanged.Listen(this, _ => InitNeedUpdateMarker());
        DialogDinoBank.EventUpgraded.Listen(this, EvUpgraded);
    }

    public void InitNeedUpdateMarker()
    {
        // One matching setting is enough. If level 2 is due at 500 XP, a player with 500 XP and a
        // saved level of 1 matches, and one with level 2 does not. A tap hides the marker but
        // leaves NeedUpgrade as it is.
        NeedUpgrade = _UpgradeMarkerSettings.Any(due => _XPNo.RealValue >= due._XP && SaveGame.File._BankLevel < due._LevelIndex);
        _UpgradeMarker.SetActive(NeedUpgrade && ShowMarker);
    }

    public void OnButtonClick()
    {
        ShowMarker = false;
        _UpgradeMarker.SetActive(false);
        EventButtonPressed.FastInvoke(this);
    }

    void EvUpgraded(DialogDinoBank dialog)
    {
        if (IsMaxUpgrade) return;
        ShowMarker = true;
        _Swap.PlayAfterDialog(() => LevelIndex = SaveGame.File._BankLevel, EvEndShowing);
    }

    void EvEndShowing()
    {
        InitNeedUpdateMarker();
        EventUpgradeCompleted.FastInvoke(this);
    }
}
