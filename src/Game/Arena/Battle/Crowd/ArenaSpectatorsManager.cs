namespace Kroxy.Arena;

/// <summary>The crowd on the stands. It follows the battle, and changes nothing in it.</summary>
public sealed class ArenaSpectatorsManager : Component
{
    /// <summary>What a spectator may bring back if the park has the booth of this id.</summary>
    public sealed record HumanItems(string _ID, Sprite _Miniature);

    public BattleFlow _Flow = null!;
    public ArenaSpectator[] _Spectators = [];

    /// <summary>At least one for each spectator.</summary>
    public ArenaSpectatorBench[] _Benches = [];

    public HumanItems[] _HumanItems = [];

    /// <summary>Out of sight at the foot of the screen: from there they come, and there they go for a snack.</summary>
    public Rect _Outside;

    /// <summary>The way round the ring: up its edge, and on into the tower at the outer end of the stand, out of sight.</summary>
    public Vector2 _Edge, _Gate;

    /// <summary>All places are given to the left of this x; the right half of the arena mirrors them.</summary>
    public float _Middle;

    public AudioClip? _SfxCheer, _SfxMarvel;

    public bool IsBattleRunning { get; private set; }

    public ArenaSpectatorBench GetRandomFreeBench() => Dice.Pick(Array.FindAll(_Benches, bench => !bench.Occupied));
    public Vector2 GetRandomInitPostion(Vector2 near) => Beside(near, Dice.In(_Outside));

    /// <summary>A place or its mirror image, whichever is in the same half as a point.</summary>
    public Vector2 Beside(Vector2 near, Vector2 place) => near.X < _Middle ? place : place with { X = 2 * _Middle - place.X };

    /// <summary>Now and then nothing.</summary>
    public Sprite? GetRandomHumanItem() => Dice.Pick<Sprite?>([null, .. _HumanItems
        .Where(item => SaveGame.File._UpgradableTypesLevel.ContainsKey(item._ID)).Select(item => item._Miniature)]);

    protected override void OnCreated()
    {
        foreach (var spectator in _Spectators) spectator.Init(this);
        StartRoutine(LetIn());
        _Flow.EventStartBattle.Listen(this, () => IsBattleRunning = true);
        _Flow.EventBattleCompleted.Listen(this, EvBattleCompleted);
        _Flow._Enemy.EventDinoTookDamage.Listen(this, EvEnemyDinoTookDamage);
    }

    IEnumerator<Wait> LetIn()
    {
        yield return _Flow.EventPrepareForBattle.Next();
        foreach (var spectator in _Spectators) spectator.EnterToArena();
    }

    void EvEnemyDinoTookDamage(ArenaDino.AttackData hit)
    {
        if (hit._NumFuryHits > 0) Cheer();
        else if (hit._NumCriticalHits > 0) KroxySfxManager.PlaySfx(_SfxMarvel);
        foreach (var spectator in _Spectators)
            if (spectator.IsEager) spectator.Cheer();
    }

    void EvBattleCompleted(BattleSide winner)
    {
        IsBattleRunning = false;
        if (winner == _Flow._Player) Cheer();
    }

    void Cheer()
    {
        KroxySfxManager.PlaySfx(_SfxCheer);
        foreach (var spectator in _Spectators) spectator.Cheer();
    }
}

/// <summary>A seat. It stays taken while its spectator is away.</summary>
public sealed class ArenaSpectatorBench : Component
{
    /// <summary>Where those who sit in its row are drawn: between the row's board and the one behind.</summary>
    public Sorting _Sorting;

    public bool Occupied { get; set; }
}
