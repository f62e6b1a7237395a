/*
 * Flies one picture from the stage to a slot, frame by frame in a routine. RewardReveal starts it
 * on confirmation, and moves on to the next reward when EventEndShowing fires.
 */
namespace Kroxy.Prizes;

/// <summary>The picture that carries a confirmed reward from the stage into its slot.</summary>
public sealed class ExpeditionSummaryReward : Component
{
    public QelEvent EventEndShowing;

    public Transform _MoveFrom = null!;
    public Image _CurrentRewardImg = null!;
    public float _Seconds = 0.4f;

    /// <summary>How high it is tossed on the way.</summary>
    public float _Arc;

    /// <summary>
    /// Start position and size are read here, before RewardReveal clears the stage.
    /// </summary>
    public void StartAnimation(ExpeditionReward slot) => StartRoutine(Fly(slot, _MoveFrom.Position, _MoveFrom.Size));

    IEnumerator<Wait> Fly(ExpeditionReward slot, Vector2 from, Vector2 startSize)
    {
        var (flying, target) = (_CurrentRewardImg.Transform, slot._SlotBone.Transform);
        (_CurrentRewardImg.Sprite, _CurrentRewardImg.Color) = (slot.Reward._Sprite, slot.Reward._Color);
        _CurrentRewardImg.Enabled = true;
        for (float time = 0; time < _Seconds; time += Time.UnscaledDelta)
        {
            float t = Maths.SmoothStep(time / _Seconds);
            slot._Frame.Scale = new(t);
            // The grid may have shrunk its slots: ten in four columns become five columns at scale
            // 0.8, so the picture must shrink too.
            flying.Size = Maths.Lerp(startSize, target.Size * slot.Transform.WorldScale, t);
            flying.Position = Maths.Lerp(from, slot.Transform.Position, t) + new Vector2(0, _Arc * Curve.Arc.Evaluate(t));
            yield return Wait.NextFrame;
        }
        _CurrentRewardImg.Enabled = false;
        // The loop ends without a step at exactly t = 1.
        slot._Frame.Scale = Vector2.One;
        slot.Fill();
        EventEndShowing.FastInvoke();
    }
}
