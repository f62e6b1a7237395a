namespace Kroxy.UI;

/// <summary>Follows a currency's counter value: it counts up to a gain, and shows a payment at once.</summary>
public abstract class KroxyValueCounter : Component
{
    public CurrencyVariable _Currency = null!;

    /// <summary>Units a second.</summary>
    public float _MinCounterSpeed = 5;

    /// <summary>The seconds in which even the largest gain is counted.</summary>
    public float _MaxCounterTime = 2;

    public KroxyCollectedResource.EType _ResourceType;
    public AudioSource? _SfxCounter, _SfxCounterEnd;

    protected int m_nCurrentValue;

    // Single precision would miscount from 17 million on.
    double m_fCurrentValue, m_fDestValue, m_fCurrentCounterSpeed;

    protected override void OnStarted()
    {
        m_nCurrentValue = _Currency.CounterValue - 1;   // so that the first value counts as a change
        ShowAtOnce();
        _Currency.EventCounterValueChanged.Listen(this, EvCounterValueChanged);
        _Currency.EventReset.Listen(this, EvReset);
    }

    protected override void Tick()
    {
        m_fCurrentValue = Math.Min(m_fCurrentValue + m_fCurrentCounterSpeed * Time.UnscaledDelta, m_fDestValue);
        if (m_fCurrentValue == m_fDestValue)
        {
            _SfxCounter?.Stop();
            _SfxCounterEnd?.Play();
            Enabled = false;
        }
        SetCurrentValue((int)Math.Round(m_fCurrentValue));
    }

    /// <summary>The number that is shown has changed.</summary>
    protected abstract void EvCurrentValueChanged();

    /// <summary>The currency was loaded anew or has another maximum.</summary>
    protected virtual void EvReset()
    {
        if (_Currency.CounterValue != m_fDestValue) ShowAtOnce();
    }

    protected void EvCounterValueChanged(CurrencyVariable currency)
    {
        if (currency.CounterValue > m_fDestValue) CountUpTo(currency.CounterValue);
        else if (currency.CounterValue < m_fDestValue) ShowAtOnce();
    }

    protected void SetCurrentValue(int value)
    {
        if (value == m_nCurrentValue) return;
        m_nCurrentValue = value;
        EvCurrentValueChanged();
    }

    /// <summary>Plays a group's entrance again, unless it is still under way.</summary>
    protected static void Bounce(ObjectInOutGroup? group)
    {
        if (group is { IsTransitioning: false }) group.Replay();
    }

    void CountUpTo(int target)
    {
        m_fDestValue = target;
        m_fCurrentCounterSpeed = Math.Max(_MinCounterSpeed, (target - m_fCurrentValue) / _MaxCounterTime);
        if (_SfxCounter is { IsPlaying: false }) _SfxCounter.Play();
        Enabled = true;
    }

    void ShowAtOnce()
    {
        m_fCurrentValue = m_fDestValue = _Currency.CounterValue;
        SetCurrentValue(_Currency.CounterValue);
        _SfxCounter?.Stop();
        Enabled = false;
    }
}
