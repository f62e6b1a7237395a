/*
 * Looks after the rocks on the free plot. Init restores each rock from the save and hides the
 * surplus, and the reset event makes them all whole before thinning them out again. While the cell
 * has focus, a routine lets a random standing rock wiggle from time to time.
 */
namespace Kroxy.Street;

/// <summary>The free plot at the end of the row. Every new cage brings it new rocks.</summary>
public sealed class KroxyParkCell_Empty : KroxyParkCell
{
    /// <summary>The seconds between two wiggles.</summary>
    public float _MinTimeShowCanBeDestroyed = 4, _MaxTimeShowCanBeDestroyed = 15;

    public int _MaxVisibleRocks = 4;
    public GameplaySO _Gameplay = null!;

    /// <summary>Keeps the plot for the next species, as long as there is one.</summary>
    public SceneObject _Stakes = null!;

    public KroxyParkCellObject_Rock[] _DestructableRocks = [];

    Routine? m_enumPlayAnimDestructable;

    public bool HasVisibleRock => _DestructableRocks.Any(rock => rock.Visible);

    List<KroxyParkCellObject_Rock> Standing => [.. _DestructableRocks.Where(rock => !rock.Pressed)];

    public override void Init(KroxyParkManager manager, GridPoint parkPosition, Vector2 position)
    {
        base.Init(manager, parkPosition, position);
        foreach (var rock in _DestructableRocks) rock.Init(manager, this);
        // Needs the rocks initialised, because Standing goes by the Pressed state they read from
        // the save. Before the game has begun the limit is 0, so every rock is hidden.
        ThinOut(SaveGame.File.HasBegun() ? _MaxVisibleRocks : 0);
        SaveFile.EventResetRocksPressed.Listen(this, EvResetRocksPressed);
    }

    public override void CellOnGotFocus()
    {
        base.CellOnGotFocus();
        // Stops a routine left from an earlier focus, so that two never wiggle the rocks at once.
        m_enumPlayAnimDestructable?.Stop();
        m_enumPlayAnimDestructable = StartRoutine(PlayAnimDestructable());
    }

    public override void CellOnLostFocus()
    {
        base.CellOnLostFocus();
        m_enumPlayAnimDestructable?.Stop();
        foreach (var rock in _DestructableRocks) rock.StopAnimCanBeDestroyed();
    }

    protected override void OnShown() => _Stakes.SetActive(
        Array.Exists(_Gameplay._Dinozaury, species => !SaveGame.File.isCageAvailable($"{species._ID}")));

    void EvResetRocksPressed()
    {
        foreach (var rock in _DestructableRocks) rock.ResetPressedRocks();
        ThinOut(_MaxVisibleRocks);
    }

    /// <summary>
    /// Hides random rocks until at most this many stand. Hide sets Pressed, so Standing shrinks
    /// with each pass and the loop ends: with five standing and a limit of four, one goes.
    /// </summary>
    void ThinOut(int most)
    {
        while (Standing is var rocks && rocks.Count > most) Dice.Pick(rocks).Hide();
    }

    IEnumerator<Wait> PlayAnimDestructable()
    {
        // Standing is read anew after each wait, so a rock dug meanwhile is not picked, and the
        // routine ends when none is left.
        while (Standing is [_, ..] rocks)
        {
            Dice.Pick(rocks).PlayAnimCanBeDestroyed();
            yield return Wait.Seconds(Dice.Range(_MinTimeShowCanBeDestroyed, _MaxTimeShowCanBeDestroyed));
        }
    }
}
