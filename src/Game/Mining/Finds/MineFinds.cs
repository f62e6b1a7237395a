namespace Kroxy.Mining;

/// <summary>All that is hidden in the dig at hand: the piles, then the bones, then the collectable.</summary>
public sealed class MineFinds : Component
{
    public MineCrate _Crate = null!;
    public Template<HiddenBone> _BoneTemplate = null!;
    public Template<HiddenTrash> _TrashTemplate = null!;
    public Func<MineCellType, Template<HiddenPile>> _PileTemplate = null!;

    readonly List<HiddenFind> m_vFinds = [];

    public IReadOnlyList<HiddenFind> All => m_vFinds;
    public IEnumerable<HiddenBone> Bones => m_vFinds.OfType<HiddenBone>();

    /// <summary>Bones and the collectable; piles go to their counters.</summary>
    public IEnumerable<HiddenFind> ForCrate => m_vFinds.Where(find => find is not HiddenPile);
    public int NumMissed => m_vFinds.Count(static find => find is not HiddenPile && !find.IsCollected);

    /// <summary>Something for the crate needs more blows than have been struck.</summary>
    public bool IsAnyBuried => m_vFinds.Exists(static find => find is { IsCollected: false, IsBuried: true } and not HiddenPile);
    public bool CanCollectItem => m_vFinds.Exists(static find => find.CanBeCollected);

    /// <summary>A bone that finds no room stays in its queue, like one that is not dug up.</summary>
    public void Bury(MineDig dig, MinePlan plan, bool withCollectable)
    {
        foreach (var place in plan.Places.Where(place => plan[place].HoldsPile))
            Add(_PileTemplate(plan[place])).Init(dig, place, dig.Stage[plan[place]]);

        foreach (var dealt in DigBonesDispenser.GetBones(dig.Location, dig.Stage.DrawNumBones()))
            if (plan.Hide(dealt._Bone._Width, dealt._Bone._Height) is { } corner)
                Add(_BoneTemplate).Init(dig, corner, dealt);

        if (withCollectable && SaveGame.File._NextTrashEvent <= 1
            && DigFinds.PullAvailableTrashItem(dig.Location, mayRepeat: true) is { } kind
            && plan.Hide(1, 1) is { } hollow)
            Add(_TrashTemplate).Init(dig, hollow, kind);

        _Crate.Expect(ForCrate.Count());
    }

    public void Clear()
    {
        foreach (var find in m_vFinds) Destroy(find.Object);
        m_vFinds.Clear();
    }

    /// <summary>Takes whatever lies free: everywhere, or at one place.</summary>
    public void CollectFree(GridPoint? at = null)
    {
        foreach (var find in m_vFinds)
            if ((at is null || Array.IndexOf(find.Cells, at.Value) >= 0) && find.CanBeCollected) find.EvCollected();
    }

    public void ShowMissed()
    {
        foreach (var find in ForCrate.Where(find => !find.IsCollected)) find.ShowMissed();
    }

    protected override void OnCreated() => MineDig.EventPressedButNoTools.Listen(this, _ =>
        m_vFinds.FindAll(find => find.CanBeCollected).ForEach(find => find.ChangeColor()));

    T Add<T>(Template<T> template) where T : HiddenFind
    {
        var find = template.Instantiate(Object, name: template.Name);
        m_vFinds.Add(find);
        return find;
    }
}
