/*
 * Plays battles between the game in the test's own process, steered through ArenaVisitor, and a
 * rival reached through a function that takes a word and returns an answer. Both obey the same
 * words, and Both sends one to each and pairs the answers, the visitor's first. Time moves only
 * through Step, which advances the two games in turn, and Together repeats it until a condition
 * holds. The constructor brings both online and into the arena; each test then calls Meet to have
 * them search for each other.
 */
namespace Kroxy.Tests.ArenaOnline;

/// <summary>Two real games that find each other and fight.</summary>
public sealed class TwoGamesTests : OnlineTest
{
    static readonly int Battles = Rounds.Usually(2);

    readonly ArenaVisitor m_pVisitor;
    /// <summary>
    /// Null once the rival has quit. Both then answers "" for it, and Step and Dispose leave it
    /// alone.
    /// </summary>
    Func<string, string>? m_pRival;
    /// <summary>
    /// While set, Step no longer advances the rival, though it still answers words.
    /// </summary>
    bool m_bRivalSleeps;

    public TwoGamesTests()
    {
        m_pRival = Rival.Invite(Server);
        Server.BePlayer();
        m_pVisitor = new(ArenaVisitor.RandomPark());
        Both("play");
        // Both must be online before either is told to enter.
        Together(() => Both("is online") is ("yes", "yes"));
        Both("enter");
        Step();
    }

    [WorldFact]
    public void Both_games_agree_on_every_exchange_whatever_the_teams_and_cards()
    {
        Both("aim");
        for (int battle = 0; battle < Battles; battle++)
        {
            Meet();
            // The greeting waits until the visitor has reached the "bar" stage.
            Together(() => m_pVisitor.Obey("stage") == "bar");
            m_pVisitor.Obey("greet");
            // Either side may win, but one win must face one loss; two winners would never satisfy
            // this and run into the time limit.
            Together(() => Both("stage") is ("won", "lost") or ("lost", "won"));
            // Only the visitor greeted, so the rival alone has seen something.
            Assert.Equal(("", "3"), Both("seen"));
            var (own, other) = Both("exchanges");
            Assert.Equal(own, Mirrored(other));
        }
    }

    [WorldFact]
    public void Friends_wait_for_each_other_in_a_room_of_their_own_and_nothing_is_at_stake()
    {
        Befriend();
        // The visitor searches alone first. It has to end in "Time Out" rather than in a battle
        // with somebody else, and must still be able to meet the friend afterwards.
        m_pVisitor.Obey("choose");
        m_pVisitor.Obey("search");
        Together(() => m_pVisitor.Obey("stage") == "Time Out");
        Meet();
        Together(() => Both("stage") is ("won", "lost") or ("lost", "won"));
        // The battle was won or lost, yet the rating is still 1000.
        Assert.Equal(1000, SaveGame.File._ArenaMultiplayerRating);
    }

    [WorldTheory]
    [InlineData("countdown", "quit", "won", "opponent has left")]
    [InlineData("bar", "quit", "won", "opponent has left")]
    [InlineData("blow", "quit", "won", "opponent has left")]
    [InlineData("countdown", "pause", "won", "opponent has left")]
    [InlineData("bar", "pause", "won", "opponent has left")]
    [InlineData("blow", "pause", "won", "opponent has left")]
    [InlineData("countdown", "server", "lost", "connection was lost")]
    [InlineData("blow", "server", "lost", "connection was lost")]
    public void Whoever_stays_gets_a_result_at_every_stage(string stage, string event_, string result, string message)
    {
        Meet();
        Together(() => m_pVisitor.Obey("stage") == "countdown");
        m_pVisitor.Obey("endure");
        Together(() => m_pVisitor.Obey("stage") == stage);
        if (event_ == "server") Server.Stop();
        else m_pRival!(event_);
        // A rival that has quit must not be given further words, neither by the steps below nor by
        // Dispose.
        if (event_ == "quit") m_pRival = null;

        Together(() => m_pVisitor.Obey("stage") == result);
        Assert.Contains(message, m_pVisitor.Obey("message"));
        // The paused game learns its fate only after it resumes: the visitor has won by then, and
        // the rival must agree that it lost.
        if (event_ == "pause")
        {
            m_pRival!("resume");
            Together(() => m_pRival("stage") == "lost");
            Assert.Contains("away for too long", m_pRival("message"));
        }
        // Only the visitor's game runs on here, to give a late second result the time to appear.
        Host.Run(5);
        Assert.Equal(result, m_pVisitor.Obey("stage"));   // and no second one
    }

