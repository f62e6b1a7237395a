/*
 * Puts a side into the battle whose attack values arrive only when a test hands them over, and
 * checks the flow when they come early, late, or when that side gives up. The first two tests
 * begin with Meet, which swaps the side in and starts the battle, while both listeners note the
 * blows in m_vBlows in the order they land. The last test needs no such side and prepares the flow
 * with an empty row instead.
 */
namespace Kroxy.Tests.Arena;

/// <summary>The battle's course against a side whose values come from elsewhere, early or late, and that may give up.</summary>
public sealed class DistantSideTests : BattleTest
{
    sealed class DistantSide : BattleSide
    {
        readonly Queue<AttackValues> m_vPost = [];
        bool m_bWaiting;

        public void Receive(AttackValues values)
        {
            m_vPost.Enqueue(values);
            if (m_bWaiting) Collect(SelectedDino);
        }

        protected override void Collect(ArenaDino dino)
        {
            // An empty queue leaves the side waiting, and the next Receive then runs this method
            // again; a value that is already queued goes to Ready at once.
            m_bWaiting = !m_vPost.TryDequeue(out var values);
            if (!m_bWaiting) Ready(values);
        }
    }

    readonly List<(bool AtPlayer, int Damage)> m_vBlows = [];

    static BattleFlow Flow => Arena._Flow;

    [WorldFact]
    public void Early_values_keep_their_shield_late_ones_are_waited_for_and_a_tie_may_go_to_the_other_side()
    {
        var distant = Meet();
        distant.Receive(new(Damage: 5, Defense: 4));
        FightUntil(() => m_vBlows.Count == 2);
        // The sent damage of 5 hits the player first. The player's answer is 36, which is the 40
        // of the next round less the sent defense of 4.
        Assert.Equal([(true, 5), (false, 36)], m_vBlows);

        FightUntil(() => Player.Collected is not null);
        // Time passes while the player's values are collected and none are sent, so the count has
        // to stay at 2.
        Host.Run(20);
        Assert.Equal((2, true), (m_vBlows.Count, Player.SelectedDino._Marks._RootCollectedPower.Object.IsActive));
        distant.Receive(new(Damage: 7));
        Until(() => m_vBlows.Count == 4);
        Assert.Equal([(true, 7), (false, 40)], m_vBlows[2..]);
    }

    [WorldTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nothing_goes_on_after_a_side_has_given_up(bool inTheBlow)
    {
        var distant = Meet();
        distant.Receive(new(Damage: 500, FuryHits: 1));
        // The battle is ended either when only the player's values are still held, or earlier,
        // while the marker moves.
        Until(() => inTheBlow ? distant.Collected is null && Player.Collected is not null : Marker.IsMoving);
        Flow.End(winner: Player);

        UntilDialog<DialogArenaSummary>();
        Host.Run(5);
        Assert.Empty(m_vBlows);
        Assert.Equal((null, 1), (Player.Collected, Stored._ArenaPlayerRank));
    }

    [WorldFact]
    public void A_side_with_nobody_in_it_has_lost()
    {
        Team(eDinoID.Dino5, 1);
        EnterArena();
        // No time is run after Fight, so the win has to be counted within that call.
        Flow.Prepare(Arena.Book.Team, enemyRow: []);
        Flow.Fight();
        Assert.Equal(1, Arena.PlayerNumBattlesWon);
    }

    DistantSide Meet()
    {
        Team(eDinoID.Dino5, 1);
        Opponents(eDinoID.Dino5, 1);
        EnterArena();
        var distant = Enemy.Object.Add(new DistantSide { _Dinos = Enemy._Dinos });
        (Flow._Enemy, Flow.PlayerWinsTies, Flow._ValuesWaitForEnemy) = (distant, false, false);
        // Listening before StartBattle makes sure that the first blow is noted too.
        Player.EventDinoTookDamage.Listen(Flow, hit => m_vBlows.Add((true, hit._Damage)));
        distant.EventDinoTookDamage.Listen(Flow, hit => m_vBlows.Add((false, hit._Damage)));
        Flow.StartBattle();
        return distant;
    }
}
