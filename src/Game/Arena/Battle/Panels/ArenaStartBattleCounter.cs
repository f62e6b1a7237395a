/*
 * Runs the countdown once the flow's start event fires, with two routines side by side: one steps
 * the number down and paces itself by the fade-outs, the other swings the speed arrow. Only the
 * first announces completion, and it does not wait for the arrow. If the battle completes early
 * both are stopped, so that event stays silent.
 */
namespace Kroxy.Arena;

/// <summary>Three, two, one, fight; meanwhile an arrow swings to the side that will strike first.</summary>
public sealed class ArenaStartBattleCounter : Component
{
    public static QelEvent EventCountingCompleted;

    public BattleFlow _Flow = null!;

    /// <summary>Each step lasts for one fade-out.</summary>
    public ObjectInOutGroup _Fader = null!;

    public Text _Counter = null!;
    public int _StartValue = 3;
    [LocalizationID] public string _LIDFight = "";
    public AudioClip? _SfxCount, _SfxFight;

    public ObjectInOutGroup _SpeedMeterFader = null!;
    public Transform _SpeedMeterArrow = null!;
    public SceneObject _SpeedIcon = null!;
    public Curve _AnimEqualSpeed = Curve.Linear, _AnimNotEqualSpeed = Curve.Linear;
    public float _ArrowMaxAngle = 75, _ArrowSeconds = 1.2f;

    protected override void OnCreated()
    {
        _Flow.EventStartBattle.Listen(this, () => StartRoutine(Count()));
        _Flow.EventBattleCompleted.Listen(this, _ => Stop());
    }

    /// <summary>An opponent may leave while it still counts.</summary>
    void Stop()
    {
        // Must come before the fade-out below, whose completion could otherwise wake the count for
        // another step.
        StopAllRoutines();
        _Fader.StartTransitionOut();
        _SpeedMeterFader.StartTransitionOut();
    }

    IEnumerator<Wait> Count()
    {
        StartRoutine(CompareSpeeds());
        // From 3 the steps are 3, 2, 1 and 0, where 0 shows the fight text: four fade-outs in all.
        for (int step = _StartValue; step >= 0; step--)
        {
            _Counter.Value = step > 0 ? $"{step}" : LocalizationManager.singleton.GetText(_LIDFight);
            KroxySfxManager.PlayOnceSfx(step > 0 ? _SfxCount : _SfxFight);
            _Fader.SetStateIn();
            _Fader.StartTransitionOut();
            yield return _Fader.EventTransitionOutCompleted.Next();
        }
        _SpeedMeterFader.StartTransitionOut();
        EventCountingCompleted.FastInvoke();
    }

    IEnumerator<Wait> CompareSpeeds()
    {
        bool equal = _Flow._Player.Speed == _Flow._Enemy.Speed;
        var swing = equal ? _AnimEqualSpeed : _AnimNotEqualSpeed;
        // At equal speed this still picks a side; only the other curve decides how far the arrow
        // goes. A curve value of 0.5 gives 37.5 or -37.5.
        float angle = _Flow.Faster == _Flow._Player ? _ArrowMaxAngle : -_ArrowMaxAngle;
        _SpeedIcon.SetActive(!equal);
        _SpeedMeterArrow.Rotation = 0;
        _SpeedMeterFader.StartTransitionIn();
        yield return Wait.Seconds(_SpeedMeterFader.AnimationTime);
        yield return Easing.Over(_ArrowSeconds, share => _SpeedMeterArrow.Rotation = angle * swing.Evaluate(share));
    }
}
