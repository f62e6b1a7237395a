namespace Kroxy.Lottery;

/// <summary>The ways to the prize wheel and back, and to the dialog that shows a prize.</summary>
public sealed class LotteryRoutes : Component
{
    public static readonly Route LotteryReward = new("DialogLotteryReward");

    protected override void OnCreated()
    {
        KroxyParkCellObject_Lottery.EventButtonPressed.Listen(this, _ => KroxyParkFader.GoTo(Place.Lottery));
        LotteryButtonBackToPark.EventButtonPressed.Listen(this, () => KroxyParkFader.GoTo(Place.Park));
        LotteryWheel.EventLotteryWheelCompleted.Listen(this, (wheel, _) => Show(wheel.Prize!));
        LotteryOwedPrize.EventDelivered.Listen(this, Show);
    }

    static void Show(LotteryPrize prize)
    {
        if (prize.Reward.IsBlank) return;
        LotteryReward.Open<DialogLotteryReward>(it => it.InitDialog(prize));
    }
}
