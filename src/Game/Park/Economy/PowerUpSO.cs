namespace Kroxy.Park;

/// <summary>A timed boost. It applies no effect itself: whoever it concerns asks whether it is active and reads its value.</summary>
public sealed class PowerUpSO : Asset
{
    public enum eType { Income, DigCost, UpgradeCost }

    public eType _Type;

    /// <summary>In seconds.</summary>
    public int _Duration;

    public float _Value;
}
