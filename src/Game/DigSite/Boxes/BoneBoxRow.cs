namespace Kroxy.DigSite;

/// <summary>The row of boxes above the field. They come in one by one, and shrink if they are too wide together.</summary>
public sealed class BoneBoxRow : Component
{
    const float FirstBoxSeconds = 1.1f, NextBoxSeconds = 0.5f;

    /// <summary>Holds a box's place in the row and brings it in; the box goes below its first child.</summary>
    public Template<ObjectInOutGroup> _BoxAnimRoot = null!;
    public Layout _BoneBoxRoot = null!;
    public AudioClip _SfxShow = null!;

    public List<BoneBox> Fill(List<DigBonesDispenser.cDispenserBone> bones, Color color, Action<BoneBox> boxFull)
    {
        List<BoneBox> boxes = [];
        foreach (var (index, bone) in bones.Index())
        {
            var root = _BoxAnimRoot.Instantiate(_BoneBoxRoot.Object);
            var box = Resources.Load<Template<BoneBox>>(bone._Bone._BoneBoxAsset)!
                .Instantiate(root.Object.Children[0], name: $"box {index}");
            box.Init(bone, color, boxFull);
            root.Transform.Size = box.Transform.Size;
            root.SetStateOut();
            CallAfter(FirstBoxSeconds + NextBoxSeconds * index, () => ShowBox(root));
            boxes.Add(box);
        }
        _BoneBoxRoot.ArrangeNow();
        _BoneBoxRoot.Transform.Scale = new(MathF.Min(1, Transform.Size.X / MathF.Max(1, _BoneBoxRoot.Transform.Size.X)));
        return boxes;
    }

    void ShowBox(ObjectInOutGroup root)
    {
        root.StartTransitionIn();
        KroxySfxManager.PlayOnceSfx(_SfxShow);
    }
}
