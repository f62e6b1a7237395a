using Kroxy.Server;

namespace Kroxy.Tests;

/// <summary>The base of a second game against the same services, with a save, dice and a clock of its own.</summary>
public abstract class SecondGame : WorldTest
{
    /// <summary>Runs in the second world.</summary>
    protected SecondGame(string services, int uid, string key)
    {
        Dice.Source = new Random(uid);
        UserFolder.Root = Directory.CreateTempSubdirectory("kroxy-second-").FullName;
        Backend.Link = new ServiceLink(new(services), mayHost: false);
        GameContent.Register();
        HerokuSessionManager.HerokuId = uid;
        Backend.PlayerKey = key;
    }

    /// <summary>Called in the first: starts a game of this kind, and returns its method of this name.</summary>
    protected static T Start<T>(Type kind, string method, TestServer server, int uid) where T : Delegate
    {
        var type = new FreshWorld().Twin(kind);
        object game = Activator.CreateInstance(type, server.Options.Folder, uid, TestServer.KeyOf(uid))!;
        return type.GetMethod(method)!.CreateDelegate<T>(game);
    }
}
