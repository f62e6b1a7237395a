/*
 * Counts the merges under way, since they may overlap: each start shuts off input and darkens the
 * park, and only the completion that brings the count to zero undoes it. Every begin therefore
 * needs its completed event.
 */
namespace Kroxy.Park;

/// <summary>Dims the park and holds all input for as long as any merge runs.</summary>
sealed class MergeWatch(KroxyCameraPark camera)
{
    int m_nMerges;

    public void RegisterStaticEvents()
    {
        KroxyParkCell_Cage.EventMergingBegin.Listen(camera, EvMergingBegin);
        KroxyParkCell_Cage.EventMergingCompleted.Listen(camera, EvMergingCompleted);
        // Turns input back on only if a merge was cut short; otherwise the switch stays as it was.
        camera.WhenDestroyed(() => KroxyGameInput.IsActive |= m_nMerges > 0);   // the switch outlives the park
    }

    void EvMergingBegin(KroxyParkCell_Cage cage, KroxyParkCell_Cage.MergeData merge)
    {
        m_nMerges++;
        KroxyGameInput.IsActive = camera.Interactable = false;
        camera.BlackVisible = true;
        if (cage.ParkPosition != camera.DestParkPosition) camera.MoveToParkCell(cage.ParkPosition);
    }

    void EvMergingCompleted(KroxyParkCell_Cage cage, KroxyParkCell_Cage.MergeData merge)
    {
        if (--m_nMerges > 0) return;
        KroxyGameInput.IsActive = true;
        // A dialog still open keeps the camera held.
        camera.Interactable = DialogManager.singleton.NumOpenedDialogs == 0;
        camera.BlackVisible = false;
    }
}
