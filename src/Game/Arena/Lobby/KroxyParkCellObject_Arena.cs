namespace Kroxy.Arena;

/// <summary>The arena in the park: a ruin until the player has the XP, and crowned with a cup once every arena is won.</summary>
public sealed class KroxyParkCellObject_Arena : KroxyParkCellObject_BattlePlace
{
    public static QelEvent EventPressed, EventPressedLocked, EventDinoSelectorPressed;

    public SceneObject _RootCompleted = null!;
    public CurrencyVariable _ArenaRank = null!;
    public ArenaBattleSettingsContainer _ArenaBattleSettingsContainer = null!;

    /// <summary>The house calls again whenever a further arena opens.</summary>
    public override OpeningSeal? Seal => IsUnlocked && SaveGame.File.HasOpened(Object.Name, NumOpen) ? _Seal : base.Seal;

    public override bool IsUnlocked
    {
        get => SaveGame.IsSaveExists && SaveGame.File._ArenaUnlocked;
        set => _VariableUnlocked.Value = SaveGame.File._ArenaUnlocked = value;
    }

    int NumOpen => _ArenaBattleSettingsContainer.GetNumOpen(_ArenaRank.RealValue, Lesson._XPNo.RealValue);

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        KroxyTutorial_Arena.EventUnlockPlace.Listen(this, EvUnlockPlace);
        KroxyParkFader.WhenOpened(this, Place.Outside, Place.Park, () => ArenaPrize.Collect(from: Screen.Center));
        KroxyParkFader.WhenOpened(this, Place.Arena, Place.Park, EvBackFromArena);
    }

    public void OnPointerDown()
    {
        MarkWay();
        SaveGame.File.NoteVisit(Object.Name, NumOpen);
        EventPressed.FastInvoke();
    }

    public void OnPointerDownLocked() => EventPressedLocked.FastInvoke();
    public void OnPointerDownDinoSelector() => EventDinoSelectorPressed.FastInvoke();

    protected override void InitStateActive()
    {
        base.InitStateActive();
        var arenas = _ArenaBattleSettingsContainer;
        _RootCompleted.SetActive(arenas.GetNumArenasCompleted(_ArenaRank.RealValue) >= arenas.Count);
    }

    void EvBackFromArena()
    {
        if (DialogSelectBattleArena.IsJustUnlocked) OnPointerDown();
    }
}

/// <summary>Tells whoever knocks at the ruin when the arena will open.</summary>
public sealed class DialogArenaLocked : TDialog
{
    public void Close() => HideDialog();

    public override void CloseDialog() => Close();
}
