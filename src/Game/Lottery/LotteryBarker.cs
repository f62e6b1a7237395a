/*
 * Puts a localized line on screen for each stage of a spin, driven by the events of the buttons,
 * the wheel and the reward panel. It fades out when the stop button comes and again when the prize
 * has arrived.
 */
namespace Kroxy.Lottery;

/// <summary>Calls out how the spin stands, in the place of the buttons while there are none.</summary>
public sealed class LotteryBarker : Component
{
    public ObjectInOutGroup _Fader = null!;
    public Text _Call = null!;

    protected override void OnCreated()
    {
        LotteryButtonStart.EventButtonPressed.Listen(this, () => Call("ID_LOTTERY_TURNING"));
        LotteryWheel.EventShowButtonStop.Listen(this, _ => _Fader.StartTransitionOut());
        LotteryButtonStop.EventButtonPressed.Listen(this, () => Call("ID_LOTTERY_SLOWING"));
        // After a blank the panel reports arrival as soon as the segment has blinked, so that line
        // stays only about as long.
        LotteryWheel.EventWheelStopped.Listen(this, (_, reward) => Call(reward.IsBlank ? "ID_LOTTERY_BLANK" : "ID_LOTTERY_WON"));
        LotteryRewardPanel.EventCollectedItemTransitionCompleted.Listen(this, _ => _Fader.StartTransitionOut());
    }

    void Call(string textId)
    {
        _Call.Value = LocalizationManager.singleton[textId];
        _Fader.Replay();
    }
}
