using System.Runtime;

namespace Kroxy;

/// <summary>What makes a start short: other cores work while the window opens, and tidying up comes later.</summary>
static class HeadStart
{
    /// <summary>In bytes. The largest park takes 130 MB until Play appears.</summary>
    const long Allowance = 200 << 20;

    static Task m_pContent = Task.CompletedTask;

    public static void Take()
    {
        CompileAhead();
        m_pContent = MainThread.Aside(GameContent.Register);
        // Nearly all that is made now stays, and would be looked through ten times.
        GC.TryStartNoGCRegion(Allowance);
    }

    /// <summary>From then on, all content is known by its name.</summary>
    public static void AwaitContent() => m_pContent.GetAwaiter().GetResult();

    /// <summary>Play has appeared: there is time to tidy up.</summary>
    public static void End()
    {
        if (GCSettings.LatencyMode == GCLatencyMode.NoGCRegion) GC.EndNoGCRegion();
    }

    /// <summary>
    /// A published game is compiled already. In any other, one more core compiles ahead whatever the last start needed. If that
    /// cannot be noted, neither can the park, and the player hears of it.
    /// </summary>
    static void CompileAhead()
    {
        try { ProfileOptimization.SetProfileRoot(UserFolder.Cache); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { return; }
        ProfileOptimization.StartProfile("start.jit");
    }
}
