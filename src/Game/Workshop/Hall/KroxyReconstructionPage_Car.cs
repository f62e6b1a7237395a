namespace Kroxy.Workshop;

/// <summary>The truck that brings the bones. It is as long as its load, and leaves when that is gone.</summary>
public sealed class KroxyReconstructionPage_Car : Component
{
    const float ExitDistance = 2000;

    public static QelEvent<KroxyReconstructionPage_Car> EventEnterCompleted;

    public ObjectInOutGroup _MoverGroup = null!;
    public ObjectInOutTranslate _Mover = null!;
    public AudioClip? _SfxEnter, _SfxExit;
    public float _CarOffsetStartPosition = 1500;

    /// <summary>The rows for the bones; the upper one is shown only if the lower is full.</summary>
    public SceneObject _LowerDeck = null!, _UpperDeck = null!, _UpperDeckRoot = null!;
    public int _BonesPerDeck = 6;
    public float _BoneWidth = 100;

    Vector2 m_CarOrgPosition;
    bool m_bHasLeft;

    public SceneObject DeckFor(int index) => index < _BonesPerDeck ? _LowerDeck : _UpperDeck;

    public void Init(int kindsOfBone)
    {
        int row = Math.Min(kindsOfBone, _BonesPerDeck);
        _UpperDeckRoot.SetActive(kindsOfBone > row);
        Transform.Size = Transform.Size with { X = row * _BoneWidth };
        m_CarOrgPosition = Transform.AnchoredPosition - Vector2.UnitX * (row - 1) * _BoneWidth / 2;
        Transform.AnchoredPosition = m_CarOrgPosition + Vector2.UnitX * _CarOffsetStartPosition;
    }

    /// <summary>Brings back a car that had left, as there are bones again.</summary>
    public void ComeBack()
    {
        if (m_bHasLeft) DriveIn();
    }

    protected override void OnCreated()
    {
        KroxyParkFader.WhenOpened(this, Place.Park, Place.Reconstruction, () => StartRoutine(Enter()));
        KroxyReconstructionPage.EventAllAvailableBonesPlaced.Listen(this, _ => AllAvailableBonesPlaced());
    }

    IEnumerator<Wait> Enter()
    {
        DriveIn();
        yield return _MoverGroup.EventTransitionInCompleted.Next();
        EventEnterCompleted.FastInvoke(this);
    }

    void DriveIn()
    {
        m_bHasLeft = false;
        Drive(_CarOffsetStartPosition, 0, Curve.EaseOut, _SfxEnter);
    }

    void AllAvailableBonesPlaced()
    {
        m_bHasLeft = true;
        Drive(0, -ExitDistance, Curve.EaseIn, _SfxExit);
    }

    void Drive(float from, float to, Curve pace, AudioClip? sound)
    {
        _Mover._Anim = pace;
        _Mover.SetFromTo(m_CarOrgPosition + Vector2.UnitX * from, m_CarOrgPosition + Vector2.UnitX * to);
        _MoverGroup.Replay();
        KroxySfxManager.PlayOnceSfx(sound);
    }
}
