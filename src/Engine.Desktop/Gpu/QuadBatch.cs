/*
 * Collects textured quads in one vertex array and draws them together. Enter prepares the look
 * that the quads of a state share, Put adds four vertices for each sprite, and Flush uploads and
 * draws what has gathered. Put flushes by itself when the vertices or page slots run out; the last
 * quads need a call of Flush from outside. BeginPicture must come first in each picture, as it
 * sets the blending and the window that the shaders use.
 */
using Raylib_cs;

namespace Kroxy.Engine.Desktop;

/// <summary>
/// A draw list that writes vertices straight away and sends them to the graphics card in as few calls as it can.
/// </summary>
sealed unsafe class QuadBatch : DrawList, IDisposable
{
    /// <summary>As many as 16-bit indices reach.</summary>
    const int MostQuads = 16384;

    readonly Atlas m_pAtlas;
    /// <summary>
    /// Built for 1, 2, 4 and 8 pages, so the index is the base-2 logarithm of the page count; Flush
    /// relies on this order.
    /// </summary>
    readonly Shader[] m_vShaders = Array.ConvertAll([1, 2, 4, QuadShader.PageSlots], QuadShader.Load);
    readonly Shader m_pPlainShader = QuadShader.LoadPlain();
    readonly Vertex[] m_vVertices = new Vertex[4 * MostQuads];
    readonly AtlasPage[] m_vPages = new AtlasPage[QuadShader.PageSlots];
    readonly uint m_nVertexArray, m_nVertexBuffer, m_nIndexBuffer;
    int m_nQuads, m_nPages;
    Look m_pLook;
    Color m_pTint;
    bool m_bPlainLook, m_bAllPlain = true;
    /// <summary>
    /// The window last handed to the shaders. They keep it between pictures, so it is sent again
    /// only when it changes.
    /// </summary>
    Rect m_pWindow;

