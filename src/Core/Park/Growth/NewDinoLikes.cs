namespace Kroxy.Park;

/// <summary>A new dinosaur raises the likes at once; a moment later its hearts fly, and bring the counter up to date.</summary>
sealed class NewDinoLikes(KroxyParkManager park)
{
    const float SecondsBeforeHearts = 2.3f;

    Vector2 m_vNewDinoEmitLikesPosition;
    Routine? m_enumDelayEmitLikes;

    // Counted apart from the counter's lag, which also holds the hearts that are in the air already.
    int m_nUnshownLikes;

    CurrencyVariable Likes => park._LikesNo;

    public void RegisterStaticEvents()
    {
        KroxyParkCell_Cage.EventNewDinoInCage.Listen(park, EvNewDinoInCage);
        KroxyParkFader.EventTransitionOutCompleted.Listen(park, _ => EmitLikes());
        KroxyParkManager.EventParkDisabled.Listen(park, _ => Settle());
        park.WhenDestroyed(Settle);
    }

    void EvNewDinoInCage(KroxyParkCell_Cage cage, KroxyParkCageDino dino)
    {
        // The first dinosaur out of a box brings the likes of all; the others must not call off its hearts.
        if (park.GetDeltaLikes() is not (> 0 and var delta)) return;
        Settle();
        (m_vNewDinoEmitLikesPosition, m_nUnshownLikes) = (dino.Transform.Position, delta);
        Likes.Add(delta, 0);
        EmitLikes();
    }

    void EmitLikes()
    {
        if (m_nUnshownLikes > 0 && park.IsParkEnabled) m_enumDelayEmitLikes ??= park.StartRoutine(DelayEmitLikes());
    }

    IEnumerator<Wait> DelayEmitLikes()
    {
        yield return Wait.Seconds(SecondsBeforeHearts);
        if (park.MainCamera.View.Contains(m_vNewDinoEmitLikesPosition) && TakeUnshownLikes() is > 0 and var likes)
            Likes.Fly(likes, park.ParkToScreenPoint(m_vNewDinoEmitLikesPosition), behindDialogs: true);
        Settle();
    }

    /// <summary>Lets the counter simply jump, as nobody is looking.</summary>
    void Settle()
    {
        m_enumDelayEmitLikes?.Stop();
        m_enumDelayEmitLikes = null;
        Likes.Add(0, TakeUnshownLikes());
    }

    int TakeUnshownLikes()
    {
        int likes = Math.Clamp(Likes.RealValue - Likes.CounterValue, 0, m_nUnshownLikes);
        m_nUnshownLikes = 0;
        return likes;
    }
}
