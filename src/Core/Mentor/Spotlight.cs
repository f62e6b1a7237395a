namespace Kroxy.Mentor;

/// <summary>
/// Leaves the player one thing to tap: the park is shaded, the camera held, and the thing lifted above the shade with an arrow
/// on it. All is undone when the spotlight is disposed or the thing destroyed.
/// </summary>
public sealed class Spotlight : Component, IDisposable
{
    static readonly List<Spotlight> m_vLit = [];

    readonly List<(SceneObject Part, int Layer)> m_vLayers = [];
    KroxyParkManager m_pPark = null!;
    SortingGroup m_pGroup = null!;
    bool m_bOwnsGroup;
    KroxyTutorialArrow? m_pArrow;

    public static bool IsAnyOn => m_vLit.Count > 0;

    /// <summary>The arrow's tip comes to a point of the world, after some seconds of game time.</summary>
    public static Spotlight On(SceneObject thing, Vector2? arrowAt = null, float arrowDelay = 0)
    {
        var light = thing.Add<Spotlight>();
        light.SwitchOn(KroxyParkManager.singleton);
        if (arrowAt is { } point) light.CallAfter(arrowDelay, () => light.m_pArrow = light.m_pPark.PointAt(point));
        return light;
    }

    public void HideArrow()
    {
        CancelCalls();
        m_pArrow?.Hide();
        m_pArrow = null;
    }

    public void Dispose()
    {
        if (!m_vLit.Remove(this)) return;
        HideArrow();
        PutBack();
        if (!IsAnyOn && m_pPark.IsAlive) Dim(false);
        Destroy(this);
    }

    void SwitchOn(KroxyParkManager park)
    {
        m_pPark = park;
        m_vLit.Add(this);
        WhenDestroyed(Dispose);
        Lift();
        Dim(true);
    }

    void Dim(bool dim)
    {
        m_pPark.BlackVisible = m_pPark.CameraTutorialActive = dim;
        m_pPark.CameraMovementActive = !dim;
    }

    void Lift()
    {
        // A group cannot be split, so the outermost group around the thing rises with it.
        for (var around = Object; around is not null; around = around.Parent) m_pGroup = around.Get<SortingGroup>() ?? m_pGroup;
        m_bOwnsGroup = m_pGroup is null;
        m_pGroup ??= Object.Add<SortingGroup>();
        m_pGroup.Override = new(SortingLayers.Spotlight, 1);

        foreach (var part in Object.GetAllInChildren<Collider>(includeInactive: true).Select(area => area.Object).Distinct())
        {
            m_vLayers.Add((part, part.Layer));
            part.Layer = KroxyCameraPark.LAYER_TUTORIAL;
        }
    }

    void PutBack()
    {
        m_pGroup.Override = null;
        if (m_bOwnsGroup) Destroy(m_pGroup);
        foreach (var (part, layer) in m_vLayers)
            if (part.Layer == KroxyCameraPark.LAYER_TUTORIAL) part.Layer = layer;
    }
}
