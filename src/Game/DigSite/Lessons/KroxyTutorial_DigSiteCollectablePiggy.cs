namespace Kroxy.DigSite;

/// <summary>The find that opens the piggy bank; a player who owns it already need not dig.</summary>
public sealed class KroxyTutorial_DigSiteCollectablePiggy : KroxyTutorial_DigSiteCollectable
{
    public BoolVariable? _UnlockVariable;

    public override void EvTutorialCompleted()
    {
        base.EvTutorialCompleted();
        _UnlockVariable?.Value = true;
    }
}
