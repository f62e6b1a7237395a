/*
 * Builds the shader programs with which quads are drawn. One vertex stage serves them all; the
 * fragment stage is generated for a number of pages, or is the plain one that only tints. Build
 * compiles a pair and ties its samplers to texture slots. Stretch must then set the window before
 * anything is drawn, and again whenever the window changes.
 */
using Raylib_cs;

namespace Kroxy.Engine.Desktop;

/// <summary>
/// The shader. All that differs between quads comes with their vertices, so that nothing splits a draw call. It is built
/// for several numbers of pages, because simple drivers read every page that a shader might read.
/// </summary>
static class QuadShader
{
    /// <summary>The most pages that one draw call can read.</summary>
    public const int PageSlots = 8;

    /// <summary>
    /// The input locations must match Vertex.Describe. Clip edges and water line arrive as whole
    /// steps: 804 / 8 gives 100.5. The window's lower corner lands at -1 and its upper one at 1.
    /// The flat outputs are not blended between corners, so all corners of a quad must carry the
    /// same look.
    /// </summary>
    static readonly string VertexCode = $$"""
        #version 330
        layout(location = 0) in vec2 aPoint;
        layout(location = 1) in vec2 aUv;
        layout(location = 2) in vec4 aTint;
        layout(location = 3) in vec4 aClip;
        layout(location = 4) in float aWaterLine;
        layout(location = 5) in vec2 aGreyAndPage;
        uniform vec4 window;
        out vec2 point, uv;
        flat out vec4 tint, clip;
        flat out float waterLine, grey;
        flat out int page;

        void main()
        {
            point = aPoint;
            uv = aUv;
            tint = aTint;
            clip = aClip / {{Look.StepsPerPixel}}.0;
            waterLine = aWaterLine / {{Look.StepsPerPixel}}.0;
            grey = aGreyAndPage.x / {{Look.FullGrey}}.0;
            page = int(aGreyAndPage.y);
            gl_Position = vec4((aPoint - window.xy) / window.zw * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    /// <summary>
    /// Grey is divided by 253, so 254 arrives as about 1.004 and 255 as about 1.008; the limits
    /// 1.001 and 1.006 tell dye and flat fill apart from plain greying. Read spells out one test
    /// per page, since this GLSL version allows only constant indices into samplers. Colours are
    /// premultiplied: Dye needs the light divided by alpha, with a floor against division by zero,
    /// and multiplying the whole colour by 0 outside the clip leaves no trace.
    /// </summary>
    static string FragmentCode(int pages) => $$"""
        #version 330
        uniform sampler2D pages[{{pages}}];
        in vec2 point, uv;
        flat in vec4 tint, clip;
        flat in float waterLine, grey;
        flat in int page;
        out vec4 color;

        const vec3 Water = vec3(0.16, 0.62, 0.80), Ink = vec3(0.16, 0.12, 0.24);

        vec4 Read()
        {
            {{string.Concat(Enumerable.Range(1, pages - 1).Select(i => $"if (page == {i}) return texture(pages[{i}], uv); "))}}
            return texture(pages[0], uv);
        }

        // From ink through the dye to paper white, so that pupils stay dark and teeth bright.
        vec4 Dye(float light)
        {
            vec3 shaded = mix(Ink * tint.a, tint.rgb, smoothstep(0.1, 0.62, light));
            return vec4(mix(shaded, vec3(tint.a), smoothstep(0.55, 1.0, light)), tint.a);
        }

        void main()
        {
            color = Read();
            float light = dot(color.rgb, vec3(0.299, 0.587, 0.114));
            color = grey > 1.006 ? tint * color.a
                : grey > 1.001 ? Dye(light / max(color.a, 0.001)) * color.a
                : vec4(mix(color.rgb, vec3(light), grey), color.a) * tint;
            float sunk = waterLine > 0.0 ? clamp(waterLine - point.y + 0.5, 0.0, 1.0) : 0.0;
            color.rgb = mix(color.rgb, Water * color.a, {{DrawState.WaterShade}} * sunk);
            vec2 inside = step(clip.xy, point) * step(point, clip.zw);
            color *= inside.x * inside.y;
        }
        """;

    /// <summary>
    /// Takes only two of the vertex stage's outputs. Masks, grey, water and page number have no
    /// effect here.
    /// </summary>
    const string PlainFragmentCode = """
        #version 330
        uniform sampler2D pages[1];
        in vec2 uv;
        flat in vec4 tint;
        out vec4 color;

        void main() { color = texture(pages[0], uv) * tint; }
        """;

    public static Shader Load(int pages) => Build(FragmentCode(pages), pages);

    /// <summary>For the usual call: one page, and nothing but tints.</summary>
    public static Shader LoadPlain() => Build(PlainFragmentCode, pages: 1);

    /// <summary>Has this part of the game's coordinates fill the viewport.</summary>
    public static void Stretch(Shader shader, Rect window)
    {
        // Position in the first two parts, size in the last two, as the vertex code reads them.
        var place = new Vector4(window.Min, window.Width, window.Height);
        Raylib.SetShaderValue(shader, Raylib.GetShaderLocation(shader, "window"), place, ShaderUniformDataType.Vec4);
    }

    static Shader Build(string fragmentCode, int pages)
    {
        var shader = Raylib.LoadShaderFromMemory(VertexCode, fragmentCode);
        // Raylib answers a failed build with its default shader instead of an error, so the id
        // gives the failure away.
        if (shader.Id == Rlgl.GetShaderIdDefault())
            throw new NoWindowException("The graphics driver does not accept the game's shader.");
        // Sampler i reads texture slot i, the order in which QuadBatch binds its pages. The
        // program keeps this, so once is enough.
        int[] slots = [.. Enumerable.Range(0, pages)];
        Raylib.SetShaderValueV(shader, Raylib.GetShaderLocation(shader, "pages"), slots, ShaderUniformDataType.Int, pages);
        return shader;
    }
}
