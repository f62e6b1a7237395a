namespace Kroxy.Multidig;

/// <summary>What lies in an island's ground: the bones of the map, and coins and piggy banks between them.</summary>
public sealed class IslandFinds : Component
{
    /// <summary>The player has taken a bone out of its hole.</summary>
    public static QelEvent<IslandBone> EventBonePickedUp;

    public Template<IslandBone> _BoneTemplate = null!;
    public Template<IslandTreasure> _CoinTemplate = null!, _PiggyTemplate = null!;
    public AudioClip _SfxBone = null!;

    readonly List<IslandBone> m_vBones = [];
    readonly List<IslandTreasure> m_vTreasures = [];
    bool m_bStrewn;

    /// <param name="isOpen">Whether a cell shows as dug.</param>
    public void Refresh(IIslandDig dig, Func<int, bool> isOpen)
    {
        if (m_vBones.Count != dig.Map.Bones.Count) LayBones(dig.Map);
        if (!m_bStrewn && dig.IsMapKnown) StrewTreasures(dig);
        foreach (var bone in m_vBones) bone.Refresh(dig.Map, isOpen);
        foreach (var treasure in m_vTreasures) treasure.Object.SetActive(isOpen(treasure.Index));
    }

    /// <summary>Takes all that can be had from an open cell. A bone that is not free yet says so.</summary>
    public void PickUp(int cell, IIslandDig dig, Func<int, bool> isOpen)
    {
        PickUpTreasures(dig, each => each == cell);
        if (m_vBones.Find(each => each.Bone.Cells.Contains(cell)) is not { } bone) return;
        if (bone.Bone.State == BuriedBone.EState.Buried) bone.Flash();
        if (bone.Bone.State == BuriedBone.EState.Won && bone.Bone.Cells.All(isOpen)) PickUp(bone, dig, isOpen);
    }

    /// <summary>Takes all that the player has dug up and left lying.</summary>
    public void PickUpWon(IIslandDig dig, Func<int, bool> isOpen)
    {
        PickUpTreasures(dig, cell => dig.Map.Dug.GetValueOrDefault(cell, -1) == dig.Slot);
        foreach (var bone in m_vBones)
            if (bone.Bone.State == BuriedBone.EState.Won) PickUp(bone, dig, isOpen);
    }

    void PickUpTreasures(IIslandDig dig, Predicate<int> isThere)
    {
        var found = m_vTreasures.FindAll(each => isThere(each.Index));
        foreach (var treasure in found)
        {
            m_vTreasures.Remove(treasure);
            treasure.PickUp(dig);
        }
        if (found.Count > 0) SaveGame.Save();
    }

    void PickUp(IslandBone bone, IIslandDig dig, Func<int, bool> isOpen)
    {
        bone.Bone.State = BuriedBone.EState.Gone;
        bone.Refresh(dig.Map, isOpen);
        KroxySfxManager.PlayOnceSfx(_SfxBone);
        EventBonePickedUp.FastInvoke(bone);
    }

    void LayBones(IslandMap map)
    {
        foreach (var old in m_vBones) Destroy(old.Object);
        m_vBones.Clear();
        foreach (var bone in map.Bones)
        {
            var shown = _BoneTemplate.Instantiate(Object, name: bone.Bone._ID);
            shown.Lie(bone, map);
            m_vBones.Add(shown);
        }
    }

    /// <summary>The treasures lie elsewhere on every visit; only their number is kept.</summary>
    void StrewTreasures(IIslandDig dig)
    {
        m_bStrewn = true;
        var free = dig.Map.FreeCells();
        Strew(_CoinTemplate, dig.CoinsLeft);
        Strew(_PiggyTemplate, dig.PiggysLeft);

        void Strew(Template<IslandTreasure> template, int count)
        {
            for (; count > 0 && free.Count > 0; count--)
            {
                var treasure = template.Instantiate(Object);
                treasure.Index = free.RemoveRandom();
                treasure.Transform.LocalPosition = dig.Map.MiddleOf(treasure.Index);
                m_vTreasures.Add(treasure);
            }
        }
    }
}
