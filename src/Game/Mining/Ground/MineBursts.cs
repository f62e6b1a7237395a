namespace Kroxy.Mining;

/// <summary>
/// The passing effects of a grid. A chain shows a hundred of them in one frame, so none is an object of its own:
/// each is a few emitters that are sent to wherever it happens.
/// </summary>
public sealed class MineBursts
{
    public Fire _FxExplosion = null!, _Gas = null!;
    public Burst _FxExplosionRadar = new(), _Scorch = new();
    public Burst _DugOut = new(), _Treasure = new(), _FXHitByOneRock = new(), _FxHitRock = new(), _FxHitSand = new();
    public Burst _Splash = new(), _FxContainerExploded = new(), _Triggered = new();

    /// <summary>One for each look of a rock.</summary>
    public Burst[] _FxDestroyedHitBottom = [];

    /// <summary>An explosion: in the cell where it happens, and in each that it reaches.</summary>
    public sealed record Fire(Burst Heart, Burst Flame);

    /// <param name="IsDust">Whether the spray takes the colour of the ground.</param>
    public readonly record struct Spray(ParticleSystem Emitter, int Count, bool IsDust);

    public sealed class Burst
    {
        public Spray[] _Sprays = [];
        public AudioSource? _Sound;

        public void Play(Vector2 at, Color dust)
        {
            foreach (var (emitter, count, isDust) in _Sprays)
            {
                emitter.Transform.Position = at;
                if (isDust) emitter.StartColor = dust;
                emitter.Emit(count);
            }
            _Sound?.Play();
        }
    }
}
