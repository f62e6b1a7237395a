namespace Kroxy.Dinos;

/// <summary>What all dinosaurs in cages have in common. Times are seconds, distances world units.</summary>
public sealed class DinoCommonSettingsSO : Asset
{
    public AudioClip? _SfxMergingCancelled, _SfxHealed;
    public float _StateDroppedFreezeActiveTime = 2;

    /// <summary>How long a dinosaur idles after a walk; never the upper bound.</summary>
    public (int Min, int Max) _WalkToIdleMinMaxTime = (1, 10);

    public float _OutOfBoxAnimTime = 0.25f;

    /// <summary>How near a held dinosaur picks a partner, for each unit of its girth.</summary>
    public float _MinDistanceToMerge = 0.3f;

    /// <summary>How far it keeps that partner.</summary>
    public float _MinDistanceToMergeSelected = 0.5f;

    /// <summary>Beyond this girth the reach grows no more, or a giant could not be put down without a merge.</summary>
    public float _MaxMergeGirth = 1;

    public float _MinDistanceToDinoHome = 0.3f;
    public float _JumpTime = 1;
    public Template<ParticleSystem>? _HealParticlesTemplate;
}
