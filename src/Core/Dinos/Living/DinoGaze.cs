/*
 * DinoPosture calls Follow in each LateTick, which aims at a cage-mate and eases the head there
 * from the turn kept since the last call.
 */
namespace Kroxy.Dinos;

/// <summary>Turns a dinosaur's head after the cage-mate it watches, or after any that the player carries past its nose.</summary>
sealed class DinoGaze(KroxyParkCageDino dino)
{
    const float Range = 24, DegreesPerSecond = 150;

    float m_fTurn;

    public void Follow(KroxyParkCageDino? watched)
    {
        var way = (watched ?? CarriedPast()) is { } other ? other.Figure.GripPosition - dino.Figure.GripPosition : default;
        // Without a target the way is zero, and the added 0.5 makes that an angle of 0: the head
        // levels again.
        float wanted = Math.Clamp(Maths.SignedAngle(Vector2.UnitX, new(MathF.Abs(way.X) + 0.5f, way.Y)), -Range, Range);
        if (wanted == m_fTurn) return;
        m_fTurn = Maths.MoveTowards(m_fTurn, wanted, DegreesPerSecond * Time.Delta);
        // Negated because the unmirrored figure faces left.
        dino.Figure._Puppet.TurnPart("head", -m_fTurn);
    }

    KroxyParkCageDino? CarriedPast()
    {
        if (!dino._Animator.IsAtEase) return null;
        bool looksRight = dino.LookDirection == KroxyParkCageDino.ELookDir.RIGHT;
        // Both comparisons agree only for a mate on the side it faces.
        foreach (var mate in dino.Cage.Residents.Active)
            if (mate != dino && mate.IsInPlay && mate.Position.X > dino.Position.X == looksRight) return mate;
        return null;
    }
}
