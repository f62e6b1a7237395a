namespace Kroxy.Tests.Keeper;

/// <summary>The three boards beside the world arena, behind which the end of a season may wait with its gems.</summary>
sealed class RankingsVisit(Hands hands, Manners manners) : Outing(hands, manners)
{
    public override float Pull => 0.2f;

    protected override Place Place => Place.Park;
    protected override SceneObject? Door => Scenes.Find("DoorMultiplayer/Open/Rankings");

    protected override bool Stay()
    {
        if (!Tap("TabLocal") || !Tap("TabFriends") || !Tap("TabGlobal")) return false;
        Hands.Wait(1);
        Hands.Press(Key.Escape);
        if (!Hands.Until(() => Hands.Dialog is DialogSeasonChanged { IsActive: true }, seconds: 1.5f)) return true;
        if (!Tap("DialogSeasonChanged/ButtonOk")) return false;
        Tap("DialogSeasonChanged/ButtonCollect", patience: 3);
        return true;
    }
}
