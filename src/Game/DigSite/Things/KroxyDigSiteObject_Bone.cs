namespace Kroxy.DigSite;

/// <summary>
/// A part of a bone, or a decoy. It is carried up to the boxes, and falls into its slot once it is near or let go over them.
/// </summary>
public sealed class KroxyDigSiteObject_Bone : KroxyDigSiteObject
{
    public enum eBoneState { none, Drag, Placed, Return }

    const float PlacingRate = 30, ShakeSeconds = 0.55f, LiftSeconds = 0.1f;
    const int PuffsOfTug = 6;

    /// <summary>The pulses go this much further than they are asked to.</summary>
    const float PulseExcess = 1.2f;

    /// <summary>The bone was picked up; has found its slot; was let go elsewhere.</summary>
    public static QelEvent<KroxyDigSiteObject_Bone> EventPickedBone, EventDroppedBoneToSlot, EventDroppedBoneMissedSlot;

    public Carried _Carried = null!;

    /// <summary>Turns and scales both pictures.</summary>
    public Transform _Look = null!;
    public Image _Bone = null!;

    /// <summary>Plays as it comes loose.</summary>
    public ClipPlayer _Tug = null!;

    /// <summary>Falls the same way on the screen however the part is turned, and shows only while it is held.</summary>
    public Image _Shadow = null!;
    public float _ShadowDir = -45, _ShadowDistance = 25, _ShadowAlpha = 0.3f;

    /// <summary>On its way up between these heights it takes the size that it has in a box, and loses its shadow.</summary>
    public float _BoxesNear = 300, _BoxesReached = 350, _ScaleInBox = 1;
    public Color _MissedColor = new(1, 0, 0);
    public AudioClip _SfxPickUp = null!, _SfxPlaced = null!, _SfxReturn = null!;

    readonly List<KroxyDigSiteCell> m_DigSells = [];
    Routine? m_eTweenPulseBone, m_eShake;
    float m_fRestAngle, m_fLifted;
    bool m_bHighlighted;

    public eBoneState State { get; private set; }
    public Sprite Sprite => _Bone.Sprite!;
    public bool IsTrueBone { get; private set; }
    public override bool IsTreasure => IsTrueBone;
    public bool isUnderStone => m_DigSells.Exists(static cell => cell.HasStone);

    /// <param name="rotation">The most degrees by which it lies askew.</param>
    public void AttachBone(Sprite sprite, float rotation, Color color, bool bTrueBone)
    {
        (_Bone.Sprite, _Shadow.Sprite, _Bone.Color, IsTrueBone) = (sprite, sprite, color, bTrueBone);
        (_Look.Size, _Look.Object.Name) = (sprite.Size, sprite.Name);
        _Look.Rotation = m_fRestAngle = Dice.Range(-rotation, rotation);
    }

    public void AttachDigCell(KroxyDigSiteCell cell) => m_DigSells.Add(cell);

    public override void EvPointerDown(KroxyDigSiteCell cell)
    {
        if (State != eBoneState.none) return;
        if (isUnderStone) Shake();
        else PickUp(cell);
    }

    /// <summary>The dig is over and it was missed: it comes up and turns red.</summary>
    public void HighlightTrueBone()
    {
        if (m_bHighlighted) return;
        m_bHighlighted = true;
        Object.SetParent(m_pDigSiteManager._LPlus1Root);
        StartRoutine(Easing.TweenImageColor(_Bone, _MissedColor, 0.5f, Easing.EaseType.Linear));
        Pulse(to: 1.3f, halfCycle: 0.3f, cycles: 4, delay: Dice.Range(0f, 1f));
    }

    public void StartPulse() => Pulse(to: 1.2f, halfCycle: 0.15f, cycles: 3);

    protected override void Tick()
    {
        if (State == eBoneState.none && m_fLifted == 0) return;
        if (State == eBoneState.Drag) SnapTo(m_pDigSiteManager.CheckBoxRange(this));
        m_fLifted = Maths.MoveTowards(m_fLifted, State == eBoneState.Drag ? 1 : 0, Time.UnscaledDelta / LiftSeconds);
        float nearBoxes = State == eBoneState.Placed
            ? 1 : Maths.InverseLerp(_BoxesNear, _BoxesReached, Transform.AnchoredPosition.Y);
        _Look.Scale = new(Maths.Lerp(1 + 0.08f * m_fLifted, _ScaleInBox, nearBoxes));
        _Look.Rotation = m_fRestAngle * (1 - nearBoxes);
        _Shadow.Alpha = _ShadowAlpha * m_fLifted * (1 - nearBoxes);
        _Shadow.Transform.AnchoredPosition = Maths.Rotate(new(_ShadowDistance * m_fLifted, 0), _ShadowDir - _Look.Rotation);
    }

    void PickUp(KroxyDigSiteCell cell)
    {
        m_eTweenPulseBone?.Stop();
        m_eShake?.Stop();
        (Transform.Rotation, State) = (0, eBoneState.Drag);
        Object.SetParent(m_pDigSiteManager._LPlus1Root);
        m_pDigSiteManager.PiasekDig(cell);
        m_pDigSiteManager.RaiseDust(Transform.Position, PuffsOfTug);
        _Carried.Take(EvDropped);
        _Tug.Play();
        KroxySfxManager.PlayOnceSfx(_SfxPickUp);
        if (DigSiteIntro.HighlightsBoxes) m_pDigSiteManager.HighlightBoxPlace(this);
        EventPickedBone.FastInvoke(this);
    }

    void SnapTo(BoneBox? box)
    {
        if (box is null) return;
        State = eBoneState.Placed;
        _Carried.FlyTo(box.getBonePosition(Sprite), Arrive, PlacingRate);
        EventDroppedBoneToSlot.FastInvoke(this);

        void Arrive()
        {
            m_pDigSiteManager.HideHighlightBoxPlace();
            box.Place(Sprite);
            KroxySfxManager.PlayOnceSfx(_SfxPlaced);
            DestroyDigSiteObject();
        }
    }

    void EvDropped()
    {
        if (State == eBoneState.Drag && !_Carried.WasCancelled) SnapTo(m_pDigSiteManager.FindBox(this));
        if (State != eBoneState.Drag) return;
        State = eBoneState.Return;
        m_DigSells.ForEach(m_pDigSiteManager.PiasekDig);   // it stays above the sand, so it gets a hollow to lie in
        _Carried.FlyHome(Settle);
        m_pDigSiteManager.HideHighlightBoxPlace();
        KroxySfxManager.PlayOnceSfx(_SfxReturn);
        EventDroppedBoneMissedSlot.FastInvoke(this);
    }

    /// <summary>What fits in no box shakes itself, back in its hollow.</summary>
    void Settle()
    {
        State = eBoneState.none;
        if (!IsTrueBone) Shake();
    }

    void Shake()
    {
        m_eShake?.Stop();
        m_eShake = StartRoutine(Wobble());
    }

    IEnumerator<Wait> Wobble()
    {
        for (float left = 1; left > 0; left -= Time.Delta / ShakeSeconds)
        {
            Transform.Rotation = 22 * MathF.Sin(25 * left) * left;
            yield return Wait.NextFrame;
        }
        Transform.Rotation = 0;
    }

    void Pulse(float to, float halfCycle, int cycles, float delay = 0)
    {
        m_eTweenPulseBone?.Stop();
        m_eTweenPulseBone = StartRoutine(
            DigPulse.Run(share => Transform.Scale = new(Maths.Lerp(1, to * PulseExcess, share)), halfCycle, cycles, delay));
    }
}
