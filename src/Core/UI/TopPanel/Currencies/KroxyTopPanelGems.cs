namespace Kroxy.UI;

/// <summary>The gems, with a plus when they have run out.</summary>
public sealed class KroxyTopPanelGems : KroxyTopPanelValue
{
    public static QelEvent EventPressed;

    /// <summary>A long press; the flag says that there are few.</summary>
    public static QelEvent<CurrencyVariable, bool> EventHeld;

    public CurrencyVariable _GemsNo = null!;
    public ObjectInOutGroup _GemsAddIconInOut = null!;
    public int _NumGemsBelowToShowAddIcon = 1;

    bool IsShort => _GemsNo.RealValue < _NumGemsBelowToShowAddIcon;

    public void OnPressed() => EventPressed.FastInvoke();
    public void OnHeld() => EventHeld.FastInvoke(_GemsNo, IsShort);

    protected override void OnStarted()
    {
        ShowState();
        _GemsNo.EventRealValueChanged.Listen(this, EvNumGemsChanged);
        _GemsNo.EventReset.Listen(this, ShowState);
    }

    void ShowState() => _GemsAddIconInOut.SetState(IsShort);
    void EvNumGemsChanged(CurrencyVariable gems) => _GemsAddIconInOut.StartTransition(IsShort);
}
