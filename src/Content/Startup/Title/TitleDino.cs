/*
 * Moves a dinosaur in from the side and then keeps it busy. OnCreated shifts it by _RunUp,
 * OnStarted starts RunIn back to its place, and RunIn passes over to Live, an endless loop which a
 * tap restarts with a roar.
 */
namespace Kroxy.Content;

/// <summary>A dinosaur of the title: it runs in to see the egg, waits for it to hatch, and roars when it is tapped.</summary>
public sealed class TitleDino : Component, IPointerClick
{
    const float PixelsASecond = 330;

    static readonly string[] Pastimes = ["happy", "eat", "dance_1", "jump"];

    public DinoFigure _Figure = null!;
    public TitleSounds _Sounds = null!;

    /// <summary>How far to the side it begins.</summary>
    public float _RunUp;

    bool m_bArrived;

    Puppet Puppet => _Figure._Puppet;

    public void OnPointerClick(Pointer pointer)
    {
        // A tap during the run is ignored: StopAllRoutines would end RunIn and leave the dinosaur
        // short of its place.
        if (!m_bArrived) return;
        StopAllRoutines();
        StartRoutine(Live(first: "roar"));
    }

    protected override void OnCreated()
    {
        Puppet.Happened += EvHappened;
        Transform.AnchoredPosition += new Vector2(_RunUp, 0);
    }

    protected override void OnStarted() => StartRoutine(RunIn(Transform.AnchoredPosition - new Vector2(_RunUp, 0)));

    IEnumerator<Wait> RunIn(Vector2 place)
    {
        Puppet.Play("run");
        while (Transform.AnchoredPosition != place)
        {
            Transform.AnchoredPosition = Maths.MoveTowards(Transform.AnchoredPosition, place, PixelsASecond * Time.Delta);
            yield return Wait.NextFrame;
        }
        m_bArrived = true;
        yield return Wait.For(Live(first: "happy"));
    }

    IEnumerator<Wait> Live(string first)
    {
        for (string pastime = first; ; pastime = Dice.Pick(Pastimes))
        {
            Puppet.PlayOnce(pastime);
            // Lets the motion play to its end, then pauses for 2 to 5 seconds more.
            yield return Wait.Seconds(Puppet.Motion!.LengthOf(pastime) + Dice.Range(2f, 5f));
        }
    }

    void EvHappened(string what)
    {
        var voice = _Figure._Species._SfxSettings;
        // The sound follows the puppet's own event, not the tap; level 1 without a baby roar falls
        // back to _ClipRoar.
        if (what == "roar") _Sounds.Play(_Figure._Level == 1 ? voice._ClipBabyRoar ?? voice._ClipRoar : voice._ClipRoar);
    }
}
