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

    /// <summary>The gems or coins that it pays; dynamite is always one charge.</summary>
    public int _Value = 1;
    public Sprite _Miniature = null!;
    public RequiredResource[] _RequiredResources = [];

    public bool IsAvailable => Array.TrueForAll(_RequiredResources, need => need.IsHeld);
}
