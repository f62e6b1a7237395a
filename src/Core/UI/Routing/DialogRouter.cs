/*
 * Connects static events to routes when the singleton is created, and holds back the openings that
 * must wait. A Route calls AfterNextHide to queue an opening until a dialog has finished hiding,
 * or After to run it through the Delay routine. Routes with neither go straight to the
 * DialogManager.
 */
namespace Kroxy.UI;

/// <summary>
/// The map from events to the common dialogs, one row for each: who raises an event knows no dialog. Every room has a map of
/// its own beside this one.
/// </summary>
public sealed class DialogRouter : TSingleton<DialogRouter>
{
    /// <summary>
    /// Joined with +=, so several openings can wait at once; they run in the order they were
    /// queued.
    /// </summary>
    Action? m_pAfterNextHide;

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

    void RegisterCustomEvents()
    {
        ConnectCommonDialogs();
        ConnectTopPanel();
        ConnectSettings();
    }

    void ConnectCommonDialogs()
    {
        KroxyParkManager.EventCloudConflict.Listen(this, _ => DialogSaveCompare.Open());
        DialogManager.EventShowMentor.Listen(this, (id, subject) =>
            RouteTo.Mentor.Open<DialogMentor>(it => it.InitDialog(id, subject)));
        DialogManager.EventShowMentorArray.Listen(this, texts => RouteTo.Mentor.Open<DialogMentor>(it => it.InitDialog(texts)));
        DialogManager.EventShowOffline.Listen(this, RouteTo.Offline.Open);
        DialogManager.EventShowNoInternetConnection.Listen(this, RouteTo.NoInternetConnection.Open);
    }

    void ConnectTopPanel()
    {
        KroxyTopPanelSettings.EventPressed.Listen(this, RouteTo.Settings.Open);
        KroxyTopPanelPowerUp.EventPressed.Listen(this,
            badge => RouteTo.Info.Open<DialogInfo>(it => it.InitDialog(badge._PowerUpData._Type)));
    }

    void ConnectSettings()
    {
        DialogSettings.EventButtonChangeLanguagePressed.Listen(this, RouteTo.ChangeLanguage.Open);
        DialogSettings.EventButtonCreditsPressed.Listen(this, RouteTo.Credits.Open);
        DialogSettings.EventButtonPrivacyPressed.Listen(this, RouteTo.Privacy.Open);
        // A new name is confirmed before it is typed, a new age after: EnterAge hands the entered
        // age on to ConfirmChangeAge.
        DialogSettings.EventButtonChangeNamePressed.Listen(this, RouteTo.ConfirmChangeName.Open);
        DialogSettings.EventButtonChangeAgePressed.Listen(this, RouteTo.EnterAge.Open);
        DialogConfirmChangeName.EventButtonConfirmPressed.Listen(this,
            () => RouteTo.EnterName.Open<DialogEnterName>(it => it.InitDialog(changeName: true)));
        DialogEnterAge.EventEnterAgeCompleted.Listen(this,
            age => RouteTo.ConfirmChangeAge.Open<DialogConfirmChangeAge>(it => it.InitDialog(age)));
    }

    /// <summary>A player who is leaving has done with what would have come next.</summary>
    void EvDialogEndHiding(DialogManager manager, TDialog dialog)
    {
        // Emptied before the call, so an opening queued by one of these waits for the following
        // hide. It is emptied even while KroxyParkFader.Underway is set, which drops the openings.
        var waiting = m_pAfterNextHide;
        m_pAfterNextHide = null;
        if (KroxyParkFader.Underway is null) waiting?.Invoke();
    }

    IEnumerator<Wait> Delay(float seconds, bool holdInput, Action open)
    {
        // Input is given back before the dialog opens; with a null resource, using does nothing.
        using (holdInput ? KroxyGameInput.Hold(this) : null) yield return Wait.UnscaledSeconds(seconds);
        open();
    }
}
