namespace Kroxy.Tutorials;

/// <summary>A word from the mentor the first time that a counter runs full: the bank's, or the piggy bank's.</summary>
public sealed class KroxyTutorial_CounterFull : KroxyTutorialSO
{
    public string _LIDMentorText = "";
    public CurrencyVariable _Currency = null!;

    protected override IEnumerator<Wait> Steps()
    {
        yield return _Currency.EventCounterValueMax.Next();
        EvTutorialCompleted();
        // A remark that falls due as the player leaves a screen would stop the time behind the curtain.
        if (KroxyParkFader.Underway is not null) yield return KroxyParkFader.Arrival;
        DialogManager.ShowMentor(_LIDMentorText);
    }
}
