namespace Kroxy.Content;

/// <summary>One player of a race on a card: flag, name and bones. The player's own is golden.</summary>
static class RaceRow
{
    public static MultiDigPlayerUI Build(SceneObject list, float width, float height, TextStyle style)
    {
        var card = list.AddCard("Player", width, height);
        var row = card.Add(new MultiDigPlayerUI { _Colors = Shared.Colors });
        row._Me = card.AddPicture("Me", "ui;row_light").Fill().Tinted(Palette.Ready).Object;
        row._Flag = card.AddIcon("Flag", "island;flag", 0.55f * height).At(Anchor.Left, 0.62f * height, 2);
        row._Alias = card.AddLabel("Name", Words.None, style, TextAlign.Left).Fill(height, 18, 1.5f * height, 20).Verbatim();
        card.AddIcon("Bone", "icons;bone", 0.46f * height).At(Anchor.Right, -1.2f * height, 2);
        row._BonesNo = card.AddLabel("Bones", Words.None, style).Sized(0.5f * height).At(Anchor.Right, -0.7f * height, 2);
        return row;
    }
}
