/*
 * Carries one bone from the moment it leaves its truck element until it is placed, sold or back
 * home. The element creates it and calls Init, then either Lift or ComeBackUnsold. While it is
 * held, Tick runs Drag, which looks for the nearest fitting place and can start Snap before the
 * player lets go; letting go ends in Drop, which chooses between Snap, FlyIntoBox and Return. Each
 * of these endings calls EvBoneArrived on the element, which hands out no further bone until then.
 */
namespace Kroxy.Workshop;

/// <summary>A bone on its way from the truck: into the skeleton, into the selling box, or back. Distances are pixels.</summary>
public sealed class DraggedBone : Component
{
    /// <summary>
    /// The distances at which a carried bone turns to fit a place, and at which it snaps in. Let go within the first, it belongs there.
    /// </summary>
    const float TurnRange = 60, SnapRange = 15;

    /// <summary>In pixels a frame: a faster hand is only passing by.</summary>
    const float MostSpeed = 20;

    const float TurnRate = 10, SnapAngle = 5, ShadowDistance = 24, FlashSeconds = 0.7f;

    public Carried _Carried = null!;
    public Group _Group = null!;
    public Image _Image = null!, _Shadow = null!;
    public SceneObject _EpicGlow = null!;
    public Color _NormalColor = Color.White, _InPlaceColor = Color.White;

    /// <summary>How far a place that it fits draws it out of the hand, as a share of the way.</summary>
    public float _Pull;

    /// <summary>Pixels a second.</summary>
    public float _SoldBoneSpeed = 5;

    public float _UnsoldCrossfade = 0.3f, _UnsoldReturnSpeed = 7, _MissedReturnSpeed = 15;
    public AudioClip? _SfxBoneReturn, _SfxBoneInSlot;

    BoneInventoryElement m_pElement = null!;
    DinoReconstructionScheme.cPickedBoneInfo m_pPickedInfo = null!;
    BoneSlot? m_COShakeSlot;
    /// <summary>
    /// Tick moves the group's alpha towards m_fAlpha; m_fFadeSeconds is the time for a full change
    /// from 0 to 1.
    /// </summary>
    float m_fPointerVelocity, m_fAlpha = 1, m_fFadeSeconds = 0.1f;

    KroxyReconstructionPage Page => m_pElement.Page;
    KroxyReconstructionSellingBones Box => Page._SellingBones;

    /// <summary>A click on a socket right below the box must not sell the bone.</summary>
    bool IsOverBox => Box.CheckBoneIsInRange(Transform.Position)
        && !m_pElement.Transform.Rect.Contains(m_pElement.Transform.ToLocal(Input.Pointer.Position));

    /// <summary>Whoever is quick has not seen the bone rise above the pointer, and aims with that.</summary>
    BoneSlot? PlaceAtHand => PlaceAt(_Carried.Hand) ?? PlaceAt(Input.Pointer.Position);

    /// <summary>
    /// Takes the present position as home, so the bone must already stand at its socket.
    /// ComeBackUnsold moves it only after this, and so still flies to the socket.
    /// </summary>
    public void Init(BoneInventoryElement element, DinoReconstructionScheme.cPickedBoneInfo picked)
    {
        (m_pElement, m_pPickedInfo, _Carried.Home) = (element, picked, Transform.Position);
        _Image.Sprite = _Shadow.Sprite = picked.m_PickedSprite;
        _Image.Color = _NormalColor;
        _EpicGlow.SetActive(element.Bone._MeBeEpic);
        (Transform.Size, Transform.Scale) = (picked.m_PickedSprite.Size, picked.m_PickedScale);
    }

    public void Lift()
    {
        // Starts invisible; Tick then fades it in over 0.1 seconds.
        _Group.Alpha = 0;
        _Carried.Take(Drop);
    }

    public void ComeBackUnsold()
    {
        Transform.Position = Box._BoneDestPosition.Position;
        Return(_UnsoldCrossfade, _UnsoldReturnSpeed);
    }

    protected override void Tick()
    {
        if (_Carried.IsHeld) Drag();
        _Group.Alpha = Maths.MoveTowards(_Group.Alpha, m_fAlpha, Time.UnscaledDelta / m_fFadeSeconds);
        _Shadow.Transform.Position = Transform.Position + Maths.Rotate(Vector2.UnitX, -45) * ShadowDistance;
    }

    void Drag()
    {
        // Smooths the speed: at 60 frames a second each frame closes a third of the gap. One jump
        // of 60 pixels lifts a resting value only to 20, which is not yet above MostSpeed.
        m_fPointerVelocity = Maths.Lerp(m_fPointerVelocity, Input.Pointer.Delta.Length(), Time.UnscaledDelta * 20);
        // Cleared in each frame, so that a fast hand or a place left behind exerts no pull.
        _Carried.Magnet = null;
        var place = PlaceNear(Transform.Position, out float distance);
        if (place is not null && m_fPointerVelocity > MostSpeed) return;

        // Without a fitting place the distance is float.MaxValue, so the range tests below also
        // stand in for null checks. Within SnapRange of a place the box stays shut, even if the
        // bone is over it.
        Box.IsOpen = distance >= SnapRange && IsOverBox;
        TurnTo(distance < TurnRange ? place!.Transform.WorldRotation : m_pPickedInfo.m_PickedAngle);
        // The hand is measured as well as the bone: the magnet holds the bone near the place, so
        // its own distance would not show that the hand has moved on.
        if (distance < TurnRange && Vector2.Distance(_Carried.Hand, place!.Transform.Position) < TurnRange)
            _Carried.Magnet = Maths.Lerp(_Carried.Hand, place.Transform.Position, _Pull);

        if (distance >= SnapRange) m_COShakeSlot = null;
        else if (Page.CanReconstructDino) StartRoutine(Snap(place!));
        else Refuse(place!);
    }

