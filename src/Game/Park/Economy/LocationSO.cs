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

    /// <summary>The picture of the sand.</summary>
    public string _LocationPiasekPath = "";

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

    /// <summary>The kinds that lie here, each once.</summary>
    public List<DinosaurSO> DinoList => [.. _Dinos.Select(config => config._Dino).Distinct()];

    public void UseRemoteSettingsLocationPriceMax(float start, float modificator, int index) =>
        _LocationPriceMax = Maths.Round(MathF.Pow(modificator, index) * start);
}
