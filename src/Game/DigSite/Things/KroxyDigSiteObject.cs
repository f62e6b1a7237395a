namespace Kroxy.DigSite;

/// <summary>Anything that lies in a cell of the field. It hears of the pointer only through its cells.</summary>
public abstract class KroxyDigSiteObject : Component
{
    public QelEvent<KroxyDigSiteObject> EventCollected, EventDestroyed;

    /// <summary>Out, it has ducked so far that a stone hides it whole. None for what is too large for that.</summary>
    public ObjectInOutGroup? _Uncovered;

    protected KroxyDigSiteManager m_pDigSiteManager = null!;

    /// <summary>The player would give a gem for the pickaxe that frees it.</summary>
    public virtual bool IsTreasure => true;

    public bool IsCollected { get; protected set; }

    /// <summary>For a bone part, its upper left cell.</summary>
    public GridPoint DigSitePosition { get; private set; }

    public bool IsCovered { set => _Uncovered?.SetState(!value); }

    public virtual void Init(KroxyDigSiteManager manager, GridPoint position) =>
        (m_pDigSiteManager, DigSitePosition) = (manager, position);

    public virtual void EvClick(KroxyDigSiteCell cell) { }

    public virtual void EvPointerDown(KroxyDigSiteCell cell) { }

    /// <summary>The stone on it is gone.</summary>
    public virtual void EvStoneCollected(KroxyDigSiteCell cell) => _Uncovered?.StartTransitionIn();

    protected virtual void EvObjectCollected()
    {
        IsCollected = true;
        EventCollected.FastInvoke(this);
        DestroyDigSiteObject();
    }

    protected void DestroyDigSiteObject()
    {
        Destroy(Object);
        EventDestroyed.FastInvoke(this);
    }
}
