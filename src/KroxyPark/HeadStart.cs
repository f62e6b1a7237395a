using System.Runtime;

namespace Kroxy;

/// <summary>Most of a start is compiling. This has another core compile ahead whatever the last start needed.</summary>
static class HeadStart
{
    public static void Take()
    {
        ProfileOptimization.SetProfileRoot(UserFolder.Cache);
        ProfileOptimization.StartProfile("start.jit");
    }
}
