namespace Kroxy.UI;

/// <summary>Takes the backdrop's place while the top dialog speaks of something: the same dusk, with a soft hole in it.</summary>
public sealed class BackdropHole : Renderer
{
    /// <summary>How far beyond its subject the hole fades out.</summary>
    const float Rim = 70;

    public Image _Whole = null!;

    /// <summary>White at its rim and in its corners, clear in the middle.</summary>
    public Sprite _Hole = null!;

    Rect? m_pSubject;

    public override void Draw(DrawList list)
    {
        if (m_pSubject is not { } subject) return;
        var (all, hole) = (Transform.Rect, Rect.Around(Transform.ToLocal(subject.Center), subject.Size).Grown(Rim));
        list.Add(_Hole, hole);
        hole = all.Intersection(hole);
        list.Add(Sprite.White, Rect.Between(all.Min, new(all.Right, hole.Bottom)));
        list.Add(Sprite.White, Rect.Between(new(all.Left, hole.Top), all.Max));
        list.Add(Sprite.White, Rect.Between(new(all.Left, hole.Bottom), new(hole.Left, hole.Top)));
        list.Add(Sprite.White, Rect.Between(new(hole.Right, hole.Bottom), new(all.Right, hole.Top)));
    }

    public override void ListSprites(ICollection<Sprite> sprites) => sprites.Add(_Hole);

    protected override void LateTick()
    {
        if (DialogManager.singleton.OpenedDialogs is [.., var top]) m_pSubject = top.Subject;
        _Whole.Alpha = m_pSubject is null ? 1 : 0;
    }
}
