namespace Kroxy.Park;

/// <summary>Says into how many flying sprites an amount is split.</summary>
public abstract class MaxInstancesValueSO : Asset
{
    public abstract int GetNumInstances(int value);
}

/// <summary>Spare: the game uses <see cref="MaxInstancesValueMaxSO"/>. A sprite for every unit.</summary>
public sealed class MaxInstancesValueOneToOneSO : MaxInstancesValueSO
{
    public override int GetNumInstances(int value) => value;
}

/// <summary>Spare: the game uses <see cref="MaxInstancesValueMaxSO"/>. A sprite for every unit, up to a limit.</summary>
public sealed class MaxInstancesValueOneToMaxSO : MaxInstancesValueSO
{
    public int _MaxInstances = 500;

    public override int GetNumInstances(int value) => Math.Max(1, _MaxInstances);
}

/// <summary>The more it is, the more sprites there are, along a curve.</summary>
public sealed class MaxInstancesValueMaxSO : MaxInstancesValueSO
{
    public int _MaxInstances = 500;

    /// <summary>The amount at which the curve ends.</summary>
    public int _MaxInstancesValue = 10000;

    public Curve _MaxInstancesCurve = Curve.Linear;

    public override int GetNumInstances(int value) =>
        Maths.Round(Maths.Lerp(1, _MaxInstances, _MaxInstancesCurve.Evaluate((float)value / _MaxInstancesValue)));
}
