namespace Kroxy.Park;

/// <summary>
/// Spare: the game uses <see cref="Sway"/>, <see cref="Bob"/> and their like. Keeps a piece of scenery from moving like
/// clockwork: its clip starts, and repeats, after random pauses.
/// </summary>
public sealed class KroxyAnimationController : Component
{
    public ClipPlayer _Animation = null!;
    public bool _UseDelayStartAnim, _UseDelayLoopAnim;

    /// <summary>Whole seconds, the upper bound excluded.</summary>
    public (int Min, int Max) _MinMaxDelayStartAnim = (3, 10), _MinMaxDelayLoopAnim = (3, 10);

    public SpriteRenderer? _SpriteRenderer;
    public Sprite[] _Sprites = [];

    /// <summary>For a marker at the clip's end.</summary>
    public void OnAnimationCompleted()
    {
        if (_UseDelayLoopAnim) StartRoutine(PlayAfter(_MinMaxDelayLoopAnim));
    }

    /// <summary>For a marker that changes the picture.</summary>
    public void SelectSprite(int index)
    {
        if (index < _Sprites.Length) _SpriteRenderer?.Sprite = _Sprites[index];
    }

    // Not only at the start: a cell's sleep ends the pause, and the clip would never play again.
    protected override void OnShown()
    {
        if (_UseDelayStartAnim) StartRoutine(PlayAfter(_MinMaxDelayStartAnim));
    }

    IEnumerator<Wait> PlayAfter((int Min, int Max) seconds)
    {
        yield return Wait.Seconds(Dice.Range(seconds.Min, seconds.Max));
        _Animation.Play();
    }
}
