namespace Kroxy.UI;

/// <summary>
/// Spare: the game gives the marker itself its call, with <see cref="Clip.At"/>. Lets one marker of a clip make any
/// number of calls.
/// </summary>
public sealed class UniversalAnimationEvent : Component
{
    public CallList _Event1 = new();

    public void CallEvents1() => _Event1.Invoke();
}
