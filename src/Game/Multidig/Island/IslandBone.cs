namespace Kroxy.Multidig;

/// <summary>A bone in the ground. As much of it shows as has been dug free; once it is gone, only its print.</summary>
public sealed class IslandBone : Renderer
{
    const float FlashSeconds = 0.83f;

    /// <summary>How much of a cell the edge of the grass covers where the next cell has not been dug.</summary>
    const float Overhang = 0.09f;

    /// <summary>The radius of a hole's corners, in cells.</summary>
    const float Roundness = 0.38f;

    /// <summary>The heights in a cell at which a hole's outline bends.</summary>
    static readonly float[] Levels = [0, .. Bends, .. Bends.Reverse().Select(height => 1 - height), 1];

    static readonly Color Alarm = Color.Rgb(0xff3b30), Print = Color.Rgb(0x3a2038).WithAlpha(0.3f);

    /// <summary>Glitters while the bone waits to be picked up.</summary>
    public SceneObject _Glitter = null!;

    readonly List<(Corners Place, Corners Part)> m_vShown = [];
    Rect m_pPicture;
    Routine? m_pFlash;

    static IEnumerable<float> Bends =>
        Enumerable.Range(0, 6).Select(bend => Overhang + Roundness * (1 - MathF.Cos(bend * MathF.PI / 10)));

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
        if (isFree) m_vShown.Add((Corners.Of(m_pPicture), Corners.Of(DrawList.Whole)));
        else foreach (int cell in Bone.Cells.Where(isOpen)) Uncover(map, cell, isOpen);
    }

    /// <summary>Blinks red: there is more to dig free.</summary>
    public void Flash()
    {
        if (m_pFlash is not { IsDone: false }) m_pFlash = StartRoutine(Flashing());
    }

    public override void Draw(DrawList list)
    {
        if (!list.Shows(m_pPicture)) return;
        foreach (var (place, part) in m_vShown) list.Add(Bone.Bone.Sprite, place, part);
    }

    public override void ListSprites(ICollection<Sprite> sprites)
    {
        if (Bone is not null) sprites.Add(Bone.Bone.Sprite);
    }

    /// <summary>Shows what lies in one cell's part of a hole, in strips that follow its round corners.</summary>
    void Uncover(IslandMap map, int cell, Func<int, bool> isOpen)
    {
        bool left = IsRim(-1, 0), right = IsRim(1, 0), below = IsRim(0, -1), above = IsRim(0, 1);
        var corner = map.MiddleOf(cell) - Transform.LocalPosition - new Vector2(0.5f);
        float bottom = below ? Overhang : 0, top = above ? 1 - Overhang : 1;
        foreach (var (low, high) in Levels.Zip(Levels.Skip(1)))
            if (low >= bottom && high <= top) Show(new(LeftAt(low), RightAt(low), RightAt(high), LeftAt(high)));

        bool IsRim(int x, int y) => map.CellAt(map.PlaceOf(cell) + new GridPoint(x, y)) is not { } next || !isOpen(next);
        Vector2 LeftAt(float height) => corner + new Vector2(left ? RimAt(height) : 0, height);
        Vector2 RightAt(float height) => corner + new Vector2(right ? 1 - RimAt(height) : 1, height);

        float RimAt(float height)
        {
            float inside = MathF.Min(below ? height - bottom : 1, above ? top - height : 1);
            float rise = MathF.Max(0, Roundness - inside);
            return Overhang + Roundness - MathF.Sqrt(Roundness * Roundness - rise * rise);
        }
    }

    void Show(Corners place)
    {
        place = new(InPicture(place.A), InPicture(place.B), InPicture(place.C), InPicture(place.D));
        m_vShown.Add((place, new(PartAt(place.A), PartAt(place.B), PartAt(place.C), PartAt(place.D))));

        Vector2 InPicture(Vector2 point) => m_pPicture.Clamp(Transform.Rotation != 0 ? new(point.Y, -point.X) : point);
        Vector2 PartAt(Vector2 point) => (point - m_pPicture.Min) / m_pPicture.Size;
    }

    IEnumerator<Wait> Flashing()
    {
        yield return Easing.Over(FlashSeconds, share => Color = Color.Lerp(Color.White, Alarm, Maths.PingPong(4 * share, 1)));
    }
}
