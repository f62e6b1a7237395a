namespace Kroxy.Content;

/// <summary>Comes down on its threads like a piece of a paper theatre, and bounces a little when they run out.</summary>
public sealed class TitleDescent : Component
{
    static readonly Curve Drop = Curve.Through((0, 1), (0.45f, -0.06f), (0.68f, 0.025f), (0.86f, -0.008f), (1, 0));

    public float _Height, _Seconds = 1;

    protected override void OnShown() => StartRoutine(Lower(Transform.AnchoredPosition));

    IEnumerator<Wait> Lower(Vector2 place)
    {
        for (float time = 0; time < _Seconds; time += Time.UnscaledDelta)
        {
            Transform.AnchoredPosition = place + new Vector2(0, _Height * Drop.Evaluate(time / _Seconds));
            yield return Wait.NextFrame;
        }
        Transform.AnchoredPosition = place;
    }
}
