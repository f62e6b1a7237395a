/*
 * Builds the parts that a result dialog needs whatever the kind of battle, and hands back the
 * window and card for the caller to add to. Each part comes in a won and a lost form, stored in
 * separate fields of the dialog, and both forms are built up front; which one appears is left to
 * the dialog. Callers must run Build before they touch those fields, and can bring in their own
 * buttons with Enters.
 */
namespace Kroxy.Content;

/// <summary>What the results of all battles share: a banner in sunshine or gloom, over a card with a scene.</summary>
static class BattleSummaryLook
{
    /// <summary>
    /// Distances within the card, public because callers place their own parts by the scene's lower
    /// edge, at 84 + 392 = 476.
    /// </summary>
    public const float SceneTop = 84, SceneHeight = 392;

    /// <summary>Returns the window, for the buttons at its foot, and the card in it.</summary>
    public static (SceneObject Window, SceneObject Card) Build(BattleSummary dialog)
    {
        var window = dialog.AddWindow(Dialogs.Width, Dialogs.MaxHeight);
        (dialog._DelayShowFanfares, dialog._DelayShowBattleStatus) = (0.1f, 0.7f);

        var sunshine = window.Add("Sunshine").At(Anchor.Top, 0, -300);
        sunshine.AddRays(size: 1300, period: 40, Palette.Gold.WithAlpha(0.55f), unscaledTime: true);
        // The rays keep turning inside the group while the group as a whole fades in over 0.6
        // seconds.
        dialog._BackgroundBattleStatusWon = sunshine.AddInOut(0.6f).Fades(Curve.Linear);
        var gloom = window.AddPicture("Gloom", "effects;glow").Sized(1100).Tinted(Palette.Sky.WithAlpha(0.35f));
        dialog._BackgroundBattleStatusLost = gloom.At(Anchor.Top, 0, -300).Object.AddInOut(0.6f).Fades(Curve.Linear);

        var card = window.AddPanel("Card", "ui;card_wood").Across(250, 820, margin: 6);
        dialog._RootPlayerWon = AddOutcome(card, "Won", "arena;victory");
        dialog._RootPlayerLost = AddOutcome(card, "Lost", "arena;defeat");
        // The rain's area starts level with the scene but ends 30 above its lower edge, at 446.
        // The mask cuts the drops off there, so they don't fall across the card below.
        AddDrizzle(dialog._RootPlayerLost.Add("Rain").Across(SceneTop, SceneHeight - 30).Add<Mask>().Object);

        dialog._FanfaresPlayerWon = AddBanner(window, "won", "ID_ARENA_WON", Hue.Red);
        dialog._FanfaresPlayerLost = AddBanner(window, "lost", "ID_ARENA_LOST", Hue.Grey);
        // Confetti is a child of the winning banner, so it can be added only after AddBanner has
        // filled the field, and it shows and hides with that banner.
        var confetti = dialog._FanfaresPlayerWon.Object.Add("Confetti").Scaled(120);
        Effects.Burst(confetti, Particles.Confetti, 40, times: [0.2f, 0.5f]);
        return (window, card);
    }

    /// <summary>A button at the foot that pops up when its time has come.</summary>
    public static ObjectInOutGroup Enters(this Button button, float x) =>
        button.At(Anchor.Bottom, x, 100).Object.AddInOut().Grows(button.Object);

    static SceneObject AddOutcome(SceneObject card, string name, Sprite scene)
    {
        var outcome = card.Add(name).Fill();
        // The icon's size of 0 doesn't matter, because Across then stretches it over the scene's
        // band.
        outcome.AddIcon("Scene", scene, 0).Across(SceneTop, SceneHeight);
        return outcome;
    }

    // On either side of the umbrella.
    static void AddDrizzle(SceneObject sky)
    {
        var drops = Particles.Drops with { Life = 1.1f, Speed = 1.5f, Direction = -90, Gravity = 3, Size = (0.45f, 0.7f) };
        // One stream stands at -232 and one at 232, which leaves the middle dry.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Effects.Stream(sky.Add("Drops").At(Anchor.Top, side * 232, -30).Scaled(100), drops, 6, ParticleShape.Box(0.6f, 0));
    }

    static ObjectInOutGroup AddBanner(SceneObject window, string outcome, Words words, Hue hue)
    {
        // The outcome is part of the picture's name: "won" loads ui;banner_won, so a new outcome
        // needs a picture to match.
        var banner = window.AddPicture($"Banner_{outcome}", $"ui;banner_{outcome}").At(Anchor.Top, 0, -206).Object;
        banner.AddLabel("Label", words, Styles.On(hue, 62) with { Capitals = true }).Across(232, 92, margin: 110);
        return banner.AddInOut(0.45f).Grows(banner);
    }
}
