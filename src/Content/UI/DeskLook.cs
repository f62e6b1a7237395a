namespace Kroxy.Content;

/// <summary>The dark desk among ferns on which the game lies in a wide window, and the gloves of the pointer.</summary>
public static class DeskLook
{
    public static Desk Make() => new()
    {
        Paper = "desk;paper",
        Light = "desk;light",
        Frame = "desk;frame",
        Leaves =
        [
            ("desk;leaves-lower-left", Anchor.BottomLeft), ("desk;leaves-lower-right", Anchor.BottomRight),
            ("desk;leaves-upper-left", Anchor.TopLeft), ("desk;leaves-upper-right", Anchor.TopRight),
        ],
        Pointers = new()
        {
            [PointerShape.Hand] = ("desk;cursor-point", new(13, 5)),
            [PointerShape.Open] = ("desk;cursor-open", new(24, 24)),
            [PointerShape.Fist] = ("desk;cursor-fist", new(24, 24)),
        },
    };
}
