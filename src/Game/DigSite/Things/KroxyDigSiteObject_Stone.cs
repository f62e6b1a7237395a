namespace Kroxy.DigSite;

/// <summary>A stone on a cell. It takes one pickaxe, and crumbles the more slowly the fewer are left.</summary>
public sealed class KroxyDigSiteObject_Stone : KroxyDigSiteObject
{
    /// <summary>One shape of stone: whole until the first blow, then in pieces that fall from the last to the first.</summary>
    public sealed record Look(Image _Whole, Image[] _Pieces);

    const float QuickestSeconds = 0.8f, SlowestExtraSeconds = 3;
    const int PickaxesForQuickest = 3;

    /// <summary>The stone was tapped without a pickaxe.</summary>
    public static QelEvent<KroxyDigSiteObject_Stone> EventNoPickaxe;

    static int m_StoneIterator;

    public IntVariable _KilofNo = null!;

    public Look[] _StoneVariants2 = [];

    /// <summary>How much of the location's colour it takes on, from 0 to 1.</summary>
    public float _TintStrength = 1;

    /// <summary>The radius of the crown that shows through the sand, in pixels.</summary>
    public float _Crown;
    public SceneObject _ProgressRoot = null!;
    public Image _ProgressBar = null!;
    public Template _DigFxTemplate = null!, _DigFxTemplateSmall = null!;
    public AudioClip[] _SfxStoneDestroyed = [];
    public AudioClip _SfxAllStoneDestroyed = null!;
    public AudioSource _SfxDigging = null!;
    public float _DiggingPitchStart = 1, _DiggingPitchEnd = 1.1f;

    Look m_pStone = null!;
    Routine? m_eTweenPulse, m_enumCollecting;
    float m_fShakeTimer;
    int m_nPiecesLeft;

    /// <summary>The stone is being broken, and takes no more taps.</summary>
    public bool IsPickaxeUsed { get; private set; }

    public override void Init(KroxyDigSiteManager manager, GridPoint position)
    {
        base.Init(manager, position);
        m_pStone = _StoneVariants2[++m_StoneIterator % _StoneVariants2.Length];
        m_nPiecesLeft = m_pStone._Pieces.Length;
        m_pStone._Whole.Object.SetActive(true);
        var tint = Color.Lerp(Color.White, manager.SelectedLocation._StonesColor, _TintStrength);
        foreach (var picture in m_pStone._Pieces.Append(m_pStone._Whole)) picture.Color = tint;
    }

    public override void EvClick(KroxyDigSiteCell cell)
    {
        if (IsPickaxeUsed) return;
        if (_KilofNo.Value < 1) EventNoPickaxe.FastInvoke(this);
        else StartDigging(cell);
    }

    /// <summary>Breaks it at once; a pickaxe that was at work on it is lost.</summary>
    public void Explode()
    {
        m_enumCollecting?.Stop();
        SetDigProgress(1, bPlaySfxDestroyed: false);
        IsPickaxeUsed = true;
        EvObjectCollected();
    }

    public void PlaySfxStoneDestroyed(int piecesLeft) =>
        KroxySfxManager.PlayOnceSfx(piecesLeft < 1
            ? _SfxAllStoneDestroyed : _SfxStoneDestroyed[piecesLeft % _SfxStoneDestroyed.Length]);

    public void StartPulse()
    {
        m_eTweenPulse?.Stop();
        m_eTweenPulse = StartRoutine(DigPulse.Run(share => Transform.Scale = new(1 + 0.2f * share), halfCycle: 0.15f, cycles: 3));
    }

    // Not before the whole field lies: a stone may yet have to make way for a find.
    protected override void OnStarted() => m_pDigSiteManager._Piasek.Scrape(Transform.Position, Transform.Position, _Crown);

    protected override void EvObjectCollected()
    {
        var location = m_pDigSiteManager.SelectedLocation;
        location._FactoryResource.ApplyChange(location._FactoryResourceValue);
        location._FxFactoryResourceCollected?.Instantiate(m_pDigSiteManager._LPlus1Root, Transform.Position);
        KroxyCurrencyEmitter.KroxyDigSiteEmitFxBackUI(_DigFxTemplate, Transform.Position, 1);
        base.EvObjectCollected();
    }

    void StartDigging(KroxyDigSiteCell cell)
    {
        IsPickaxeUsed = true;
        _KilofNo.ApplyChange(-1);
        MiniAchievementsSO.Count(MiniAchievementSO.eTaskType.DigStones);

        m_pDigSiteManager.PiasekDig(cell);
        _ProgressRoot.SetActive(true);
        m_pStone._Whole.Object.SetActive(false);
        foreach (var piece in m_pStone._Pieces) piece.Object.SetActive(true);
        float tiredness = 1 - Maths.InverseLerp(0, PickaxesForQuickest, _KilofNo.Value);
        m_enumCollecting = StartRoutine(Crumble(QuickestSeconds + tiredness * SlowestExtraSeconds));
    }

    IEnumerator<Wait> Crumble(float seconds)
    {
        _SfxDigging.Play();
        DialogMentor.EventMentorStartShowing.Listen(this, _ => _SfxDigging.Stop());
        DialogMentor.EventMentorEndHiding.Listen(this, _ => _SfxDigging.Play());
        for (float elapsed = 0; elapsed < seconds; elapsed += Time.Delta)
        {
            SetDigProgress(elapsed / seconds, bPlaySfxDestroyed: true);
            ShakeNextPiece();
            yield return Wait.NextFrame;
        }
        SetDigProgress(1, bPlaySfxDestroyed: true);
        EvObjectCollected();
    }

    void SetDigProgress(float progress, bool bPlaySfxDestroyed)
    {
        _SfxDigging.Pitch = Maths.Lerp(_DiggingPitchStart, _DiggingPitchEnd, progress);
        _ProgressBar.Fill = 1 - progress;
        int standing = m_pStone._Pieces.Length - Maths.Floor(progress * m_pStone._Pieces.Length);
        while (m_nPiecesLeft > standing)
        {
            var piece = m_pStone._Pieces[--m_nPiecesLeft];
            piece.Object.SetActive(false);
            float size = 1 + Maths.InverseLerp(5000, 60000, piece.Transform.Size.X * piece.Transform.Size.Y);
            if (m_nPiecesLeft > 0)
                KroxyCurrencyEmitter.KroxyDigSiteEmitFxBackUI(_DigFxTemplateSmall, piece.Transform.Position, size);
            if (bPlaySfxDestroyed) PlaySfxStoneDestroyed(standing);
        }
    }

    void ShakeNextPiece()
    {
        if ((m_fShakeTimer -= Time.Delta) >= 0) return;
        m_pStone._Pieces[m_nPiecesLeft - 1].Transform.Rotation = new Spread(-7, 7).Draw();
        m_fShakeTimer = new Spread(0, 0.03f).Draw();
    }
}
