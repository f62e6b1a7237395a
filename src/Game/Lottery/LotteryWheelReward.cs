/*
 * Fills one wheel segment from a reward asset and makes its background alternate between a
 * highlight and the reward's own colour. Init must come first, because both the blinking and its
 * end read SelectedReward. The routine finishes through StopBlinking, so a blink that runs out and
 * one that is interrupted leave the same background.
 */
namespace Kroxy.Lottery;

/// <summary>One segment of the wheel, which blinks when it has won.</summary>
public sealed class LotteryWheelReward : Component
{
    public Image _Icon = null!, _Background = null!;
    /// <summary>Lets the icon jump for joy.</summary>
    public ObjectInOutGroup _Leap = null!;
    public Text _Quantity = null!;
    public float _BlinkingTime = 2, _TimeBtwBlinking = 0.1f;
    public Color _BlinkColor = Color.White, _BlinkColorEmptyReward = Color.Rgb(0xff0000);

    public LotteryRewardSO SelectedReward { get; private set; } = null!;

    public void Init(LotteryRewardSO reward)
    {
        (SelectedReward, _Icon.Sprite, _Background.Color) = (reward, reward._Icon, reward._BackgroundColor);
        reward.WriteAmount(_Quantity);
    }

    public void StartBlinking() => StartRoutine(Blink());

    public void StopBlinking()
    {
        StopAllRoutines();
        _Background.Color = SelectedReward._BackgroundColor;
    }

    IEnumerator<Wait> Blink()
    {
        var bright = SelectedReward.IsBlank ? _BlinkColorEmptyReward : _BlinkColor;
        if (!SelectedReward.IsBlank) _Leap.Replay();
        // With the default times, 2 / 0.1 gives 20 phases: the even ones are bright, the odd ones
        // normal.
        for (int phase = 0; phase < Maths.Round(_BlinkingTime / _TimeBtwBlinking); phase++)
        {
            _Background.Color = phase % 2 == 0 ? bright : SelectedReward._BackgroundColor;
            yield return Wait.RealSeconds(_TimeBtwBlinking);
        }
        StopBlinking();
    }
}
