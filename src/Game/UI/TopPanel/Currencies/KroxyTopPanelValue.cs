namespace Kroxy.UI;

/// <summary>The panel of one currency. It tells the flying sprites of that currency where its icon is.</summary>
public abstract class KroxyTopPanelValue : KroxyTopPanelElement
{
    public Transform _ValueIcon = null!;
    public Vector3Variable _IconScreenPosition = null!;

    // A frame later everything stands in its place; unlike a routine, the call also comes if the panel is hidden by then.
    protected override void OnStarted() => CallAfter(0, () =>
    {
        _IconScreenPosition.Value = _ValueIcon.Position;
        Begin();
    });

    /// <summary>Shows the present state and starts to follow it.</summary>
    protected virtual void Begin() { }

    /// <summary>Shows the badge of a full counter, or takes it away.</summary>
    protected static void ShowMaxBadge(SceneObject badge, ObjectInOutGroup entrance, bool full, bool pop)
    {
        badge.SetActive(full);
        if (full && pop) entrance.Replay();
        else if (full) entrance.SetStateIn();
    }
}
