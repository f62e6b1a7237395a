namespace Kroxy.Arena;

/// <summary>Shows an emoticon, still or playing. Each keeps its own time, so two may play the same one at once.</summary>
public sealed class EmoticonPlayer : Component
{
    public QelEvent EventNextFrame, EventAnimCompleted;

    public Image _Image = null!;
    public AudioClip? _Sfx;

    public EmoticonSO Emoticon { get; private set; } = null!;

    public void Show(EmoticonSO emoticon)
    {
        StopAllRoutines();
        (Emoticon, _Image.Sprite) = (emoticon, emoticon.Sprite);
    }

    public void Play()
    {
        Show(Emoticon);
        KroxySfxManager.PlayOnceSfx(_Sfx);
        StartRoutine(Run(Emoticon._AnimationFrames));
    }

    // Every loop ends with a step on the still picture. Time left over counts for the next step.
    IEnumerator<Wait> Run(EmoticonAnimationSO animation)
    {
        int stepsInLoop = animation._Frames.Length + 1;
        float timer = 0;
        for (int step = 1; step <= stepsInLoop * animation._NumLoops; step++)
        {
            do yield return Wait.NextFrame;
            while ((timer += Time.Delta) < animation._TimeToNextFrame);
            timer -= animation._TimeToNextFrame;
            _Image.Sprite = animation._Frames[step % stepsInLoop % animation._Frames.Length];
            EventNextFrame.FastInvoke();
        }
        EventAnimCompleted.FastInvoke();
    }
}
