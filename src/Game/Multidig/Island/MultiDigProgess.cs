namespace Kroxy.Multidig;

/// <summary>A pickaxe at work on a cell, with a bar that fills until the ground gives way.</summary>
public sealed class MultiDigProgess : Component
{
    /// <summary>The bar, filled as far as the island is dug.</summary>
    public Image _ProgressBar = null!;

    public Template _DigFinishFx = null!;
    public AudioClip _SfxCompleted = null!;

    public IEnumerator<Wait> Run(float seconds)
    {
        yield return Easing.Over(seconds, share => _ProgressBar.Fill = share);
        _DigFinishFx.Instantiate(Object.Parent, Transform.Position);
        KroxySfxManager.PlayOnceSfx(_SfxCompleted);
        Destroy(Object);
    }
}
