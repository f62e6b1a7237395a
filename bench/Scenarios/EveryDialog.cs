using Kroxy.Content;
using Kroxy.UI;

namespace Kroxy.Bench;

/// <summary>
/// Opens every dialog over the largest park, for the first time in the run and once more: its slowest frame and a frame at rest.
/// The times are those of the main thread on a processor, since a single frame shows whatever else the machine does. Much of a
/// first opening is compiling, from which a published bench, like the published game, is spared.
/// </summary>
sealed class EveryDialog : Scenario
{
    const int FramesOfOpening = 40;

    protected override Vector2? WindowSize => new(711, 400);

    public override void Run(string[] arguments)
    {
        OpenPark(SampleSaves.Huge());
        Font.FindSystemFaces();   // as the title does
        FrameCost.Of(Logic);   // until the compiler has finished with the hot code
        foreach (string name in Opening.DialogNames.ToList())
        {
            double first = Open(name);
            Close();
            double second = Open(name);
            var rest = FrameCost.Of(Logic, warmUp: 0);
            Close();
            Report(name,
                $"{first,5:0.0} ms, then {second,4:0.0} ms; at rest {rest.Milliseconds:0.000} ms and {rest.Bytes:0} bytes",
                met: first <= 16 && rest is { Milliseconds: <= 1, Bytes: 0 });
        }
    }

    double Open(string name) => Enumerable.Range(0, FramesOfOpening).Max(frame => ThreadTime.Of(() =>
    {
        if (frame == 0) Opening.Dialog(name);
        Logic();
    }));

    void Close()
    {
        foreach (var dialog in DialogManager.singleton.OpenedDialogs.ToList()) dialog.HideDialogNow();
        AwaitPictures();
        Play(FramesOfOpening);
        GC.Collect();   // or the next one would pay for what this one has thrown away
    }
}
