namespace Kroxy.Multidig;

/// <summary>A coin or a piggy bank in the ground, for whoever digs there and taps it.</summary>
public sealed class IslandTreasure : Component
{
    public CurrencyVariable _Currency = null!;
    public int _Value = 1;

    /// <summary>Says what it is worth, if that depends on what the player has paid.</summary>
    public IslandFee? _Fee;
    public AudioClip _SfxCollected = null!;

    /// <summary>The treasure's looks, of which it shows one.</summary>
    public Sprite[] _Sprites = [];
    public SpriteRenderer _Look = null!;

    /// <summary>The cell that it lies in.</summary>
    public int Index { get; set; }

    protected override void OnCreated() => _Look.Sprite = Dice.Pick(_Sprites);

    public void PickUp(IIslandDig dig)
    {
        if (_Currency._Type == KroxyCollectedResource.EType.COIN) dig.CoinsLeft--;
        else dig.PiggysLeft--;
        KroxySfxManager.PlayOnceSfx(_SfxCollected);
        _Currency.Give(_Fee?.Pile ?? _Value, Screen.PointOf(Object), behindDialogs: true);
        Destroy(Object);
    }
}
