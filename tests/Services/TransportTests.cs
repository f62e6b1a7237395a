namespace Kroxy.Tests;

public sealed class TransportTests : OnlineTest
{
    readonly List<(bool Ok, string? Body)> m_vOutcomes = [];

    [WorldFact]
    public void RefusalsAndEmptyAnswersArriveOnceAndLeaveNoObject()
    {
        NetTransporter.SendDataLeague("getSeasonId", "{}", Note);
        var last = NetTransporter.SendDataConsole("get_support_file", """{"id":"Local"}""", Note);
        Assert.Empty(m_vOutcomes);
        Host.Step(5);
        Assert.Equal([(true, "fail"), (true, "")], m_vOutcomes);
        Assert.False(last.IsAlive);
    }

    [WorldFact]
    public void OfflineOneTransportFailsAtOnceAndTheOtherAFrameLater()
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
    public void RequestsRunToTheirEndWhenNobodyIsLeftToHearOfIt()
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
    public void ACallbackThatThrowsIsNotCalledAgain()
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
    public void ARequestThatIsDestroyedWhileTheServerIsSilentFails()
    {
        Boot();
        Server.Trial.Silent = true;
        NetTransporterNew.PostStatic("ExceptionLog", "{}", Note).Terminate();
        App.Step();
        Host.Step(2);
        Server.Trial.Silent = false;
        Assert.Equal([(false, null)], m_vOutcomes);
    }

    void Note(TNetTransporter transporter, bool ok, string? body) => m_vOutcomes.Add((ok, body));

    sealed class Receiver : Component
    {
        public bool Heard { get; private set; }

        public void Hear(TNetTransporter transporter, bool ok, string? body) => Heard = true;
    }
}
