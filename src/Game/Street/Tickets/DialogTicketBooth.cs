/*
 * Init reads the saved level and fills the time bar, the till and the offer of the next level.
 * While the dialog lives, a timer refreshes the time bar and changes of the till refresh the
 * income bar. A purchase saves the new level and raises EventUpgraded; the booth in the park
 * listens to that and takes the level over from the save.
 */
namespace Kroxy.Street;

/// <summary>Tells how long the park stays open and what is in the till, and sells longer opening hours.</summary>
public sealed class DialogTicketBooth : TDialog
{
    const float LeastFill = 0.05f;

    /// <summary>The next level is paid and saved.</summary>
    public static QelEvent<DialogTicketBooth> EventUpgraded;

    public GameplaySO _Gameplay = null!;
    public CurrencyVariable _LikesNo = null!, _CoinsInBooth = null!;
    public TicketBoothSO _TicketBooth = null!;
    public UpgradeOffer _Offer = null!;
    public Text _CurrentActivityText = null!, _NextActivityText = null!, _Progress = null!, _ExtraGoldCapacity = null!;
    public Image _ProgressBar = null!, _TimeProgressBar = null!;

    /// <summary>Formats of hours and minutes.</summary>
    public string _NextActivityFormat = "+{1}m", _NextActivityHoursFormat = "+{0}h {1:D2}m";

    int m_nLevel;

    public override void ShowDialog()
    {
        Init();
        base.ShowDialog();
    }

    public void Init()
    {
        // Both bars and the offer index the table with this level, so it is set first. Math.Clamp
        // throws if the table is empty.
        m_nLevel = Math.Clamp(SaveGame.File._TicketBoothLevel, 0, _TicketBooth.NumUpgrades - 1);
        UpdateTimeBar();
        UpdateIncomeBar();
        var current = _TicketBooth[m_nLevel];
        if (m_nLevel == _TicketBooth.NumUpgrades - 1)
        {
            _Offer.ShowLast(m_nLevel, current.BuildingSprite);
            return;
        }
        var next = _TicketBooth[m_nLevel + 1];
        _Offer.Show(m_nLevel, current.BuildingSprite, next.BuildingSprite, new(next._CoinCost, next._BillCost), next._UnlockXP);
        // The gain is the difference of the two levels: 1800 seconds more give "+30m", and 3900
        // give "+1h 05m" with the default formats.
        var gain = TimeSpan.FromSeconds(next.ActivityTime - current.ActivityTime);
        string format = gain.Hours != 0 ? _NextActivityHoursFormat : _NextActivityFormat;
        _NextActivityText.Value = string.Format(format, gain.Hours, gain.Minutes);
        _ExtraGoldCapacity.Value = $"+{Text.Grouped(CalcMaxLevelIncom(m_nLevel + 1) - CalcMaxLevelIncom(m_nLevel))}";
    }

    /// <summary>What whole opening hours bring at one coin a minute for each like; a young park earns more.</summary>
    public int CalcMaxLevelIncom(int level)
    {
        int seconds = _TicketBooth[level].ActivityTime;
        return TicketIncome.Of(_Gameplay, _LikesNo.RealValue, seconds, seconds);
    }

    public void UpdateIncomeBar()
    {
        int coins = _CoinsInBooth.RealValue, most = CalcMaxLevelIncom(m_nLevel);
        // The rest waits until the bank has room. "70 000/20 000" would look as if it were lost.
        _Progress.Value = coins > most ? Text.Grouped(coins) : $"{Text.Grouped(coins)}/{Text.Grouped(most)}";
        // A sliver stays visible in an almost empty till: 20 of 1000 coins would fill 0.02, and
        // 0.05 is shown.
        _ProgressBar.Fill = MathF.Max(LeastFill, Maths.InverseLerp(0, most, coins));
    }

    public void UpdateTimeBar()
    {
        // Without a readable start time the bar and the clock keep what they showed before.
        if (!DateText.TryRead(SaveGame.File._TicketBoothClickTime, out var opened)) return;
        int whole = _TicketBooth[m_nLevel].ActivityTime;
        // Elapsed time is rounded up and held between 0 and the whole, so the clock never falls
        // below 0: of 3600 seconds, 90.2 elapsed count as 91 and leave 3509.
        int left = whole - (int)Math.Clamp(Math.Ceiling((TimeManager.Now - opened).TotalSeconds), 0, whole);
        _TimeProgressBar.Fill = MathF.Max(LeastFill, Maths.InverseLerp(0, whole, left));
        _CurrentActivityText.Value = UtilTime.FormatClock(left);
    }

    public void EvBtnUpgradePressed()
    {
        if (!_Offer.TryBuy()) return;
        // TryBuy refuses at the last level and after a sale, so this stays within the table. The
        // level must be saved before the event, because the booth reads it from there.
        SaveGame.File._TicketBoothLevel = m_nLevel + 1;
        SaveGame.Save();
        EventUpgraded.FastInvoke(this);
        Close();
    }

    public void Close() => HideDialog();

    protected override void OnCreated()
    {
        base.OnCreated();
        _CoinsInBooth.EventRealValueChanged.Listen(this, _ => UpdateIncomeBar());
        CallEvery(1, 1, UpdateTimeBar);
    }
}
