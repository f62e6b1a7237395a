namespace Kroxy.Park;

/// <summary>A place to dig: what lies there, how it looks, and what a dig costs.</summary>
public sealed class LocationSO : Asset
{
    public enum EType { NORMAL, EPIC }

    public enum eUnlockReason { Likes, XP }

    /// <summary>One kind whose bones lie at a location.</summary>
    public sealed class cLocationDinoConfig
    {
        public DinosaurSO _Dino = null!;
    }

    const int MaxPricedSkeletons = 100;

    public GameplaySO _Gameplay = null!;
    public string _ID = "";
    public string _Name = "";
    public EType _Type;
    public cLocationDinoConfig[] _Dinos = [];
    public eUnlockReason _UnlockReason;
    public int _UnlockXP;

    /// <summary>The likes needed, where likes unlock the location.</summary>
    public int _UnlockHands;

    public int _LocationPrice = 100;
    public int _LocationPriceMax = 200;
    public PowerUpSO? _PowerupPrice;

    /// <summary>In percent.</summary>
    public FloatVariable _DigDiscount = null!;

    public cTrashTuple[] _CommonItems = [];
    public cTrashTuple[] _SpecialItems = [];

    /// <summary>The pictures of the sand, the ground below it, the pit's border and what lies around.</summary>
    public string _LocationPiasekPath = "", _GroundPath = "", _FramePath = "", _SurroundingsPath = "";

    public Color _LocationColor, _StonesColor, _BonesColor, _DigSmokeFXColor;
    public Template? _DigButtonTemplate2;
    public Template? _DigStoneTemplate;
    public string? _DigStoneTemplatePath;
    public int _RealBonesNoMin = 2, _RealBonesNoMax = 3;
    public int _FalseBonesNoMin, _FalseBonesNoMax;
    public int _StonesNoMin, _StonesNoMax;
    public int _CoinsNoMin = 3, _CoinsNoMax = 6;
    public float _BoneRandomRotation;

    /// <summary>The deck: the kinds whose bones, in this order, refill the location's queue.</summary>
    public DinosaurSO[] _TalieKart = [];

    /// <summary>Further locations whose queues a dig here draws from.</summary>
    public LocationSO[] _DodatkoweTalie = [];

    public FactoryReasource _FactoryResource = null!;
    public int _FactoryResourceValue = 1;
    public Template? _FxFactoryResourceCollected;

    public Sprite LocationPiasek => _LocationPiasekPath;

    public Template? DigStoneTemplate =>
        string.IsNullOrEmpty(_DigStoneTemplatePath) ? _DigStoneTemplate : Resources.Load<Template>(_DigStoneTemplatePath);

    public string LIDName => $"ID_MAP_{_ID.ToUpperInvariant()}";

    /// <summary>The kinds that lie here, each once.</summary>
    public List<DinosaurSO> DinoList => [.. _Dinos.Select(config => config._Dino).Distinct()];

    /// <summary>What can still be found here, the rare things first.</summary>
    public cTrashTuple[] GetAllItems() =>
        [.. _SpecialItems.Concat(_CommonItems).Where(offer => SaveGame.File._Trashe.Get(offer._Item._ID) < offer._Item._MaxNum)];

    /// <summary>The coins that one dig is worth, whatever bargains there are.</summary>
    public int FullPrice
    {
        get
        {
            long sum = _LocationPrice + DinoList.Sum(NextBoneCost);
            int price = sum < _LocationPrice ? _LocationPrice : (int)Math.Min(sum, _LocationPriceMax);
            return price > 0 ? price : _LocationPriceMax;
        }
    }

    /// <summary>The coins that one dig costs now.</summary>
    public int GetPrice()
    {
        int price = FullPrice;
        price -= Maths.Round(_DigDiscount.Value * 0.01f * price);
        return _PowerupPrice is { IsBoostActive: true } ? Maths.Round(_PowerupPrice._Value * price) : price;
    }

    public void UseRemoteSettingsLocationPriceMax(float start, float modificator, int index) =>
        _LocationPriceMax = Maths.Round(MathF.Pow(modificator, index) * start);

    // Grows with every complete skeleton of the kind that was found here, and evenly in between.
    long NextBoneCost(DinosaurSO kind)
    {
        int found = SaveGame.File._LocationsData.GetValueOrDefault(_ID)?._BonesNo.Get(kind._ID.ToString()) ?? 0;
        var (skeletons, spare) = Math.DivRem(found, kind._AllBones.Length);
        skeletons = Math.Clamp(skeletons, 0, MaxPricedSkeletons);
        float from = kind.BoneCost(skeletons, _Gameplay._LocationPriceModificator);
        float to = kind.BoneCost(skeletons + 1, _Gameplay._LocationPriceModificator);
        return Maths.Round(Maths.Lerp(from, to, (float)spare / kind._AllBones.Length));
    }
}
