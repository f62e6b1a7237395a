/*
 * Tries the sign and its list of fonts: an emptied sign, an empty list, and a list with a name
 * that is not installed.
 */
namespace Kroxy.Tests.Minigames;

/// <summary>The screen on which fonts are tried.</summary>
public sealed class SignPainterTests : MinigameTest
{
    [WorldFact]
    public void An_empty_sign_gets_its_words_back_and_only_a_font_that_exists_is_taken()
    {
        var painter = Enter<FontsManager>(Place.Fonts);
        Tap("Sign");
        // One press empties the whole sign after the tap, and Enter then brings the words back.
        Host.Press(Key.Backspace);
        Assert.Equal("", painter._RichText.Value);
        Host.Press(Key.Enter);
        Assert.Equal("Hello World", painter._RichText.Value);

        TapAndWait("ButtonFonts");
        var list = UntilDialog<DialogFonts>();
        list.InitDialog([], painter.SelectedFont);
        Assert.True(list._Empty.IsActive);

        // Not every computer has a font to offer.
        list.InitDialog(["No such font", .. Font.InstalledFamilies.TakeLast(1)], painter.SelectedFont);
        Host.Step(2);
        var rows = list.Object.GetAllInChildren<FontItem>().Where(row => row.Object.IsActive).ToList();
        foreach (var row in rows)
        {
            Tap(row);
            Host.Step(2);
            Assert.Equal([row], rows.Where(other => other._SelectedRoot.IsActive));
            // The first row is the made-up name, which must fall back to the game's own font. The
            // row itself still shows as selected.
            Assert.Equal(row == rows[0] ? Font.OwnFamily : row.SelectedFontName, painter.SelectedFont);
        }
    }
}
