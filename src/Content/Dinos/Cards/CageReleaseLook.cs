namespace Kroxy.Content;

/// <summary>The offer to release a dinosaur, and the two notes that can lie over the cage's dialog.</summary>
static class CageReleaseLook
{
    public static CageReleaseOffer Build(DialogCageStats dialog, SceneObject card)
    {
        var offer = dialog.Object.Add(new CageReleaseOffer
        {
            _Gameplay = Shared.Gameplay,
            _SellTopDinoButtonRoot = card,
            _LIDConfirmation = "ID_RELEASE_QUESTION",
            _LIDMissingActiveDino = "ID_MENTOR_RELEASE_AWAY",
        });
        Trade(offer, card.Add("Trade").Across(22, 180, margin: 26));
        var button = card.AddButton("ButtonRelease", Hue.Orange, "ID_RELEASE", dialog.OnSellDinoButton, width: 400)
            .At(Anchor.Bottom, 0, 72);
        button.Label.Style = Styles.Outlined with { Size = 36 };   // an orange outline would stay on the grey button
        button.Object.Add(new Pulse { Amount = 0.025f, Period = 1.2f });
        offer._SellTopDinoButton = button.Object.Add<Group>();
        offer._SellTopDinoDisabledRoot = card.AddIcon("Lock", "ui;lock", 64).At(Anchor.Bottom, 186, 112).Object;

        offer._IAPQuestionBlack = dialog.Object.AddShade("Black", Palette.Night.WithAlpha(0.65f)).Hidden();
        offer._ReleaseInfoRoot = Rule(offer, Note(dialog, "ReleaseInfo"));
        offer._SellConfirmation = Question(dialog, offer, Note(dialog, "Confirmation"));
        return offer;
    }

    static SceneObject Note(DialogCageStats dialog, string name)
    {
        var note = dialog.Object.AddPanel(name, "ui;card_wood").Sized(680, 600).Hidden();
        note.Add(new ClipPlayer { PlayOnShow = true }
            .Add(new Clip("Pop").Scale(note, (0, 0.8f), (0.25f, 1)).Eased(Curve.Overshoot)));
        return note;
    }

    /// <summary>The dinosaur on the left, and on the right what is given for it.</summary>
    static void Trade(CageReleaseOffer offer, SceneObject row)
    {
        var dino = row.AddIcon("Dino", null, 0).Sized(240, row.Transform.Size.Y).Pin(Anchor.Left);
        row.AddIcon("Arrow", "ui;arrow_right", 60).At(Anchor.Left, 282, 0);
        row.AddIcon("Totem", "ui;totem_1", 140).At(Anchor.Right, -178, 0).Object.Add(new Sway { Degrees = 4 });
        row.AddIcon("Gem", "icons;gem", 84).At(Anchor.Right, -62, 24);
        var gems = row.AddLabel("Gems", Words.None, Styles.Gain with { Size = 38 }).At(Anchor.Right, -62, -42).Sized(120, 50);
        (offer._SellTopDinoSprite, offer._SellDiamondsText) =
            ([.. offer._SellTopDinoSprite, dino], [.. offer._SellDiamondsText, gems]);
    }

    static SceneObject Rule(CageReleaseOffer offer, SceneObject note)
    {
        var levels = note.AddRow("Levels", spacing: 6).At(Anchor.Top, 0, -210);
        offer._LevelMarks = [.. Enumerable.Range(1, 6).Select(level =>
        {
            var disc = levels.AddIcon("Level", "ui;round_blue", 88).Object;
            disc.AddLabel("Number", Words.Plain($"{level}"), Styles.Outlined with { Size = 38 }).Fill(0, 0, 0, 12);
            return disc.Add<Group>();
        })];
        note.AddIcon("Totem", "ui;totem_1", 120).At(Anchor.Top, 0, -104);
        note.AddParagraph("Message", "ID_RELEASE_RULE").Fill(56, 264, 56, 164);
        note.AddButton("ButtonOk", Hue.Green, "ID_RELEASE_UNDERSTOOD", offer.Dismiss, width: 320)
            .At(Anchor.Bottom, 0, 102).OnEnter();
        return note;
    }

    static SceneObject Question(DialogCageStats dialog, CageReleaseOffer offer, SceneObject note)
    {
        Trade(offer, note.Add("Trade").Across(56, 190, margin: 62));
        offer._SellConfirmationText = note.AddParagraph("Message", Words.None).Fill(56, 254, 56, 164);
        var buttons = note.AddRow("Buttons", spacing: 8).At(Anchor.Bottom, 0, 102);
        buttons.AddButton("ButtonNo", Hue.Blue, "ID_RELEASE_KEEP", offer.Dismiss);
        buttons.AddButton("ButtonYes", Hue.Orange, "ID_RELEASE", dialog.OnSellDinoConfirmed, width: 310);
        return note;
    }
}
