namespace Kroxy.Multidig;

/// <summary>A bone in the ground. As much of it shows as has been dug free; once it is gone, only its print.</summary>
public sealed class IslandBone : Renderer
{
    const float FlashSeconds = 0.83f;

    /// <summary>How much of a cell the edge of the grass covers where the next cell has not been dug.</summary>
    const float Overhang = 0.09f;

    static readonly Color Alarm = Color.Rgb(0xff3b30), Print = Color.Rgb(0x3a2038).WithAlpha(0.3f);

    /// <summary>Glitters while the bone waits to be picked up.</summary>
    public SceneObject _Glitter = null!;

    readonly List<(Rect Place, Rect Part)> m_vShown = [];
    Rect m_pPicture;
    Routine? m_pFlash;

    public BuriedBone Bone { get; private set; } = null!;

    /// <summary>The picture's, before it is turned.</summary>
    public Vector2 SizeOnScreen => m_pPicture.Size * Transform.WorldScale * Camera.Main!.PixelsPerUnit;

    /// <summary>Lies down in its cells; a unit is a cell.</summary>
    public void Lie(BuriedBone bone, IslandMap map)
    {
        Bone = bone;
        Vector2 first = map.MiddleOf(bone.Cells[0]), last = map.MiddleOf(bone.Cells[^1]);
        Transform.LocalPosition = (first + last) / 2;

        // The picture lies along the footprint, as large as fits.
        var room = last - first + Vector2.One;
        var size = bone.Bone.Sprite.Size;
        bool isAcross = room.X == room.Y ? bone.IsTurned : room.X > room.Y != size.X > size.Y;
        Transform.Rotation = isAcross ? 90 : 0;
        if (isAcross) room = new(room.Y, room.X);
        m_pPicture = Rect.Around(default, size * MathF.Min((room.X - 0.1f) / size.X, (room.Y - 0.1f) / size.Y));
    }

    /// <param name="isOpen">Whether a cell shows as dug.</param>
    public void Refresh(IslandMap map, Func<int, bool> isOpen)
    {
        bool isFree = Bone.Cells.All(isOpen);
        _Glitter.SetActive(isFree && Bone.State == BuriedBone.EState.Won);
        Color = Bone.State == BuriedBone.EState.Gone ? Print : Color.White;
        m_vShown.Clear();
        if (isFree) m_vShown.Add((m_pPicture, DrawList.Whole));
        else foreach (int cell in Bone.Cells.Where(isOpen)) Uncover(map, cell, isOpen);
    }

    /// <summary>Blinks red: there is more to dig free.</summary>
    public void Flash()
    {
        if (m_pFlash is not { IsDone: false }) m_pFlash = StartRoutine(Flashing());
    }

    public override void Draw(DrawList list)
    {
        foreach (var (place, part) in m_vShown) list.Add(Bone.Bone.Sprite, place, part);
    }

    public override void ListSprites(ICollection<Sprite> sprites)
    {
        if (Bone is not null) sprites.Add(Bone.Bone.Sprite);
    }

    void Uncover(IslandMap map, int cell, Func<int, bool> isOpen)
    {
        var (place, middle) = (map.PlaceOf(cell), map.MiddleOf(cell) - Transform.LocalPosition);
        Vector2 min = middle - new Vector2(0.5f) + new Vector2(Edge(-1, 0), Edge(0, -1));
        Vector2 max = middle + new Vector2(0.5f) - new Vector2(Edge(1, 0), Edge(0, 1));
        if (Transform.Rotation != 0) (min, max) = (new(min.Y, -max.X), new(max.Y, -min.X));
        (min, max) = (Vector2.Max(min, m_pPicture.Min), Vector2.Min(max, m_pPicture.Max));
        if (min.X >= max.X || min.Y >= max.Y) return;
        Rect part = new((min - m_pPicture.Min) / m_pPicture.Size, (max - min) / m_pPicture.Size);
        m_vShown.Add((new(min, max - min), part));

        float Edge(int x, int y) => map.CellAt(place + new GridPoint(x, y)) is { } next && isOpen(next) ? 0 : Overhang;
    }

    IEnumerator<Wait> Flashing()
    {
        yield return Easing.Over(FlashSeconds, share => Color = Color.Lerp(Color.White, Alarm, Maths.PingPong(4 * share, 1)));
    }
}
