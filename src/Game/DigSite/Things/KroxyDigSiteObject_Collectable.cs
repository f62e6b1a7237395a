namespace Kroxy.DigSite;

/// <summary>Coins, a gem or a sweet: a tap sends it to its counter.</summary>
public class KroxyDigSiteObject_Collectable : KroxyDigSiteObject
{
    public enum eSpecialType { none, Coin, Gem, Piggy, Xmas }

    public eSpecialType _Type;
    public int _ItemsNo;
    public CurrencyVariable _CurrencyNo = null!;
    public AudioClip _SfxCollected = null!;

    public override bool IsTreasure => _Type != eSpecialType.Coin;

    public override void EvClick(KroxyDigSiteCell cell)
    {
        if (IsCollected || _Type == eSpecialType.none) return;
        _CurrencyNo.Earn(_ItemsNo);
        SaveGame.Save();
        Fly(Transform.Position);
        EvObjectCollected();
        KroxySfxManager.PlayOnceSfx(_SfxCollected);
    }

    protected virtual void Fly(Vector2 from) => _CurrencyNo.Fly(_ItemsNo, from, behindDialogs: true);
}

/// <summary>A piggy bank. It breaks with the stone that lies on it.</summary>
public sealed class KroxyDigSiteObject_Piggy : KroxyDigSiteObject_Collectable
{
    /// <summary>The piggy bank's looks, of which one is shown.</summary>
    public SceneObject[] _Gems = [];

    /// <summary>Shows the bank for a moment as it bursts.</summary>
    public Template _FxBurst = null!;

    public override void Init(KroxyDigSiteManager manager, GridPoint position)
    {
        base.Init(manager, position);
        var shown = _Gems.RandomItem();
        foreach (var look in _Gems) look.SetActive(look == shown);
    }

    public override void EvStoneCollected(KroxyDigSiteCell cell) => EvClick(cell);

    protected override void Fly(Vector2 from)
    {
        var burst = _FxBurst.Instantiate(m_pDigSiteManager._LPlus1Root, from);
        burst.GetInChildren<Image>()!.Sprite = Object.GetInChildren<Image>()!.Sprite;
        base.Fly(from);
    }
}

/// <summary>A sweet for Santa; it flies as itself.</summary>
public sealed class KroxyDigSiteObject_XMas : KroxyDigSiteObject_Collectable
{
    public Image _Image = null!;

    protected override void Fly(Vector2 from) =>
        KroxyCurrencyEmitter.EmitCurrencyFrontUI(_CurrencyNo._Type, _Image.Sprite!, _ItemsNo, from);
}
