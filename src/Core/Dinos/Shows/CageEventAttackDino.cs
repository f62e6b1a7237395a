/*
 * Picks two dinosaurs of similar level and sends them at each other. On focus, a roll of the dice
 * and CanStartEvent come first, and that looks at levels and fitness only. ProcessEvent then also
 * checks distance and angle, so it may still end without a fight.
 */
namespace Kroxy.Dinos;

/// <summary>When the player comes by, two well-matched dinosaurs that stand side by side may butt heads.</summary>
public sealed class CageEventAttackDino : CageEventHandlerSO
{
    /// <summary>Degrees between the line that joins the two and the horizontal.</summary>
    public float _MaxAngleToAttack = 30;

    /// <summary>The run-up between their bodies.</summary>
    public float _MinDistance = 1;

    public int _MaxDinosLevelDelta = 1;
    public float _EventProbOnFocus = 0.3f;

    public override void CellOnGotFocus(KroxyParkCell_Cage cage)
    {
        if (Dice.Chance(_EventProbOnFocus) && CanStartEvent(cage)) ProcessEvent(cage);
    }

    public override bool CanStartEvent(KroxyParkCell_Cage cage) => Matches(cage).Any();

    public override void ProcessEvent(KroxyParkCell_Cage cage)
    {
        // Without a match this yields a pair of nulls, which the next line catches through first
        // before it touches second.
        var (first, second) = Matches(cage).FirstOrDefault(pair => CheckDistanceAndAngle(pair.First, pair.Second));
        if (first?._StateCageEventOnFocus is null || second._StateCageEventOnFocus is null) return;
        // Each part moves only the first of its array, so the pair is passed both ways round.
        first._StateCageEventOnFocus.ProcessEvent([first, second]);
        second._StateCageEventOnFocus.ProcessEvent([second, first]);
    }

    public bool CheckDistanceAndAngle(KroxyParkCageDino first, KroxyParkCageDino second)
    {
        // Without signs the angle lies between 0 and 90, whichever stands left or higher. A way of
        // (3, 1) is about 18 degrees and passes at 30; (3, 2) is about 34 and fails.
        var way = Vector2.Abs(second.Position - first.Position);
        return way.Length() >= (first.SpriteBounds.Width + second.SpriteBounds.Width) / 2 + _MinDistance
            && Maths.SignedAngle(Vector2.UnitX, way) <= _MaxAngleToAttack;
    }

    IEnumerable<(KroxyParkCageDino First, KroxyParkCageDino Second)> Matches(KroxyParkCell_Cage cage)
    {
        var fit = cage.GetAllActiveDinos().FindAll(dino => dino is { IsInjured: false, IsInPlay: false });
        for (int i = 0; i < fit.Count; i++)
            for (int j = i + 1; j < fit.Count; j++)
                if (Math.Abs(fit[i].Level - fit[j].Level) <= _MaxDinosLevelDelta) yield return (fit[i], fit[j]);
    }
}
