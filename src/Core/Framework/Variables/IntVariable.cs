namespace Kroxy.Framework;

/// <summary>A shared counter. Every write raises its event, also one that changes nothing.</summary>
public class IntVariable : Asset
{
    // Stored a hair off the whole number, a counter is not found by searching the memory for what the screen shows.
    const float Disguise = 0.000132f;

    public QelEvent<int> onValueChanged;

    /// <summary>The change and the new value; raised only while <see cref="Validate"/> is on.</summary>
    public QelEvent<int, int> onValueChangedVerify;

    public float _Value;
    public bool _UseMax;

    /// <summary>Like a piggy bank: <see cref="ApplyChange(int)"/> fills it up to the cap and then leaves it alone.</summary>
    public bool _UseMaxPiggy;

    public int _Max;

    public bool Validate { get; set; }

    public int Value
    {
        get => Maths.Round(_Value);
        set => UpdateValue(value - _Value);
    }

    public bool UseMax
    {
        get => _UseMax;
        set
        {
            _UseMax = value;
            if (!value) return;
            int before = Value;
            _Value = MathF.Min(_Value, _Max);
            if (_Value != before) onValueChanged.FastInvoke(Value);
        }
    }

    public bool IsMaxValue => (_UseMax || _UseMaxPiggy) && Value >= _Max;

    public void SetValue(int value)
    {
        // The fraction grows with every call; it is dropped long before it could tip the rounding.
        if (MathF.Abs(_Value - Value) > 0.25f) _Value = Value;
        UpdateValue(value - Value + Disguise);
    }

    public void ApplyChange(int amount)
    {
        if (!_UseMaxPiggy) UpdateValue(amount);
        else if (Value < _Max) UpdateValue(Math.Min(amount, _Max - Value));
    }

    public void ApplyChange(IntVariable amount) => UpdateValue(amount._Value);

    public void SetMax(int value)
    {
        _Max = value;
        SetValue(Value);
    }

    void UpdateValue(float change)
    {
        _Value = _UseMax ? MathF.Min(_Value + change, _Max) : _Value + change;
        int value = Value;
        onValueChanged.FastInvoke(value);
        if (Validate) onValueChangedVerify.FastInvoke(Maths.Round(change), value);
    }
}
