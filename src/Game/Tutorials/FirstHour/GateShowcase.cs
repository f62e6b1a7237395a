/*
 * Answers EventShowcaseGate from the rebuilding lesson: it puts the gate in the spotlight and
 * hides the park's UI until that lesson raises EventCompleted. Leaving the using block ends the
 * spotlight before the UI returns and the entrance's tutorial state is ended.
 */
using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.Tutorials;

/// <summary>The park's own side of the lesson about the gate: it shows off the ruin.</summary>
public sealed class GateShowcase : Component
{
    public KroxyTutorial_RebuildPark _TutorialsSelectParkDecoration = null!;

    protected override void OnCreated() =>
        _TutorialsSelectParkDecoration.EventShowcaseGate.Listen(this, () => StartRoutine(ShowcaseGate()));

    IEnumerator<Wait> ShowcaseGate()
    {
        var entrance = ThePark.GetCell<KroxyParkCell_Entrance>(new(0))!;
        using (Spotlight.On(entrance._DecorationGate.Object))
        {
            KroxyParkManager.EventHideUI.FastInvoke(ThePark);
            entrance.StartTutorialParkDecorations();
            yield return _TutorialsSelectParkDecoration.EventCompleted.Next();
        }
        KroxyParkManager.EventShowUI.FastInvoke(ThePark);
        entrance.EndTutorialParkDecorations();
    }
}
