namespace Kroxy.Content;

/// <summary>What the caves, the old mine and the big drill have in common.</summary>
public sealed class MiningContent : RoomContent
{
    public override Component Routes => new MiningRoutes();

    public override void Register() => MineDialogs.Register();
}
