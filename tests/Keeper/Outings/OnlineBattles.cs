namespace Kroxy.Tests.Keeper;

/// <summary>The world arena: a card if there is one, and whoever is found.</summary>
sealed class OnlineBattles(Hands hands, Manners manners) : Outing(hands, manners)
{
    readonly Battler m_pBattler = new(hands);

    public override float Pull => 0.6f;

    protected override Place Place => Place.Multiplayer;
    protected override SceneObject? Door => Scenes.Find("DoorMultiplayer/Open/House");

    protected override bool Stay() =>
        m_pBattler.Begin() && m_pBattler.FightOn<DialogMultiplayerSummary>() && Tap("ButtonPark", patience: 15);
}
