/*
 * Runs the show of the gift boxes, while the dialog decides what is won and pays it. Offer brings
 * in the window and starts the endless Hop; Open ends that and starts Reveal, which uncovers the
 * missed boxes, then the chosen one, and at last calls back with its place. IsOffered and IsChosen
 * are set at once, so the dialog can turn away further clicks during the show.
 */
namespace Kroxy.Street;

/// <summary>The three boxes of the fifth day. They hop to be picked; the two that were not open first.</summary>
public sealed class DailyGiftBoxes : Component
{
    /// <summary>One box. Its clips are "Hop" and "Rattle".</summary>
    public sealed record Box(
        SceneObject _LidClosed, SceneObject _LidOpen, SceneObject _GiftIcon, SceneObject _Rays, ClipPlayer _Clips);

    public ObjectInOutGroup _SuperGiftWindow = null!;
    public Box[] _Boxes = [];
    public SceneObject _SkipOpenDelayButton = null!;
    public Template _FX = null!;
    public AudioClip? _5thDaySfx;
    public float _WonScale = 1.5f, _MissedScale = 0.5f;

    bool m_bSkipped;

    public int Count => _Boxes.Length;
    public bool IsOffered { get; private set; }
    public bool IsChosen { get; private set; }

    public void Offer()
    {
        IsOffered = true;
        _SuperGiftWindow.StartTransitionIn();
        StartRoutine(Hop());
    }

    /// <summary>The first of the gifts is the one in the chosen box; the call is told where that stands.</summary>
    public void Open(int chosen, List<GiftOfTheDaySO> gifts, Action<Vector2> opened)
    {
        IsChosen = true;
        // Ends Hop, which has no end of its own. It must come before the next line, or it would
        // stop Reveal as well.
        StopAllRoutines();
        StartRoutine(Reveal(_Boxes[chosen], gifts, opened));
    }

    public void OnBoxSkipClicked() => m_bSkipped = true;

    IEnumerator<Wait> Hop()
    {
        foreach (var box in _Boxes)
        {
            yield return Wait.Seconds(0.1f);
            box._Clips.Play("Hop");
        }
        yield return Wait.Seconds(2.2f);
        // Starts at the last box, as that one hopped last in the round above.
        for (int next = Count - 1; ;)
        {
            // With 3 boxes the step is 1 or 2, so box 2 is followed by box 0 or 1.
            next = (next + Dice.Range(1, Count)) % Count;   // never the same box twice
            _Boxes[next]._Clips.Play("Hop");
            yield return Wait.Seconds(1.2f);
        }
    }

    IEnumerator<Wait> Reveal(Box chosen, List<GiftOfTheDaySO> gifts, Action<Vector2> opened)
    {
        // Box is a record, so this compares members; the boxes are told apart by having scene
        // objects of their own.
        foreach (var box in _Boxes) box._Rays.SetActive(box == chosen);
        chosen._Clips.Play("Rattle");
        _SkipOpenDelayButton.SetActive(true);
        // Rattles for a second at most. A skip cuts only this wait, not the ones below.
        for (float waited = 0; waited < 1 && !m_bSkipped; waited += Time.Delta) yield return Wait.NextFrame;
        _SkipOpenDelayButton.SetActive(false);
        KroxySfxManager.PlayOnceSfx(_5thDaySfx);
        chosen._Clips.Rewind();
        chosen._Clips.Stop();

        foreach (var (index, missed) in _Boxes.Where(box => box != chosen).Index())
        {
            yield return Wait.Seconds(0.4f);
            Uncover(missed);
            yield return Wait.Seconds(0.4f);
            // Gift 0 belongs to the chosen box, hence the 1 added. If the middle of 3 boxes is
            // chosen, the first shows gift 1 and the last gift 2. With too few gifts a box opens
            // empty.
            Present(gifts.ElementAtOrDefault(index + 1), missed, _MissedScale, seconds: 0.5f);
        }
        yield return Wait.Seconds(0.8f);
        Uncover(chosen);
        _FX.Instantiate(Object, chosen._GiftIcon.Transform.Position);
        yield return Wait.Seconds(0.25f);
        Present(gifts.FirstOrDefault(), chosen, _WonScale, seconds: 1);
        yield return Wait.Seconds(0.5f);
        // Called even if there was no gift, because the dialog closes itself from here.
        opened(chosen._GiftIcon.Transform.Position);
    }

    static void Uncover(Box box)
    {
        box._LidClosed.SetActive(false);
        box._LidOpen.SetActive(true);
    }

    void Present(GiftOfTheDaySO? gift, Box box, float scale, float seconds)
    {
        if (gift is null) return;
        var item = gift._GiftTemplate.Instantiate(box._GiftIcon);
        item.Inject(gift._Value);
        item.Transform.Scale = Vector2.Zero;
        StartRoutine(Easing.TweenLocalScale(item.Transform, new(scale), seconds, Easing.EaseType.BounceOut));
    }
}
