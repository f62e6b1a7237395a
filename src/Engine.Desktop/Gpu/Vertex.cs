using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Raylib_cs;

namespace Kroxy.Engine.Desktop;

/// <summary>A corner of a quad as the shader reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
struct Vertex
{
    public Vector2 Point, Uv;
    public Look Look;

    /// <summary>Tells the bound vertex array where the shader's inputs lie.</summary>
    public static unsafe void Describe()
    {
        const int Byte = 0x1401, Short = 0x1402, Float = 0x1406;
        Input(0, 2, Float, offset: 0);
        Input(1, 2, Float, offset: 8);
        Input(2, 4, Byte, offset: 16, asFraction: true);
        Input(3, 4, Short, offset: 20);
        Input(4, 1, Short, offset: 28);
        Input(5, 2, Byte, offset: 30);

        static void Input(uint location, int count, int type, int offset, bool asFraction = false)
        {
            Rlgl.SetVertexAttribute(location, count, type, asFraction, sizeof(Vertex), offset);
            Rlgl.EnableVertexAttribute(location);
        }
    }
}

/// <summary>What the four corners of a quad have in common, in 16 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
struct Look
{
    /// <summary>Places on the screen are kept as whole numbers of such steps.</summary>
    public const int StepsPerPixel = 8;

    /// <summary>Values of <see cref="Grey"/>: those beyond full grey say that the tint is a dye, or fills the shape.</summary>
    public const int FullGrey = 253, Dyed = 254, Flat = 255;

    public uint Tint;
    public short ClipLeft, ClipBottom, ClipRight, ClipTop, WaterLine;
    public byte Grey, Page;

    /// <summary>Not masked, not greyed or dyed, not in water.</summary>
    public readonly bool IsPlain(Rect shown) => Grey == 0 && WaterLine == 0 && ClipLeft <= Steps(shown.Left)
        && ClipBottom <= Steps(shown.Bottom) && ClipRight >= Steps(shown.Right) && ClipTop >= Steps(shown.Top);

    public static Look Of(in DrawState state) => new()
    {
        ClipLeft = Steps(state.Clip.Left), ClipBottom = Steps(state.Clip.Bottom),
        ClipRight = Steps(state.Clip.Right), ClipTop = Steps(state.Clip.Top),
        WaterLine = Steps(state.WaterLine),
        Grey = (byte)(state.Silhouette ? Flat : state.Dyed ? Dyed : Maths.Clamp01(state.Grey) * FullGrey),
    };

    /// <summary>Premultiplied; light is a colour that covers nothing, so it needs no blend mode of its own.</summary>
    public static uint Pack(Color color, bool additive)
    {
        var plain = Vector4.Clamp(color.Parts, Vector4.Zero, Vector4.One);
        var premultiplied = plain with { W = additive ? 0 : 1 } * plain.W;
        var bytes = Vector128.ConvertToInt32Native((premultiplied * 255 + new Vector4(0.5f)).AsVector128());
        return (uint)(bytes[0] | bytes[1] << 8 | bytes[2] << 16 | bytes[3] << 24);
    }

    static short Steps(float pixels) => (short)Math.Clamp(MathF.Round(pixels * StepsPerPixel), short.MinValue, short.MaxValue);
}
