namespace Kroxy.Content;

/// <summary>One player of a race: flag, name and bones. The player's own row is golden.</summary>
static class RaceRow
{
    /// <summary>On a card, for a list in a dialog.</summary>
    public static MultiDigPlayerUI OnCard(SceneObject list)
    {
        var card = list.AddCard("Player", Cards.Width(), 104);
        return Fill(card, card.AddPicture("Me", "ui;row_light").Tinted(Palette.Ready).Fill(0, 3, 0, 5), Styles.Body);
    }

    /// <summary>On a dark plate, over the island.</summary>
    public static MultiDigPlayerUI OnPlate(SceneObject screen, float width)
    {
        var plate = screen.AddPicture("Player", "ui;plate").Sized(width, 54).Object;
        return Fill(plate, plate.AddPicture("Me", "ui;bar_wide_yellow").Fill(8, 5, 8, 8), Styles.Caption with { Size = 24 });
    }

    static MultiDigPlayerUI Fill(SceneObject row, Image own, TextStyle style)
    {
        float height = row.Transform.Size.Y;
        row.AddIcon("Seat", "ui;seat", 0.74f * height).At(Anchor.Left, 0.6f * height, 2);
        row.AddIcon("Bone", "icons;bone", 0.48f * height).At(Anchor.Right, -1.25f * height, 2);
        return row.Add(new MultiDigPlayerUI
        {
            _Colors = Shared.Colors,
            _Me = own.Object,
            _Flag = row.AddIcon("Flag", "island;flag", 0.52f * height).At(Anchor.Left, 0.62f * height, 3),
            _Alias = row.AddLabel("Name", Words.None, style, TextAlign.Left)
                .Fill(1.08f * height, 4, 1.6f * height, 6).Verbatim(),
            _BonesNo = row.AddLabel("Bones", Words.None, style).Sized(0.6f * height).At(Anchor.Right, -0.7f * height, 2),
        });
    }
}
