/*
 * Holds single values as assets and hands each new one to listeners. The sealed classes store,
 * then raise their event even for an unchanged value; the generic base skips equal ones. Writing a
 * public value field directly tells no listener.
 */
namespace Kroxy.Framework;

/// <summary>A shared real number.</summary>
public sealed class FloatVariable : Asset
{
    public QelEvent<float> onValueChanged;
    public float Value;

    public void SetValue(float value) => onValueChanged.FastInvoke(Value = value);
    public void SetValue(FloatVariable value) => SetValue(value.Value);
    /// <summary>
    /// From 1.5, an amount of -0.5 stores 1 and raises the event with 1; an amount of 0 still
    /// raises it.
    /// </summary>
    public void ApplyChange(float amount) => SetValue(Value + amount);
    public void ApplyChange(FloatVariable amount) => ApplyChange(amount.Value);
}

/// <summary>A shared flag.</summary>
public sealed class BoolVariable : Asset
{
    public QelEvent<bool> EventValueChanged;
    public bool _Value;

    public bool Value { get => _Value; set => SetValue(value); }

    public void SetValue(bool value) => EventValueChanged.FastInvoke(_Value = value);
}

/// <summary>A shared text.</summary>
public sealed class StringVariable : Asset
{
    public Action<string>? onValueChanged;
    public string Value = "";

    public void SetValue(string value)
    {
        Value = value;
        onValueChanged?.Invoke(value);
    }

    public void SetValue(StringVariable value) => SetValue(value.Value);
}

/// <summary>A shared point. The world is flat, so it has no depth.</summary>
public sealed class Vector3Variable : Asset
{
    public QelEvent<Vector2> EvValueChanged;
    public Vector2 _Value;

    public Vector2 Value { get => _Value; set => EvValueChanged.FastInvoke(_Value = value); }
}

/// <summary>A shared value of any kind, which reports only real changes.</summary>
public abstract class GenericVariable<T> : Asset
{
    public Action<T>? onValueChanged;

    protected T m_Value = default!;

    public virtual T Value
    {
        get => m_Value;
        set
        {
            // A held null skips the comparison, so null written over null still raises the event,
            // while an int's initial 0 overwritten with 0 stays silent.
            if (m_Value is not null && EqualityComparer<T>.Default.Equals(m_Value, value)) return;
            m_Value = value;
            onValueChanged?.Invoke(value);
        }
    }

    /// <summary>
    /// Passes through the virtual property, so an override of Value governs this call too.
    /// </summary>
    public virtual void SetValue(T value) => Value = value;
}
