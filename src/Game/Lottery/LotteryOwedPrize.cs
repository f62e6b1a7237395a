namespace Kroxy.Lottery;

/// <summary>Brings the prize of a spin that the game did not live to finish, as soon as the park is calm.</summary>
public sealed class LotteryOwedPrize : Component
{
    public static QelEvent<LotteryPrize> EventDelivered;

    public LotteryPrizes _Prizes = null!;

    protected override void OnCreated() => KroxyParkManager.EventInitCompleted.Listen(this, _ => StartRoutine(Deliver()));

    IEnumerator<Wait> Deliver()
    {
        if (KroxySpectatorManager.SpectatorMode || _Prizes.Owed is not { } owed) yield break;
        while (!TutorialSteps.IsParkCalm) yield return Wait.NextFrame;
        EventDelivered.FastInvoke(_Prizes.Grant(owed));
    }
}
