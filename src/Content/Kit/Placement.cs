namespace Kroxy.Content;

/// <summary>The points of a rectangle that a piece can hold on to.</summary>
public static class Anchor
{
    public static readonly Vector2 TopLeft = new(0, 1), Top = new(0.5f, 1), TopRight = new(1, 1);
    public static readonly Vector2 Left = new(0, 0.5f), Center = new(0.5f), Right = new(1, 0.5f);
    public static readonly Vector2 BottomLeft = new(0, 0), Bottom = new(0.5f, 0), BottomRight = new(1, 0);
}

/// <summary>Says where a piece stands and how large it is. Every call returns the piece, object or component.</summary>
public static class Placement
{
    extension(SceneObject piece)
    {
        /// <summary>Puts its middle so far right of and above the parent's middle.</summary>
        public SceneObject At(float x, float y) => piece.At(Anchor.Center, x, y);

        /// <summary>Puts its middle so far right of and above a point of the parent: <c>At(Anchor.Top, 0, -60)</c>.</summary>
        public SceneObject At(Vector2 anchor, float x, float y)
        {
            var size = piece.Transform.Size;
            piece.Transform.AnchorMin = piece.Transform.AnchorMax = anchor;
            piece.Transform.AnchoredPosition = new(x, y);
            return piece.Sized(size.X, size.Y);
        }

        /// <summary>Like <c>At</c>, but places the same point of the piece, which then also grows and turns about it.</summary>
        public SceneObject Pin(Vector2 anchor, float x = 0, float y = 0)
        {
            piece.Transform.Pivot = anchor;
            return piece.At(anchor, x, y);
        }

        /// <summary>Place and size as pictures are measured: from the parent's upper left corner, y down.</summary>
        public SceneObject Box(float left, float top, float width, float height) =>
            piece.At(Anchor.TopLeft, left + width / 2, -top - height / 2).Sized(width, height);

        public SceneObject Sized(float width, float height)
        {
            piece.Transform.Size = new(width, height);
            return piece;
        }

        public SceneObject Sized(float side) => piece.Sized(side, side);
        public SceneObject Wide(float width) => piece.Sized(width, piece.Transform.Size.Y);

        /// <summary>Covers the parent but for these margins, and follows its size.</summary>
        public SceneObject Fill(float left, float top, float right, float bottom)
        {
            var place = piece.Transform;
            (place.AnchorMin, place.AnchorMax) = (Vector2.Zero, Vector2.One);
            place.SizeDelta = -new Vector2(left + right, top + bottom);
            place.AnchoredPosition = new Vector2(left, bottom) + place.SizeDelta * place.Pivot;
            return piece;
        }

        public SceneObject Fill(float margin = 0) => piece.Fill(margin, margin, margin, margin);

        /// <summary>A strip from side to side that begins so far below the parent's upper edge.</summary>
        public SceneObject Across(float top, float height, float margin = 0)
        {
            var place = piece.Transform;
            (place.AnchorMin, place.AnchorMax) = (Anchor.TopLeft, Anchor.TopRight);
            place.SizeDelta = new(-2 * margin, height);
            place.AnchoredPosition = new(margin - 2 * margin * place.Pivot.X, -top - height * (1 - place.Pivot.Y));
            return piece;
        }

        public SceneObject Scaled(float scale)
        {
            piece.Transform.Scale = new(scale);
            return piece;
        }

        public SceneObject Turned(float degrees)
        {
            piece.Transform.Rotation = degrees;
            return piece;
        }

        public SceneObject Named(string name)
        {
            piece.Name = name;
            return piece;
        }

        public SceneObject Hidden()
        {
            piece.SetActive(false);
            return piece;
        }
    }

    extension<T>(T piece) where T : Component
    {
        public T At(float x, float y) => piece.After(piece.Object.At(x, y));
        public T At(Vector2 anchor, float x, float y) => piece.After(piece.Object.At(anchor, x, y));
        public T Pin(Vector2 anchor, float x = 0, float y = 0) => piece.After(piece.Object.Pin(anchor, x, y));
        public T Box(float left, float top, float width, float height) => piece.After(piece.Object.Box(left, top, width, height));
        public T Sized(float width, float height) => piece.After(piece.Object.Sized(width, height));
        public T Sized(float side) => piece.After(piece.Object.Sized(side));
        public T Wide(float width) => piece.After(piece.Object.Wide(width));
        public T Fill(float left, float top, float right, float bottom) =>
            piece.After(piece.Object.Fill(left, top, right, bottom));
        public T Fill(float margin = 0) => piece.After(piece.Object.Fill(margin));
        public T Across(float top, float height, float margin = 0) => piece.After(piece.Object.Across(top, height, margin));
        public T Scaled(float scale) => piece.After(piece.Object.Scaled(scale));
        public T Turned(float degrees) => piece.After(piece.Object.Turned(degrees));
        public T Named(string name) => piece.After(piece.Object.Named(name));
        public T Hidden() => piece.After(piece.Object.Hidden());

        T After(SceneObject _) => piece;
    }
}
