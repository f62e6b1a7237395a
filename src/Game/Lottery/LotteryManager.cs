namespace Kroxy.Lottery;

/// <summary>The show around the wheel: its flames, lamps and sparks. Leaving saves.</summary>
public sealed class LotteryManager : Component
{
    public Animator _Animator = null!;
    public ParticleSystem[] _Sparks = [];

    protected override void OnCreated()
    {
        LotteryButtonBackToPark.EventButtonPressed.Listen(this, () => SaveGame.Save());
        LotteryButtonStart.EventButtonPressed.Listen(this, () => _Animator.SetTrigger("Click"));
        LotteryButtonStart.EventButtonDown.Listen(this, () => Array.ForEach(_Sparks, sparks => sparks.Play()));
    }

    protected override void OnAppPaused(bool paused)
    {
        if (paused) SaveGame.Save();
    }
}

/// <summary>Gives each step of a spin its sound.</summary>
public sealed class LotterySfxManager : Component
{
    public AudioSource _SfxReward = null!;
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
