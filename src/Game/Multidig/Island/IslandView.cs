namespace Kroxy.Multidig;

/// <summary>
/// An island as the player sees and digs it, whoever decides on the digs. In its coordinates a cell is one unit, and the first
/// cell's middle the origin.
/// </summary>
public sealed class IslandView : Component, IPointerClick, IPointerDrag, IPointerHover, IPointerShape
{
    /// <summary>Units of the world.</summary>
    public const float CellSize = 1.3f;

    /// <summary>The map has changed, on the screen too.</summary>
    public static QelEvent<IslandView> EventRefreshed;

    /// <summary>How far below the middle of its cell a thing stands.</summary>
    const float Footing = 0.3f;

    public IslandCamera _Camera = null!;
    public IslandGround _Ground = null!;
    public IslandClouds _Clouds = null!;
    public IslandFinds _Finds = null!;
    public BoxCollider _Reach = null!;

    /// <summary>Puts the land with all its scenery into the sea, and says how far it reaches.</summary>
    public Func<MultiDigIslandSO, Rect> _Landscape = null!;

    /// <summary>Frames the cell under the pointer, if one can dig there.</summary>
    public SceneObject _Spot = null!;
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

    /// <summary>The cells of flags and decorations, which show only where there are no clouds.</summary>
    readonly Dictionary<SceneObject, int> m_vStanding = [];

    /// <summary>The cells that are being dug just now, or are asked for.</summary>
    readonly HashSet<int> m_vDigging = [];

    /// <summary>The cells where the player wanted to dig through the clouds and met a hole, or something that stands there.</summary>
    readonly HashSet<int> m_vMet = [];
    HashSet<GridPoint> m_vExplored = [];
    int m_nUnanswered;
    bool m_bDecorated, m_bHovered;

    /// <summary>Set by whoever builds the scene.</summary>
    public IIslandDig Dig { get; set; } = null!;

    /// <summary>A hand wherever one can dig.</summary>
    public PointerShape Shape => CellAt(Input.Pointer.WorldPosition) is { } cell && !IsBlocked(cell)
        ? PointerShape.Hand : PointerShape.Arrow;

    IslandMap Map => Dig.Map;

    /// <summary>Shows what the map knows: dug cells, bones that are won or gone, and what stands around.</summary>
    public void Refresh()
    {
        if (!m_bDecorated && Map.Decorations.Count > 0) Decorate();
        if (Dig.IsHazy) m_vExplored = Map.ExploredBy(Dig.Slot);
        _Ground.Show(IsOpen);
        _Clouds.Show(Map, IsHazy);
        _Finds.Refresh(Dig, IsOpen);
        foreach (var (thing, cell) in m_vStanding) thing.SetActive(!IsHazy(cell));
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
        else if (IsHazy(cell) && (IsOpen(cell) || Map.Decorations.ContainsKey(cell))) Meet(cell);
        else if (IsOpen(cell)) _Finds.PickUp(cell, Dig, IsOpen);
        else if (!Map.Decorations.ContainsKey(cell)) Strike(cell);
    }

    public void OnPointerHover(bool inside) => m_bHovered = inside;
    public void OnDrag(Pointer pointer) => _Camera.Drag(pointer.Delta);

    protected override void OnStarted()
    {
        var skin = Dig.Island._Skin;
        _Camera._Camera.Background = skin._WaterColor;
        var land = _Landscape(Dig.Island);
        _Reach.Box = Rect.Around(land.Center, new(100));
        _Camera.Island = new(land.Min * CellSize, land.Size * CellSize);
        _Ground.Lay(skin, Map);
        Refresh();
    }

    protected override void Tick()
    {
        bool mayDig = m_bHovered && _KilofNo.Value > 0 && KroxyGameInput.IsActive && Dig.SecondsLeft > 0;
        int cell = mayDig ? CellAt(Input.Pointer.WorldPosition) ?? -1 : -1;
        _Spot.SetActive(cell >= 0 && !m_vDigging.Contains(cell) && (IsHazy(cell) || !IsOpen(cell) && !IsBlocked(cell)));
        _Spot.Transform.LocalPosition = Map.MiddleOf(cell);
    }

    int? CellAt(Vector2 world)
    {
        var point = Transform.ToLocal(world);
        return Map.CellAt(new((int)MathF.Floor(point.X + 0.5f), (int)MathF.Floor(point.Y + 0.5f)));
    }

    /// <summary>A cell is open once the pickaxe has done its work there.</summary>
    bool IsOpen(int cell) => Map.Dug.ContainsKey(cell) && !m_vDigging.Contains(cell);

    bool IsHazy(int cell) => Dig.IsHazy && !m_vExplored.Contains(Map.PlaceOf(cell)) && !m_vMet.Contains(cell);

    /// <summary>Whether the player sees something standing there.</summary>
    bool IsBlocked(int cell) => Map.Decorations.ContainsKey(cell) && !IsHazy(cell);

    void Meet(int cell)
    {
        m_vMet.Add(cell);
        Refresh();
    }

    void Decorate()
    {
        m_bDecorated = true;
        var looks = Dig.Island._Skin._DecorationSprites;
        foreach (var (cell, lot) in Map.Decorations)
        {
            var thing = PutUp(_DecoTemplate, cell);
            thing.Transform.LocalPosition -= new Vector2(0, Footing);
            thing.Get<SpriteRenderer>()!.Sprite = looks[lot % looks.Length];
            m_vStanding.Add(thing, cell);
        }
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
        PlantFlag(Dig.Slot, cell);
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
        m_vStanding[flag.Object] = cell;
        flag.Object.SetActive(!IsHazy(cell));
    }

    SceneObject PutUp(Template thing, int cell) =>
        thing.Instantiate(_Things, position: Transform.ToWorld(Map.MiddleOf(cell)));
}
