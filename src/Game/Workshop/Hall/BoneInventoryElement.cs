namespace Kroxy.Workshop;

/// <summary>One kind of bone on the truck: how many there are, to be picked up one at a time.</summary>
public sealed class BoneInventoryElement : Component, IPointerDown, IPointerCarry
{
    /// <summary>Each tells the bone that is on its way.</summary>
    public static QelEvent<SceneObject> EventPickedBone, EventDroppedBoneToSlot, EventDroppedBoneMissedSlot;

    public static QelEvent<BoneInventoryElement> EventDroppedToSell, EventEndMovingToSell;

    public Image _ElementImage = null!;
    public Text _ElementsNo = null!;

    /// <summary>Lights the socket while there are any, and makes an epic bone shine.</summary>
    public SceneObject _Stocked = null!, _EpicGlow = null!;

    public AudioClip? _SfxBonePicked;

    DraggedBone? m_GODragItem;

    /// <summary>Put up for sale: they stay in the chest until the sale is confirmed.</summary>
    int m_nSoldBones;

    public BoneSO Bone { get; private set; } = null!;
    public KroxyReconstructionPage Page { get; private set; } = null!;
    public bool CanBeCarried => m_GODragItem is null && Available > 0;

    int Available => Page.BoneChest.GetBonesNo(Bone._ID) - m_nSoldBones;

    public void Init(BoneSO bone, KroxyReconstructionPage page)
    {
        (Bone, Page) = (bone, page);
        _ElementImage.Sprite = bone.Sprite;
        _ElementImage.Transform.Scale = new(bone._ReconstructionTruckScale);
        _ElementImage.Transform.Rotation = bone._ReconstructionTruckRotation;
        _EpicGlow.SetActive(bone._MeBeEpic);
        UpdateBonesNo();
    }

    public void UpdateBonesNo()
    {
        int count = Math.Max(0, Available - (m_GODragItem is null ? 0 : 1));
        _Stocked.SetActive(count > 0);
        _ElementImage.Alpha = count > 0 ? 1 : 0.5f;
        _ElementsNo.Set(count);
    }

    public void AddBoneToSell() => m_nSoldBones++;

    public void OnPointerDown(Pointer pointer)
    {
        if (!CanBeCarried || TakeOut() is not { } bone) return;
        bone.Lift();
        KroxySfxManager.PlayOnceSfx(_SfxBonePicked);
        EventPickedBone.FastInvoke(bone.Object);
    }

    /// <summary>The bone that was out has come to rest, wherever that is.</summary>
    internal void EvBoneArrived()
    {
        m_GODragItem = null;
        UpdateBonesNo();
    }

    protected override void OnCreated()
    {
        DialogSellBones.EventButtonSellPressed.Listen(this, EvConfirmSellingBones);
        DialogSellBones.EventButtonCancellPressed.Listen(this, () => StartRoutine(CancelSellingBones()));
    }

    DraggedBone? TakeOut()
    {
        if (Page.ReconstructedDino.PickBone(Bone._ID) is not { } picked) return null;
        m_GODragItem = Page._DragItemTemplate.Instantiate(Page._DragRoot, Transform.Position, "Bone");
        m_GODragItem.Init(this, picked);
        UpdateBonesNo();
        return m_GODragItem;
    }

    void EvConfirmSellingBones()
    {
        if (m_nSoldBones > 0) Page.BoneChest.RemoveBone(Bone._ID, m_nSoldBones);
        m_nSoldBones = 0;
    }

    /// <summary>However many come back, one is seen to fly.</summary>
    IEnumerator<Wait> CancelSellingBones()
    {
        if (m_nSoldBones == 0) yield break;
        m_nSoldBones = 0;
        yield return DialogManager.EventDialogEndHiding.Next();
        if (CanBeCarried) TakeOut()?.ComeBackUnsold();
    }
}
