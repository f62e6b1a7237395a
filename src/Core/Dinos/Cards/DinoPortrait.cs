namespace Kroxy.Dinos;

/// <summary>A living dinosaur on a canvas. It stands on the lower edge of its object's rectangle, in the middle.</summary>
public sealed class DinoPortrait : Component
{
    /// <summary>The share of the room that a hatchling fills; the top level fills all of it.</summary>
    public float _Youngest = 1;

    public bool _Silhouette;

    /// <summary>Lies under the feet, and is made as wide as the dinosaur; swimmers cast none.</summary>
    public Transform? _Shadow;

    /// <summary>Clips that it plays now and then; without any it only breathes and blinks.</summary>
    public string[] _Pastimes = [];

    public DinoFigure? Figure { get; private set; }

    /// <summary>Width and height at scale 1. Beside a legend in true proportion, a hatchling would be a speck.</summary>
    public Vector2 NativeSize
    {
        get
        {
            if (Figure is not { Bounds.Size: var size } figure) return Vector2.One;
            float grown = Maths.InverseLerp(1, figure._Species.NumLevels, figure._Level);
            return size * MathF.Min(Transform.Size.X / size.X, Transform.Size.Y / size.Y) * Maths.Lerp(_Youngest, 1, grown);
        }
    }

    /// <summary>The scale at which the dinosaur just fits.</summary>
    public float FitScale => MathF.Min(Transform.Size.X / NativeSize.X, Transform.Size.Y / NativeSize.Y);

    /// <summary>Shows a level, from 1, at its native size.</summary>
    public void Show(DinosaurSO species, int level)
    {
        Destroy(Figure?.Object);
        Figure = DinoFigure.Make(species, level, Object);
        Figure?.IsSilhouette = _Silhouette;
        Figure?._Puppet.Play("idle");
        Figure?._Puppet.NormalizedTime = Dice.Value;   // or a row of cards would blink as one
        _Shadow?.Object.SetActive(!species._LivesUnderwater);
        Resize(1);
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
