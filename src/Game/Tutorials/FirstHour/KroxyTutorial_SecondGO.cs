namespace Kroxy.Tutorials;

/// <summary>Sends the player on a second dig.</summary>
public sealed class KroxyTutorial_SecondGO : KroxyTutorialSO
{
    public static QelEvent EventShowcaseSecondGO;
}
