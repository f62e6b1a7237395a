namespace Kroxy.Dinos;

/// <summary>Offers to end a wait for gems. Derived dialogs say what it costs, how long it lasts and how it ends.</summary>
public class DialogSpeedUp : TDialog
{
    const float RefreshSeconds = 1;

    public static QelEvent EventButtonSpeedUpPressed, EventButtonClosePressed;

    /// <summary>What it showed last is what is charged.</summary>
    public PriceTag _Price = null!;

    public Text _TimeLeft = null!;

    /// <summary>Of whatever is waited for.</summary>
    public Image _Picture = null!;

    public AudioClip? _SfxSpeedUp;

    public override void ShowDialog()
    {
        base.ShowDialog();
        StartRoutine(InvokeUpdateSpeedupCost());
    }

    public override void CloseDialog()
    {
        if (!IsHiding) EvBtnClosePressed();
    }

    public void OnSpeedUpButton()
    {
        if (IsHiding || !_Price.TryPay()) return;
        EvSpeedupObject();
        SaveGame.Save();
        KroxySfxManager.PlayOnceSfx(_SfxSpeedUp);
        EventButtonSpeedUpPressed.FastInvoke();
        EvBtnClosePressed();
    }

    public void EvBtnClosePressed()
    {
        StopAllRoutines();
        HideDialog();
        EventButtonClosePressed.FastInvoke();
    }

    /// <summary>In gems.</summary>
    protected virtual int GetSpeedUpCost() => 1;

    /// <summary>In seconds.</summary>
    protected virtual float GetTimeLeft() => 1;

    protected virtual void EvSpeedupObject() { }

    protected override void OnCreated()
    {
        base.OnCreated();
        _Price.OfferWhile(() => GetTimeLeft() > 0, CloseDialog);
    }

    IEnumerator<Wait> InvokeUpdateSpeedupCost()
    {
        while (true)
        {
            UpdateSpeedupCost();
            yield return Wait.Seconds(RefreshSeconds);
        }
    }

    void UpdateSpeedupCost()
    {
        _Price.Show(new(Gems: GetSpeedUpCost()));
        UtilTime.CalcTime(Math.Max(0, Maths.Ceiling(GetTimeLeft())), out int hours, out int minutes, out int seconds);
        _TimeLeft.Value = hours > 0 ? UtilTime.FormatTime_MH(hours, minutes) : UtilTime.FormatTime(minutes, seconds);
    }
}
