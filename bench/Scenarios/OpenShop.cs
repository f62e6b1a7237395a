using Kroxy.Content;
using Kroxy.UI;

namespace Kroxy.Bench;

/// <summary>The shop over a grown park, with an offer counting down and the pointer resting on it.</summary>
sealed class OpenShop : Scenario
{
    public override void Run(string[] arguments)
    {
        OpenPark(SampleSaves.Grown());
        KroxyTopPanelGems.EventPressed.FastInvoke();
        while (DialogManager.singleton[nameof(DialogIAPShop)] is not { IsActive: true }) Frame();
        Input.Move(Screen.Center);
        Play(frames: 60 * Time.StepsPerSecond);
        AwaitPictures();
        ReportScreen("shop");
    }
}
