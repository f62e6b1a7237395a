namespace Kroxy.Dinos;

/// <summary>A dinosaur's way out of its box: it grows from nothing while it flies to its landing place.</summary>
sealed class DinoTumble : Component
{
    public void Begin(KroxyParkCageDino dino, Vector2 landing) => StartRoutine(RoutineOutOfBox(dino, landing));

    /// <summary>The cage may fall asleep halfway; nobody stays small for that.</summary>
    protected override void OnHidden() => Transform.Scale = Vector2.One;

    static IEnumerator<Wait> RoutineOutOfBox(KroxyParkCageDino dino, Vector2 landing)
    {
        var (start, seconds) = (dino.LocalPosition, dino._CommonSettings._OutOfBoxAnimTime);
        dino.LocalScale = Vector2.Zero;
        yield return Wait.Seconds(KroxyParkCellObject_CageDinoBox.SecondsToBurst);
        for (float progress = 0; progress < 1; progress += Time.Delta / seconds)
        {
            dino.LocalScale = new(progress);
            if (dino.FSM.State is FSMDinoStateFirstDay)
                dino.LocalPosition = Vector2.Lerp(start, landing, Curve.EaseOut.Evaluate(progress));
            yield return Wait.NextFrame;
        }
        dino.LocalScale = Vector2.One;
    }
}
