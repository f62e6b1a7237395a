/*
 * Runs a round of the sliding puzzle. The start button only begins a journey of the fader: the
 * tiles are shuffled while the screen is covered, and the clock starts once it has opened. A click
 * changes Board at once and the tile then glides after it; the end of each glide checks whether
 * the picture is whole. m_bPuzzleActive limits moves, clock and completion to a running round.
 */
namespace Kroxy.Minigames;

/// <summary>The sliding puzzle: it is shuffled in the dark, and the faster it is whole again, the better the prize.</summary>
public sealed class PuzzleManager : Minigame
{
    public static QelEvent<PuzzleManager, PuzzleRewardSO?> EventPuzzleCompleted;

    public PuzzleSettingsSO _PuzzleSettings = null!;
    public Template<PuzzleElement> _PuzzleElementTemplate = null!;

    /// <summary>Row by row from the lower left.</summary>
    public SceneObject[] _Cells = [];

    /// <summary>The whole picture in small, to go by.</summary>
    public Image _Model = null!;

    public ObjectInOutGroup _ModelInOut = null!;

    /// <summary>The moves of a shuffle.</summary>
    public int _InitRandomMovement = 2;

    public AudioClip _SfxSlide = null!;

    PuzzleElement[] m_tPuzzleElements = [];
    bool m_bPuzzleActive;

    public PuzzleBoard Board { get; private set; } = null!;
    public Sprite Picture => _Model.Sprite!;

    PuzzleElement RemovedElement => m_tPuzzleElements[Board.RemovedTile];

    /// <summary>
    /// The hidden tile is refused too, since its distance from the gap is 0 and not 1.
    /// </summary>
    public bool CanMove(PuzzleElement tile) => m_bPuzzleActive && Board.CanSlide(tile.Home);

    protected override void OnCreated()
    {
        base.OnCreated();
        KroxyParkFader.WhenCovered(this, Place.Puzzle, Place.Puzzle, InitRandomMovement);
        // Set has left the clock disabled, so it is started here, and only if a shuffle has made
        // the round active.
        KroxyParkFader.WhenOpened(this, Place.Puzzle, Place.Puzzle, () => _Timer.Enabled = m_bPuzzleActive);
        _Timer.EventSecondPassed.Listen(this, ShowTiers);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        _Model.Sprite = _PuzzleSettings._Pictures.RandomItem();
        Board = new(_PuzzleSettings._Dimension.Width, _PuzzleSettings._Dimension.Height);
        // A tile's index equals its Home, on which RemovedElement relies: on a board of 3 by 3 it
        // is tile 2.
        m_tPuzzleElements = [.. _Cells.Select(AddTile)];
        _Timer.Init(_PuzzleSettings._Rewards.Select(tier => tier._MaxTime));
    }

    protected override void Begin() => KroxyParkFader.Go(Journeys.PuzzleStart);

    protected override void Abandon()
    {
        base.Abandon();
        m_bPuzzleActive = false;
    }

    PuzzleElement AddTile(SceneObject cell, int home)
    {
        var tile = _PuzzleElementTemplate.Instantiate(cell, name: $"Tile{home}");
        tile.Init(this, home);
        tile.EventClick.Listen(this, EvPuzzleElementClick);
        tile.EventTransitionCompleted.Listen(this, CheckPuzzleCompleted);
        return tile;
    }

    void InitRandomMovement()
    {
        RemovedElement.Object.SetActive(false);
        Board.Shuffle(_InitRandomMovement);
        // The hidden tile is left in its home cell, which is where the gap lies again once the
        // puzzle is solved.
        foreach (var tile in m_tPuzzleElements.Except([RemovedElement])) tile.SetIndexPosition(_Cells[Board.CellOf(tile.Home)]);
        foreach (var tile in m_tPuzzleElements) tile._Rim.SetStateIn();
        m_bPuzzleActive = true;
        _ModelInOut.SetStateIn();
        _Timer.Set(0);
        // Set raises no EventSecondPassed, so the first medal has to be lit by hand.
        ShowTiers(0);
    }

    void EvPuzzleElementClick(PuzzleElement tile)
    {
        // Slide has to come before CellOf below, which then gives the tile's new cell.
        if (!m_bPuzzleActive || !Board.Slide(tile.Home)) return;
        tile.MoveToIndexPosition(_Cells[Board.CellOf(tile.Home)]);
        KroxySfxManager.PlayOnceSfx(_SfxSlide);
    }

    void ShowTiers(int seconds)
    {
        var tiers = _PuzzleSettings._Rewards;
        // Needs the shortest limit first. With limits of 30 and 60, second 30 still promises tier
        // 0; second 31 marks it failed and promises tier 1.
        int best = 0;
        while (best < tiers.Length && tiers[best]._MaxTime < seconds) _Timer.Mark(best++, won: false);
        _Timer.Promise(best);
    }

    void CheckPuzzleCompleted()
    {
        // Quick moves can leave several tiles gliding when the board is already solved. The first
        // to arrive ends the round, and the flag turns the others away.
        if (!m_bPuzzleActive || !Board.IsSolved) return;
        m_bPuzzleActive = _Timer.Enabled = false;
        RemovedElement.RevealElement();
        foreach (var tile in m_tPuzzleElements) tile._Rim.StartTransitionOut();
        _ModelInOut.StartTransitionOut();

        var reached = _PuzzleSettings.GetReward(_Timer.PassedTime);
        // Too slow for every tier. Pay celebrates only when there is a prize, so the confetti is
        // started here.
        if (reached is null) Celebrate();
        else _Timer.Mark(Array.IndexOf(_PuzzleSettings._Rewards, reached), won: true);
        Pay(reached?._Reward);
        EventPuzzleCompleted.FastInvoke(this, reached);
        Log.Info("Puzzle Completed");
    }
}
