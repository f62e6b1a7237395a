namespace Kroxy.Street;

/// <summary>Notes that the player has set out to buy a look of their own choice.</summary>
public sealed class KroxyTutorial_ParkDecoration : KroxyTutorialSO
{
    protected override IEnumerator<Wait> Steps()
    {
        yield return DialogSelectDecoration.EventBuyDecorationPressed.Next();
        EvTutorialCompleted();
    }
}
