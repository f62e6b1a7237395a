namespace Kroxy.Park;

/// <summary>
/// One counted quantity of the player's economy. The real value pays and is saved; the counter value is what the screen
/// shows, and lags behind while coins are still in the air.
/// </summary>
public sealed class CurrencyVariable : Asset
{
    // Keeps the balance from being found by a simple search of the memory.
    const int CURRENCY_HASH = 0x2B5D7A13;

    /// <summary>Something cannot be sold or collected, because the bank is full.</summary>
    public static QelEvent EventNoRoom;

    public QelEvent<CurrencyVariable> EventCounterValueChanged;
    public QelEvent<CurrencyVariable> EventCounterValueMax;
    public QelEvent<CurrencyVariable> EventRealValueChanged;
    public QelEvent<CurrencyVariable> EventRealValueMax;

    /// <summary>Tells the amount of every gain, if <see cref="_Validate"/> is set.</summary>
    public QelEvent<CurrencyVariable, int> EventRealValueChangedValidate;

    /// <summary>Balance or maximum were set anew, which is neither a gain nor a payment: displays show them at once.</summary>
    public QelEvent EventReset;

    public bool _Validate;

    public KroxyCollectedResource.EType _Type;

    /// <summary>Whether the maximum also stops what is earned: a full piggy bank is there to be broken.</summary>
    public bool _IsFirm;

    int m_nRealValue = CURRENCY_HASH;
    int m_nCounterValue = CURRENCY_HASH;
    int m_nMaxValue = CURRENCY_HASH;

    public int RealValue { get => m_nRealValue ^ CURRENCY_HASH; set => m_nRealValue = value ^ CURRENCY_HASH; }

    public int CounterValue
    {
        get => Math.Max(m_nCounterValue ^ CURRENCY_HASH, 0);
        set => m_nCounterValue = value ^ CURRENCY_HASH;
    }

    public int MaxValue { get => Math.Max(m_nMaxValue ^ CURRENCY_HASH, 0); set => m_nMaxValue = value ^ CURRENCY_HASH; }
    public int MinValue => 0;
    public bool IsRealValueMax => RealValue >= MaxValue;

    /// <summary>How much can still come in by itself: whoever collects income leaves the rest where it is.</summary>
    public int Room => Math.Max(0, MaxValue - RealValue);

    public bool IsCounterValueMax => CounterValue >= MaxValue;

    /// <summary>What lies above the maximum stays.</summary>
    int Ceiling => Math.Max(MaxValue, RealValue);

    /// <summary>Whether the player can pay this price, whatever its sign.</summary>
    public bool IsAvailable(int price) => RealValue >= Amount(price);

    /// <summary>
    /// Whoever sells or trades something asks first, before it is taken: if the price does not fit, the player is told so, and
    /// led to the bank.
    /// </summary>
    public bool LacksRoomFor(int amount)
    {
        if (amount <= Room) return false;
        EventNoRoom.FastInvoke();
        return true;
    }

    /// <summary>Sets balance and maximum; no change of value is reported.</summary>
    public void Init(int value, int max)
    {
        MaxValue = max;
        RealValue = CounterValue = Clamp(value, MaxValue);
        EventReset.FastInvoke();
    }

    /// <summary>
    /// What the player has earned: all of it arrives, also above the maximum. The counter waits for it to <see cref="Fly"/>.
    /// </summary>
    public void Earn(int amount) => Gain(amount, _IsFirm ? Ceiling : int.MaxValue);

    /// <summary>Gives what the player has earned, and lets it fly from a point of the screen. The caller saves.</summary>
    public void Give(int amount, Vector2 from, bool behindDialogs = false)
    {
        Earn(amount);
        Fly(amount, from, behindDialogs);
    }

    /// <summary>Shows what was earned before: it flies to the counter, and brings that along.</summary>
    public void Fly(int amount, Vector2 from, bool behindDialogs = false)
    {
        if (amount < 1) return;
        if (behindDialogs) KroxyCurrencyEmitter.EmitCurrencyBackUI(_Type, amount, from);
        else KroxyCurrencyEmitter.EmitCurrencyFrontUI(_Type, amount, from);
    }

    /// <summary>
    /// What comes in by itself, and so stops at the maximum; signs are ignored. With flying coins, give 0 for the counter: each
    /// adds its share on landing.
    /// </summary>
    public void Add(int real, int counter)
    {
        Gain(real, Ceiling);
        if (counter == 0) return;
        bool wasFull = IsCounterValueMax;
        CounterValue = Clamp(CounterValue + Amount(counter), Math.Max(CounterValue, RealValue));   // no more than there is
        EventCounterValueChanged.FastInvoke(this);
        if (!wasFull && IsCounterValueMax) EventCounterValueMax.FastInvoke(this);
    }

    /// <summary>A payment; signs are ignored.</summary>
    public void Dec(int real, int counter)
    {
        if (real != 0)
        {
            RealValue = Clamp(RealValue - Amount(real), RealValue);
            EventRealValueChanged.FastInvoke(this);
        }
        if (counter != 0)
        {
            CounterValue = Clamp(CounterValue - Amount(counter), CounterValue);
            EventCounterValueChanged.FastInvoke(this);
        }
    }

    /// <summary>Without clamping, a balance above the maximum stays until it is spent.</summary>
    public void SetMax(int max, bool clampValues)
    {
        MaxValue = max;
        if (clampValues) (RealValue, CounterValue) = (Math.Min(RealValue, max), Math.Min(CounterValue, max));
        EventReset.FastInvoke();
    }

    /// <summary>A gain or a payment, by the sign of each part.</summary>
    public void ApplyChange(int real, int counter)
    {
        if (real < 0) Dec(real, 0);
        else Add(real, 0);
        if (counter < 0) Dec(0, counter);
        else Add(0, counter);
    }

    /// <summary>Makes the counter show the real value.</summary>
    public void ResetCounter()
    {
        if (m_nCounterValue == m_nRealValue) return;
        m_nCounterValue = m_nRealValue;
        EventCounterValueChanged.FastInvoke(this);
    }

    // In 64 bits: a gain on top of a huge balance must not wrap around to nothing.
    static long Amount(int signed) => Math.Abs((long)signed);

    static int Clamp(long value, int most) => (int)Math.Clamp(value, 0, most);

    void Gain(int amount, int most)
    {
        if (amount == 0) return;
        bool wasFull = IsRealValueMax;
        RealValue = Clamp(RealValue + Amount(amount), most);
        EventRealValueChanged.FastInvoke(this);
        if (_Validate) EventRealValueChangedValidate.FastInvoke(this, int.CreateSaturating(Amount(amount)));
        if (!wasFull && IsRealValueMax) EventRealValueMax.FastInvoke(this);
    }
}
