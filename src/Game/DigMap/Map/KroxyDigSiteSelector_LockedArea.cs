/*
 * Keeps an area shut until the player has enough XP or likes, then opens it. Init shows the lock
 * only over an unavailable area; once the map has opened, it either starts the unlock after a
 * delay or waits for XP to change. In the second case it announces that it is ready and holds
 * until the camera ends its move. Both ways lead to Open, whose clip ends by hiding the lock and
 * unlocking the area.
 */
namespace Kroxy.DigMap;

/// <summary>The padlock on an area. It shows what it takes, and springs open when the player has that much.</summary>
public sealed class KroxyDigSiteSelector_LockedArea : Component
{
    public static QelEvent<KroxyDigSiteSelector_LockedArea> EventPressed, EventReadyToUnlock;

    public QelEvent<KroxyDigSiteSelector_LockedArea> EventAreaStartUnlock, EventAreaUnlocked;

    public LocationSO _UnlockLocation = null!;
    public KroxyDigSiteSelector_LocationArea _LocationArea = null!;
    public CurrencyVariable _XPNo = null!, _LikesNo = null!;

    /// <summary>On the cloud line: the view's upper edge goes no higher while this is the lowest lock.</summary>
    public Transform _LockedBackgroundPosition = null!;

    public SceneObject _Root = null!;
    public KroxyParkButton _Button = null!;
    public Text _UnlockValue = null!;

    /// <summary>Ends with a call of <see cref="EvTransitionOutToUnlockCompleted"/>.</summary>
    public ClipPlayer _Animation = null!;

    public AudioClip? _UnlockSfx;
    public Template? _UnlockFX;

    bool m_bAwaitsCamera;

    public bool IsActive { get; private set; }
    public bool IsReadyToUnlock => (OpensByXP ? _XPNo : _LikesNo).IsAvailable(Threshold);

    bool OpensByXP => _UnlockLocation._UnlockReason == LocationSO.eUnlockReason.XP;
    int Threshold => OpensByXP ? _UnlockLocation._UnlockXP : _UnlockLocation._UnlockHands;

    public void Init(KroxyDigSiteSelector selector)
    {
        // The area's own Init must have run: until then its IsAvailable is false, and the lock
        // would cover an open area.
        _Root.SetActive(IsActive = !_LocationArea.IsAvailable);
        if (!IsActive) return;
        _UnlockValue.Set(Threshold);
        KroxyParkFader.WhenOpened(this, Place.Park, Place.DigSiteSelector, () =>
        {
            if (IsReadyToUnlock) StartAnimUnlock(selector._DelayUnlockLocation);
            else _XPNo.EventRealValueChanged.Listen(this, EvNumXPChanged);
        });
        KroxyDigSiteSelector_Camera.EventEndMovingToUnlockArea.Listen(this, _ =>
        {
            // The camera's event is static and reaches each lock that listens, so only the one
            // that has announced itself may open.
            if (m_bAwaitsCamera) Open();
        });
    }

    public void StartAnimUnlock(float delay) => CallAfter(delay, Open);
    public void OnPointerClick() => EventPressed.FastInvoke(this);

    public void EvTransitionOutToUnlockCompleted()
    {
        _Root.SetActive(false);
        _LocationArea.UnlockArea();
        EventAreaUnlocked.FastInvoke(this);
    }

    void EvNumXPChanged(CurrencyVariable xp)
    {
        if (!IsReadyToUnlock) return;
        // Stops listening first, so that further XP does not announce the lock again.
        xp.EventRealValueChanged -= EvNumXPChanged;
        m_bAwaitsCamera = true;
        EventReadyToUnlock.FastInvoke(this);
    }

    void Open()
    {
        IsActive = m_bAwaitsCamera = _Button.Interactable = false;
        EventAreaStartUnlock.FastInvoke(this);
        _Animation.Play();
        KroxySfxManager.PlayOnceSfx(_UnlockSfx);
        _UnlockFX?.Instantiate(Object);
    }
}
