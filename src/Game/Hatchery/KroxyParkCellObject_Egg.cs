namespace Kroxy.Hatchery;

/// <summary>An egg that lies in a cage. A tap puts it into the bag, and takes the player to the incubator.</summary>
public sealed class KroxyParkCellObject_Egg : KroxyParkCellObject
{
    public static QelEvent<KroxyParkCellObject_Egg> EventPressed, EventAnimCollectCompleted;

    public SpriteRenderer _EggSprite = null!;
    public Animator _Animator = null!;

    IDisposable? m_pInputHold;

    public string EggID { get; private set; } = "";
    public string DinoID { get; private set; } = "";

    /// <summary>An egg that lay here before is of the same kind again.</summary>
    public void Init(DinosaurSO species)
    {
        var cage = ((KroxyParkCell_Cage)Cell).SaveData;
        var kind = Array.Find(species._Eggs, egg => egg._EggID == cage._LaidEgg) ?? Dice.Pick(species._Eggs);
        cage._LaidEgg = kind._EggID;
        (DinoID, EggID, _EggSprite.Sprite) = (species._ID.ToString(), kind._EggID, kind._EggCageSprite);
    }

    public void onPointerClick()
    {
        if (m_pInputHold is not null) return;
        m_pInputHold = KroxyGameInput.Hold(this);
        EventPressed.FastInvoke(this);
        _Animator.SetTrigger("Collect Egg");
    }

    public void onCollectAnimDone()
    {
        m_pInputHold?.Dispose();
        EventAnimCollectCompleted.FastInvoke(this);
        Destroy(Object);
    }

    /// <summary>The egg is in the bag already; going with its sleeping cage gives input back.</summary>
    protected override void OnHidden()
    {
        if (m_pInputHold is not null) Destroy(Object);
    }
}
