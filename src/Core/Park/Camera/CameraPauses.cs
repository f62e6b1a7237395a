namespace Kroxy.Park;

/// <summary>
/// The park takes no taps for as long as any dialog is open or any merge runs. A merge also dims it and holds all input.
/// </summary>
sealed class CameraPauses(KroxyCameraPark camera)
{
    int m_nMerges;
    IDisposable? m_pInputHold;

    public void RegisterStaticEvents()
    {
        DialogManager.EventDialogStartShowing.Listen(camera, (_, _) => camera.Interactable = false);
        DialogManager.EventDialogEndHiding.Listen(camera, (_, _) => Review());
        KroxyParkManager.EventParkEnabled.Listen(camera, _ => Review());
        KroxyParkCell_Cage.EventMergingBegin.Listen(camera, EvMergingBegin);
        KroxyParkCell_Cage.EventMergingCompleted.Listen(camera, EvMergingCompleted);
        Review();
    }

    void Review() => camera.Interactable = camera.IsShown && m_nMerges == 0 && DialogManager.singleton.NumOpenedDialogs == 0;

    void EvMergingBegin(KroxyParkCell_Cage cage, KroxyParkCell_Cage.MergeData merge)
    {
        if (++m_nMerges == 1) m_pInputHold = KroxyGameInput.Hold(camera);
        camera.Interactable = false;
        camera.BlackVisible = true;
        camera.TurnTo(cage);
    }

    void EvMergingCompleted(KroxyParkCell_Cage cage, KroxyParkCell_Cage.MergeData merge)
    {
        if (--m_nMerges > 0) return;
        m_pInputHold?.Dispose();
        camera.BlackVisible = false;
        Review();
    }
}
