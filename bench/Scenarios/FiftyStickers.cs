using Kroxy.Content;
using Kroxy.PhotoBooth;
using Kroxy.Startup;
using Kroxy.UI;

namespace Kroxy.Bench;

/// <summary>A picture in the photo booth with fifty stickers of all kinds, one of which is dragged over the others.</summary>
sealed class FiftyStickers : Scenario
{
    static readonly string[] Tabs = ["Dinos", "Actions", "Texts", "Finds", "Guests", "Bushes"];

    public override void Run(string[] arguments)
    {
        OpenPark(SampleSaves.Grown());
        KroxyParkFader.GoTo(Place.PhotoBooth);
        while (KroxyParkFader.Underway is not null) Frame();
        var picture = Scenes.FindAll<PhotoBoothManager>().Single();
        for (int i = 0; i < 50; i++)
        {
            var slots = Scenes.Find($"Strips/{Tabs[i % Tabs.Length]}")!.Get<SlotStrip>()!.Slots;
            slots[i / Tabs.Length % slots.Count].OnPointerClick(Input.Pointer);
            picture.Items[^1].Position = picture.Frame.At(new(Dice.Value, Dice.Value));
        }
        Scenes.Find("TabDinos")!.Get<CategoryButton>()!.EvButtonPressed();
        picture.Items[^1].Position = default;
        Play(frames: 2 * Time.StepsPerSecond);
        AwaitPictures();

        var middle = Screen.PointOf(picture.Items[^1].Object);
        Input.Press(middle);
        Report("stickers", picture.NumItems, "");
        Report("one dragged: logic and draw list", FrameCost.Of(Drag), millisecondsAtMost: 1);
        Report("dragged away by", picture.Items[^1].Position.Length(), "units");
        Frame();
        Report("draw calls", Host.DrawCalls, "", atMost: 60);

        void Drag()
        {
            Input.Move(middle + Maths.Rotate(new(250, 0), Time.Frame * 3));
            Logic();
        }
    }
}
