/*
 * Answers events from the park, the top panel, the settings and the games by opening the dialog
 * that belongs to each, usually through a Route. OnCreated connects the whole table, in the
 * singleton alone. Beside the table stand two ways to put an opening off: AfterNextHide keeps it
 * until a dialog has finished hiding, and After waits out a number of seconds, with the player's
 * input off if asked. The input switch is shared with DialogBackdrop, so the holds are counted and
 * the last one to end turns it on again.
 */
namespace Kroxy.UI;

/// <summary>The game's map from events to dialogs, one row for each: a feature raises its event and knows no dialog.</summary>
public sealed class DialogRouter : TSingleton<DialogRouter>
{
    /// <summary>
    /// Null when nothing waits. Several openings can gather here, and the next dialog to finish
    /// hiding, whichever it is, releases them together in the order in which they were added.
    /// </summary>
    Action? m_pAfterNextHide;
    /// <summary>
    /// Delays now running that hold the input. Two of 1 and 0.5 seconds begun together take it
    /// through 1, 2, 1, 0, so the input returns after 1 second and not after 0.5.
    /// </summary>
    int m_nInputHolds;

    internal void AfterNextHide(Action open) => m_pAfterNextHide += open;

    internal void After(float seconds, bool holdInput, Action open) => StartRoutine(Delay(seconds, holdInput, open));

    protected override void OnCreated()
    {
        base.OnCreated();
        // A surplus instance must not listen, or one event would open its dialog twice.
        if (!IsSingleton) return;
        DialogManager.EventDialogEndHiding.Listen(this, EvDialogEndHiding);
        RegisterCustomEvents();
    }

    protected override void OnDestroyed()
    {
        // A delay cut short by the destruction does not reach its own release, which would leave
        // the player without input.
        if (m_nInputHolds > 0) KroxyGameInput.IsActive = true;
        base.OnDestroyed();
    }

    void RegisterCustomEvents()
    {
        ConnectCommonDialogs();
        ConnectTopPanel();
        ConnectSettings();
        ConnectParkAndGames();
        ConnectCages();
    }

    void ConnectCommonDialogs()
    {
        KroxyParkManager.EventCloudConflict.Listen(this, _ => DialogSaveCompare.Open());
        DialogManager.EventShowMentor.Listen(this, id => RouteTo.Mentor.Open<DialogMentor>(it => it.InitDialog(id)));
        DialogManager.EventShowMentorArray.Listen(this, texts => RouteTo.Mentor.Open<DialogMentor>(it => it.InitDialog(texts)));
        DialogManager.EventShowOffline.Listen(this, RouteTo.Offline.Open);
        DialogManager.EventShowNoInternetConnection.Listen(this, RouteTo.NoInternetConnection.Open);
        DialogInfo.EventButtonGoToShopPressed.Listen(this, RouteTo.Shop.Open);
        QelInAppGameSpecific.EventNoCoins.Listen(this, RouteTo.ShopForCoins.Open);
        QelInAppGameSpecific.EventNoGems.Listen(this, RouteTo.ShopForGems.Open);
    }

    void ConnectTopPanel()
    {
        KroxyTopPanelSettings.EventPressed.Listen(this, RouteTo.Settings.Open);
        KroxyTopPanelXp.EventPressed.Listen(this, RouteTo.Achievements.Open);
        KroxyTopPanelCoins.EventPressed.Listen(this, RouteTo.Shop.Open);
        KroxyTopPanelGems.EventPressed.Listen(this, RouteTo.Shop.Open);
        KroxyTopPanelGift.EventPressed.Listen(this, RouteTo.ParkGiftInfo.Open);
        KroxyTopPanelEvent.EventPressed.Listen(this, _ => RouteTo.ParkSpecialEvent.Open());
        KroxyTopPanelPowerUp.EventPressed.Listen(this,
            badge => RouteTo.Info.Open<DialogInfo>(it => it.InitDialog(badge._PowerUpData._Type)));
    }

    void ConnectSettings()
    {
        DialogSettings.EventButtonChangeLanguagePressed.Listen(this, RouteTo.ChangeLanguage.Open);
        DialogSettings.EventButtonCreditsPressed.Listen(this, RouteTo.Credits.Open);
        DialogSettings.EventButtonPrivacyPressed.Listen(this, RouteTo.Privacy.Open);
        DialogSettings.EventButtonChangeNamePressed.Listen(this, RouteTo.ConfirmChangeName.Open);
        DialogSettings.EventButtonChangeAgePressed.Listen(this, RouteTo.EnterAge.Open);
        // A name is confirmed first and typed afterwards, while an age is typed first and then
        // confirmed. TutorialsRoutes opens the same name dialog with changeName false.
        DialogConfirmChangeName.EventButtonConfirmPressed.Listen(this,
            () => RouteTo.EnterName.Open<DialogEnterName>(it => it.InitDialog(changeName: true)));
        DialogEnterAge.EventEnterAgeCompleted.Listen(this,
            age => RouteTo.ConfirmChangeAge.Open<DialogConfirmChangeAge>(it => it.InitDialog(age)));
    }

    void ConnectParkAndGames()
    {
        KroxyParkCageDino.EventInjuredPressed.Listen(this, _ => RouteTo.SpeedUpSaurvale.Open());
        KroxyParkGiftsManager.EventGiftCollected.Listen(this, _ => RouteTo.ParkGiftReward.Open());
        KroxyParkSpecialEventsManager.EventSpecialEventCompleted.Listen(this, _ => RouteTo.ParkSpecialEventCompleted.Open());
        ArenaManager.EventPlayerWon.Listen(this, _ => RouteTo.ArenaSummary.Open());
        ArenaManager.EventPlayerLost.Listen(this, _ => RouteTo.ArenaSummary.Open());
        CorrectDinoShadowManager.EventMinigameCompleted.Listen(this, RouteTo.MinigameShadowsCompleted.Open);
    }

    void ConnectCages()
    {
        KroxyParkCell_Cage.EventInfoBoardPressed.Listen(this, cage =>
            RouteTo.CageStats.Open<DialogCageStats>(it => it.InitDialog(cage)));
        KroxyParkCellObject_CageTotems.EventPressed.Listen(this, stand =>
            RouteTo.GoldTotems.Open<DialogGoldTotems>(it => it.InitDialog(stand)));
        // The card counts levels from 1 and InitDialog takes them from 0, so a card of level 1
        // passes 0.
        DinoBestiaryCard.EventPressed.Listen(this, card =>
            RouteTo.DinoCard.Open<DialogDinoCard>(it => it.InitDialog(card.DinoData, card.Level - 1)));
    }

    void EvDialogEndHiding(DialogManager manager, TDialog dialog)
    {
        // Emptied before the call: an opening that queues another one then leaves it for the next
        // hide, where a reset afterwards would lose it.
        var waiting = m_pAfterNextHide;
        m_pAfterNextHide = null;
        waiting?.Invoke();
    }

    IEnumerator<Wait> Delay(float seconds, bool holdInput, Action open)
    {
        if (holdInput && ++m_nInputHolds == 1) KroxyGameInput.IsActive = false;
        yield return Wait.UnscaledSeconds(seconds);
        // The release comes before open(), because a dialog's backdrop may turn the input off for
        // its fade-in, and turning it on afterwards would undo that.
        if (holdInput && --m_nInputHolds == 0) KroxyGameInput.IsActive = true;
        open();
    }
}
