namespace Kroxy.UI;

/// <summary>A counter that writes its number.</summary>
public class KroxyValueCounter_TextValue : KroxyValueCounter
{
    public Text _Value = null!;
    public ObjectInOutGroup? _AnimCounter;

    protected override void EvCurrentValueChanged()
    {
        _Value.SetGrouped(m_nCurrentValue);
        Bounce(_AnimCounter);
    }
}

/// <summary>
/// Spare: the game uses <see cref="KroxyValueCounter_TextValue"/>. A counter that only makes something bounce.
/// </summary>
public sealed class KroxyValueCounter_Bounce : KroxyValueCounter
{
    public ObjectInOutGroup? _AnimCounter;

    protected override void EvCurrentValueChanged() => Bounce(_AnimCounter);
}

/// <summary>A counter that also shows how full the bank is, with a bar that grows from the right.</summary>
public sealed class KroxyValueCounter_Coins : KroxyValueCounter_TextValue
{
    public Transform _ProgressBar = null!;

    protected override void EvCurrentValueChanged()
    {
        base.EvCurrentValueChanged();
        ShowBar();
    }

    protected override void EvReset()
    {
        base.EvReset();
        ShowBar();
    }

    void ShowBar() => _ProgressBar.AnchorMin = new(1 - Maths.InverseLerp(0, _Currency.MaxValue, m_nCurrentValue), 0.5f);
}

/// <summary>A counter with a ring that closes as a group of achievements is completed.</summary>
public sealed class KroxyValueCounter_Ring : KroxyValueCounter_TextValue
{
    public Image _Ring = null!;

    /// <summary>The units of a whole round.</summary>
    public int _Round = 4;

    protected override void EvCurrentValueChanged()
    {
        base.EvCurrentValueChanged();
        _Ring.Fill = m_nCurrentValue == 0 ? 0 : ((m_nCurrentValue - 1) % _Round + 1f) / _Round;
    }
}
