namespace Kroxy.UI;

/// <summary>Follows the player around the game and tells the music what to do. Places not named here leave it as it is.</summary>
sealed class MusicCues(MusicManager music)
{
    public void Subscribe()
    {
        KroxyDigSiteSelector_LocationNormal.EventPressed += EvButtonDigSiteNormalPressed;
        KroxyDigSiteSelector_LocationSpecial.EventPressed += EvButtonDigSiteSpecialPressed;
        DialogDungeonSummary.EventBtnBackToSaurvalePressed += EvBtnGoToParkPressed;
        DialogDungeonPause.EventBtnBackToSaurvalePressed += EvBtnGoToParkPressed;
        DialogDigSiteExit.EventButtonReturnToParkPressed += EvBtnGoToParkPressed;
        DialogSelectBattleArena.EventButtonGoToBattleArenaPressed += EvBtnGoToBattleArenaPressed;
        ArenaButtonStartBattle.EventButtonPressed += EvArenaStartBattlePressed;
        ArenaNetworkButtonStartBattle.EventButtonPressed += EvArenaStartBattlePressed;
        ArenaManager.EventPlayerWon += EvBattleCompleted;
        ArenaManager.EventPlayerLost += EvBattleCompleted;
        ArenaManager.EventReturnToParkPressed += EvBtnGoToParkPressed;
        ArenaNetworkManager.EventPlayerWon += EvBattleCompleted;
        ArenaNetworkManager.EventPlayerLost += EvBattleCompleted;
        ArenaNetworkManager.EventReturnToParkPressed += EvBtnGoToParkPressed;
        DialogMultiplayerMatchMaker.EventButtonClosePressed += EvBattleCancelled;
        HerokuSessionManager.EventRestartRequested += music.EvRestartRequested;
        KroxyParkCellObject_Lottery.EventButtonPressed += EvBtnGoToLotteryPressed;
        LotteryButtonBackToPark.EventButtonPressed += EvBtnBackFromLotteryPressed;
        KroxyParkCellObject_ArenaMultiplayer.EventPressed += EvBtnGoToBattleArenaPressed;
        KroxyParkFader.EventFadeInFromParkToMinigameCorrectDinoShadowCompleted += EvShadowQuizEntered;
        KroxyParkFader.EventFadeInFromMinigameCorrectDinoShadowToParkCompleted += EvShadowQuizLeft;
        LoginWithFB.EventPlayPressed += music.FadeOut;
        Loader.EventLoaderCompleted += EvLoaderCompleted;
        KroxyParkCell_RaveParty.EventStartParty += EvRaveCellStartParty;
    }

    public void Unsubscribe()
    {
        KroxyDigSiteSelector_LocationNormal.EventPressed -= EvButtonDigSiteNormalPressed;
        KroxyDigSiteSelector_LocationSpecial.EventPressed -= EvButtonDigSiteSpecialPressed;
        DialogDungeonSummary.EventBtnBackToSaurvalePressed -= EvBtnGoToParkPressed;
        DialogDungeonPause.EventBtnBackToSaurvalePressed -= EvBtnGoToParkPressed;
        DialogDigSiteExit.EventButtonReturnToParkPressed -= EvBtnGoToParkPressed;
        DialogSelectBattleArena.EventButtonGoToBattleArenaPressed -= EvBtnGoToBattleArenaPressed;
        ArenaButtonStartBattle.EventButtonPressed -= EvArenaStartBattlePressed;
        ArenaNetworkButtonStartBattle.EventButtonPressed -= EvArenaStartBattlePressed;
        ArenaManager.EventPlayerWon -= EvBattleCompleted;
        ArenaManager.EventPlayerLost -= EvBattleCompleted;
        ArenaManager.EventReturnToParkPressed -= EvBtnGoToParkPressed;
        ArenaNetworkManager.EventPlayerWon -= EvBattleCompleted;
        ArenaNetworkManager.EventPlayerLost -= EvBattleCompleted;
        ArenaNetworkManager.EventReturnToParkPressed -= EvBtnGoToParkPressed;
        DialogMultiplayerMatchMaker.EventButtonClosePressed -= EvBattleCancelled;
        HerokuSessionManager.EventRestartRequested -= music.EvRestartRequested;
        KroxyParkCellObject_Lottery.EventButtonPressed -= EvBtnGoToLotteryPressed;
        LotteryButtonBackToPark.EventButtonPressed -= EvBtnBackFromLotteryPressed;
        KroxyParkCellObject_ArenaMultiplayer.EventPressed -= EvBtnGoToBattleArenaPressed;
        KroxyParkFader.EventFadeInFromParkToMinigameCorrectDinoShadowCompleted -= EvShadowQuizEntered;
        KroxyParkFader.EventFadeInFromMinigameCorrectDinoShadowToParkCompleted -= EvShadowQuizLeft;
        LoginWithFB.EventPlayPressed -= music.FadeOut;
        Loader.EventLoaderCompleted -= EvLoaderCompleted;
        KroxyParkCell_RaveParty.EventStartParty -= EvRaveCellStartParty;
        KroxyParkCell_RaveParty.EventStopParty -= EvRaveCellStopParty;
    }

    void EvButtonDigSiteNormalPressed(KroxyDigSiteSelector_LocationNormal location) => music.SwitchTo(music._MusicDiggingPath);
    void EvButtonDigSiteSpecialPressed(KroxyDigSiteSelector_LocationSpecial location) => music.SwitchTo(music._MusicMinePath);
    void EvBtnGoToParkPressed() => music.SwitchTo(music._MusicParkPath);
    void EvBtnGoToParkPressed(bool fromDialogSummary) => music.SwitchTo(music._MusicParkPath);
    void EvBtnGoToBattleArenaPressed() => music.SwitchTo(music._MusicArenaPreparationPath);
    void EvArenaStartBattlePressed() => music.SwitchTo(music._MusicArenaBattlePath);
    void EvBattleCompleted(Component arena) => music.SwitchTo(music._MusicArenaPreparationPath);
    void EvBattleCancelled() => music.SwitchTo(music._MusicArenaPreparationPath);
    void EvBtnGoToLotteryPressed(KroxyParkCellObject_Lottery wheel) => music.FadeOut();
    void EvBtnBackFromLotteryPressed() => music.PlayAudioClip(music._MusicParkPath);
    void EvShadowQuizEntered(KroxyParkFader fader) => music.FadeOut();
    void EvShadowQuizLeft(KroxyParkFader fader) => music.FadeIn();
    void EvRaveCellStopParty(KroxyParkCell_RaveParty cell, bool ranToItsEnd) => music.FadeIn();

    void EvRaveCellStartParty(KroxyParkCell_RaveParty cell)
    {
        KroxyParkCell_RaveParty.EventStopParty += EvRaveCellStopParty;
        music.FadeOut();
    }

    void EvLoaderCompleted()
    {
        music.UpdateMuteMusic();
        music.PlayAudioClip(music._MusicParkPath);
    }
}
