using Kroxy.Content;
using Kroxy.Shop;
using Kroxy.UI;

namespace Kroxy.Bench;

/// <summary>The shop over a grown park, with an offer counting down and the pointer resting on it.</summary>
sealed class OpenShop : Scenario
{
    public override void Run(string[] arguments)
    {
        Frame();
        GameContent.Register();
        SampleSaves.Grown().Store();
        Opening.Scene(KroxyParkManager.SceneName);
        while (!KroxyParkManager.singleton.InitCompleted) Frame();
        KroxyTopPanelGems.EventPressed.FastInvoke();
        while (DialogManager.singleton[nameof(DialogIAPShop)] is not { IsActive: true }) Frame();
        Input.Move(Screen.Center);
        for (int frame = 0; frame < 60 * Time.StepsPerSecond; frame++) Logic();
        AwaitPictures();
        Report("logic and draw list", FrameCost.Of(Logic), millisecondsAtMost: 2);
        Frame();
        Report("draw calls", Host.DrawCalls, "", atMost: 60);
    }
}
