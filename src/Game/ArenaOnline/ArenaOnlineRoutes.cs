/*
 * Connects the events of the online arena to the dialogs, journeys, music and top panel that
 * answer them. OnCreated registers the listeners of the house in the park, then through
 * ConnectBattle those of the battle. A press on the start button changes music and panel, and once
 * the button has gone the search opens. A cancelled search ends in ClearStage, a finished battle
 * in EvBattleOver, and these take the change back, wholly or in part.
 */
namespace Kroxy.ArenaOnline;

/// <summary>The dialogs of battles against other players, and the events that open them.</summary>
public sealed class ArenaOnlineRoutes : Component
{
    public static readonly Route MultiplayerLocked = new("DialogMultiplayerLocked");
    public static readonly Route MultiplayerMatchMaker = new("DialogMultiplayerMatchMaker");
    public static readonly Route MultiplayerSummary = new("DialogMultiplayerSummary") { Delay = 1 };

    protected override void OnCreated()
    {
        KroxyParkCellObject_ArenaMultiplayer.EventPressed.Listen(this,
            ticket => StartRoutine(KroxyParkFader.GoAfterDialogs(this, Place.Multiplayer, luggage: ticket)));
        KroxyParkFader.EventJourneyBegan.Listen(this, QelNetworkManager.EvJourneyBegan);
        KroxyParkCellObject_ArenaMultiplayer.EventPressedLocked.Listen(this, () => Refuse(it => it.InitDialogLocked()));
        KroxyParkCellObject_ArenaMultiplayer.EventPressedNeedUpdate.Listen(this, AskForUpdate);
        KroxyParkCellObject_ArenaMultiplayer.EventPressedUnderMaintnance.Listen(this, ShowMaintenance);
        KroxyParkCellObject_ArenaMultiplayer.EventButtonRankingsressed.Listen(this, LeagueRoutes.ArenaRankings.Open);
        KroxyParkCellObject_ArenaMultiplayer.EventButtonEmoticonsPressed.Listen(this,
            () => ArenaRoutes.EmoticonsSelector.Open<DialogEmoticonsSelector>(it => it.InitDialog()));

        ConnectBattle();
    }

    public static void AskForUpdate() => Refuse(it => it.InitDialogNeedUpdate());
    public static void ShowMaintenance() => Refuse(it => it.InitDialogUnderMaintenance());

    static void Refuse(Action<DialogMultiplayerLocked> reason) => MultiplayerLocked.Open(reason);

    void ConnectBattle()
    {
        // Only a friendly battle passes on the friend's power limit; any other passes 0.
        ArenaNetworkDinosSelector.EventSlotPressed.Listen(this, (place, arena) =>
            ArenaRoutes.DinoSelector.Open<DialogDinoSelector>(it => it.InitDialogForArena(
                place, arena.GetAllPlayerDinos(), arena.GetAllSelectedPlayerDinos(),
                maxPower: QelNetworkManager.IsFriendlyBattle ? QelNetworkManager.RemoteFriendMaxPower : 0)));
        ArenaNetworkBattleCardsSelector.EventSlotPressed.Listen(this, (slot, _, card) =>
            ArenaRoutes.SelectorBattleCards.Open<DialogSelectorBattleCards>(
                it => it.InitDialog(slot, card, QelNetworkManager.BattleType)));
        ArenaNetworkButtonStartBattle.EventButtonEndHiding.Listen(this,
            () => MultiplayerMatchMaker.Open<DialogMultiplayerMatchMaker>(it => it.InitDialog()));
        // This comes before the button has gone, so music and panel change ahead of the search
        // dialog.
        ArenaNetworkButtonStartBattle.EventButtonPressed.Listen(this, () =>
        {
            MusicCues.BeginFight();
            TopPanelCues.SendAway();
        });
        DialogMultiplayerMatchMaker.EventButtonClosePressed.Listen(this, ClearStage);
        ArenaNetworkManager.EventPlayerWon.Listen(this, arena => EvBattleOver(arena, won: true));
        ArenaNetworkManager.EventPlayerLost.Listen(this, arena => EvBattleOver(arena, won: false));
        // After a tournament win with battles left, EvBattleOver leaves the panel away, and this
        // brings it back.
        ArenaNetworkManager.EventBtnFightAgainPressed.Listen(this, TopPanelCues.CallBack);
        ArenaNetworkManager.EventLeagueChanged.Listen(this, arena =>
        {
            // Both ratings are read now, so the dialog shows this change however late it is set
            // up.
            var (before, now) = (arena.PrevEloRating, arena.CurrentEloRating);
            LeagueRoutes.MultiplayerLeague.Open<DialogMultiplayerLeague>(it => it.InitDialog(before, now));
        });
        KroxyParkFader.EventJourneyOpened.Listen(this, EvArrived);
    }

    /// <summary>Whoever set out to meet a friend and has not got there does not keep the friend waiting.</summary>
    static void EvArrived(Journey journey)
    {
        // Every arrival comes through here, so the state is tested too: without a connection there
        // is nothing to end.
        if (journey.To != Place.Multiplayer && HerokuFriends.State != HerokuFriends.ArenaState.Disconnected)
            HerokuSessionManager.DisconnectArena();
    }

    /// <summary>The fight is over, or off.</summary>
    static void ClearStage()
    {
        MusicCues.EndFight();
        TopPanelCues.CallBack();
    }

    /// <summary>A tournament has a result of its own, and the purse comes back only as the next battle is prepared.</summary>
    static void EvBattleOver(ArenaNetworkManager arena, bool won)
    {
        // Winning the second of three tournament battles, say, ends only the music; a defeat or
        // the final win clears everything. IsTournamentCompleted therefore has to be set before
        // the event fires.
        if (won && QelNetworkManager.IsTournamentBattle && !arena.IsTournamentCompleted) MusicCues.EndFight();
        else ClearStage();
        if (QelNetworkManager.IsTournamentBattle) return;
        // Built here and not inside the action, because the route has a delay in which the
        // manager's values could change.
        var result = OnlineResult.Of(arena, won);
        MultiplayerSummary.Open<DialogMultiplayerSummary>(it => it.InitDialog(result));
    }
}
