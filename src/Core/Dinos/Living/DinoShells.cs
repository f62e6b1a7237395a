namespace Kroxy.Dinos;

/// <summary>The egg that a hatchling bursts when it comes into its cage. Older dinosaurs drop it unseen.</summary>
public sealed class DinoShells : Component
{
    /// <summary>The index of the level that comes in a shell.</summary>
    public int _Level;

    public ConfigColors _Colors = null!;

    /// <summary>Throws the pieces apart and fades them.</summary>
    public ClipPlayer _Burst = null!;

    public AudioClip? _SfxCrack;

    List<SpriteRenderer> Pieces => field ??= [.. Object.GetAllInChildren<SpriteRenderer>(includeInactive: true)];

    public void Hatch(KroxyParkCageDino dino)
    {
        if (!BelongsTo(dino)) return;
        Transform.LocalPosition = new(0, dino.SpriteBounds.Bottom);
        Transform.Scale = new(dino._Posture.Girth);
        SetShellsRandomColor();
        SetShellsVisible(true);
        _Burst.Play();
        dino._Animator.PlaySound(_SfxCrack);
    }

    public void SetShellsVisible(bool visible)
    {
        foreach (var piece in Pieces) piece.Enabled = visible;
    }

    public void SetShellsRandomColor()
    {
        if (_Colors._ShellColors.Length == 0) return;
        foreach (var piece in Pieces) piece.Color = Dice.Pick(_Colors._ShellColors);
    }

    /// <summary>A burst that the player could not see to its end begins again.</summary>
    protected override void OnShown()
    {
        if (Pieces.Exists(static piece => piece.Enabled)) _Burst.Play();
    }

    protected override void OnStarted()
    {
        if (Object.GetInParents<KroxyParkCageDino>() is not { } dino || !BelongsTo(dino)) Destroy(Object);
    }

    bool BelongsTo(KroxyParkCageDino dino) => dino.Level == _Level + 1;
}
