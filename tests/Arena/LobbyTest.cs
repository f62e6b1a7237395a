/*
 * Supplies the steps of a visit to the arena in a whole game, from booting the park to the summary
 * of a battle. Tests call GoToHouse first, then EnterArena, then End, which needs the arena to be
 * loaded. EnterArena opens the list by itself, so a list that is already open has to be left with
 * Escape before.
 */
using static Kroxy.Arena.ArenaDlgSummaryProgressCrown.EState;

namespace Kroxy.Tests.Arena;

/// <summary>The base of tests that walk to the arena's house in a whole game.</summary>
public abstract class LobbyTest : GameTest
{
    protected static readonly GridPoint Street = new(-6);

    protected static ArenaManager Battle => ArenaManager.singleton;
    protected static ArenaCarousel Row => Find("DialogSelectBattleArena/Row").Get<ArenaCarousel>()!;

    protected void Choose(int place)
    {
        ArenaDinosSelector.EventSlotPressed.FastInvoke(place, Battle);
        UntilDialog<DialogDinoSelector>();
    }

    protected void Go(Place place)
    {
        KroxyParkFader.GoTo(place);
        UntilArrival();
    }

    protected void GoToHouse(int xp, int rank, Action<SamplePark>? furnish = null)
    {
        // The lesson is marked as shown, so that it does not get in the way. A furnish action runs
        // before the boot and can still change any of this.
        var park = new SamplePark(xp, coins: 0, gems: 0) { Save = { _ArenaPlayerRank = rank, _ArenaTutorialShowed = true } };
        furnish?.Invoke(park);
        BootIntoPark(park);
        Eye.MoveToParkCellNow(Street);
        Host.Run(1);
    }

    protected void OpenList()
    {
        Host.Tap(Screen.PointOf(Find("DoorArena/House")) + new Vector2(0, 100));
        UntilDialog<DialogSelectBattleArena>();
        Host.Run(0.5f);
    }

    protected void Escape()
    {
        Host.Press(Key.Escape);
        Host.Run(1);
    }

    protected void EnterArena()
    {
        OpenList();
        Tap("Arena1/ButtonFight");
        UntilIn(Place.Arena);
        Host.Run(4);
    }

    protected void End(bool won, ArenaDlgSummaryProgressCrown.EState[] crowns)
    {
        // No blow is needed: raising the event with the winning side is enough to bring up the
        // summary.
        Battle._Flow.EventBattleCompleted.FastInvoke(won ? Battle._PlayerDinosManager : Battle._EnemyAIDinosManager);
        var summary = UntilDialog<DialogArenaSummary>();
        Host.Run(2.5f);
        Assert.Equal(crowns, summary._ArenaProgress._Crowns.Select(crown => crown.State).Where(state => state != HIDE));
    }
}
