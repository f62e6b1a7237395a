using System.Runtime.InteropServices;

namespace Kroxy.Engine.Desktop;

/// <summary>The memory that pictures lie in while they are painted, and those of a driver that draws in software.</summary>
static class NativeHeap
{
    const int MapFrom = -3, LargeBlock = 256 << 10;

    /// <summary>
    /// Linux hands a large block back as soon as it is freed, but learns from that to keep the next: soon a hundred megabytes
    /// lie idle. Naming the size ends the learning. Other systems need no telling.
    /// </summary>
    public static void GiveBackLargeBlocks()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { SetOption(MapFrom, LargeBlock); }
        catch (EntryPointNotFoundException) { }   // a C library other than GNU's has nothing to unlearn
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    static extern int SetOption(int option, int value);
}
