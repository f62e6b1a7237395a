namespace Kroxy.Park;

/// <summary>Plays a clip once on an object not built for it, such as a board that springs up, and reports its end.</summary>
public sealed class KroxyAnimationHandler : Component
{
    public QelEvent<KroxyAnimationHandler> EventUnlockCompleted;

    /// <summary>Removes the handler and its player after the clip.</summary>
    public bool _DestroyAnimationOnCompleted;

    public ClipPlayer? Animation { get; private set; }

    /// <summary>Plays a clip on any object; its first moment shows at once.</summary>
    public static ClipPlayer AddAnimation(SceneObject target, Clip clip)
    {
        var player = target.GetOrAdd<ClipPlayer>().Add(clip);
        player.DefaultClip = clip;
        player.Play();
        return player;
    }

    /// <summary>Plays the clip that the function writes for this handler's object.</summary>
    public void AddAnimation(Func<SceneObject, Clip> clipFor, Action<KroxyAnimationHandler>? completed = null)
    {
        if (completed is not null) EventUnlockCompleted += completed;
        var clip = clipFor(Object);
        Animation = AddAnimation(Object, clip.At(clip.Length, OnAnimationCompleted));
    }

    public void OnAnimationCompleted()
    {
        var player = Animation;
        Animation = null;
        EventUnlockCompleted.FastInvoke(this);
        if (!_DestroyAnimationOnCompleted) return;
        Destroy(player);
        Destroy(this);
    }

    // Somebody may be holding input back for this clip, so being hidden ends it too.
    protected override void OnHidden()
    {
        if (Animation is not { Current: { } clip } || !IsAlive) return;
        clip.Sample(clip.Length);
        OnAnimationCompleted();
    }
}
