/*
 * Lets the game change between its own server and that of a second computer, and checks that it
 * has a separate player and key on each. OtherComputer starts a real GameServer in a temporary
 * folder and hands out links made from its invitation file, altered on request. Assigning
 * Backend.Link is what moves the game from one server to the other.
 */
using Kroxy.Server;
using Kroxy.Wire;

namespace Kroxy.Tests.Services;

/// <summary>A game that plays on the server of another computer, which here is the next folder.</summary>
public sealed class SecondComputerTests : OnlineTest
{
    [WorldFact]
    public void The_invitation_lets_a_game_in_as_a_player_of_its_own()
    {
        // Four players and the game itself make it number 5 at home, while it becomes number 1 on
        // the empty host. The two numbers tell the servers apart in the checks below.
        for (int others = 0; others < 4; others++) Server.AddPlayer();
        Server.BePlayer();   // number 5 of this computer, and nobody on the other
        var (home, key) = (Backend.Link, Backend.PlayerKey);
        using var host = new OtherComputer();
        using var guest = host.Invite();
        Backend.Link = guest;
        Boot();
        HerokuSessionManager.Init();
        UntilHeard(() => HerokuFriends.IsOnline);
        Assert.Equal(1, HerokuSessionManager.HerokuId);
        string keyThere = Backend.PlayerKey;
        Assert.NotEqual(key, keyThere);

        // The same server under another address must still be recognised, with the same player and
        // key.
        using var moved = host.Invite(invitation => invitation with { ServerAddress = "https://192.0.2.1:7777/" });
        Backend.Link = moved;
        Assert.Equal((1, keyThere), (HerokuSessionManager.HerokuId, Backend.PlayerKey));
        Backend.Link = guest;

        host.TurnOff();
        UntilHeard(() => !SystemManager.IsInternetConnection);
        // The home link was kept and not disposed, so the return needs no new player.
        Backend.Link = home;
        Assert.Equal((5, key), (HerokuSessionManager.HerokuId, Backend.PlayerKey));
    }

    [WorldFact]
    public void A_server_with_another_certificate_gets_no_word()
    {
        using var host = new OtherComputer();
        using var guest = host.Invite(invitation => invitation with { ServerFingerprint = new('0', 64) });
        Backend.Link = guest;
        string? heard = null;
        // The callback joins the success flag and the body, so "False " means a failure with
        // nothing after the space.
        NetTransporter.SendData("create_player", "{}", (_, ok, body) => heard = $"{ok} {body}");
        UntilHeard(() => heard is not null);
        Assert.Equal("False ", heard);
    }

    /// <summary>The other computer.</summary>
    sealed class OtherComputer : IDisposable
    {
        readonly string m_strFolder = Directory.CreateTempSubdirectory("kroxy-host-").FullName;
        readonly GameServer m_pServer;

        public OtherComputer()
        {
            var options = new ServerOptions(m_strFolder)
            {
                Listen = TestServer.FreeDoor(), Clock = Time.Device, Complain = Log.Error,
            };
            // The start runs on the thread pool because the constructor blocks on it;
            // continuations bound to the caller's context could otherwise wait for each other.
            m_pServer = Task.Run(() => GameServer.TryStartAsync(options)).Result!;
        }

        /// <summary>
        /// Copies the invitation under the name that a Deployment is read from, so the guest folder
        /// takes on the host's keys. Each call overwrites the file in the same folder, and forge
        /// changes the copy while the host's own invitation stays as it is.
        /// </summary>
        public ServiceLink Invite(Func<Deployment, Deployment>? forge = null)
        {
            string there = Directory.CreateDirectory(Path.Combine(m_strFolder, "guest")).FullName;
            File.Copy(Path.Combine(m_strFolder, "invitation.json"), Path.Combine(there, Deployment.FileName), overwrite: true);
            if (forge is not null) forge(Deployment.Open(there)).SaveAs(Path.Combine(there, Deployment.FileName));
            return new(new(there));
        }

        public void TurnOff() => Task.Run(() => m_pServer.DisposeAsync().AsTask()).Wait();

        /// <summary>
        /// A test may have called TurnOff already, so the server has to accept being disposed
        /// twice. It stops before its folder is deleted.
        /// </summary>
        public void Dispose()
        {
            TurnOff();
            Directory.Delete(m_strFolder, recursive: true);
        }
    }
}
