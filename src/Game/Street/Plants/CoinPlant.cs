namespace Kroxy.Street;

/// <summary>A plant that bears coins after some days. Its harvest is thrown on the ground, to be picked up.</summary>
public abstract class CoinPlant(string dayKey) : KroxyParkCellObject
{
    const int CoinsInHarvest = 5;

    public SceneObject _Root = null!;
    public Template _AwardCoin = null!;
    public float _CoinExtraSpread = 1.5f;
    public AudioClip? _SfxHarvest;

    /// <summary>The days since the last harvest; none until the clock has told which day it is.</summary>
    protected int? Days { get; private set; }

    protected abstract bool IsRipe { get; }

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        TimeManager.EventServerTimeUpdated.Listen(this, Grow);
        Grow();
    }

    public void OnPressed()
    {
        if (!IsRipe) return;
        Preferences.SetInt(dayKey, TimeManager.GetDaysCounter());
        Grow();
        KroxySfxManager.PlayOnceSfx(_SfxHarvest);
        for (int i = 0; i < CoinsInHarvest; i++) KroxyParkDropItem.Award(_AwardCoin, Transform.Position, _CoinExtraSpread);
        SaveGame.Save();
    }

    protected abstract void Show();

    void Grow()
    {
        if (TimeManager.IsTimeUpdated)
        {
            int today = TimeManager.GetDaysCounter(), harvested = Preferences.GetInt(dayKey);
            if (harvested == 0 || harvested > today) harvested = today;
            Preferences.SetInt(dayKey, harvested);
            Days = today - harvested;
        }
        Show();
    }
}

/// <summary>Grows a little every day, and counts the days on its sign.</summary>
public sealed class KroxyParkCellObject_TreeCoin() : CoinPlant(PP_COLLECT_DAY)
{
    public const string PP_COLLECT_DAY = "DEBUG_collect_tree_day";

    public KroxyParkButton _Button = null!;
    public Vector2 _MinScale = new(0.3f);
    public int _NumDaysToCollect = 2;
    public Text _TextNumDays = null!;
    public SpriteRenderer _Tree = null!;
    public Sprite _Bare = null!, _Growing = null!, _Full = null!;

    protected override bool IsRipe => Days >= _NumDaysToCollect;

    protected override void Show()
    {
        string days = Days is { } passed ? $"{Math.Min(passed, _NumDaysToCollect)}" : "?";
        _TextNumDays.Value = $"{days}/{_NumDaysToCollect}";
        _Button.Interactable = IsRipe;
        _Root.SetActive(Days is not null);
        _Root.Transform.Scale = IsRipe ? Vector2.One : Maths.Lerp(_MinScale, Vector2.One, (Days ?? 0f) / _NumDaysToCollect);
        _Tree.Sprite = IsRipe ? _Full : Days > 0 ? _Growing : _Bare;
    }
}

/// <summary>Opens with a coin on every new day.</summary>
public sealed class KroxyParkCellObject_FlowerCoin() : CoinPlant(PP_COLLECT_DAY)
{
    public const string PP_COLLECT_DAY = "DEBUG_collect_flower_day";

    public SceneObject _Bud = null!;

    protected override bool IsRipe => Days > 0;

    protected override void Show()
    {
        _Root.SetActive(IsRipe);
        _Bud.SetActive(!IsRipe);
    }
}
