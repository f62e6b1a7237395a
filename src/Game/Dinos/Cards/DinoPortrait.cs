namespace Kroxy.Dinos;

/// <summary>A living dinosaur on a canvas. It stands on the lower edge of its object's rectangle, in the middle.</summary>
public sealed class DinoPortrait : Component
{
    /// <summary>The longer side, in pixels, of the picture of a dinosaur that measures one unit.</summary>
    public float _Magnification = 160;

    public bool _Silhouette;

    /// <summary>Lies under the feet, and is made as wide as the dinosaur; swimmers cast none.</summary>
    public Transform? _Shadow;

    /// <summary>Clips that it plays now and then; without any it only breathes and blinks.</summary>
    public string[] _Pastimes = [];

    public DinoFigure? Figure { get; private set; }

    /// <summary>
    /// Width and height at scale 1. The picture grows more slowly than the animal: beside a legend in true proportion,
    /// a hatchling would be a speck.
    /// </summary>
    public Vector2 NativeSize => Figure?.Bounds.Size is { } size
        ? size * (_Magnification / MathF.Sqrt(MathF.Max(size.X, size.Y)))
        : Vector2.One;

    /// <summary>The scale at which the dinosaur just fits.</summary>
    public float FitScale => MathF.Min(Transform.Size.X / NativeSize.X, Transform.Size.Y / NativeSize.Y);

    /// <summary>Shows a level, from 1, at its native size or as large as fits.</summary>
    public void Show(DinosaurSO species, int level)
    {
        Destroy(Figure?.Object);
        Figure = DinoFigure.Make(species, level, Object);
        Figure?.IsSilhouette = _Silhouette;
        Figure?._Puppet.Play("idle");
        Figure?._Puppet.NormalizedTime = Dice.Value;   // or a row of cards would blink as one
        _Shadow?.Object.SetActive(!species._LivesUnderwater);
        Resize(MathF.Min(1, FitScale));
    }

    public void Resize(float scale)
    {
        var (room, size) = (Transform.Rect, NativeSize * scale);
        Figure?.FitInto(new(room.Center.X - size.X / 2, room.Bottom, size.X, size.Y));
        _Shadow?.Size = new(size.X * 0.9f, size.X * 0.16f);
    }

    protected override void OnShown() => StartRoutine(PassTheTime());

    IEnumerator<Wait> PassTheTime()
    {
        for (float pause = 0.6f; _Pastimes.Length > 0; pause = Dice.Range(5f, 8f))
        {
            yield return Wait.Seconds(pause);
            Figure?._Puppet.PlayOnce(Dice.Pick(_Pastimes));
        }
    }
}