    /// <summary>
    /// Finds the nearest place that accepts this bone; of two equally near ones the first in the
    /// list wins. If none accepts it, the result is null and the distance float.MaxValue.
    /// </summary>
    BoneSlot? PlaceNear(Vector2 point, out float distance)
    {
        (BoneSlot? nearest, distance) = (null, float.MaxValue);
        foreach (var place in Page.DinoBones)
            if (Vector2.Distance(place.Transform.Position, point) is var way && way < distance
                && Page.ReconstructedDino.PutBoneTest(place, m_pPickedInfo))
                (nearest, distance) = (place, way);
        return nearest;
    }

    /// <summary>
    /// A large place can cover the point although its centre is more than 60 pixels away, and that
    /// counts too. Only the place with the nearest centre is considered.
    /// </summary>
    BoneSlot? PlaceAt(Vector2 point) =>
        PlaceNear(point, out float distance) is { } place && (distance < TurnRange || place.Covers(point)) ? place : null;

    void TurnTo(float degrees) => Transform.Rotation = Maths.Lerp(Transform.Rotation, degrees, Time.UnscaledDelta * TurnRate);

    /// <summary>
    /// Drag comes here in each frame while the bone rests on a place of a full cage. Remembering
    /// the place makes the sign shake once per approach; Drag forgets it when the bone is 15 pixels
    /// away or more.
    /// </summary>
    void Refuse(BoneSlot place)
    {
        if (place == m_COShakeSlot) return;
        m_COShakeSlot = place;
        Page.ShakeMax();
    }

    void Drop()
    {
        // A place goes before the box. A cancelled carry gets neither and flies home.
        var place = _Carried.WasCancelled ? null : PlaceAtHand;
        if (place is not null && Page.CanReconstructDino)
        {
            Box.IsOpen = false;
            StartRoutine(Snap(place));
            return;
        }
        if (place is not null) Refuse(place);
        Box.IsOpen = place is null && IsOverBox && !_Carried.WasCancelled;
        if (Box.IsOpen)
        {
            StartRoutine(FlyIntoBox());
            return;
        }
        Return(fadeSeconds: 0.08f, _MissedReturnSpeed);
        KroxySfxManager.PlayOnceSfx(_SfxBoneReturn);
        BoneInventoryElement.EventDroppedBoneMissedSlot.FastInvoke(Object);
    }

    /// <summary>
    /// Fades out on the way, and Vanish runs on arrival. The event for a missed slot is left to
    /// Drop, so unsold bones and failed snaps do not raise it.
    /// </summary>
    void Return(float fadeSeconds, float rate)
    {
        (m_fAlpha, m_fFadeSeconds) = (0, fadeSeconds);
        _Carried.FlyHome(Vanish, rate);
    }

    void Vanish()
    {
        m_pElement.EvBoneArrived();
        Destroy(Object);
    }

    IEnumerator<Wait> Snap(BoneSlot place)
    {
        _Image.Color = _InPlaceColor;
        _Carried.FlyTo(place.Transform.Position);
        // Waits for both the flight and the turn, as either may take longer.
        for (float angle = place.Transform.WorldRotation;
            _Carried.IsBusy || MathF.Abs(Transform.Rotation - angle) >= SnapAngle; TurnTo(angle)) yield return Wait.NextFrame;

        // Checked only now, because the screen may have begun to close during the flight.
        // IsClosing comes first, so that PutBone is not even called then.
        if (Page.IsClosing || !Page.ReconstructedDino.PutBone(place, m_pPickedInfo))
        {
            Return(fadeSeconds: 0.08f, _MissedReturnSpeed);
            yield break;
        }
        (Transform.Position, Transform.Rotation) = (place.Transform.Position, place.Transform.WorldRotation);
        _Shadow.Enabled = false;
        KroxySfxManager.PlayOnceSfx(_SfxBoneInSlot);
        BoneInventoryElement.EventDroppedBoneToSlot.FastInvoke(Object);
        // Frees the socket before the flash, so that the next bone can be picked up while this one
        // fades.
        m_pElement.EvBoneArrived();

        (m_fAlpha, m_fFadeSeconds) = (0, FlashSeconds);
        yield return Wait.For(Easing.TweenLocalScale(Transform, 2 * Transform.Scale, FlashSeconds, Easing.EaseType.CubicInOut));
        // Not Vanish: a second EvBoneArrived would make the element forget a bone picked up during
        // the flash.
        Destroy(Object);
    }

    IEnumerator<Wait> FlyIntoBox()
    {
        BoneInventoryElement.EventDroppedToSell.FastInvoke(m_pElement);
        var (mouth, scale) = (Box._BoneDestPosition.Position, Transform.Scale);
        // If the bone is already at the mouth, the loop is skipped and nothing is divided by zero.
        for (float way = Vector2.Distance(Transform.Position, mouth), left = way; left > 0;)
        {
            left = MathF.Max(0, left - _SoldBoneSpeed * Time.UnscaledDelta);
            Transform.Position = mouth + Maths.Direction(Transform.Position - mouth) * left;
            // With 25 of 100 pixels left, size and alpha are a quarter. The size comes from the
            // starting scale, so it does not shrink twice over; m_fAlpha is set too, or Tick would
            // fade the bone back in.
            Transform.Scale = scale * (_Group.Alpha = m_fAlpha = left / way);
            yield return Wait.NextFrame;
        }
        // Raised before Vanish, so the element still counts this bone as out while listeners run.
        BoneInventoryElement.EventEndMovingToSell.FastInvoke(m_pElement);
        Vanish();
    }
}
