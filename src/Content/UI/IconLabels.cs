/*
 * Builds a canvas with one paper card, whose words and fader go to IconLabelPaper; the card starts
 * hidden.
 */
namespace Kroxy.Content;

/// <summary>The paper that says what an icon is, on any screen.</summary>
static class IconLabels
{
    public static void AddTo(Scene scene)
    {
        // One layer above the dialogs when they are raised over the title, so labels stay readable
        // there.
        var canvas = scene.AddCanvas("IconLabels", TitleScenery.Layer + 2);
        var paper = canvas.AddPicture("Paper", "ui;card");
        paper.SliceScale = 0.45f;
        canvas.Add(new IconLabelPaper
        {
            _Words = paper.Object.AddLabel("Words", Words.None, Styles.Body with { Size = 22, Capitals = true }),
            _Fader = paper.Object.AddInOut(0.12f).Fades().Pops(paper.Object).StartsOut(),
        });
    }
}
