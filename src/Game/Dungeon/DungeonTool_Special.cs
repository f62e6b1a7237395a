/*
 * Lets the player drag the vehicle's tool from the plank onto a cell. A press marks the place as
 * used and hands the drag image to the pointer, and while it is held Tick frames a cell that would
 * take it. A drop on such a cell flies there and then uses the tool; any other drop flies home.
 * Both ways end in Settle, which clears the drag and sets the final look. Init must come first,
 * since the checks read the dig.
 */
namespace Kroxy.Dungeon;

/// <summary>The vehicle's tool, which is dragged into the mine: dynamite into an open cell, the radar onto a rock.</summary>
public sealed class DungeonTool_Special : DungeonTool, IPointerDown, IPointerCarry
{
    public VehicleSO.eSpecialAbility _Ability;

    /// <summary>What follows the pointer; it is out of sight while the tool lies in its place.</summary>
    public Carried _Drag = null!;
    public Image _DragImage = null!;
    public Color _ColorEnabled = Color.White, _ColorDisabled = new(1, 0, 0);

    /// <summary>Frames the cell that would take it.</summary>
    public SceneObject _Target = null!;
    public int _NumBlinks = 3;
    public float _TimeBtwBlinks = 0.1f;
    public AudioClip _SfxPickUp = null!, _SfxReturn = null!, _SfxUsed = null!;

    DungeonManager m_pDig = null!;
    Routine? m_pBlinker;

    public int NumLeft { get; private set; }

    public bool CanBeCarried => State == EState.ACTIVE && NumLeft > 0 && !_Drag.IsBusy && !m_pDig.IsDungeonCompleted;

    /// <summary>A radar in a mine without rocks keeps no dig from ending.</summary>
    public bool HasUse
    {
        get
        {
            var cells = m_pDig._Grid.Cells;
            // With no uses left the loop never starts, and the answer is false.
            for (int i = 0; i < cells.Count && NumLeft > 0; i++)
                if (Accepts(cells[i].Place)) return true;
            return false;
        }
    }

    GridPoint? PlaceBelow => m_pDig._Grid.GlobalPositionToCellPosition(Camera.Main!.ScreenToWorld(_Drag.Transform.Position));

    public void Init(DungeonManager dig, int uses) => (m_pDig, NumLeft) = (dig, uses);

    /// <summary>
    /// A scanner needs a rock. Any other ability needs an empty cell or one with gas, and gas that
    /// shares its cell with a rock is refused.
    /// </summary>
    public bool Accepts(GridPoint place)
    {
        var grid = m_pDig._Grid;
        return _Ability == VehicleSO.eSpecialAbility.Scanner ? grid.Holds(place, MineItem.EType.ROCK)
            : grid.IsEmptyCell(place) || grid.Holds(place, MineItem.EType.GAS) && !grid.Holds(place, MineItem.EType.ROCK);
    }

    public void OnPointerDown(Pointer pointer)
    {
        if (!CanBeCarried) return;
        // The saved count still includes the charge being dragged, since it is only spent in the
        // dig's Use. At 1 this is the last one, so the place looks disabled and blinks; at 2 it
        // just looks used.
        bool isLast = SaveGame.File._VehiclesAbilityCounter.Get(SaveGame.File._SelectedVehicleID!) < 2;
        State = isLast ? EState.DISABLED : EState.USED;
        if (isLast) m_pBlinker = StartRoutine(Blinker());
        (_Drag.Transform.Position, _DragImage.Color) = (Transform.Position, _ColorEnabled);
        _Drag.Object.SetActive(true);
        _Drag.Take(EvDropped);
        KroxySfxManager.PlayOnceSfx(_SfxPickUp);
    }

    protected override void OnCreated() => MineDig.EventDungeonPreCompleted.Listen(this, _ =>
    {
        if (_Drag.IsBusy) Return();
    });

    protected override void Tick()
    {
        if (!_Drag.IsHeld) return;
        var place = PlaceBelow;
        bool fits = place is not null && Accepts(place.Value);
        // Where there is no cell below, the image keeps its normal colour; only a cell that
        // refuses the tool changes it.
        _DragImage.Color = place is null || fits ? _ColorEnabled : _ColorDisabled;
        _Target.SetActive(fits);
        if (!fits) return;
        _Target.Transform.Position = m_pDig._Grid.ScreenPointOf(place!.Value);
        _Target.Transform.Size = new(Camera.Main!.PixelsPerUnit);
    }

    void EvDropped()
    {
        if (!_Drag.WasCancelled && PlaceBelow is { } place && Accepts(place))
            _Drag.FlyTo(m_pDig._Grid.ScreenPointOf(place), () => Use(place));
        else Return();
    }

    void Return()
    {
        _Target.SetActive(false);
        _Drag.FlyHome(Settle);
        KroxySfxManager.PlayOnceSfx(_SfxReturn);
    }

    void Use(GridPoint place)
    {
        // This must drop before Settle, which decides by it whether the tool becomes active again.
        NumLeft--;
        Settle();
        KroxySfxManager.PlayOnceSfx(_SfxUsed);
        m_pDig.Use(_Ability, place);
    }

    void Settle()
    {
        m_pBlinker?.Stop();
        _Drag.Object.SetActive(false);
        _Target.SetActive(false);
        // Without uses left, the look chosen at pick-up stays. Even then the assignment matters:
        // the setter draws the look again, which undoes a blink that was stopped halfway.
        State = NumLeft > 0 ? EState.ACTIVE : State;
    }

    IEnumerator<Wait> Blinker()
    {
        // Even steps switch the disabled look off and odd ones on, so it ends switched on. Three
        // blinks at 0.1 seconds make six steps, or 0.6 seconds.
        for (int step = 0; step < 2 * _NumBlinks; step++)
        {
            yield return Wait.Seconds(_TimeBtwBlinks);
            _StateDisabled.SetActive(step % 2 == 1);
        }
    }
}
