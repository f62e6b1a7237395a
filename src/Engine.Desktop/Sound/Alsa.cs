using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Kroxy.Engine.Desktop;

/// <summary>The sound library of Linux, which writes dozens of lines to the terminal when it finds no sound card.</summary>
static unsafe class Alsa
{
    public static void Hush()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out nint library)) return;
        if (!NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint setHandler)) return;
        ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore() { }
}