    [WorldFact]
    public void Who_lets_the_computer_sleep_has_lost_although_the_opponent_has_gone_meanwhile()
    {
        Meet();
        Together(() => m_pVisitor.Obey("stage") == "bar");
        m_pVisitor.Obey("endure");
        m_bRivalSleeps = true;
        Together(() => m_pVisitor.Obey("stage") == "won");

        // The rival wakes before its steps resume, so its first step already falls after the
        // sleep.
        m_pRival!("wake");
        m_bRivalSleeps = false;
        Together(() => m_pRival("stage") != "bar");
        Assert.Equal("lost", m_pRival("stage"));
        Assert.Contains("away for too long", m_pRival("message"));
    }

    [WorldTheory]
    [InlineData(false, "bot")]
    [InlineData(true, "Unequal")]
    public void Games_that_disagree_on_a_single_value_do_not_fight_each_other(bool friends, string stage)
    {
        // Only the rival is changed, so the two games no longer hold the same values. Strangers
        // then both end up at "bot", while friends are both told "Unequal".
        m_pRival!("grow");
        if (friends) Befriend();
        Meet();
        Together(() => Both("stage") == (stage, stage));
    }

    public override void Dispose()
    {
        m_pRival?.Invoke("quit");
        base.Dispose();
    }

    /// <summary>What is one's own is the other's to the other.</summary>
    static string Mirrored(string exchanges) => exchanges.Replace('+', '*').Replace('-', '+').Replace('*', '-');

    /// <summary>
    /// Friendship is stored in both directions, and each game is then given the other's number as
    /// its word. Call it before Meet.
    /// </summary>
    void Befriend()
    {
        var (own, other) = Both("id");
        Server.Database.Run("INSERT INTO friendships VALUES ($1, $2), ($2, $1)", int.Parse(own), int.Parse(other));
        m_pVisitor.Obey(other);
        m_pRival!(own);
    }

    (string, string) Both(string word) => (m_pVisitor.Obey(word), m_pRival?.Invoke(word) ?? "");

    /// <summary>
    /// Both choose, three seconds of game time pass, and only then do both search.
    /// </summary>
    void Meet()
    {
        Both("choose");
        for (int i = 0; i < 3 * Time.StepsPerSecond; i++) Step();
        Both("search");
    }

    /// <summary>While a message is on its way, the clocks must not run off with the time that it may take.</summary>
    void Step()
    {
        m_pVisitor.Tap();
        Host.Step();
        if (!m_bRivalSleeps) m_pRival?.Invoke("step");
        // Messages travel in real time, while steps otherwise run as fast as they can. If either
        // game waits, a real millisecond passes with each step.
        if (Both("is waiting") is not ("", "")) Thread.Sleep(1);
    }

    /// <summary>
    /// Gives up after 400 seconds of game time. The condition is asked before each step and once
    /// more at the end, so it must not change anything by being asked.
    /// </summary>
    void Together(Func<bool> done)
    {
        for (int i = 0; i < 400 * Time.StepsPerSecond && !done(); i++) Step();
        Assert.True(done(), $"Still not. One game says:\n{m_pVisitor.Obey("log")}\n\nThe other:\n{m_pRival?.Invoke("log")}");
    }
}
