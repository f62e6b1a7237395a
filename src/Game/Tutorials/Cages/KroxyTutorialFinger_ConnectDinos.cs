/*
 * Repeats one loop: jump to the first dinosaur, fade in, glide to the second, fade out, pause.
 * Init has to be called to start it. The beginning of a merge in any cage ends the loop, fades the
 * finger out and then destroys its object.
 */
namespace Kroxy.Tutorials;

/// <summary>A finger that drags from one dinosaur to another, again and again, until any merge begins.</summary>
public sealed class KroxyTutorialFinger_ConnectDinos : Component
{
    /// <summary>Units a second.</summary>
    public float _Speed = 10;

    public float _DelayShowAgain = 1;
    public Vector2 _Offset;
    public ObjectInOutGroup _Fader = null!;

    public void Init(KroxyParkCageDino from, KroxyParkCageDino to)
    {
        KroxyParkCell_Cage.EventMergingBegin.Listen(this, EvMergingBegin);
        _Fader.SetStateOut();
        StartRoutine(Drag(from, to));
    }

    IEnumerator<Wait> Drag(KroxyParkCageDino from, KroxyParkCageDino to)
    {
        while (true)
        {
            var tip = Transform.Position = from.Position + _Offset;
            _Fader.StartTransitionIn();
            yield return Wait.Seconds(_Fader.AnimationTime);
            // MoveTowards lands exactly on its target, so this exact comparison can end the loop.
            // The target is read anew for each step, in case the dinosaur moves; at speed 10 and
            // 0.02 seconds a frame, a step is 0.2 units.
            while (tip != to.Position + _Offset)
            {
                Transform.Position = tip = Maths.MoveTowards(tip, to.Position + _Offset, _Speed * Time.Delta);
                if (tip != to.Position + _Offset) yield return Wait.NextFrame;
            }
            _Fader.StartTransitionOut();
            yield return Wait.Seconds(_Fader.AnimationTime + _DelayShowAgain);
        }
    }

    void EvMergingBegin(KroxyParkCell_Cage cage, KroxyParkCell_Cage.MergeData merge)
    {
        StopAllRoutines();
        _Fader.StartTransitionOut();
        CallAfter(_Fader.Time, Object.Destroy);
    }
}
