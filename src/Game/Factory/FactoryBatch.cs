namespace Kroxy.Factory;

/// <summary>Beside the start button: held down, that counts more and more pieces into one batch.</summary>
public sealed class FactoryBatch : Component, IPointerDown, IPointerUp
{
    const float SecondsToSecond = 0.5f, SecondsToNext = 0.18f;

    public Text _Count = null!;

    float? m_fHeld;

    /// <summary>As many as there is material for, and room.</summary>
    public int Most { get; set; }

    /// <summary>Stands until the click that follows the release has been heard.</summary>
    public int Count { get; private set; } = 1;

    public void OnPointerDown(Pointer pointer) => m_fHeld = 0;
    public void OnPointerUp(Pointer pointer) => m_fHeld = null;

    protected override void Tick()
    {
        m_fHeld += Time.UnscaledDelta;
        int counted = m_fHeld < SecondsToSecond || m_fHeld is null ? 1 : 2 + (int)((m_fHeld - SecondsToSecond) / SecondsToNext);
        counted = Math.Clamp(counted, 1, Math.Max(1, Most));
        if (counted == Count) return;
        Count = counted;
        _Count.Value = Count > 1 ? $"×{Count}" : "";
    }
}
