namespace Kroxy.Dungeon;

/// <summary>
/// Explains the mine on the first visit, points at a bone's cell until the player has dug once, and shows one who keeps
/// pressing without shovels what is still to be done.
/// </summary>
public sealed class DungeonTutorial : Component
{
    const string PP_TUTORIAL_PRESS_CELL = "DungeonTutorial_PressedCell";

    public static QelEvent EventShowTutorial;

    public DungeonManager _Dig = null!;

    /// <summary>One way in is one pass of the hand; it is on the canvas.</summary>
    public ObjectInOutGroup _DragHand = null!;
    public ObjectInOutTranslate _HandWay = null!;
    public int _NumPressedNoToolsToShowTutorial = 2;
    public float _WaitTimeToShowPressCell = 15, _WaitTimeToShowPressAnotherCell = 15;

    int m_nNumPressedNoTools;

    public static bool TutorialCellPressed => Preferences.GetInt(PP_TUTORIAL_PRESS_CELL) == 1;

    protected override void OnCreated()
    {
        _DragHand.EventTransitionInCompleted.Listen(this, hand => hand.SetStateOut());
        DungeonManager.EventUsedShovel.Listen(this, _ => Preferences.SetInt(PP_TUTORIAL_PRESS_CELL, 1));
        MineDig.EventPressedButNoTools.Listen(this, _ => EvPressedButNoTools());
        MineDig.EventResetDungeon.Listen(this, _ => m_nNumPressedNoTools = 0);
        MineDig.EventItemCollected.Listen(this, _ => _DragHand.SetStateOut());
    }

    protected override void OnStarted() => StartRoutine(Teach());

    IEnumerator<Wait> Teach()
    {
        yield return _Dig._Toolbox.EventEndShowingTools.Next();
        if (!SaveGame.File._DungeonTutorialShowed)
        {
            yield return Wait.Until(() => DialogManager.singleton.NumOpenedDialogs == 0 && KroxyParkFader.Underway is null);
            EventShowTutorial.FastInvoke();
            yield return DialogDungeonTutorial.EventDialogClosed.Next();
            SaveGame.File._DungeonTutorialShowed = true;
            SaveGame.Save();
        }

        yield return Wait.UnscaledSeconds(_WaitTimeToShowPressCell);
        var cell = GetCellForTutorial();
        while (!TutorialCellPressed && cell is { IsAlive: true })
        {
            ShowHand(cell.Object, cell.Object);
            yield return Wait.UnscaledSeconds(_WaitTimeToShowPressAnotherCell);
        }
    }

    /// <summary>Over a bone; a large one, if there is any, since that is hard to miss.</summary>
    MineCell? GetCellForTutorial()
    {
        List<HiddenBone> covered = [.. _Dig._Finds.Bones.Where(bone => _Dig._Grid.IsDestructableCell(bone.Cells[0]))];
        var large = covered.FindAll(bone => bone.Cells.Length > 1);
        return covered.Count == 0 ? null : _Dig._Grid[Dice.Pick(large.Count > 0 ? large : covered).Cells[0]];
    }

    void EvPressedButNoTools()
    {
        if (++m_nNumPressedNoTools < _NumPressedNoToolsToShowTutorial || _DragHand.IsTransitioning) return;
        if (_Dig._Finds.ForCrate.FirstOrDefault(find => find.CanBeCollected) is { } free) ShowHand(free.Object, free.Object);
        else if (_Dig._Toolbox.Special is { CanBeCarried: true } tool && TargetFor(tool) is { } cell)
            ShowHand(tool.Object, cell.Object);
    }

    MineCell? TargetFor(DungeonTool_Special tool) => tool._Ability == VehicleSO.eSpecialAbility.Dynamite
        ? _Dig._Grid.GetRandomEmptyCellForDynamite()
        : _Dig._Grid.GetRandomEmptyCellForRadar();

    void ShowHand(SceneObject from, SceneObject to)
    {
        m_nNumPressedNoTools = 0;
        _HandWay.SetFromTo(Screen.PointOf(from), Screen.PointOf(to));
        _DragHand.Replay();
    }
}
