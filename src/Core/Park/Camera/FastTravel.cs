/*
 * Takes the camera to a column, directly if near, behind a fade if far. To stores the goal and the
 * cell before it, then raises the event that the fade answers. The fader's two events read those
 * positions later, so RegisterStaticEvents must have run first.
 */
namespace Kroxy.Park;

/// <summary>The way to a far cell: set off, fade to black, jump, and glide in from the cell before it.</summary>
sealed class FastTravel(KroxyCameraPark camera)
{
    /// <summary>Up to so many columns the camera simply flies.</summary>
    const int NearColumns = 5;

    GridPoint m_vFastTravelSrcPos, m_vFastTravelDestPos;

    public static bool IsUnderway => KroxyParkFader.Underway == Journeys.FastTravel;

    public int Goal => m_vFastTravelDestPos.X;

    public void RegisterStaticEvents()
    {
        KroxyParkFader.EventJourneyCovered.Listen(camera, EvJourneyCovered);
        KroxyParkFader.EventFadeOutStart.Listen(camera, EvFadeOutStart);
    }

    public void To(int column)
    {
        int way = column - camera.DestParkPosition.X;
        m_vFastTravelDestPos = new(column);
        if (Math.Abs(way) <= NearColumns)
        {
            camera.MoveToParkCell(m_vFastTravelDestPos);
            return;
        }

        // From column 2 to 10, way is 8: the glide will start at 9, while the camera now sets off
        // to 3.
        m_vFastTravelSrcPos = m_vFastTravelDestPos.Beside(-Math.Sign(way));
        camera.MoveToParkCell(camera.DestParkPosition.Beside(Math.Sign(way)));
        KroxyCameraPark.EventFastTravelBegin.FastInvoke(camera);
    }

    void EvJourneyCovered(Journey journey)
    {
        if (journey == Journeys.FastTravel) camera.MoveToParkCellNow(m_vFastTravelDestPos);
    }

    void EvFadeOutStart(Journey journey)
    {
        if (journey != Journeys.FastTravel) return;
        // The factor is 1 when coming from the right and -1 from the left, which mirrors the
        // offset.
        var offset = camera._BackToGateOffsetToGate * (m_vFastTravelSrcPos.X - m_vFastTravelDestPos.X);
        camera.MoveToParkCellEasyIn(m_vFastTravelSrcPos, m_vFastTravelDestPos, offset, camera._MoveTimeToGate);
    }
}
