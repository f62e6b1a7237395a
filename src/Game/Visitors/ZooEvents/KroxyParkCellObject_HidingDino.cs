namespace Kroxy.Visitors;

/// <summary>A bush with a dinosaur behind it, which goes home when the bush is tapped.</summary>
public sealed class KroxyParkCellObject_HidingDino : KroxyParkCellObject, IPointerClick, IPointerDrag
{
    public static QelEvent<KroxyParkCellObject_HidingDino> EventCompleted;

    /// <summary>Shows nothing of the dinosaur but what the bush itself gives away.</summary>
    public bool _HardMode;

    /// <summary>Where the dinosaur is seen, and the room that it has there.</summary>
    public Transform _DinoRoot = null!;

    public Rect _Room;
    public Collider _Collider = null!;
    public ObjectInOutGroup _InOut = null!;
    public Template? _FX;
    public AudioClip? _SfxFound;

    bool m_bFound;

    public KroxyParkCageDino? SelectedDino { get; private set; }

    public void InitDino(KroxyParkCageDino dino)
    {
        SelectedDino = dino;
        dino.StartEventHiding();
        if (!_HardMode) DinoFigure.Make(dino.DinoData, dino.Level, _DinoRoot.Object, dino.IsSpecial)?.FitInto(_Room);
        this.WhenCancelled(ZooEventsSO.eEventType.FindDinoHiding, () =>
        {
            if (!m_bFound) SendHome();
        });
    }

    public void OnPointerClick(Pointer pointer)
    {
        (m_bFound, _Collider.Enabled) = (true, false);
        _InOut.EventTransitionOutCompleted += _ => Complete();
        _InOut.StartTransitionOut();
        _FX?.Instantiate(Object.Parent, Transform.Position);
        KroxySfxManager.PlayOnceSfx(_SfxFound);
    }

    // The player may swipe on before the bush has faded.
    protected override void OnHidden()
    {
        if (m_bFound) Complete();
    }

    void Complete()
    {
        if (!IsAlive) return;
        SendHome();
        EventCompleted.FastInvoke(this);
    }

    void SendHome()
    {
        Destroy(Object);
        SelectedDino?.StopEventHiding();
    }
}
