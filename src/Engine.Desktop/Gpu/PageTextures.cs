using Raylib_cs;

namespace Kroxy.Engine.Desktop;

/// <summary>
/// The atlas's pages on the graphics card. Raylib can only make mipmaps for a whole texture at once, which would stall
/// a frame for every new letter; so each sprite brings its own, and a few of OpenGL's oldest calls put them in place.
/// </summary>
sealed unsafe class PageTextures : IPageTextures
{
    const int Texture2D = 0x0DE1, Rgba = 0x1908, Rgba8 = 0x8058, UnsignedByte = 0x1401, MaxLevel = 0x813D, LevelBias = 0x8501;

    /// <summary>Leans towards the larger of two levels: cut paper should have crisp edges.</summary>
    const float Sharper = -0.6f;

    public uint Create(int width, int height)
    {
        // The page begins tiny: a driver that hears of mipmaps only after the largest level makes room for it twice.
        uint texture = Rlgl.LoadTexture(null, Painting.Grain, Painting.Grain, PixelFormat.UncompressedR8G8B8A8, Painting.Levels);
        Rlgl.EnableTexture(texture);
        OpenGl.TexParameter(Texture2D, MaxLevel, Painting.Levels - 1);
        OpenGl.TexParameter(Texture2D, LevelBias, Sharper);
        for (int level = 0; level < Painting.Levels; level++)
            OpenGl.TexImage(Texture2D, level, Rgba8, width >> level, height >> level, 0, Rgba, UnsignedByte, null);
        return texture;
    }

    public void Write(uint texture, int x, int y, Painting painting)
    {
        Rlgl.EnableTexture(texture);
        for (int level = 0; level < Painting.Levels; level++)
            fixed (uint* pixels = painting.Pixels(level))
                OpenGl.TexSubImage(Texture2D, level, x >> level, y >> level,
                    painting.CellWidth >> level, painting.CellHeight >> level, Rgba, UnsignedByte, pixels);
    }

    public void Delete(uint texture) => Rlgl.UnloadTexture(texture);
}
