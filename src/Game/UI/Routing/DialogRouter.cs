namespace Kroxy.UI;

/// <summary>The game's map from events to dialogs, one row for each: a feature raises its event and knows no dialog.</summary>
public sealed class DialogRouter : TSingleton<DialogRouter>
{
    Action? m_pAfterNextHide;
    int m_nInputHolds;

    internal void AfterNextHide(Action open) => m_pAfterNextHide += open;

    internal void After(float seconds, bool holdInput, Action open) => StartRoutine(Delay(seconds, holdInput, open));

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsSingleton) return;
        DialogManager.EventDialogEndHiding.Listen(this, EvDialogEndHiding);
        RegisterCustomEvents();
    }

    protected override void OnDestroyed()
    {
        if (m_nInputHolds > 0) KroxyGameInput.IsActive = true;
        base.OnDestroyed();
    }

    void RegisterCustomEvents()
    {
        ConnectCommonDialogs();
        ConnectTopPanel();
    }

    void ConnectCommonDialogs()
    {
        KroxyParkManager.EventCloudConflict.Listen(this, _ => DialogSaveCompare.Open());
        DialogManager.EventShowMentor.Listen(this, id => RouteTo.Mentor.Open<DialogMentor>(it => it.InitDialog(id)));
        DialogManager.EventShowMentorArray.Listen(this, texts => RouteTo.Mentor.Open<DialogMentor>(it => it.InitDialog(texts)));
    }

    void ConnectTopPanel()
    {
        KroxyTopPanelSettings.EventPressed.Listen(this, RouteTo.Settings.Open);
        KroxyTopPanelXp.EventPressed.Listen(this, RouteTo.Achievements.Open);
        KroxyTopPanelCoins.EventPressed.Listen(this, RouteTo.Shop.Open);
        KroxyTopPanelGems.EventPressed.Listen(this, RouteTo.Shop.Open);
    }

    void EvDialogEndHiding(DialogManager manager, TDialog dialog)
    {
        var waiting = m_pAfterNextHide;
        m_pAfterNextHide = null;
        waiting?.Invoke();
    }

    IEnumerator<Wait> Delay(float seconds, bool holdInput, Action open)
    {
        if (holdInput && ++m_nInputHolds == 1) KroxyGameInput.IsActive = false;
        yield return Wait.UnscaledSeconds(seconds);
        if (holdInput && --m_nInputHolds == 0) KroxyGameInput.IsActive = true;
        open();
    }
}
