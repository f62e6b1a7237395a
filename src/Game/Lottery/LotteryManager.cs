/*
 * Accompanies a spin with animation, particles and sound, and saves the game on leaving the wheel
 * or pausing the app. Both components only listen to the buttons and the wheel and never steer the
 * spin, so they can change without affecting its outcome.
 */
namespace Kroxy.Lottery;

/// <summary>The show around the wheel: its flames, lamps and sparks. Leaving saves.</summary>
public sealed class LotteryManager : Component
{
    public Animator _Animator = null!;
    public ParticleSystem[] _Sparks = [];
    public ParticleSystem _Confetti = null!;

    protected override void OnCreated()
    {
        LotteryButtonBackToPark.EventButtonPressed.Listen(this, () => SaveGame.Save());
        LotteryButtonStart.EventButtonPressed.Listen(this, () => _Animator.SetTrigger("Click"));
        // Sparks answer the touch itself, so they fly even when the gems then turn out to be
        // missing.
        LotteryButtonStart.EventButtonDown.Listen(this, ThrowSparks);
        LotteryButtonStop.EventButtonPressed.Listen(this, EvStopPressed);
        LotteryWheel.EventWheelStopped.Listen(this, EvWheelStopped);
    }

    protected override void OnAppPaused(bool paused)
    {
        // Saves on the way into the pause only; resuming changes nothing.
        if (paused) SaveGame.Save();
    }

    void ThrowSparks() => Array.ForEach(_Sparks, sparks => sparks.Play());

    void EvStopPressed()
    {
        _Animator.SetTrigger("Click");
        // The stop button raises no event on touch, so its sparks come with the press.
        ThrowSparks();
    }

    void EvWheelStopped(LotteryWheel wheel, LotteryRewardSO reward)
    {
        _Animator.SetTrigger(reward.IsBlank ? "Blank" : "Win");
        if (!reward.IsBlank) _Confetti.Play();
    }
}

/// <summary>Gives each step of a spin its sound.</summary>
public sealed class LotterySfxManager : Component
{
    public AudioSource _SfxReward = null!;
    /// <summary>
    /// Each may be left empty, and its step then passes without that sound.
    /// </summary>
    public AudioSource? _SfxLotteryFlames, _SfxLotteryStart, _SfxLotteryStop;

    protected override void OnCreated()
    {
        LotteryButtonStart.EventButtonDown.Listen(this, () => _SfxLotteryFlames?.Play());
        LotteryButtonStart.EventButtonPressed.Listen(this, () => _SfxLotteryStart?.Play());
        LotteryButtonStop.EventButtonPressed.Listen(this, EvStopPressed);
        LotteryWheel.EventWheelStopped.Listen(this, (_, reward) => _SfxReward.PlayOneShot(reward._SfxReward));
    }

    void EvStopPressed()
    {
        _SfxLotteryFlames?.Play();
        _SfxLotteryStop?.Play();
    }
}
