namespace Kroxy.Tutorials;

/// <summary>The dialogs of the mentor's lessons, and the events that open them.</summary>
public sealed class TutorialsRoutes : Component
{
    protected override void OnCreated()
    {
        KroxyTutorial_Intro.EventShowDialogEnterPlayerName.Listen(this,
            () => RouteTo.EnterName.Open<DialogEnterName>(it => it.InitDialog(changeName: false)));
        KroxyTutorial_Intro.EventShowcaseHangar.Listen(this, TopPanelCues.PresentCoins);
    }
}
