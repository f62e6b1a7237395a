/*
 * Draws letters that TextLayout has placed, and names or requests their pictures ahead of that.
 * Glyph pictures exist for certain steps of size; StepFor picks one, and drawing scales it by size
 * / step. Draw, HasAll and List must ask for the same step and outline, or the pictures made ready
 * are not those that get drawn.
 */
namespace Kroxy.Engine;

/// <summary>Draws all shadows, then all outlines, then all faces, so that no outline covers a neighbour.</summary>
static class TextPainter
{
    public static void Draw(DrawList list, ReadOnlySpan<Letter> letters, TextStyle style, float size, Color color)
    {
        var group = list.GroupTint;
        // Icons and marked letters take only the alpha of the text's colour, so they keep their
        // own colours yet fade along.
        var plain = group with { A = group.A * color.A };

        // What lies below the faces overlaps itself and would shine through a fading text, so it fades sooner.
        var below = plain with { A = plain.A * plain.A * plain.A };
        // The shadow is cast by the outlined shape, if there is an outline. At an alpha of 0.5
        // both lower layers get 0.125; at 1 they stay full.
        if (style.Shadow is { } shadow) DrawLayer(list, letters, size, OutlineOf(style), style.ShadowDrop * size, below * shadow);
        if (style.Outline is { } outline) DrawLayer(list, letters, size, style.OutlineWidth, 0, below * outline);

        int step = Glyph.StepFor(size);
        foreach (ref readonly var letter in letters)
        {
            list.Tint = letter.Icon is not null ? plain : letter.Color is { } marked ? plain * marked : group * color;
            if (letter.Icon is { } icon) list.Add(icon, IconRect(icon, letter.Position, size));
            else if (letter.Glyph?.Picture(step, 0) is { } face) Add(list, face, letter.Position, size / step);
        }
    }

    /// <summary>Whether all letters can be drawn now. Those that cannot are painted first of all.</summary>
    public static bool HasAll(ReadOnlySpan<Letter> letters, TextStyle style, float size)
    {
        // Without an atlas there is nothing to wait for.
        if (Pictures.Atlas is not { } atlas) return true;
        bool all = true;
        int step = Glyph.StepFor(size);
        foreach (ref readonly var letter in letters)
        {
            // The &= does not stop at the first missing picture, so one call asks for all of them.
            if (letter.Glyph?.Picture(step, 0) is { } face) all &= atlas.Use(face) is not null;
            if (letter.Glyph?.Picture(step, OutlineOf(style)) is { } outline) all &= atlas.Use(outline) is not null;
        }
        return all;
    }

    /// <summary>Names the letters' pictures; with one digit all ten, because numbers change while they are watched.</summary>
    public static void List(ICollection<Sprite> sprites, ReadOnlySpan<Letter> letters, TextStyle style, float size)
    {
        Font? counting = null;
        foreach (ref readonly var letter in letters)
        {
            if (letter.Icon is { } icon) sprites.Add(icon);
            if (letter.Glyph is { } glyph) ListGlyph(glyph);
            if (letter.Character is >= '0' and <= '9') counting = letter.Glyph!.Font;
        }
        // A text with "7" names 0 to 9, in the font of its last digit; without digits the loop
        // does not run.
        for (int digit = '0'; digit <= '9' && counting is not null; digit++) ListGlyph(counting.GlyphOf(digit));

        void ListGlyph(Glyph glyph)
        {
            if (glyph.Picture(Glyph.StepFor(size), 0) is { } face) sprites.Add(face);
            if (glyph.Picture(Glyph.StepFor(size), OutlineOf(style)) is { } outline) sprites.Add(outline);
        }
    }

    /// <summary>
    /// The width has a default even if no outline is wanted, so the colour decides.
    /// </summary>
    static float OutlineOf(TextStyle style) => style.Outline is null ? 0 : style.OutlineWidth;

    /// <summary>
    /// Skips icons, which have no glyph and appear only among the faces. The drop is subtracted
    /// because y points upwards.
    /// </summary>
    static void DrawLayer(DrawList list, ReadOnlySpan<Letter> letters, float size, float outline, float drop, Color tint)
    {
        int step = Glyph.StepFor(size);
        list.Tint = tint;
        foreach (ref readonly var letter in letters)
            if (letter.Glyph?.Picture(step, outline) is { } picture)
                Add(list, picture, letter.Position - new Vector2(0, drop), size / step);
    }

    /// <summary>
    /// The picture's bounds are measured from the pen in pixels of its step, so offset and size
    /// scale alike.
    /// </summary>
    static void Add(DrawList list, Sprite picture, Vector2 position, float scale) =>
        list.Add(picture, new Rect(position + picture.Bounds.Min * scale, picture.Size * scale));

    /// <summary>
    /// The longer side becomes 1.3 times the size: at 100, an icon of 64 by 32 is drawn 130 by 65.
    /// Its middle lies at half the height of a capital above the baseline.
    /// </summary>
    static Rect IconRect(Sprite icon, Vector2 position, float size) => Rect.Around(
        position + new Vector2(TextMarks.IconSize, TextLayout.CapHeight) * size / 2,
        icon.Size * (TextMarks.IconSize * size / MathF.Max(icon.Size.X, icon.Size.Y)));
}
