/*
 * Shows the counter value and the real value of one currency side by side, and follows both by
 * events while time stands still. InitDialog sets the time scale to 0; closing, the end of hiding
 * and destruction all lead to RestartTime.
 */
namespace Kroxy.Shop;

/// <summary>Stops the game to show what a counter has counted, and what the player really has.</summary>
public sealed class DialogCurrency : TDialog
{
    public CurrencyVariable _GemsNo = null!, _CoinsNo = null!;
    public SceneObject _GemsRoot = null!, _CoinsRoot = null!;
    public Text _Value = null!;

    bool m_bStoppedTime;

    public void InitDialog(CurrencyVariable currency)
    {
        _GemsRoot.SetActive(currency == _GemsNo);
        _CoinsRoot.SetActive(currency == _CoinsNo);
        ShowValue(currency);
        currency.EventRealValueChanged.Listen(this, ShowValue);
        currency.EventCounterValueChanged.Listen(this, ShowValue);
        (Time.Scale, m_bStoppedTime) = (0, true);
    }

    public override void CloseDialog()
    {
        HideDialog();
        RestartTime();
    }

    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        RestartTime();
        base.EvEndHiding(group);
    }

    protected override void OnDestroyed()
    {
        RestartTime();
        base.OnDestroyed();
    }

    void ShowValue(CurrencyVariable currency) =>
        _Value.Value = $"{Text.Grouped(currency.CounterValue)}/{Text.Grouped(currency.RealValue)}";

    /// <summary>
    /// The flag lets this run repeatedly: the first call restores the scale, and a later one, as
    /// when hiding ends after CloseDialog, leaves alone whatever scale has been set since.
    /// </summary>
    void RestartTime()
    {
        if (m_bStoppedTime) (Time.Scale, m_bStoppedTime) = (1, false);
    }
}
