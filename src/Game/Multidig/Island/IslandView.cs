namespace Kroxy.Multidig;

/// <summary>
/// An island as the player sees and digs it, whoever decides on the digs. In its coordinates a cell is one unit, and the first
/// cell's middle the origin.
/// </summary>
public sealed class IslandView : Component, IPointerClick, IPointerDrag
{
    /// <summary>Units of the world.</summary>
    public const float CellSize = 1.5f;

    /// <summary>What the controls above and below the island cover of the screen, in cells.</summary>
    static readonly Vector2 Give = new(1, 3);

    /// <summary>The player has taken a bone out of its hole.</summary>
    public static QelEvent<IslandBone> EventBonePickedUp;

    /// <summary>The map has changed, on the screen too.</summary>
    public static QelEvent<IslandView> EventRefreshed;

    public IslandCamera _Camera = null!;
    public IslandGround _Ground = null!;
    public BoxCollider _Reach = null!;
    public ConfigColors _Colors = null!;
    public IntVariable _KilofNo = null!;

    /// <summary>What lies in the ground, from the back to the front.</summary>
    public SceneObject _Finds = null!;

    /// <summary>What stands on it: whatever is lower on the screen is in front.</summary>
    public SceneObject _Things = null!;

    public Template<SpriteRenderer> _DecoTemplate = null!, _FlagTemplate = null!;
    public Template<IslandBone> _BoneTemplate = null!;
    public Template<IslandTreasure> _CoinTemplate = null!, _PiggyTemplate = null!;
    public Template<MultiDigProgess> _DigFx = null!;
    public Template _OpponentDigFx = null!;

    /// <summary>By the distance to the nearest bone: the hottest first.</summary>
    public Template[] _ProximityFX = [];

    public AudioClip _SfxBone = null!, _SfxCollect = null!;

    readonly List<IslandBone> m_vBones = [];
    readonly List<IslandTreasure> m_vTreasures = [];
    readonly SpriteRenderer?[] m_vFlags = new SpriteRenderer?[10];

    /// <summary>The cells that are being dug just now, or are asked for.</summary>
    readonly HashSet<int> m_vDigging = [];
    int m_nUnanswered;
    bool m_bStrewn, m_bDecorated;

    /// <summary>Set by whoever builds the scene.</summary>
    public IIslandDig Dig { get; set; } = null!;

    IslandMap Map => Dig.Map;

    /// <summary>Shows what the map knows: dug cells, bones that are won or gone, and what stands around.</summary>
    public void Refresh()
    {
        if (!m_bDecorated && Map.Decorations.Count > 0) Decorate();
        if (m_vBones.Count != Map.Bones.Count) LayBones();
        if (!m_bStrewn && Dig.IsMapKnown) StrewTreasures();
        _Ground.Show(IsOpen, Haze());
        foreach (var bone in m_vBones) bone.Refresh(Map, IsOpen);
        foreach (var treasure in m_vTreasures) treasure.Object.SetActive(IsOpen(treasure.Index));
        EventRefreshed.FastInvoke(this);
    }

    /// <summary>Moves a player's flag to the cell that they dug last, and shows them at work there if it is news.</summary>
    public void ShowDigger(int slot, int cell, bool isNews)
    {
        PlantFlag(slot, cell);
        if (isNews) _OpponentDigFx.Instantiate(_Things, MiddleOf(cell));
    }

    public void HideDigger(int slot) => m_vFlags[slot]?.Object.SetActive(false);

    public void OnPointerClick(Pointer pointer)
    {
        if (Dig.SecondsLeft <= 0 || CellAt(pointer.WorldPosition) is not { } cell) return;
        if (IsOpen(cell)) PickUp(cell);
        else if (!Map.Decorations.ContainsKey(cell)) Strike(cell);
    }

    public void OnDrag(Pointer pointer) => _Camera.Drag(pointer.Delta);

    protected override void OnStarted()
    {
        var skin = Dig.Island._Skin;
        _Camera._Camera.Background = skin._WaterColor;
        Rect land = new(-0.5f, -0.5f, Map.Width, Map.Height);
        _Reach.Box = new(land.Min - new Vector2(40), land.Size + new Vector2(80));
        _Camera.Bounds = Rect.Around(land.Center * CellSize, Give * 2 * CellSize);
        _Ground.Lay(skin, Map);
        Refresh();
    }

