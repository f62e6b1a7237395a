using System.Runtime.InteropServices;

namespace Kroxy.Engine.Desktop;

/// <summary>The few of OpenGL's oldest calls that Raylib does not pass on. They need an open window.</summary>
static unsafe class OpenGl
{
    const int RendererName = 0x1F01;

    static readonly nint m_nLibrary = NativeLibrary.Load(OperatingSystem.IsWindows() ? "opengl32.dll"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1");

    public static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> TexImage =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)Export("glTexImage2D");

    public static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> TexSubImage =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)Export("glTexSubImage2D");

    public static readonly delegate* unmanaged<int, int, float, void> TexParameter =
        (delegate* unmanaged<int, int, float, void>)Export("glTexParameterf");

    static readonly delegate* unmanaged<int, nint> GetString = (delegate* unmanaged<int, nint>)Export("glGetString");

    /// <summary>Whether there is no graphics card, as on a virtual display: the processor works out every pixel.</summary>
    public static bool IsSoftware => Marshal.PtrToStringUTF8(GetString(RendererName)) is { } name
        && (name.StartsWith("llvmpipe", StringComparison.Ordinal) || name.StartsWith("softpipe", StringComparison.Ordinal));

    static nint Export(string name) => NativeLibrary.GetExport(m_nLibrary, name);
}
