namespace Kroxy.UI;

/// <summary>Fades a list of things, each between nothing and an opacity of its own.</summary>
public interface IObjectInOutFader
{
    /// <summary>Changes how opaque one of them gets; it shows with the next progress. An unknown one is ignored.</summary>
    void SetMaxAlpha(int index, float maxAlpha);

    /// <inheritdoc cref="SetMaxAlpha(int, float)"/>
    void SetMaxAlpha(object target, float maxAlpha);
}

/// <summary>What all fades share: each target is fully shown at the colour it had when the group was created.</summary>
public abstract class ObjectInOutFader<T> : ObjectInOut, IObjectInOutFader where T : Component
{
    public Curve _Anim = Curve.Linear;
    public List<T> _Renderers = [];

    readonly List<(T Target, Color Full)> m_vColorData = [];

    public override void Init(ObjectInOutGroup group)
    {
        base.Init(group);
        AddRenderer(_Renderers);
    }

    /// <summary>Takes in latecomers, at the colour they have now.</summary>
    public void AddRenderer(params IEnumerable<T> targets)
    {
        foreach (var target in targets) m_vColorData.Add((target, Adopt(target)));
    }

    public override void SetTransition(float progress)
    {
        foreach (var (target, full) in m_vColorData)
            if (target.IsAlive) Paint(target, ColorAt(full, progress));
    }

    public override void ResetComponent()
    {
        foreach (var (target, full) in m_vColorData)
            if (target.IsAlive) Paint(target, full);
    }

    public void SetMaxAlpha(int index, float maxAlpha)
    {
        if (index < 0 || index >= m_vColorData.Count) return;
        var (target, full) = m_vColorData[index];
        m_vColorData[index] = (target, full.WithAlpha(maxAlpha));
    }

    public void SetMaxAlpha(object target, float maxAlpha) =>
        SetMaxAlpha(m_vColorData.FindIndex(entry => entry.Target == target), maxAlpha);

    /// <summary>The colour of a new target when fully shown.</summary>
    protected abstract Color Adopt(T target);

    protected abstract void Paint(T target, Color color);

    protected virtual Color ColorAt(Color full, float progress) =>
        full.WithAlpha(full.A * Maths.Clamp01(_Anim.Evaluate(progress)));
}

/// <summary>Fades whole objects with their children.</summary>
public sealed class ObjectInOutCanvasGroup : ObjectInOutFader<Group>
{
    protected override Color Adopt(Group target) => Color.White.WithAlpha(target.Alpha);
    protected override void Paint(Group target, Color color) => target.Alpha = color.A;
}

/// <summary>Fades texts, lines, meshes or pictures and leaves their colours to others.</summary>
public sealed class ObjectInOutRenderer : ObjectInOutFader<Renderer>
{
    protected override Color Adopt(Renderer target) => target.Color;
    protected override void Paint(Renderer target, Color color) => target.Alpha = color.A;
}

/// <summary>
/// Spare: the game uses <see cref="ObjectInOutRenderer"/>. Fades pictures and holds them to the colours they began with.
/// </summary>
public sealed class ObjectInOutSpriteRenderer : ObjectInOutFader<Renderer>
{
    protected override Color Adopt(Renderer target) => target.Color;
    protected override void Paint(Renderer target, Color color) => target.Color = color;
}

/// <summary>
/// Spare: the game uses <see cref="Easing.Over"/> in a routine. Blends pictures evenly from one colour to another; they
/// never get more opaque than the second.
/// </summary>
public sealed class ObjectInOutSpriteRendererColorFromTo : ObjectInOutFader<Renderer>
{
    public Color _ColorFrom = Color.White, _ColorTo = Color.White;

    protected override Color Adopt(Renderer target) => target.Color = _ColorTo;
    protected override void Paint(Renderer target, Color color) => target.Color = color;

    protected override Color ColorAt(Color full, float progress)
    {
        var blend = Color.Lerp(_ColorFrom, _ColorTo, progress);
        return blend.WithAlpha(MathF.Min(blend.A, full.A));
    }
}
