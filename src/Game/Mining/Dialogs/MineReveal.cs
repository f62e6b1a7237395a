namespace Kroxy.Mining;

/// <summary>Lets the pieces of a dialog pop up one after another, each with a sound of its own pitch.</summary>
public sealed class MineReveal : Component
{
    public AudioSource _Sfx = null!;
    public Vector2 _MinMaxButtonsPitch = new(1, 1.2f);
    public float _Seconds = 0.25f;

    /// <summary>Keeps their room, but neither shows them nor lets them be hit.</summary>
    public void Conceal(IEnumerable<SceneObject> pieces)
    {
        StopAllRoutines();
        foreach (var piece in pieces) piece.Transform.Scale = Vector2.Zero;
    }

    public void Pop(IEnumerable<SceneObject> pieces, float delay, float apart)
    {
        foreach (var (index, piece) in pieces.Index()) StartRoutine(Popping(piece.Transform, delay + index * apart));
    }

    IEnumerator<Wait> Popping(Transform piece, float delay)
    {
        yield return Wait.Seconds(delay);
        _Sfx.Pitch = Dice.Range(_MinMaxButtonsPitch.X, _MinMaxButtonsPitch.Y);
        _Sfx.Play();
        yield return Easing.Over(_Seconds, share => piece.Scale = new(Easing.Back.EaseOut(share, 1)));
    }
}
