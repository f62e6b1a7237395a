namespace Kroxy.Dinos;

/// <summary>What all cages have in common: how their dinosaurs react to being grabbed, their totems and their eggs.</summary>
public sealed class KroxyCageCommonSettingsSO : Asset
{
    /// <summary>The longest pause, in seconds, within a series of grabs.</summary>
    public float _MaxDeltaTimeBtwGrab = 0.25f;

    public int _MinGrabToTriggerAction = 4;
    public float _ProbStartCageEventRunAround = 1;
    public int _EventJumpMinGrabs = 4;
    public float _EventJumpExtraProbPerJump = 0.05f;
    public float _EventJumpMaxProb = 0.6f;

    public AudioClip? _SfxNewTotemInCage;
    public Template<DinoSellSequence>? _ReleaseTemplate;
    public Template? _TotemsRoot;
    public Template? _TotemTemplate;

    /// <summary>The spacing of the figures, and the height of the row's touch area.</summary>
    public Vector2 _TotemSize = new(0.56f, 1.2f);

    public float _ProbDinoHasEgg = 0.75f;

    /// <summary>Up to so many digs are added by chance to a species' wait for its next egg.</summary>
    public int _CollectedEggExtraRatio = 20;
}
