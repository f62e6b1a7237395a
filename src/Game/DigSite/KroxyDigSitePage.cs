namespace Kroxy.DigSite;

/// <summary>The screen on which a field is dug.</summary>
public sealed class KroxyDigSitePage : Component
{
    /// <summary>How many digs are left until the next one with a single box.</summary>
    public static int m_nNextGameWithOneBox;
}
