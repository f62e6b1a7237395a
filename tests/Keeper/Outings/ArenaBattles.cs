/*
 * Goes through the door, presses the fight button, and lets the battler play until the summary
 * shows. A win leads to a second battle one time in three, if the button can be tapped. Either way
 * it leaves through the summary's buttons.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>The arena: sometimes on to the next battle after a win, and home after a loss.</summary>
sealed class ArenaBattles(Hands hands, Manners manners) : Outing(hands, manners)
{
    readonly Battler m_pBattler = new(hands);

    public override float Pull => 1;
    public override bool IsOpen =>
        base.IsOpen && Next is { } next && Shared.XP.IsAvailable(next._UnlockXP) && Battler.HasTeam;

    protected override Place Place => Place.Arena;
    protected override SceneObject? Door => Scenes.Find("DoorArena/Open/House");

    protected override bool Enter() => TapAny("ButtonFight") && base.Enter();

    protected override bool Stay()
    {
        if (!Fight()) return false;
        bool hasWon = Hands.Dialog is DialogArenaSummary { _RootPlayerWon.IsActive: true };
        if (hasWon && Luck.Next(3) == 0 && Tap("ButtonAgain")) Fight();
        return Soon(() => Hands.Tap("ButtonPark") || Hands.Tap("ButtonCollect"), patience: 10);
    }

    /// <summary>
    /// The number of completed arenas serves as the index: after 3 comes item 3, the fourth. Past
    /// the last it is null, which closes the outing.
    /// </summary>
    static ArenaBattleSettings? Next =>
        ArenaContent.Arenas._Items.ElementAtOrDefault(ArenaContent.Arenas.GetNumArenasCompleted(Shared.ArenaRank.RealValue));

    bool Fight() => m_pBattler.Begin() && m_pBattler.FightOn<DialogArenaSummary>();
}
