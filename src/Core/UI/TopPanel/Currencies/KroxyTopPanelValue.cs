namespace Kroxy.UI;

/// <summary>The panel of one currency. It tells the flying sprites of that currency where its icon is.</summary>
public abstract class KroxyTopPanelValue : KroxyTopPanelElement
{
    public Transform _ValueIcon = null!;
    public Vector3Variable _IconScreenPosition = null!;

    // At creation, because currency also flies to a panel that has never been shown.
    protected override void OnCreated()
    {
        base.OnCreated();
        _IconScreenPosition.Value = _ValueIcon.Position;
    }

    // A window that grows takes the panel along.
    protected override void LateTick()
    {
        base.LateTick();
        if (_IconScreenPosition.Value != _ValueIcon.Position) _IconScreenPosition.Value = _ValueIcon.Position;
    }

    /// <summary>Shows the badge of a full counter, or takes it away.</summary>
    protected static void ShowMaxBadge(SceneObject badge, ObjectInOutGroup entrance, bool full, bool pop)
    {
        badge.SetActive(full);
        if (full && pop) entrance.Replay();
        else if (full) entrance.SetStateIn();
    }
}
