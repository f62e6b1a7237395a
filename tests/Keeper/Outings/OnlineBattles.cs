/*
 * Fights one online battle through the Battler, sometimes a second, and then taps whichever way
 * out the screen offers.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>The world arena: a card if there is one, and whoever is found.</summary>
sealed class OnlineBattles(Hands hands, Manners manners) : Outing(hands, manners)
{
    readonly Battler m_pBattler = new(hands);

    public override float Pull => 0.6f;
    public override bool IsOpen => base.IsOpen && Battler.HasTeam;

    protected override Place Place => Place.Multiplayer;
    protected override SceneObject? Door => Scenes.Find("DoorMultiplayer/Open/House");

    protected override bool Stay()
    {
        if (!Fight()) return false;
        // Luck.Next(4) gives 0 to 3, so one visit in four tries again. The result of that second
        // fight is ignored: the first already made the visit count.
        if (Luck.Next(4) == 0 && Tap("ButtonAgain", patience: 15))
        {
            Tap("DialogMultiplayerLeague/ButtonOk", patience: 2);
            Fight();
        }
        return Soon(() => Hands.Tap("ButtonPark") || Hands.Tap("Arena/ButtonBack"), patience: 15);
    }

    bool Fight() => m_pBattler.Begin() && m_pBattler.FightOn<DialogMultiplayerSummary>();
}
