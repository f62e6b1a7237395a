/*
 * Fills the player's side of the battle panel once all network players are ready, and refreshes
 * the crown count when a newly won crown has landed. In a tournament it also shows the crowns of
 * the run at that moment and takes them away on a win or a loss.
 */
namespace Kroxy.ArenaOnline;

/// <summary>The player's own, with the crowns of the run in a tournament.</summary>
public sealed class ArenaNetworkBattlePanelUI_Player : ArenaNetworkBattlePanelUI
{
    public ArenaNetworkManager _Arena = null!;
    public CurrencyVariable _XPNo = null!;
    public ObjectInOutGroup _CrownsInOut = null!;
    public ArenaNetworkDlgSummaryTournamentProgress _Crowns = null!;

    /// <summary>Where on the screen a crown that has just been won flies to.</summary>
    public Vector3Variable _PlayerCrownPosition = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        AlertMultiplayerEmoticons.EventPlayEmoticon.Listen(this, EvPlayEmoticon);
        ArenaNetworkManager.EventAllNetworkPlayersReadyForBattle.Listen(this, _ => Describe());
        // Read once, at creation: the battle type must be set before this panel exists, or the
        // listeners below are missing for the whole battle.
        if (!QelNetworkManager.IsTournamentBattle) return;
        ArenaNetworkManager.EventAllNetworkPlayersReadyForBattle.Listen(this, _ => ShowRun());
        ArenaNetworkManager.EventPlayerWon.Listen(this, _ => _CrownsInOut.StartTransitionOut());
        ArenaNetworkManager.EventPlayerLost.Listen(this, _ => _CrownsInOut.StartTransitionOut());
        // Measured when the summary has finished showing, and before its crown flies:
        // DialogTournamentSummary reads this variable as the target of the flight.
        DialogTournamentSummary.EventEndShowing.Listen(this,
            () => _PlayerCrownPosition.Value = Screen.PointOf(_PlayerCrownsRoot));
        DialogTournamentSummary.EventPlayerCrownEndFlying.Listen(this,
            () => SetPlayerNumCrowns(SaveGame.File.NumTournamentWins));
    }

    void Describe()
    {
        SetPlayerName(HerokuSessionManager.UserName, _XPNo.RealValue, _FlagsManager.GetFlag(Device.Region));
        SetBattleValue(_Arena.PlayerBattleValueCurrent);
        SetPlayerNumCrowns(SaveGame.File.NumTournamentWins);
        SetPlayerNumTotems(SaveGame.File.GetTotalNumTotems());
    }

    void ShowRun()
    {
        _Crowns.Init(_Arena.NumTournamentsBattlesWon);
        _CrownsInOut.StartTransitionIn();
    }
}
