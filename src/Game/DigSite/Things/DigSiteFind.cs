namespace Kroxy.DigSite;

/// <summary>Something that is the player's with one tap, and then flies into the item box.</summary>
public abstract class DigSiteFind : KroxyDigSiteObject
{
    public CollectedDigItemsSet _CollectedItemsSet = null!;
    public GameplaySO _Gameplay = null!;
    public Image _Image = null!;

    /// <summary>In, it has arrived in the box.</summary>
    public ObjectInOutGroup _AnimCollected = null!;
    public ObjectInOutTranslate _Flight = null!;
    public AudioClip _SfxCollected = null!;

    public sealed override void EvClick(KroxyDigSiteCell cell)
    {
        if (IsCollected) return;
        IsCollected = true;
        Collect();
        StartRoutine(FlyToBox());
    }

    /// <summary>Gives it to the player.</summary>
    protected abstract void Collect();

    protected abstract void EvArrived();

    IEnumerator<Wait> FlyToBox()
    {
        while (!m_pDigSiteManager.IsDigSiteActive) yield return Wait.NextFrame;
        var page = m_pDigSiteManager._DigPage;
        KroxySfxManager.PlayOnceSfx(_SfxCollected);
        Object.SetParent(page._ItemBox.Object);
        Object.SiblingIndex = 1;   // before the box's lid, behind its front
        _Flight.SetFromTo(Transform.AnchoredPosition, Vector2.Zero);
        page.OpenItemBoxLid();
        _AnimCollected.Replay();
        yield return _AnimCollected.Settled;
        EvArrived();
        EvObjectCollected();
    }
}
