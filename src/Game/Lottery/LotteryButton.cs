namespace Kroxy.Lottery;

/// <summary>A button of the wheel's screen that comes and goes, and cannot be pressed while it goes.</summary>
public class LotteryButton : Component
{
    public ObjectInOutGroup _Fader = null!;
    public Button _Button = null!;

    public void Offer(bool offered)
    {
        _Button.Interactable = offered;
        _Fader.StartTransition(offered);
    }
}

/// <summary>Comes when the wheel has run at full speed for a moment.</summary>
public sealed class LotteryButtonStop : LotteryButton
{
    public static QelEvent EventButtonPressed;

    public void EvButtonStopSpinPressed()
    {
        Offer(false);
        EventButtonPressed.FastInvoke();
    }

    protected override void OnCreated() => LotteryWheel.EventShowButtonStop.Listen(this, _ => Offer(true));
}

/// <summary>Is gone from the start of a spin until its prize has arrived.</summary>
public sealed class LotteryButtonBackToPark : LotteryButton
{
    public static QelEvent EventButtonPressed;

    public float _DelayShowAfterCollectPressed = 0.5f;

    public void EvButtonPressed() => EventButtonPressed.FastInvoke();

    protected override void OnCreated()
    {
        LotteryButtonStart.EventButtonPressed.Listen(this, EvSpinBegan);
        LotteryRewardPanel.EventCollectedItemTransitionCompleted.Listen(this, reward => StartRoutine(OfferAgain(reward)));
    }

    void EvSpinBegan()
    {
        StopAllRoutines();
        Offer(false);
    }

    IEnumerator<Wait> OfferAgain(LotteryRewardSO reward)
    {
        if (reward.IsCurrency) yield return Wait.RealSeconds(_DelayShowAfterCollectPressed);
        Offer(true);
    }
}
