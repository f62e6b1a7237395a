namespace Kroxy.Workshop;

/// <summary>A card that shows how far a species' skeleton has come, for as long as the player holds something down.</summary>
public abstract class SkeletonPreview : Component
{
    public ObjectInOutGroup _Fader = null!;
    public Transform _DinoThumbnailRoot = null!;

    /// <summary>From the point that is held to the card's middle, and where on the screen that middle may lie.</summary>
    public Vector2 _Offset;
    public Rect _Room;

    SceneObject? m_GODino;

    /// <summary>The species of the skeleton that is held.</summary>
    public DinosaurSO? DinoData { get; private set; }

    public void Show(DinosaurSO species, Vector2 screenPoint)
    {
        if (DinoData is not null) return;
        _Fader.SetStateOut();
        DinoData = species;
        Announce(showing: true);
        bool fitsAbove = screenPoint.Y + _Offset.Y <= _Room.Top;
        _Fader.Transform.Position = _Room.Clamp(fitsAbove ? screenPoint + _Offset : screenPoint - _Offset);
        var scheme = DinoReconstructionScheme.Of(species).Instantiate(_DinoThumbnailRoot.Object);
        scheme.ThumbnailInit(species._ID);
        m_GODino = scheme.Object;
        _Fader.StartTransitionIn();
    }

    public void Hide()
    {
        DinoData = null;
        _Fader.StartTransitionOut();
    }

    /// <summary>The view must stand still between the two calls.</summary>
    protected abstract void Announce(bool showing);

    protected override void OnCreated() => _Fader.EventTransitionOutCompleted += EvTransitionOutCompleted;

    void EvTransitionOutCompleted(ObjectInOutGroup fader)
    {
        if (m_GODino is null) return;
        Destroy(m_GODino);
        m_GODino = null;
        Announce(showing: false);
    }
}
