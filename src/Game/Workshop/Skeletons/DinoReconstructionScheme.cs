namespace Kroxy.Workshop;

/// <summary>The skeleton of one species. Only the species' chest knows which of its places are filled.</summary>
public sealed class DinoReconstructionScheme : Component
{
    /// <summary>A kind of bone, with a place for each that the skeleton needs.</summary>
    public sealed record BoneGroup(BoneSO _Bone, BoneSlot[] _Parts);

    /// <summary>A bone that was taken from the truck, and how it looks in the hand.</summary>
    public sealed record cPickedBoneInfo(
        string m_PickedGroup, int m_PickedIndex, Vector2 m_PickedScale, Sprite m_PickedSprite, float m_PickedAngle);

    const float KnownDinoDelay = 0.1f;

    public static QelEvent<DinoReconstructionScheme> EventBonePlaced;

    public BoneGroup[] _BoneGroups = [];

    /// <summary>The skeleton that stirs, and the animal that takes its place. Both are off until the last bone is in.</summary>
    public SceneObject _Awakening = null!, _RevealerBase = null!;

    public float _FirstDinoDelay = 2;
    public Text _DinoNameText = null!;
    public Image _DinoSilhouette = null!;

    KroxyReconstructionPage m_pReconstructionPage = null!;
    SaveFile.cBoneChest m_pChest = null!;

    public static Template<DinoReconstructionScheme> Of(DinosaurSO species) =>
        (Template<DinoReconstructionScheme>)species._ReconstructionDino;

    public void Init(KroxyReconstructionPage page, DinosaurSO species, bool firstDino)
    {
        (m_pReconstructionPage, m_pChest) = (page, page.BoneChest);
        _DinoNameText.Value = firstDino ? "? ? ?" : species.GetLocalizedName();
        _DinoSilhouette.Enabled = !firstDino;
        ShowSlots(page.CanReconstructDino ? Color.White : page._BonesColorCanNotPlace);
    }

    /// <summary>Only to be looked at.</summary>
    public void ThumbnailInit(eDinoID id)
    {
        m_pChest = SaveGame.File.GetBoneChest($"{id}");
        _DinoNameText.Enabled = false;
        _DinoSilhouette.Enabled = SaveGame.File.isDiscoveredID($"{id}");
        ShowSlots(Color.White);
    }

    public BoneSlot[] GetBonesList() => [.. _BoneGroups.SelectMany(group => group._Parts)];

    /// <summary>Null if the chest has no such bone. A bone that has no place left can still be picked, and sold.</summary>
    public cPickedBoneInfo? PickBone(string id)
    {
        if (m_pChest.GetBonesNo(id) < 1) return null;
        var group = GroupOf(id);
        int[] free = [.. Enumerable.Range(0, group._Parts.Length).Except(Filled(id))];
        int index = free.Length == 0 ? 0 : free[m_pChest._ReconstructionBonesIndex.GetValueOrDefault(id) % free.Length];
        var slot = group._Parts[index];
        return new(id, index, slot.Transform.WorldScale, slot._Sprite, group._Bone._ReconstructionRotation);
    }

    /// <summary>Whether this is an empty place for the picked kind of bone.</summary>
    public bool isPlaceFree(BoneSlot place, cPickedBoneInfo bone) =>
        IndexOf(place, bone) is >= 0 and var index && !Filled(bone.m_PickedGroup).Contains(index);

    public bool PutBoneTest(BoneSlot place, cPickedBoneInfo bone) =>
        place._Sprite == bone.m_PickedSprite && isPlaceFree(place, bone);

    /// <summary>Moves a bone from the chest into the skeleton; the last one brings the dinosaur to life.</summary>
    public bool PutBone(BoneSlot place, cPickedBoneInfo bone)
    {
        if (!PutBoneTest(place, bone) || m_pChest.GetBonesNo(bone.m_PickedGroup) < 1) return false;
        Filled(bone.m_PickedGroup).Add(IndexOf(place, bone));
        m_pChest.RemoveBone(bone.m_PickedGroup, 1);
        place.Show(filled: true, Color.White);
        EventBonePlaced.FastInvoke(this);
        if (_BoneGroups.All(group => Filled(group._Bone._ID).Count >= group._Parts.Length)) DinoCompleted();
        return true;
    }

    void DinoCompleted()
    {
        m_pChest.Clear();
        bool first = m_pReconstructionPage.DinoCompleted();
        _Awakening.SetActive(true);
        CallAfter(first ? _FirstDinoDelay : KnownDinoDelay, () => ShowDino(first));
    }

    void ShowDino(bool first)
    {
        _DinoNameText.Value = m_pReconstructionPage.SelectedDino.GetLocalizedName();
        _RevealerBase.GetInChildren<MaterialProgressUpdater>(includeInactive: true)!._IsFirstTime = first;
        _RevealerBase.SetActive(true);
    }

    void ShowSlots(Color emptyColor)
    {
        foreach (var group in _BoneGroups)
            foreach (var (index, slot) in group._Parts.Index())
                slot.Show(Filled(group._Bone._ID).Contains(index), emptyColor);
    }

    int IndexOf(BoneSlot place, cPickedBoneInfo bone) => Array.IndexOf(GroupOf(bone.m_PickedGroup)._Parts, place);

    BoneGroup GroupOf(string id)
    {
        foreach (var group in _BoneGroups)
            if (group._Bone._ID == id) return group;
        throw new ArgumentException($"{Object.Name} has no place for {id}.");
    }

    List<int> Filled(string id) => m_pChest._ReconstructedDinoBones.GetOrAdd(id);
}
