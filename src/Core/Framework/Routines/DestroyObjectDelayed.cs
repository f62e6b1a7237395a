namespace Kroxy.Framework;

/// <summary>Destroys its object after some real seconds, also while game time stands still.</summary>
public sealed class DestroyObjectDelayed : Component
{
    public float _DelayTime = 1;

    protected override void OnStarted() => StartRoutine(DestroyLater());

    IEnumerator<Wait> DestroyLater()
    {
        yield return Wait.RealSeconds(_DelayTime);
        Destroy(Object);
    }
}
