using System.Runtime.InteropServices;
using Raylib_cs;

namespace Kroxy.Engine.Desktop;

/// <summary>
/// The atlas's pages on the graphics card. Raylib can only make mipmaps for a whole texture at once, which would stall
/// a frame for every new letter; so each sprite brings its own, and two of OpenGL's oldest calls put them in place.
/// </summary>
sealed unsafe class PageTextures : IPageTextures
{
    const int Texture2D = 0x0DE1, Rgba = 0x1908, UnsignedByte = 0x1401, MaxLevel = 0x813D, LevelBias = 0x8501;

    /// <summary>Leans towards the larger of two levels: cut paper should have crisp edges.</summary>
    const float Sharper = -0.6f;

    readonly delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> m_pTexSubImage;
    readonly delegate* unmanaged<int, int, float, void> m_pTexParameter;

    public PageTextures()
    {
        nint library = NativeLibrary.Load(OperatingSystem.IsWindows() ? "opengl32.dll"
            : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
            : "libGL.so.1");
        m_pTexSubImage = (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)
            NativeLibrary.GetExport(library, "glTexSubImage2D");
        m_pTexParameter = (delegate* unmanaged<int, int, float, void>)NativeLibrary.GetExport(library, "glTexParameterf");
    }

    public uint Create(int width, int height)
    {
        uint texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, Painting.Levels);
        Rlgl.EnableTexture(texture);
        m_pTexParameter(Texture2D, MaxLevel, Painting.Levels - 1);
        m_pTexParameter(Texture2D, LevelBias, Sharper);
        return texture;
    }

    public void Write(uint texture, int x, int y, Painting painting)
    {
        Rlgl.EnableTexture(texture);
        for (int level = 0; level < Painting.Levels; level++)
            fixed (uint* pixels = painting.Pixels[level])
                m_pTexSubImage(Texture2D, level, x >> level, y >> level,
                    painting.CellWidth >> level, painting.CellHeight >> level, Rgba, UnsignedByte, pixels);
    }

    public void Delete(uint texture) => Rlgl.UnloadTexture(texture);
}
