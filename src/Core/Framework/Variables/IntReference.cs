namespace Kroxy.Framework;

/// <summary>
/// Spare: the game uses an <see cref="IntVariable"/>. A number that content gives either outright or as a shared
/// variable.
/// </summary>
public sealed class IntReference(int value = 0)
{
    public bool UseConstant = true;
    public int ConstantValue = value;
    public IntVariable? Variable;

    public int Value
    {
        get => UseConstant ? ConstantValue : Variable!.Value;
        set
        {
            if (UseConstant) ConstantValue = value;
            else Variable!.SetValue(value);
        }
    }

    public static implicit operator int(IntReference reference) => reference.Value;
}
