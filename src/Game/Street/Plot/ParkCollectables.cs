namespace Kroxy.Street;

/// <summary>A reward that lies in the park until it is tapped, such as what was under a rock.</summary>
public abstract class ParkCollectableObject : Component
{
    public QelEvent<ParkCollectableObject> EventCollected;

    public SceneObject _Object = null!;
    public AudioClip? _SfxCollected;

    KroxyParkManager m_pParkManager = null!;
    bool m_bPressed;

    public void Init(KroxyParkManager parkManager) => m_pParkManager = parkManager;

    public abstract void EvClick();

    protected void PayOnce(CurrencyVariable currency, int amount)
    {
        if (m_bPressed) return;
        m_bPressed = true;
        _Object.SetActive(false);
        currency.Give(amount, m_pParkManager.ParkToScreenPoint(_Object.Transform.Position), behindDialogs: true);
        KroxySfxManager.PlayOnceSfx(_SfxCollected);
        EventCollected.FastInvoke(this);
    }
}

public sealed class ParkCollectableCoin : ParkCollectableObject
{
    public CurrencyVariable _CoinsNo = null!;
    public int _NumCoins = 50;

    public override void EvClick() => PayOnce(_CoinsNo, _NumCoins);
}

public sealed class ParkCollectableGem : ParkCollectableObject
{
    public CurrencyVariable _BillsNo = null!;
    public int _NumGems = 1;

    public override void EvClick() => PayOnce(_BillsNo, _NumGems);
}

/// <summary>Gives up one coin for every tap, until it is spent.</summary>
public sealed class ParkCollectableGoldMine : ParkCollectableObject
{
    public static QelEvent<ParkCollectableObject> EventPressed;

    /// <summary>The taps that are left.</summary>
    public int _NumCoins = 10;

    public float _CoinExtraSpread = 1.5f;
    public Template[] _Awards = [];
    public SceneObject _StateActive = null!, _StateDisabled = null!;

    public override void EvClick()
    {
        if (_NumCoins < 1) return;
        _NumCoins--;
        KroxyParkDropItem.Drop(Dice.Pick(_Awards), Transform.Position, _CoinExtraSpread);
        KroxySfxManager.PlayOnceSfx(_SfxCollected);
        EventPressed.FastInvoke(this);
        ShowState();
    }

    protected override void OnCreated() => ShowState();

    void ShowState()
    {
        _StateActive.SetActive(_NumCoins > 0);
        _StateDisabled.SetActive(_NumCoins < 1);
    }
}
