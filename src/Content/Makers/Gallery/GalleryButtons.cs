/*
 * Lays out the gallery's page of buttons in four sections, one below the other at fixed offsets.
 * They are there to be looked at: only the last button is given an action, which opens the sample
 * dialog.
 */
namespace Kroxy.Content;

/// <summary>Buttons of every colour, shape and state.</summary>
static class GalleryButtons
{
    public static void Build(SceneObject page)
    {
        // A section's top counts downwards and a pinned offset upwards, so a heading at 282 has
        // its row at -320, 38 below it. To move a section, change both numbers.
        page.AddSection("Every colour has its job", 0);
        var colours = page.AddGrid("Colours", columns: 3).Pin(Anchor.Top, 0, -38);
        foreach (var (hue, word) in new[]
        {
            (Hue.Green, "GO"), (Hue.Orange, "MAIN"), (Hue.Blue, "LATER"),
            (Hue.Red, "SELL"), (Hue.Grey, "SKIP"), (Hue.White, "MORE"),
        })
            colours.AddButton($"Button{hue}", hue, Words.Plain(word), width: 206);

        page.AddSection("Prices, and a button that cannot be pressed", 282);
        var prices = page.AddRow("Prices").Pin(Anchor.Top, 0, -320);
        prices.AddPriceButton("ButtonCoins", "icons;coin", width: 206).Label.Set(250);
        prices.AddPriceButton("ButtonGems", "icons;gem", width: 206).Label.Set(15);
        // Disabled hands back the button, so its price can still be set in the same chain.
        prices.AddPriceButton("ButtonTooDear", "icons;gem", width: 206).Disabled().Label.Set(900);

        page.AddSection("Round ones and rosettes", 444);
        var round = page.AddGrid("Round", columns: 5, spacing: 2).Pin(Anchor.Top, 0, -482);
        // The null means no action: this button and the close button below are only for show.
        round.AddBackButton(null);
        round.AddRoundButton("ButtonPlus", Hue.Green, "ui;sign_plus");
        round.AddRoundButton("ButtonMinus", Hue.Blue, "ui;sign_minus").Disabled();
        round.AddRoundButton("ButtonSettings", Hue.White, "icons;settings");
        round.AddCloseButton(null);
        var rosettes = page.AddRow("Rosettes", spacing: -2).Pin(Anchor.Top, 0, -604);
        rosettes.AddRosette("ButtonEgg", Hue.Coral, "icons;egg").Object.AddAlert();
        rosettes.AddRosette("ButtonGift", Hue.Purple, "icons;gift");
        // The chain ends in the badge, so its text comes out through the out parameter and is
        // filled in further down.
        rosettes.AddRosette("ButtonMail", Hue.Teal, "icons;mail").Object.AddBadge("Badge", out var letters);
        rosettes.AddRosette("ButtonTrophy", Hue.Blue, "icons;trophy");
        rosettes.AddRosette("ButtonWheel", Hue.Yellow, "icons;wheel").Disabled();
        letters.Set(3);

        page.AddSection("The main thing", 728);
        page.AddBigButton("ButtonDig", Hue.Orange, Words.Plain("DIG!")).WithIcon("icons;pickaxe", seated: false)
            .Pin(Anchor.Top, 0, -762);
        page.AddButton("ButtonDialog", Hue.Blue, Words.Plain("OPEN A DIALOG"), OpenDialog, 396).Pin(Anchor.Top, 0, -892);
    }

    /// <summary>
    /// The dialog is found by name, which works because Gallery.Register has registered
    /// GalleryDialog.Build under that same name.
    /// </summary>
    static void OpenDialog() => DialogManager.singleton.ShowDialog(GalleryDialog.Name);
}
