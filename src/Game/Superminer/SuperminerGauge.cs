namespace Kroxy.Superminer;

/// <summary>A supply of the avatar as a bar with its number. The bar glides, and the gauge throbs when it runs low.</summary>
public sealed class SuperminerGauge : Component
{
    const float FillPerSecond = 1.2f, Low = 0.2f;

    public Image _Fill = null!;
    public Text _Label = null!;
    public Component _Warning = null!;
    public string _LIDLabel = "";

    float m_fShare;

    public void Show(int left, int full)
    {
        left = Math.Max(0, left);
        m_fShare = (float)left / full;
        _Warning.Enabled = m_fShare <= Low;
        _Label.Value = LocalizationManager.singleton.Format(_LIDLabel, left);
    }

    protected override void Tick() => _Fill.Fill = Maths.MoveTowards(_Fill.Fill, m_fShare, FillPerSecond * Time.Delta);
}
