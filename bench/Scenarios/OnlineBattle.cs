namespace Kroxy.Bench;

/// <summary>The same against the computer in the online arena, with the players, their cards and their emoticons.</summary>
sealed class OnlineBattle : ArenaBattle
{
    protected override Place Arena => Place.Multiplayer;
    protected override ArenaManagerDinoData Strongest => ArenaNetworkManager.singleton.GetAllPlayerDinos()[0];

    protected override void Begin() =>
        QelNetworkManager.EventTimeOutSearchingForPlayers.FastInvoke(ArenaNetworkManager.singleton._Network);
}