    public QuadBatch(Atlas atlas)
    {
        m_pAtlas = atlas;
        ReadOnlySpan<int> triangles = [0, 1, 2, 0, 2, 3];
        ushort[] indices = new ushort[6 * MostQuads];
        // Quad 1 begins at i = 6: i = 8 gives 8 / 6 * 4 + 2 = 6, its third corner. The last quad
        // ends at 16383 * 4 + 3 = 65535, the largest ushort.
        for (int i = 0; i < indices.Length; i++) indices[i] = (ushort)(i / 6 * 4 + triangles[i % 6]);

        Rlgl.EnableVertexArray(m_nVertexArray = Rlgl.LoadVertexArray());
        m_nVertexBuffer = Rlgl.LoadVertexBuffer(null, m_vVertices.Length * sizeof(Vertex), true);
        Vertex.Describe();
        // Loaded while the vertex array is bound, which thereby remembers the index buffer; Flush
        // binds only the array.
        fixed (ushort* first = indices) m_nIndexBuffer =
            Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    /// <summary>The calls that the last picture took.</summary>
    public int DrawCalls { get; private set; }

    /// <summary>The most pages that one call reads. More make fewer calls, but each costs a little for every pixel.</summary>
    public int PagesPerCall { get; set; } = QuadShader.PageSlots;

    public void BeginPicture()
    {
        DrawCalls = 0;
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();
        if (m_pWindow == Screen.Window) return;
        m_pWindow = Screen.Window;
        foreach (var shader in m_vShaders) QuadShader.Stretch(shader, m_pWindow);
        QuadShader.Stretch(m_pPlainShader, m_pWindow);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(m_nVertexArray);
        Rlgl.UnloadVertexBuffer(m_nVertexBuffer);
        Rlgl.UnloadVertexBuffer(m_nIndexBuffer);
        foreach (var shader in m_vShaders.Append(m_pPlainShader)) Raylib.UnloadShader(shader);
    }

    internal override void Clear(Color background)
    {
        // Full opacity keeps Pack from darkening the colour; red is in the lowest byte.
        uint packed = Look.Pack(background.WithAlpha(1), additive: false);
        Rlgl.ClearColor((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16), 255);
        Rlgl.ClearScreenBuffers();
    }

    internal override void Enter(in DrawState state)
    {
        base.Enter(state);
        m_pLook = Look.Of(state);
        m_pLook.Tint = Look.Pack(m_pTint = Tint, state.Additive);
        m_bPlainLook = m_pLook.IsPlain(m_pWindow);
    }

    private protected override void Put(Sprite sprite, in Corners points, in Corners uv)
    {
        if (m_pAtlas.Use(sprite) is not { } cell) return;
        if (m_nQuads == MostQuads) Flush();
        // The tint can change within a state, so it is compared for each sprite and packed only
        // when it differs.
        if (m_pTint != Tint) m_pLook.Tint = Look.Pack(m_pTint = Tint, State.Additive);
        // SlotOf may flush, which resets the quad count and m_bAllPlain. It must therefore run
        // before this quad touches either.
        var look = m_pLook with { Page = SlotOf(cell.Page) };
        m_bAllPlain &= m_bPlainLook;
        var corners = m_vVertices.AsSpan(4 * m_nQuads++, 4);
        corners[0] = new() { Point = points.A, Uv = cell.UvOrigin + uv.A * cell.UvSize, Look = look };
        corners[1] = new() { Point = points.B, Uv = cell.UvOrigin + uv.B * cell.UvSize, Look = look };
        corners[2] = new() { Point = points.C, Uv = cell.UvOrigin + uv.C * cell.UvSize, Look = look };
        corners[3] = new() { Point = points.D, Uv = cell.UvOrigin + uv.D * cell.UvSize, Look = look };
    }

    /// <summary>
    /// A batch holds either shared pages only or a single page that is not shared, so looking at
    /// slot 0 is enough to know which.
    /// </summary>
    byte SlotOf(AtlasPage page)
    {
        for (int slot = 0; slot < m_nPages; slot++)
            if (m_vPages[slot] == page) return (byte)slot;
        // Backdrops are few and cover many pixels: they are worth a call of their own, with the simplest shader.
        if (m_nPages == PagesPerCall || m_nPages > 0 && !(page.IsShared && m_vPages[0].IsShared)) Flush();
        m_vPages[m_nPages] = page;
        return (byte)m_nPages++;
    }

    /// <summary>Draws what has been added into the viewport.</summary>
    public void Flush()
    {
        if (m_nQuads == 0) return;
        // Three pages round up to 4 slots, and Log2 picks the shader at index 2. The plain shader
        // ignores masks, grey and water, so a single quad that needs them rules it out.
        int slots = (int)BitOperations.RoundUpToPowerOf2((uint)m_nPages);
        Rlgl.EnableShader((m_bAllPlain && slots == 1 ? m_pPlainShader : m_vShaders[int.Log2(slots)]).Id);
        // Counts down so that slot 0 is the active one afterwards. Slots beyond the pages in use
        // get page 0, so that each sampler has a texture.
        for (int slot = slots - 1; slot >= 0; slot--)
        {
            Rlgl.ActiveTextureSlot(slot);
            Rlgl.EnableTexture(m_vPages[slot < m_nPages ? slot : 0].Texture);
        }
        Rlgl.EnableVertexArray(m_nVertexArray);
        fixed (Vertex* first = m_vVertices) Rlgl.UpdateVertexBuffer(m_nVertexBuffer, first, 4 * m_nQuads * sizeof(Vertex), 0);
        Rlgl.DrawVertexArrayElements(0, 6 * m_nQuads, null);
        Rlgl.DisableVertexArray();
        // The pages are forgotten with the quads, as slot numbers mean something only within one
        // call.
        m_nQuads = m_nPages = 0;
        m_bAllPlain = true;
        DrawCalls++;
    }
}
