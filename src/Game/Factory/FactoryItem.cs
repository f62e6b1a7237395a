namespace Kroxy.Factory;

/// <summary>Something that the factory makes.</summary>
public sealed class FactoryItem : Asset
{
    public enum EType { GEM, DYNAMITE, COIN }

    /// <summary>How much of one raw material it takes.</summary>
    public sealed class RequiredResource
    {
        public FactoryReasource _FactoryResource = null!;
        public int _Num = 1;

        public bool IsHeld => _FactoryResource.Value >= _Num;
    }

    public string _LIDName = "";
    public EType _Type;

    /// <summary>What the product pays in; null for dynamite.</summary>
    public CurrencyVariable? _Currency;

    /// <summary>The gems or coins that it pays, at least; dynamite is always one charge.</summary>
    public int _Value = 1;

    /// <summary>In a grown park coins come as a share of what a full till holds.</summary>
    public float _TillShare;

    public Sprite _Miniature = null!;
    public RequiredResource[] _RequiredResources = [];

    public bool IsAvailable => Lacking is null;
    public FactoryReasource? Lacking => Array.Find(_RequiredResources, need => !need.IsHeld)?._FactoryResource;

    /// <summary>What one piece pays now.</summary>
    public int Amount => _Type == EType.DYNAMITE ? 1
        : _TillShare > 0 ? Math.Max(_Value, Maths.Round(_TillShare * TicketIncome.FullTill()))
        : _Value;

    /// <summary>The pieces for which there is material, and room.</summary>
    public int Most => Math.Min(_RequiredResources.Min(need => need._FactoryResource.Value / need._Num),
        _Currency is null ? int.MaxValue : _Currency.Room / Amount);
}
