namespace Kroxy.Street;

/// <summary>
/// What was under a rock. It is in the purse before it shows, so that no journey can take it away; a tap lets it fly to its
/// counter.
/// </summary>
public abstract class ParkCollectableObject : Component
{
    public QelEvent<ParkCollectableObject> EventCollected;

    public SceneObject _Object = null!;
    public AudioClip? _SfxCollected;

    KroxyParkManager m_pParkManager = null!;
    bool m_bPressed;

    /// <summary>What the counter does not show yet.</summary>
    public abstract (CurrencyVariable Currency, int Amount) Unshown { get; }

    /// <summary>Gives it to the player, who has yet to dig it out. The caller saves.</summary>
    public void Init(KroxyParkManager parkManager)
    {
        m_pParkManager = parkManager;
        var (currency, amount) = Unshown;
        currency.Earn(amount);
    }

    public abstract void EvClick();

    protected void FlyOnce()
    {
        if (m_bPressed) return;
        var (currency, amount) = Unshown;
        m_bPressed = true;
        _Object.SetActive(false);
        currency.Fly(amount, m_pParkManager.ParkToScreenPoint(_Object.Transform.Position), behindDialogs: true);
        KroxySfxManager.PlayOnceSfx(_SfxCollected);
        EventCollected.FastInvoke(this);
    }

    protected override void OnDestroyed()
    {
        var (currency, amount) = Unshown;
        if (!m_bPressed) currency.Add(0, amount);
    }
}

public sealed class ParkCollectableCoin : ParkCollectableObject
{
    public CurrencyVariable _CoinsNo = null!;
    public int _NumCoins = 50;

    public override (CurrencyVariable, int) Unshown => (_CoinsNo, _NumCoins);

    public override void EvClick() => FlyOnce();
}

public sealed class ParkCollectableGem : ParkCollectableObject
{
    public CurrencyVariable _BillsNo = null!;
    public int _NumGems = 1;

    public override (CurrencyVariable, int) Unshown => (_BillsNo, _NumGems);

    public override void EvClick() => FlyOnce();
}

/// <summary>Gives up one coin for every tap, until it is spent.</summary>
public sealed class ParkCollectableGoldMine : ParkCollectableObject
{
    public static QelEvent<ParkCollectableObject> EventPressed;

    public CurrencyVariable _CoinsNo = null!;

    /// <summary>The taps that are left.</summary>
    public int _NumCoins = 10;

    public float _CoinExtraSpread = 1.5f;
    public Template[] _Awards = [];
    public SceneObject _StateActive = null!, _StateDisabled = null!;

    readonly Stack<Template> m_vLode = [];

    public override (CurrencyVariable, int) Unshown =>
        (_CoinsNo, m_vLode.Sum(static coin => coin.Prototype.Get<KroxyParkDropItem>()!._Value));

    public override void EvClick()
    {
        if (_NumCoins < 1) return;
        _NumCoins--;
        KroxyParkDropItem.Drop(m_vLode.Pop(), Transform.Position, _CoinExtraSpread, isPaid: true);
        KroxySfxManager.PlayOnceSfx(_SfxCollected);
        EventPressed.FastInvoke(this);
        ShowState();
    }

    protected override void OnCreated()
    {
        while (m_vLode.Count < _NumCoins) m_vLode.Push(Dice.Pick(_Awards));
        ShowState();
    }

    void ShowState()
    {
        _StateActive.SetActive(_NumCoins > 0);
        _StateDisabled.SetActive(_NumCoins < 1);
    }
}
