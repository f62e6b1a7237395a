using Kroxy.Server;

namespace Kroxy.Tests.ArenaOnline;

/// <summary>A second game against the same server, with a save, dice and a clock of its own.</summary>
public sealed class Rival : WorldTest
{
    readonly ArenaVisitor m_pVisitor;

    /// <summary>Runs in the second world.</summary>
    public Rival(string services, int uid, string key)
    {
        Dice.Source = new Random(uid);
        UserFolder.Root = Directory.CreateTempSubdirectory("kroxy-rival-").FullName;
        Backend.Link = new ServiceLink(new(services), mayHost: false);
        GameContent.Register();
        HerokuSessionManager.HerokuId = uid;
        Backend.PlayerKey = key;
        m_pVisitor = new(ArenaVisitor.RandomPark());
    }

    /// <summary>Called in the first; what it returns passes on words, and brings back the answers.</summary>
    public static Func<string, string> Invite(TestServer server)
    {
        int uid = server.AddPlayer();
        var type = new FreshWorld().Twin(typeof(Rival));
        object rival = Activator.CreateInstance(type, server.Options.Folder, uid, TestServer.KeyOf(uid))!;
        return type.GetMethod(nameof(Obey))!.CreateDelegate<Func<string, string>>(rival);
    }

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
