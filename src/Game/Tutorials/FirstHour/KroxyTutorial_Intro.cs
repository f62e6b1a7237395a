namespace Kroxy.Tutorials;

/// <summary>The first tutorial.</summary>
public sealed class KroxyTutorial_Intro : KroxyTutorialSO
{
    /// <summary>The mentor has presented the hangar.</summary>
    public static QelEvent EventShowcaseHangar;

    /// <summary>Until the first bone lies in its box, the dig site shows where a carried one belongs.</summary>
    public static bool HiglightBones;
}
