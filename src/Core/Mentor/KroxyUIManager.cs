namespace Kroxy.Mentor;

/// <summary>Puts the swiping hand over the park for whoever asks.</summary>
public sealed class KroxyUIManager : Component
{
    /// <summary>From which column, to which, and after how many seconds.</summary>
    public static QelEvent<int, int, float> EventSetVisibleHandSwipeRight;

    public Template<KroxyTutorial_HandSwipeRight> _FingerSwipeTemplate = null!;

    public static void SetVisibleHandSwipeRight(int start, int destination, float delay = 0) =>
        EventSetVisibleHandSwipeRight.FastInvoke(start, destination, delay);

    protected override void OnCreated() => EventSetVisibleHandSwipeRight.Listen(this, Add);

    // A second hand for the same way would lie exactly on the first.
    void Add(int start, int destination, float delay)
    {
        if (!Object.GetAllInChildren<KroxyTutorial_HandSwipeRight>().Any(hand => hand.Leads(start, destination)))
            _FingerSwipeTemplate.Instantiate(Object).Init(start, destination, delay);
    }
}
