namespace Kroxy.Dinos;

/// <summary>Makes a figure blink every one to four seconds, once it is bound to a dinosaur.</summary>
public sealed class KroxyDinoEyes : Component
{
    public enum eType { all, one_random, all_random, wave, revers_wave }

    /// <summary>One eye's share of a blink.</summary>
    public readonly record struct cBlink(int _EyeIndex, float _CloseDelay, float _CloseDuration);

    const float WaveStep = 0.1f;

    static readonly (eType Pattern, int Weight)[] PatternsOfManyEyes =
        [(eType.all, 6), (eType.one_random, 5), (eType.all_random, 3), (eType.wave, 2), (eType.revers_wave, 1)];

    public Puppet _Root = null!;

    /// <summary>The parts that are open eyes. A closed one lies under each, and shows when the open one is hidden.</summary>
    public string[] _Eyes = [];

    readonly List<cBlink> m_vBlinks = [];
    readonly List<eType> m_vBlinkTypes = [];
    Component? m_pDino;
    float m_fSinceBlink, m_fNextBlink = float.PositiveInfinity;

    /// <summary>Binds the dinosaur. Blinking begins the next time the eyes are shown.</summary>
    public void Init(Component dino)
    {
        m_pDino = dino;
        m_vBlinkTypes.Clear();
        if (_Eyes.Length == 0) Log.Error("Nie ma oczu do mrugania dla danego levelu");
        else if (_Eyes.Length == 1) m_vBlinkTypes.Add(eType.all);
        else m_vBlinkTypes.AddRange(PatternsOfManyEyes.SelectMany(entry => Enumerable.Repeat(entry.Pattern, entry.Weight)));
    }

    /// <summary>Hides the closed eyes.</summary>
    public void HideAllEyes()
    {
        m_vBlinks.Clear();
        foreach (string eye in _Eyes) _Root.SetPartVisible(eye, true);
    }

    public void BlinkBegin()
    {
        if (m_vBlinkTypes.Count == 0)
        {
            Log.Warning($"Dino -> {m_pDino?.Object.Name} -> Has Zero m_vBlinkTypes");
            m_fNextBlink = float.PositiveInfinity;
            return;
        }
        HideAllEyes();
        Plan(Dice.Pick(m_vBlinkTypes), duration: Dice.Range(0.1f, 0.2f));
        Schedule();
    }

    protected override void OnShown()
    {
        if (_Eyes.Length > 0 && m_pDino is not null) Schedule();
    }

    protected override void OnHidden()
    {
        HideAllEyes();
        m_fNextBlink = float.PositiveInfinity;
    }

    // Counted by hand: a routine for every blink of sixty dinosaurs would keep the garbage collector awake.
    protected override void Tick()
    {
        m_fSinceBlink += Time.Delta;
        if (m_fSinceBlink >= m_fNextBlink) BlinkBegin();
        for (int i = m_vBlinks.Count - 1; i >= 0; i--) Blink(i);
    }

    void Schedule() => (m_fSinceBlink, m_fNextBlink) = (0, Dice.Range(1f, 4f));

    void Plan(eType pattern, float duration)
    {
        if (pattern == eType.one_random) m_vBlinks.Add(new(Dice.Range(0, _Eyes.Length), 0, duration));
        else
            for (int eye = 0; eye < _Eyes.Length; eye++) m_vBlinks.Add(new(eye, DelayOf(eye, pattern), duration));
    }

    float DelayOf(int eye, eType pattern) => pattern switch
    {
        eType.all_random => Dice.Range(0.1f, 0.4f),
        eType.wave => eye * WaveStep,
        eType.revers_wave => (_Eyes.Length - 1 - eye) * WaveStep,
        _ => 0,
    };

    void Blink(int index)
    {
        var blink = m_vBlinks[index];
        bool over = m_fSinceBlink >= blink._CloseDelay + blink._CloseDuration;
        _Root.SetPartVisible(_Eyes[blink._EyeIndex], over || m_fSinceBlink < blink._CloseDelay);
        if (over) m_vBlinks.RemoveAt(index);
    }
}
