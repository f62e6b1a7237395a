/*
 * Measures the photo booth under load. Run fills a picture by clicking slots of six tabs in turn,
 * takes hold of the last sticker and times frames in which Drag leads it around in a circle.
 */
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
            // The tab changes with each sticker and the slot after every six: sticker 13 is slot 2
            // of Actions, counted from 0.
            slots[i / Tabs.Length % slots.Count].OnPointerClick(Input.Pointer);
            picture.Items[^1].Position = picture.Frame.At(new(Dice.Value, Dice.Value));
        }
        Scenes.Find("TabDinos")!.Get<CategoryButton>()!.EvButtonPressed();
        var sticker = picture.Items[^1];
        sticker.Position = default;
        Play(frames: 2 * Time.StepsPerSecond);
        AwaitPictures();

        // A sticker takes a press only where it has paint, and its middle may be bare.
        var shape = sticker.Object.GetAllInChildren<Collider>()[0];
        // Points are drawn only until one hits paint; if none of the 100 does, First throws.
        var points = Enumerable.Range(0, 100).Select(_ => shape.WorldBounds.At(new(Dice.Value, Dice.Value)));
        var grip = Camera.Main!.WorldToScreen(points.First(shape.Contains));
        Input.Press(grip);
        Report("stickers", picture.NumItems, "");
        Report("one dragged: logic and draw list", FrameCost.Of(Drag), millisecondsAtMost: 1);
        // The sticker was put at the default position, so finding it there after the drag means
        // that the press did not take hold.
        Report("stickers left lying under the hand", sticker.Position == default ? 1 : 0, "", atMost: 0);
        Frame();
        Report("draw calls", Host.DrawCalls, "", atMost: 60);

        void Drag()
        {
            Input.Move(grip + Maths.Rotate(new(250, 0), Time.Frame * 3));
            Logic();
        }
    }
}
