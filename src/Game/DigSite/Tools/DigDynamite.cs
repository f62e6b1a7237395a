namespace Kroxy.DigSite;

/// <summary>A charge that lies in the field, with its fuse.</summary>
public sealed class DigDynamite : Component
{
    public const float FuseSeconds = 2;

    public Image _ProgressBar = null!;

    /// <summary>Burns down, calls, and is gone.</summary>
    public void Run(Action onDone) => StartRoutine(Burn(onDone));

    IEnumerator<Wait> Burn(Action onDone)
    {
        for (float left = FuseSeconds; left > 0; left -= Time.Delta)
        {
            _ProgressBar.Fill = left / FuseSeconds;
            yield return Wait.NextFrame;
        }
        onDone();
        Destroy(Object);
    }
}
