namespace Kroxy.Tutorials;

/// <summary>A tutorial that opens one of the arena's buildings once the player has enough XP.</summary>
public class KroxyTutorial_UnlockArenaPlace : KroxyTutorialSO
{
    public int _UnlockXP = 25;
}
