using static Kroxy.DigSite.KroxyDigSiteObject_Bone.eBoneState;

namespace Kroxy.DigSite;

/// <summary>One square of the field. It hands the pointer on to what is buried in it; a stone takes taps for itself.</summary>
public sealed class KroxyDigSiteCell : Component, IPointerDown, IPointerClick, IPointerDrag, IPointerShape
{
    const int SparksOfPress = 4;

    readonly List<KroxyDigSiteObject> m_vAttachedObjects = [];
    KroxyDigSiteManager m_pDigSiteManager = null!;
    KroxyDigSiteObject_Stone? m_pAttachedStone;

    /// <summary>The press under way is the one that dug the cell.</summary>
    bool m_bDiggingClick;

    public GridPoint DigSitePosition { get; private set; }
    public bool isDigged { get; private set; }

    /// <summary>What it covers of the screen.</summary>
    public Rect Area => Transform.Rect.Transformed(Transform.Matrix);

    /// <summary>A part that covers several cells is in each of them. The stone is not among them.</summary>
    public IReadOnlyList<KroxyDigSiteObject> Objects => m_vAttachedObjects;
    public bool HasPickableObject => m_vAttachedObjects.Count > 0;
    public bool HasStone => m_pAttachedStone is not null;

    /// <summary>A charge with a burning fuse will break whatever stone lies here.</summary>
    public bool AwaitsBlast { get; set; }

    /// <summary>The cell holds a stone that nothing is breaking yet.</summary>
    public bool NeedsPickaxe => m_pAttachedStone is { IsPickaxeUsed: false } && !AwaitsBlast;

    public bool HidesTreasure => m_vAttachedObjects.Exists(static thing => thing.IsTreasure);

    public bool HasTrueBone => Bones.Any(bone => bone.IsTrueBone);

    /// <summary>A part in it is held down by a stone, here or on another of its cells.</summary>
    public bool isBlocked => Bones.Any(bone => bone.isUnderStone);

    /// <summary>The pointer gives away nothing that the sand still hides.</summary>
    public PointerShape Shape =>
        m_vAttachedObjects.Exists(static thing => thing is KroxyDigSiteObject_Bone { State: Drag }) ? PointerShape.Fist
        : !isDigged || m_pDigSiteManager._Piasek.Covers(Input.Pointer.Position) ? PointerShape.Arrow
        : HasStone || m_vAttachedObjects is [not KroxyDigSiteObject_Bone, ..] ? PointerShape.Hand
        : HasPickableObject ? PointerShape.Open : PointerShape.Arrow;

    IEnumerable<KroxyDigSiteObject_Bone> Bones => m_vAttachedObjects.OfType<KroxyDigSiteObject_Bone>();

    public void Init(KroxyDigSiteManager manager, int x, int y) => (m_pDigSiteManager, DigSitePosition) = (manager, new(x, y));

    public void AttachStone(KroxyDigSiteObject_Stone stone)
    {
        m_pAttachedStone = stone;
        stone.EventCollected.Listen(this, EvStoneCollected);
        Tell(static (thing, _) => thing.IsCovered = true);
    }

    public void AttachDigSiteObject(KroxyDigSiteObject thing, bool bRemoveStone)
    {
        thing.EventDestroyed.Listen(this, EvObjectDestroyed);
        m_vAttachedObjects.Add(thing);
        if (bRemoveStone) RemoveStone();
        thing.IsCovered = HasStone;
    }

    public void Dig() => isDigged = true;

    public void Clear()
    {
        isDigged = false;
        RemoveStone();
        foreach (var thing in m_vAttachedObjects) Destroy(thing.Object);
        m_vAttachedObjects.Clear();
    }

    /// <summary>The first press on a cell only digs it.</summary>
    public void OnPointerDown(Pointer pointer)
    {
        m_pDigSiteManager._Helper.RestTickCounter();
        m_bDiggingClick = !isDigged;
        Dig();
        if (m_bDiggingClick) return;
        EmitTouch(pointer, SparksOfPress);
        Tell(static (thing, cell) => thing.EvPointerDown(cell));
    }

    public void OnPointerClick(Pointer pointer)
    {
        if (m_bDiggingClick) return;
        if (m_pAttachedStone is { } stone) stone.EvClick(this);
        else Tell(static (thing, cell) => thing.EvClick(cell));
    }

    public void OnDrag(Pointer pointer)
    {
        if (!m_bDiggingClick) EmitTouch(pointer, 1);
    }

    /// <summary>
    /// A hurried click slips, and a find may be dragged to the item box like a bone to its own. Both take what lies here,
    /// but never spend a pickaxe: the stroke may be a scratch.
    /// </summary>
    public void OnDragEnd(Pointer pointer)
    {
        if (!HasStone && !pointer.WasCancelled) OnPointerClick(pointer);
    }

    /// <summary>Dynamite or the radar's charge.</summary>
    public void EvHitByExplosion(bool bPlaySfxDestroyed)
    {
        if (m_pAttachedStone is not { } stone) return;
        if (!stone.IsPickaxeUsed) MiniAchievementsSO.Count(MiniAchievementSO.eTaskType.DigStones);
        if (bPlaySfxDestroyed) stone.PlaySfxStoneDestroyed(piecesLeft: 0);
        stone.Explode();
    }

    /// <summary>1 if there is a true part to show, else 0.</summary>
    public int HighlightTrueBone()
    {
        if (!HasTrueBone) return 0;
        foreach (var bone in Bones) bone.HighlightTrueBone();
        return 1;
    }

    public void PulseBone()
    {
        foreach (var bone in Bones) bone.StartPulse();
    }

    public void PulseStone() => m_pAttachedStone?.StartPulse();

    void EmitTouch(Pointer pointer, int sparks)
    {
        m_pDigSiteManager._TouchFX.Transform.Position = pointer.Position;
        m_pDigSiteManager._TouchFX.Emit(sparks);
    }

    void RemoveStone()
    {
        Destroy(m_pAttachedStone?.Object);
        m_pAttachedStone = null;
    }

    void EvStoneCollected(KroxyDigSiteObject stone)
    {
        m_pAttachedStone = null;
        m_pDigSiteManager.PiasekDig(this);
        Tell(static (thing, cell) => thing.EvStoneCollected(cell));
    }

    void EvObjectDestroyed(KroxyDigSiteObject thing) => m_vAttachedObjects.Remove(thing);

    /// <summary>From the last to the first, since a thing may leave the cell when it is told.</summary>
    void Tell(Action<KroxyDigSiteObject, KroxyDigSiteCell> news)
    {
        for (int i = m_vAttachedObjects.Count - 1; i >= 0; i--) news(m_vAttachedObjects[i], this);
    }
}