    static Vector2 ToPoint(GridPoint place) => new(place.X, place.Y);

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

    /// <summary>In the world.</summary>
    Vector2 MiddleOf(int cell) => Transform.ToWorld(ToPoint(Map.PlaceOf(cell)));

    /// <summary>A cell is open once the pickaxe has done its work there.</summary>
    bool IsOpen(int cell) => Map.Dug.ContainsKey(cell) && !m_vDigging.Contains(cell);

    void Decorate()
    {
        m_bDecorated = true;
        var looks = Dig.Island._Skin._DecorationSprites;
        foreach (var (cell, lot) in Map.Decorations)
            _DecoTemplate.Instantiate(_Things, MiddleOf(cell)).Sprite = looks[lot % looks.Length];
    }

    void LayBones()
    {
        foreach (var old in m_vBones) Destroy(old.Object);
        m_vBones.Clear();
        foreach (var bone in Map.Bones)
        {
            var shown = _BoneTemplate.Instantiate(_Finds, name: bone.Bone._ID);
            shown.Lie(bone, Map);
            m_vBones.Add(shown);
        }
    }

    /// <summary>The treasures lie elsewhere on every visit; only their number is kept.</summary>
    void StrewTreasures()
    {
        m_bStrewn = true;
        var free = Map.FreeCells();
        Strew(_CoinTemplate, Dig.CoinsLeft);
        Strew(_PiggyTemplate, Dig.PiggysLeft);

        void Strew(Template<IslandTreasure> template, int count)
        {
            for (; count > 0 && free.Count > 0; count--)
            {
                int cell = free.RemoveRandom();
                var treasure = template.Instantiate(_Finds, MiddleOf(cell));
                treasure.Index = cell;
                m_vTreasures.Add(treasure);
            }
        }
    }

    void PickUp(int cell)
    {
        foreach (var treasure in m_vTreasures.FindAll(each => each.Index == cell))
        {
            m_vTreasures.Remove(treasure);
            if (treasure._Type == KroxyCollectedResource.EType.COIN) Dig.CoinsLeft--;
            else Dig.PiggysLeft--;
            treasure.PickUp();
        }
        if (m_vBones.Find(each => each.Bone.Cells.Contains(cell)) is not { } bone) return;
        if (bone.Bone.State == BuriedBone.EState.Buried) bone.Flash();
        if (bone.Bone.State != BuriedBone.EState.Won || !bone.Bone.Cells.All(IsOpen)) return;
        bone.Bone.State = BuriedBone.EState.Gone;
        KroxySfxManager.PlayOnceSfx(_SfxCollect);
        EventBonePickedUp.FastInvoke(bone);
        bone.Refresh(Map, IsOpen);
    }

    /// <summary>A pickaxe is spent only when the ground gives way.</summary>
    void Strike(int cell)
    {
        if (m_nUnanswered >= _KilofNo.Value || !m_vDigging.Add(cell)) return;
        m_nUnanswered++;
        Dig.TryDig(cell, accepted => EvAnswered(cell, accepted));
    }

    void EvAnswered(int cell, bool accepted)
    {
        m_nUnanswered--;
        if (accepted)
        {
            _KilofNo.ApplyChange(-1);
            PlantFlag(Dig.Slot, cell);
            StartRoutine(DigUp(cell));
            return;
        }
        m_vDigging.Remove(cell);
        Refresh();
    }

    IEnumerator<Wait> DigUp(int cell)
    {
        yield return Wait.For(_DigFx.Instantiate(_Things, MiddleOf(cell)).Run(Dig.Island._Skin._DigTime));
        m_vDigging.Remove(cell);
        Refresh();
        if (m_vBones.Exists(bone => bone.Bone.State == BuriedBone.EState.Won && bone.Bone.Cells.Contains(cell)))
            KroxySfxManager.PlayOnceSfx(_SfxBone);
        RunSonar(cell);
    }

    void RunSonar(int cell)
    {
        if (Map.DistanceToBone(cell) is { } distance && distance < _ProximityFX.Length)
            _ProximityFX[distance].Instantiate(_Things, MiddleOf(cell));
    }

    void PlantFlag(int slot, int cell)
    {
        var flag = m_vFlags[slot] ??= _FlagTemplate.Instantiate(_Things);
        flag.Color = _Colors._Flags[slot];
        flag.Transform.Position = MiddleOf(cell);
        flag.Object.SetActive(true);
    }
}
