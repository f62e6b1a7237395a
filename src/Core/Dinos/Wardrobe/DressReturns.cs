namespace Kroxy.Dinos;

/// <summary>The clothes of a dinosaur that has left the park, on their way back to the lair.</summary>
public sealed class DressReturns : Component
{
    const float Bulge = 1.3f, ShrinkSeconds = 0.3f, LingerSeconds = 2;

    readonly List<cReturnFx> m_ReturnedDresses = [];
    bool m_Run;

    public Transform DressRoom { get; set; } = null!;

    /// <summary>A copy of a worn picture, placed by the matrix from its pixels to the world.</summary>
    public void AddReturn(Sprite dress, Matrix3x2 toWorld)
    {
        var copy = Object.Add(dress.Name).Add(new SpriteRenderer { Sprite = dress, PixelsPerUnit = 1 }).Transform;
        copy.PlaceAt(toWorld);
        m_ReturnedDresses.Add(new(copy, copy.Position, DressRoom.Position));
    }

    public void RunReturns()
    {
        if (m_ReturnedDresses.Count == 0) Destroy(Object);
        m_Run = true;
    }

    protected override void Tick()
    {
        if (!m_Run) return;
        for (int i = m_ReturnedDresses.Count - 1; i >= 0; i--)
        {
            if (m_ReturnedDresses[i].Fly()) continue;
            StartRoutine(Shrink(m_ReturnedDresses[i].Item));
            m_ReturnedDresses.RemoveAt(i);
        }
        m_Run = m_ReturnedDresses.Count > 0;
        if (!m_Run) CallAfter(LingerSeconds, Object.Destroy);
    }

    static IEnumerator<Wait> Shrink(Transform item)
    {
        var full = item.Scale;
        for (float elapsed = Time.Delta; elapsed < ShrinkSeconds; elapsed += Time.Delta)
        {
            item.Scale = full * (1 - elapsed / ShrinkSeconds);
            yield return Wait.NextFrame;
        }
        item.Scale = Vector2.Zero;
    }

    sealed class cReturnFx(Transform item, Vector2 from, Vector2 to)
    {
        readonly Vector2 m_vPunch = Dice.OnCircle;
        readonly float m_fSpeed = Dice.Range(0.6f, 1.4f);

        /// <summary>Begins below 0, so that the pieces leave one after another.</summary>
        float m_fProgress = -Dice.Range(0f, 0.2f);

        public Transform Item => item;

        /// <summary>False once it has arrived.</summary>
        public bool Fly()
        {
            if (m_fProgress >= 0)
                item.Position = Maths.Lerp(from, to, m_fProgress) + m_vPunch * (MathF.Sin(m_fProgress * MathF.PI) * Bulge);
            m_fProgress += Time.Delta * m_fSpeed;
            return m_fProgress < 1;
        }
    }
}
