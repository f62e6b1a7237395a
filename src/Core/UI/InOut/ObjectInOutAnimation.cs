namespace Kroxy.UI;

/// <summary>
/// Spare: the game uses <see cref="ObjectInOutTranslate"/> and its like, or a <see cref="ClipPlayer"/> alone. Poses a
/// player's default clip at the progress, so that a hide plays it backwards.
/// </summary>
public class ObjectInOutAnimation : ObjectInOut
{
    public ClipPlayer _Animation = null!;

    public override void SetTransition(float progress)
    {
        if (_Animation.DefaultClip is { } clip) clip.Sample(progress * clip.Length);
    }
}

/// <summary>
/// Spare: the game uses <see cref="ObjectInOutTranslate"/> and its like, or a <see cref="ClipPlayer"/> alone. Has one
/// clip for showing and another for hiding. The second is posed from its end back to its start.
/// </summary>
public sealed class ObjectInOutAnimationSeparate : ObjectInOutAnimation
{
    public Clip _ClipShow = null!, _ClipHide = null!;

    public override void Init(ObjectInOutGroup group)
    {
        base.Init(group);
        StartTransitionIn();
    }

    public override void StartTransitionIn() => _Animation.DefaultClip = _ClipShow;
    public override void StartTransitionOut() => _Animation.DefaultClip = _ClipHide;
}
