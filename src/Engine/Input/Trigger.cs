namespace Kroxy.Engine;

/// <summary>Tells, once a step, which colliders have begun or ceased to overlap the one on its object.</summary>
public sealed class Trigger : Component
{
    readonly List<Collider> m_vInside = [], m_vNews = [];

    public event Action<Collider>? Entered;

    /// <summary>Also raised when either of the two is hidden or destroyed.</summary>
    public event Action<Collider>? Left;

    /// <summary>A bit for each <see cref="SceneObject.Layer"/> that it notices.</summary>
    public int LayerMask { get; set; } = ~0;

    public IReadOnlyList<Collider> Inside => m_vInside;

    protected override void LateTick()
    {
        var own = Object.Get<Collider>();
        for (int i = m_vInside.Count - 1; i >= 0; i--)
            if (i < m_vInside.Count && !Meets(own, m_vInside[i])) Release(i);

        // Listeners may show and hide colliders, so all are found before any is told.
        m_vNews.Clear();
        foreach (var other in Collider.Shown)
            if (Meets(own, other) && !m_vInside.Contains(other)) m_vNews.Add(other);
        foreach (var other in m_vNews)
        {
            if (!IsShown || !other.IsAlive) continue;
            m_vInside.Add(other);
            Entered?.Invoke(other);
        }
    }

    protected override void OnHidden()
    {
        while (m_vInside.Count > 0) Release(m_vInside.Count - 1);
    }

    bool Meets(Collider? own, Collider other) =>
        own is { IsShown: true } && other.Object != Object && other.IsIn(LayerMask) && own.Overlaps(other);

    void Release(int index)
    {
        var other = m_vInside[index];
        m_vInside.RemoveAt(index);
        Left?.Invoke(other);
    }
}
