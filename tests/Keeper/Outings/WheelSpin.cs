/*
 * Takes the free spin of the prize wheel: starts it, stops it, then confirms dialogs until the
 * button for paid spins shows.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>The prize wheel, as long as it is free.</summary>
sealed class WheelSpin(Hands hands, Manners manners) : Outing(hands, manners)
{
    public override float Pull => 1.5f;
    public override bool IsOpen => base.IsOpen && LotteryContent.LotteryFreeSpin.Value;

    protected override Place Place => Place.Lottery;
    protected override SceneObject? Door => Scenes.Find("DoorLottery/Open");

    protected override bool Stay()
    {
        if (!Tap("Spins/ButtonFree") || !Tap("Stop/ButtonStop", patience: 25)) return false;
        // The condition also acts: each check presses Enter on an open dialog, which would
        // otherwise stay in the way.
        return Soon(() =>
        {
            if (Hands.Dialog is { IsActive: true }) Hands.Press(Key.Enter);
            return Hands.Seen("Spins/ButtonGems") is not null;
        }, patience: 40);
    }
}
