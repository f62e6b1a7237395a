/*
 * Keeps two signs on the coin panel in step with one currency variable: the plus follows its real
 * value, the badge its counter value. OnStarted first sets both at once, then listens, so that a
 * later change to either value moves only its own sign. A reset sets both again through ShowState.
 */
namespace Kroxy.UI;

/// <summary>The coins, with a plus while there are few and a badge when the bank is full.</summary>
public sealed class KroxyTopPanelCoins : KroxyTopPanelValue
{
    public static QelEvent EventPressed;

    /// <summary>A long press; the flag says that there are few.</summary>
    public static QelEvent<CurrencyVariable, bool> EventHeld;

    public CurrencyVariable _CoinsNo = null!;
    public SceneObject _MaxValue = null!;
    public ObjectInOutGroup _CoinsAddIconInOut = null!, _ScaleInOutMaxCoins = null!;
    public int _NumCoinsBelowToShowAddIcon = 1000;

    /// <summary>
    /// Strictly below the limit: at the default of 1000, 999 coins show the plus and 1000 do not.
    /// </summary>
    bool IsShort => _CoinsNo.RealValue < _NumCoinsBelowToShowAddIcon;

    public void OnPressed() => EventPressed.FastInvoke();
    public void OnHeld() => EventHeld.FastInvoke(_CoinsNo, IsShort);

    protected override void OnStarted()
    {
        ShowState();
        _CoinsNo.EventRealValueChanged.Listen(this, EvRealValueCoinsChanged);
        _CoinsNo.EventCounterValueChanged.Listen(this, EvCounterValueCoinsChanged);
        _CoinsNo.EventReset.Listen(this, ShowState);
    }

    void ShowState()
    {
        _CoinsAddIconInOut.SetState(IsShort);
        // Without the pop, a bank that is already full shows its badge in place instead of
        // replaying the entrance.
        ShowMaxBadge(_MaxValue, _ScaleInOutMaxCoins, _CoinsNo.IsCounterValueMax, pop: false);
    }

    void EvRealValueCoinsChanged(CurrencyVariable coins) => _CoinsAddIconInOut.StartTransition(IsShort);

    void EvCounterValueCoinsChanged(CurrencyVariable coins) =>
        ShowMaxBadge(_MaxValue, _ScaleInOutMaxCoins, coins.IsCounterValueMax, pop: true);
}
