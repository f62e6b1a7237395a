namespace Kroxy.Arena;

/// <summary>The card of one arena: locked, open with its progress and the next prize, or won.</summary>
public class DlgSelectBattleArenaSlot : Component
{
    /// <summary>The wide look fades in late, for it needs most of the card's width.</summary>
    const float WideFrom = 0.62f, WideAt = 0.9f;

    public QelEvent<DlgSelectBattleArenaSlot> EventBtnSelectPressed;

    public ArenaBattleSettings _Arena = null!;
    public CurrencyVariable _XPNo = null!, _ArenaRank = null!;

    /// <summary>The three looks, and the caption that follows the last.</summary>
    public ObjectInOutGroup _RootLocked = null!, _RootUnlocked = null!, _RootCompleted = null!, _CompletedTextInOut = null!;

    /// <summary>What a locked arena waits for: XP, or else the arena before it.</summary>
    public SceneObject _NeedsXP = null!, _NeedsRank = null!;

    public Text _TextProgress = null!, _RewardBattleValue = null!, _RewardArenaValue = null!;
    public Image _ProgressBar = null!;
    public SceneObject _RewardRoot = null!, _RewardBattleRoot = null!, _RewardArenaRoot = null!;

    /// <summary>Show who may be met there.</summary>
    public DinoPortrait[] _Opponents = [];

    /// <summary>What is shown while the card is in the middle, and while it is narrow at the side.</summary>
    public List<Group> _Wide = [], _Narrow = [];

    public ParticleSystem _FxJustCompleted = null!;
    public AudioClip? _SfxJustCompleted, _SfxJustUnlocked;

    public bool Unlocked { get; private set; }

    /// <summary>All arenas before it are won.</summary>
    public bool IsDue { get; private set; }

    public virtual bool Completed => _Arena.IsArenaCompleted(NumWins);

    protected virtual bool OpensInTurn => true;
    protected int NumWins { get; private set; }

    /// <summary>1 in the middle, 0 at the side.</summary>
    public float Focus
    {
        set
        {
            float wide = Maths.InverseLerp(WideFrom, WideAt, value);
            foreach (var group in _Wide) (group.Alpha, group.TakesPointer) = (wide, wide > 0.5f);
            foreach (var group in _Narrow) group.Alpha = 1 - Maths.Clamp01(2 * wide);
        }
    }

    /// <summary>The arena begins at this rank.</summary>
    public void Init(int baseRank)
    {
        bool hasXP = _XPNo.IsAvailable(_Arena._UnlockXP);
        IsDue = _ArenaRank.IsAvailable(baseRank);
        Unlocked = hasXP && (IsDue || !OpensInTurn);
        NumWins = Math.Clamp(_ArenaRank.RealValue - baseRank, 0, _Arena._NumWinsToComplete);
        _NeedsXP.SetActive(!hasXP);
        _NeedsRank.SetActive(hasXP);
        _CompletedTextInOut.SetStateIn();
        if (Unlocked) InitUnlocked();
        ShowOnly(!Unlocked ? _RootLocked : Completed ? _RootCompleted : _RootUnlocked);
    }

    public void InitJustCompleted()
    {
        ShowOnly(_RootUnlocked);
        _CompletedTextInOut.SetStateOut();
    }

    public void InitJustUnlocked() => ShowOnly(_RootLocked);

    public IEnumerator<Wait> ShowJustCompleted()
    {
        yield return Turn(_RootUnlocked, show: false);
        yield return Turn(_RootCompleted, show: true);
        Cheer(_SfxJustCompleted);
        yield return Turn(_CompletedTextInOut, show: true);
    }

    public IEnumerator<Wait> ShowJustUnlocked()
    {
        yield return Turn(_RootLocked, show: false);
        Cheer(_SfxJustUnlocked);
        yield return Turn(_RootUnlocked, show: true);
    }

    public void EvBtnSelectPressed()
    {
        if (!Completed) EventBtnSelectPressed.FastInvoke(this);
    }

    protected virtual void InitUnlocked()
    {
        bool last = _Arena.IsLastBattleInArena(NumWins);
        _TextProgress.Value = $"{NumWins}/{_Arena._NumWinsToComplete}";
        _ProgressBar.Fill = (float)NumWins / _Arena._NumWinsToComplete;
        _RewardRoot.SetActive(!Completed);
        _RewardArenaRoot.SetActive(last);
        _RewardBattleRoot.SetActive(!last);
        _RewardArenaValue.SetGrouped(_Arena._RewardNumGemsForCompletedArena);
        _RewardBattleValue.SetGrouped(_Arena.GetRewardForBattle(NumWins));
        foreach (var (portrait, enemy) in _Opponents.Zip(_Arena._EnemyDinos)) portrait.Show(enemy._Dino, enemy._Level);
    }

    static Wait Turn(ObjectInOutGroup group, bool show)
    {
        group.StartTransition(show);
        return group.Settled;
    }

    void ShowOnly(ObjectInOutGroup look)
    {
        foreach (var group in (ReadOnlySpan<ObjectInOutGroup>)[_RootLocked, _RootUnlocked, _RootCompleted])
            group.SetState(group == look);
    }

    void Cheer(AudioClip? sound)
    {
        _FxJustCompleted.Play();
        KroxySfxManager.PlayOnceSfx(sound);
    }
}

/// <summary>The card of the online arena, which has no last battle, and opens together with its house.</summary>
public sealed class DlgSelectBattleArenaSlotMultiplayer : DlgSelectBattleArenaSlot
{
    public override bool Completed => false;
    protected override bool OpensInTurn => false;

    protected override void InitUnlocked() => _RewardRoot.SetActive(false);
}
