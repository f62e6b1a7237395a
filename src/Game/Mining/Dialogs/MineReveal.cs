/*
 * Conceal shrinks the pieces to nothing, and a later Pop call brings them back. Every piece gets
 * its own routine, which waits for its turn, plays the sound and hands a growing share to the pose
 * that its kind uses. Conceal must come first, or the pieces stand in full view until their turn.
 */
namespace Kroxy.Mining;

/// <summary>Lets the pieces of a dialog pop up one after another, each with a sound of its own pitch.</summary>
public sealed class MineReveal : Component
{
    const float Seconds = 0.25f, ButtonSeconds = 0.2f, ButtonStartScale = 0.7f, ChoiceDelay = 0.2f, ChoiceGap = 0.1f;

    public AudioSource _Sfx = null!;
    public Vector2 _MinMaxButtonsPitch = new(1, 1.2f);

    /// <summary>Keeps their room, but neither shows them nor lets them be hit.</summary>
    public void Conceal(IEnumerable<SceneObject> pieces)
    {
        // Pops still pending from an earlier showing would otherwise scale the hidden pieces up
        // again.
        StopAllRoutines();
        foreach (var piece in pieces) piece.Transform.Scale = Vector2.Zero;
    }

    public void PopSlots(IEnumerable<SceneObject> slots, float apart) =>
        Pop(slots, delay: apart, apart, Seconds, (slot, share) => Spring(slot, from: 0, share));

    public void PopButtons(IEnumerable<SceneObject> buttons, float delay) =>
        Pop(buttons, delay, apart: ButtonSeconds, ButtonSeconds, (button, share) => Spring(button, ButtonStartScale, share));

    /// <summary>Choices fade in as they grow.</summary>
    public void PopChoices(IEnumerable<SceneObject> choices) => Pop(choices, ChoiceDelay, ChoiceGap, Seconds, (choice, share) =>
    {
        // This easing overshoots 1 on its way, which suits the scale; the alpha is capped.
        float grown = Easing.Back.EaseOut(share, 1);
        (choice.Transform.Scale, choice.GetOrAdd<Group>().Alpha) = (new(grown), MathF.Min(grown, 1));
    });

    /// <summary>
    /// At the end the scale is set to exactly 1, whatever the spring gives there.
    /// </summary>
    static void Spring(SceneObject piece, float from, float share) =>
        piece.Transform.Scale = new(share < 1 ? Maths.Lerp(from, 1, Easing.Elastic.EaseOut(share, 1)) : 1);

    /// <summary>
    /// With a delay and a gap of 0.1, the third piece starts after 0.1 + 2 * 0.1 = 0.3 seconds.
    /// </summary>
    void Pop(IEnumerable<SceneObject> pieces, float delay, float apart, float seconds, Action<SceneObject, float> pose)
    {
        foreach (var (index, piece) in pieces.Index())
            StartRoutine(Popping(delay + index * apart, seconds, share => pose(piece, share)));
    }

    IEnumerator<Wait> Popping(float delay, float seconds, Action<float> pose)
    {
        yield return Wait.Seconds(delay);
        _Sfx.Pitch = Dice.Range(_MinMaxButtonsPitch.X, _MinMaxButtonsPitch.Y);
        _Sfx.Play();
        yield return Easing.Over(seconds, pose);
    }
}
