/*
 * Handles one rock from tap to find. OnButtonClick marks it pressed in the save, picks what lies
 * under it and starts the digging, which Tick advances until CompleteDigging uncovers the award.
 * Hide takes a rock away without digging, and ResetPressedRocks makes it whole again. Pressed
 * guards both ways in, so a rock is used up once between resets.
 */
namespace Kroxy.Street;

/// <summary>A rock on the free plot. A tap digs it away, and with luck something lay under it.</summary>
public sealed class KroxyParkCellObject_Rock : KroxyParkCellObject
{
    public QelEvent<KroxyParkCellObject_Rock> EventPressed;

    public string _ID = "";
    public SceneObject _RockRoot = null!;
    public SpriteRenderer _Rock = null!;

    /// <summary>From whole to burst.</summary>
    public Sprite[] _Looks = [];

    /// <summary>The pickaxe, its chips and the bar.</summary>
    public SceneObject _DiggingRoot = null!;

    public Image _ProgressBar = null!;
    public Template _FXDiggingCompletedTemplate = null!;
    public AudioClip? _SfxDiggingCompleted;

    /// <summary>The wiggle that invites a tap.</summary>
    public ClipPlayer _Animation = null!;

    public float _TimeDigging = 3;

    /// <summary>An empty entry is a rock with nothing under it.</summary>
    public Template?[] _Awards = [];

    ParkCollectableObject? m_pAward;
    float m_fTimer;

    /// <summary>Tapped or hidden, until the next cage is built.</summary>
    public bool Pressed { get; private set; }

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        Pressed = SaveGame.File.IsRockPressed(_ID);
        SetDigging(false);
        // A rock pressed in an earlier session stays away, even if its digging was cut short.
        Visible = !Pressed;
    }

    public void OnButtonClick()
    {
        if (Pressed) return;
        Press();
        SetDigging(true);
        // Bury credits the award to the player at once through ParkCollectableObject.Init. It
        // therefore comes before SaveGame.Save, so that one save holds both the pressed rock and
        // its award.
        Bury(Dice.Pick(_Awards));
        MiniAchievementsSO.Count(MiniAchievementSO.eTaskType.DigStones);
        SaveGame.Save();
        EventPressed.FastInvoke(this);
    }

    public void Hide()
    {
        if (Pressed) return;
        Press();
        Visible = false;
    }

    public void ResetPressedRocks()
    {
        // An award not yet tapped is not lost here: it was earned when buried, and its OnDestroyed
        // brings the counter up to date.
        Destroy(m_pAward?.Object);
        (m_pAward, Pressed, _Rock.Sprite) = (null, false, _Looks[0]);
        SetDigging(false);
        _RockRoot.SetActive(true);
        Visible = true;
    }

    public void PlayAnimCanBeDestroyed()
    {
        if (!Pressed) _Animation.Play();
    }

    public void StopAnimCanBeDestroyed()
    {
        _Animation.Rewind();
        _Animation.Stop();
    }

    protected override void Tick()
    {
        m_fTimer += Time.UnscaledDelta;
        _ProgressBar.Fill = m_fTimer / _TimeDigging;
        // Completion is tested first, which keeps the fill below 1 and the index inside _Looks.
        // With 3 seconds and four looks, 1.5 seconds give a fill of 0.5 and look 2.
        if (m_fTimer >= _TimeDigging) CompleteDigging();
        else _Rock.Sprite = _Looks[(int)(_ProgressBar.Fill * _Looks.Length)];
    }

    void Press()
    {
        Pressed = true;
        SaveGame.File.SetRockPressed(_ID);
        StopAnimCanBeDestroyed();
    }

    void SetDigging(bool digging)
    {
        (Enabled, m_fTimer, _ProgressBar.Fill) = (digging, 0, 0);
        _DiggingRoot.SetActive(digging);
    }

    void CompleteDigging()
    {
        SetDigging(false);
        _RockRoot.SetActive(false);
        _FXDiggingCompletedTemplate.Instantiate(ParkManager.Object, Transform.Position);
        KroxySfxManager.PlayOnceSfx(_SfxDiggingCompleted);
        m_pAward?.Object.SetActive(true);
    }

    void Bury(Template? award)
    {
        // An empty entry leaves m_pAward null, and the steps below are skipped. Otherwise the
        // award waits inactive until CompleteDigging.
        m_pAward = award?.Instantiate(Object, Transform.Position).Get<ParkCollectableObject>();
        m_pAward?.Init(ParkManager);
        m_pAward?.EventCollected += found => Destroy(found.Object);
        m_pAward?.Object.SetActive(false);
    }
}
