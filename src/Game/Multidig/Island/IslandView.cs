namespace Kroxy.Multidig;

/// <summary>
/// An island as the player sees and digs it, whoever decides on the digs. In its coordinates a cell is one unit, and the first
/// cell's middle the origin.
/// </summary>
public sealed class IslandView : Component, IPointerClick, IPointerDrag, IPointerShape
{
    /// <summary>Units of the world.</summary>
    public const float CellSize = 1.5f;

    /// <summary>How near the middle of the view may come to the edges of the land, in cells.</summary>
    static readonly Vector2 Margin = new(3, 2);

    /// <summary>The map has changed, on the screen too.</summary>
    public static QelEvent<IslandView> EventRefreshed;

    public IslandCamera _Camera = null!;
    public IslandGround _Ground = null!;
    public IslandFinds _Finds = null!;
    public BoxCollider _Reach = null!;
    public ConfigColors _Colors = null!;
    public IntVariable _KilofNo = null!;

    /// <summary>What stands on the land: whatever is lower on the screen is in front.</summary>
    public SceneObject _Things = null!;

    public Template<SpriteRenderer> _DecoTemplate = null!, _FlagTemplate = null!;
    public Template<MultiDigProgess> _DigFx = null!;
    public Template _OpponentDigFx = null!;

    /// <summary>By the distance to the nearest bone: the hottest first.</summary>
    public Template[] _ProximityFX = [];

    readonly SpriteRenderer?[] m_vFlags = new SpriteRenderer?[10];

    /// <summary>The cells that are being dug just now, or are asked for.</summary>
    readonly HashSet<int> m_vDigging = [];
    int m_nUnanswered;
    bool m_bDecorated;

    /// <summary>Set by whoever builds the scene.</summary>
    public IIslandDig Dig { get; set; } = null!;

    /// <summary>A hand wherever one can dig.</summary>
    public PointerShape Shape => CellAt(Input.Pointer.WorldPosition) is { } cell && !Map.Decorations.ContainsKey(cell)
        ? PointerShape.Hand : PointerShape.Arrow;

    IslandMap Map => Dig.Map;

    /// <summary>Shows what the map knows: dug cells, bones that are won or gone, and what stands around.</summary>
    public void Refresh()
    {
        if (!m_bDecorated && Map.Decorations.Count > 0) Decorate();
        _Ground.Show(IsOpen, Haze());
        _Finds.Refresh(Dig, IsOpen);
        EventRefreshed.FastInvoke(this);
    }

    /// <summary>Moves a player's flag to the cell that they dug last, and shows them at work there if it is news.</summary>
    public void ShowDigger(int slot, int cell, bool isNews)
    {
        PlantFlag(slot, cell);
        if (isNews) PutUp(_OpponentDigFx, cell);
    }

    /// <summary>Picks up all that is the player's, so that nothing stays behind.</summary>
    public void PickUpWon() => _Finds.PickUpWon(Dig, IsOpen);

    public void OnPointerClick(Pointer pointer)
    {
        if (CellAt(pointer.WorldPosition) is not { } cell) return;
        if (Dig.SecondsLeft <= 0) KroxySfxManager.PlayButtonDisabledPressed();
        else if (IsOpen(cell)) _Finds.PickUp(cell, Dig, IsOpen);
        else if (!Map.Decorations.ContainsKey(cell)) Strike(cell);
    }

    public void OnDrag(Pointer pointer) => _Camera.Drag(pointer.Delta);

    protected override void OnStarted()
    {
        var skin = Dig.Island._Skin;
        _Camera._Camera.Background = skin._WaterColor;
        Rect land = new(-0.5f, -0.5f, Map.Width, Map.Height);
        _Reach.Box = Rect.Around(land.Center, new(100));
        _Camera.Bounds = Rect.Around(land.Center * CellSize, (land.Size - 2 * Margin) * CellSize);
        _Ground.Lay(skin, Map);
        Refresh();
    }

    Func<GridPoint, bool> Haze()
    {
        if (!Dig.IsHazy) return _ => false;
        var explored = Map.ExploredBy(Dig.Slot);
        return place => Map.CellAt(place) is not null && !explored.Contains(place);
    }

    int? CellAt(Vector2 world)
    {
        var point = Transform.ToLocal(world);
        return Map.CellAt(new((int)MathF.Floor(point.X + 0.5f), (int)MathF.Floor(point.Y + 0.5f)));
    }

    /// <summary>A cell is open once the pickaxe has done its work there.</summary>
    bool IsOpen(int cell) => Map.Dug.ContainsKey(cell) && !m_vDigging.Contains(cell);

    void Decorate()
    {
        m_bDecorated = true;
        var looks = Dig.Island._Skin._DecorationSprites;
        foreach (var (cell, lot) in Map.Decorations)
            PutUp(_DecoTemplate, cell).Get<SpriteRenderer>()!.Sprite = looks[lot % looks.Length];
    }

    /// <summary>A pickaxe is spent only when the ground gives way.</summary>
    void Strike(int cell)
    {
        if (_KilofNo.Value == 0) KroxySfxManager.PlayButtonDisabledPressed();
        if (m_nUnanswered >= _KilofNo.Value || !m_vDigging.Add(cell)) return;
        m_nUnanswered++;
        Dig.TryDig(cell, accepted => EvAnswered(cell, accepted));
    }

    void EvAnswered(int cell, bool accepted)
    {
        m_nUnanswered--;
        if (accepted)
        {
            if (Dig.PickaxesLeft == IIslandDig.PickaxesInSet) MiniAchievementsSO.Count(MiniAchievementSO.eTaskType.DigExpeditions);
            _KilofNo.SetValue(--Dig.PickaxesLeft);
            SaveGame.Save();
            PlantFlag(Dig.Slot, cell);
            StartRoutine(DigUp(cell));
            return;
        }
        m_vDigging.Remove(cell);
        Refresh();
    }

    IEnumerator<Wait> DigUp(int cell)
    {
        yield return Wait.For(PutUp(_DigFx, cell).Get<MultiDigProgess>()!.Run(Dig.Island._Skin._DigTime));
        m_vDigging.Remove(cell);
        Refresh();
        RunSonar(cell);
    }

    void RunSonar(int cell)
    {
        if (Map.DistanceToBone(cell) is { } distance && distance < _ProximityFX.Length) PutUp(_ProximityFX[distance], cell);
    }

    void PlantFlag(int slot, int cell)
    {
        var flag = m_vFlags[slot] ??= _FlagTemplate.Instantiate(_Things);
        (flag.Color, flag.Transform.LocalPosition) = (_Colors._Flags[slot], Map.MiddleOf(cell));
        flag.Object.SetActive(true);
    }

    SceneObject PutUp(Template thing, int cell) =>
        thing.Instantiate(_Things, position: Transform.ToWorld(Map.MiddleOf(cell)));
}
