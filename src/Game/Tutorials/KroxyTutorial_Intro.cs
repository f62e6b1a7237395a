namespace Kroxy.Tutorials;

/// <summary>The first tutorial.</summary>
public sealed class KroxyTutorial_Intro : KroxyTutorialSO
{
    /// <summary>The mentor has presented the hangar.</summary>
    public static QelEvent EventShowcaseHangar;
}
