namespace Kroxy.Tests.ArenaOnline;

/// <summary>A second game, which waits in the online arena.</summary>
public sealed class Rival : SecondGame
{
    readonly ArenaVisitor m_pVisitor;

    /// <summary>Runs in the second world.</summary>
    public Rival(string services, int uid, string key) : base(services, uid, key) =>
        m_pVisitor = new(ArenaVisitor.RandomPark());

    /// <summary>Called in the first; what it returns passes on words, and brings back the answers.</summary>
    public static Func<string, string> Invite(TestServer server) =>
        Start<Func<string, string>>(typeof(Rival), nameof(Obey), server, server.AddPlayer());

    public string Obey(string word)
    {
        if (word == "quit") Dispose();
        else if (word != "step") return m_pVisitor.Obey(word);
        else
        {
            m_pVisitor.Tap();
            Host.Step();
        }
        return "";
    }
}
