namespace Kroxy.Tests.Services;

/// <summary>Every request ends exactly once, whatever happens to it.</summary>
public sealed class TransportTests : OnlineTest
{
    readonly List<(bool Ok, string? Body)> m_vOutcomes = [];

    [WorldFact]
    public void Refusals_and_empty_answers_arrive_once_and_leave_no_object()
    {
        Server.BePlayer();
        NetTransporter.SendDataLeague("getSeasonId", "{}", Note);
        var last = NetTransporter.SendDataConsole("get_support_file", $$"""{"id":"{{HerokuSessionManager.DinoId}}"}""", Note);
        Assert.Empty(m_vOutcomes);
        Host.Step(5);
        Assert.Equal([(true, "fail"), (true, "")], m_vOutcomes);
        Assert.False(last.IsAlive);
    }

    [WorldFact]
    public void Offline_one_transport_fails_at_once_and_the_other_a_frame_later()
    {
        Server.Stop();
        NetTransporter.SendData("create_player", "{}", Note);
        Assert.Empty(m_vOutcomes);
        NetTransporterNew.PostStatic("ExceptionLog", "{}", Note);
        Assert.Single(m_vOutcomes);
        Host.Step(5);
        Assert.Equal([(false, TNetTransporter.NotReachable), (false, TNetTransporter.NotReachable)], m_vOutcomes);
    }

    [WorldFact]
    public void Requests_run_to_their_end_when_nobody_is_left_to_hear_of_it()
    {
        Boot();
        var caller = new SceneObject("Caller");
        var container = new NetTransporterContainer();
        var receiver = caller.Add<Receiver>();
        NetTransporter.SendData("create_player", "{}", receiver.Hear);
        NetTransporterNew.PostCloud("create_player", "{}", caller, Note);
        container.Add(NetTransporter.SendData("create_player", "{}", Note));
        caller.Destroy();
        container.OnDestroyed();
        Host.Step(5);
        Assert.False(receiver.Heard);
        Assert.Empty(m_vOutcomes);
        Assert.Equal(3, Server.Database.Number("SELECT count(*) FROM players"));
    }

    [WorldFact]
    public void A_callback_that_throws_is_not_called_again()
    {
        Boot();
        NetTransporterNew.PostStaticCloud("create_player", "{}", (transporter, ok, body) =>
        {
            Note(transporter, ok, body);
            throw new InvalidOperationException("slip");
        });
        Host.Step(5);
        Assert.Equal([(true, """{"uid":1}""")], m_vOutcomes);
        ExpectError("Transport error: slip");
    }

    [WorldFact]
    public void A_request_that_is_destroyed_while_the_server_is_silent_fails()
    {
        Boot();
        Server.Trial.Silent = true;
        NetTransporterNew.PostStatic("ExceptionLog", "{}", Note).Terminate();
        App.Step();
        Host.Step(2);
        Server.Trial.Silent = false;
        Assert.Equal([(false, null)], m_vOutcomes);
    }

    [WorldFact]
    public void The_makers_probe_keeps_its_picture()
    {
        var display = new SceneObject("Display").Add(new SpriteRenderer { Sprite = Sprite.White });
        var probe = new SceneObject("Probe").Add(new TestNetTransporter { _Display = display });
        Host.Step(5);
        Assert.True(!probe.IsAlive && display.Sprite is not null);
    }

    void Note(TNetTransporter transporter, bool ok, string? body) => m_vOutcomes.Add((ok, body));

    sealed class Receiver : Component
    {
        public bool Heard { get; private set; }

        public void Hear(TNetTransporter transporter, bool ok, string? body) => Heard = true;
    }
}
