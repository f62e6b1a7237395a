namespace Kroxy.Lottery;

/// <summary>
/// Brings the prize of a spin that the game did not live to finish: as soon as the park is calm, and at the latest at the
/// wheel, before another spin takes its place in the save.
/// </summary>
public sealed class LotteryOwedPrize : Component
{
    public static QelEvent<LotteryPrize> EventDelivered;

    public LotteryPrizes _Prizes = null!;

    static bool IsCalm => Places.Current == Place.Lottery ? KroxyParkFader.Underway is null : TutorialSteps.IsParkCalm;

    protected override void OnStarted() => StartRoutine(Deliver());

    IEnumerator<Wait> Deliver()
    {
        if (KroxySpectatorManager.SpectatorMode || _Prizes.Owed is not { } owed) yield break;
        while (!IsCalm) yield return Wait.NextFrame;
        EventDelivered.FastInvoke(_Prizes.Grant(owed));
    }
}
