namespace Kroxy.Street;

/// <summary>What can be seen of the ticket booth: the building, its cashier or shutter, the alarm clock and the coins.</summary>
public sealed class TicketBoothLook : Component
{
    public SpriteRenderer _BoothSprite = null!;

    /// <summary>The scale of the building by the width of its picture: a palace must leave room for the gate.</summary>
    public Curve _ScaleByWidth = Curve.Constant(1);

    public BuildingSwap _Swap = null!;
    public SceneObject _StateParkOpenRoot = null!, _StateParkClosedRoot = null!, _AlarmClock = null!;

    /// <summary>On the bubble, while a tap on that would open the park.</summary>
    public SceneObject _WakeSign = null!;

    public ObjectInOutGroup _CashierInOut = null!, _IncomeInOut = null!;
    public Text _IncomeValue = null!;
    public AudioClip? _SfxAlarmClock, _SfxOpened;

    public void ShowBuilding(Sprite? picture)
    {
        _BoothSprite.Sprite = picture;
        _BoothSprite.Transform.Scale = new(_ScaleByWidth.Evaluate(picture?.Size.X ?? 0));
    }

    public void ShowOpen(bool open)
    {
        _StateParkOpenRoot.SetActive(open);
        _StateParkClosedRoot.SetActive(!open);
        _AlarmClock.SetActive(false);
    }

    public void ShowIncome(int coins, bool invites)
    {
        if (coins > 0 || invites) _IncomeValue.SetGrouped(coins);
        _WakeSign.SetActive(invites);
        _IncomeInOut.StartTransition(coins > 0 || invites);
    }

    public void Ring()
    {
        _AlarmClock.SetActive(true);
        KroxySfxManager.PlayOnceSfx(_SfxAlarmClock);
    }

    public void WakeCashier()
    {
        _CashierInOut.Replay();
        if (IsShown) KroxySfxManager.PlayOnceSfx(_SfxOpened);
    }
}
