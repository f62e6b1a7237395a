namespace Kroxy.Tutorials;

/// <summary>Has the ruined gate replaced.</summary>
public sealed class KroxyTutorial_RebuildPark : KroxyTutorialSO
{
    public QelEvent EventShowcaseGate;
}
