/*
 * Builds one row of a ranking and hands its pieces to an ArenaRankingSlot, which sits on the root
 * while everything visible hangs below the sheet. The fader therefore moves the sheet alone, and
 * the root keeps its size and place. The slot is made before the pieces, since the tap area needs
 * its handler.
 */
namespace Kroxy.Content;

/// <summary>A player on a board: place, flag, name over honours, and the rating.</summary>
static class RankingRowLook
{
    const float Width = 590, Height = 116;

    /// <summary>
    /// Their order is the order of the slot's medals. All of them fill the same square, under the
    /// rank's number.
    /// </summary>
    static readonly Hue[] Medals = [Hue.Yellow, Hue.Grey, Hue.Coral];

    public static void Build(SceneObject root)
    {
        var sheet = root.Sized(Width, Height).AddPicture("Sheet", "ui;row_light").Fill();
        var row = sheet.Object;
        var slot = root.Add(new ArenaRankingSlot
        {
            _Background = sheet, _PlayerColor1 = Palette.Cream, _PlayerColor2 = Color.White, _LocalPlayerColor = Palette.Ready,
            _FlagsManager = Economy.One<ArenaNetworkFlagsManager>(), _Fader = row.AddInOut(0.2f).Fades().Pops(row).StartsOut(),
        });
        slot._Button = row.AddTapArea("Button", slot.EvPressed);

        var place = row.Add("Place").Sized(72).At(Anchor.Left, 56, 2);
        slot._Medals =
            [.. Medals.Select(hue => place.AddPicture($"Medal{hue}", Palette.Picture("rosette", hue)).Fill().Object)];
        slot._Rank = place.AddLabel("Rank", Words.None, Styles.Body).Fill(6, 4, 6, 8);
        // Flag and friend icon share one spot. The three state marks are children of the friend
        // icon, so they vanish with it.
        slot._Flag = row.AddIcon("Flag", "ui;flag_unknown", 56).At(Anchor.Left, 122, 2);
        slot._Info = row.AddIcon("Friend", "icons;friends", 62).At(Anchor.Left, 122, 4).Object;
        slot._Online = slot._Info.AddIcon("Online", "icons;dot_online", 34).At(Anchor.BottomRight, -6, 8).Object;
        slot._Waiting = slot._Info.AddIcon("Waiting", "icons;hourglass", 36).At(Anchor.BottomRight, -6, 10).Object;
        slot._Fight = slot._Info.AddIcon("Fight", "icons;battle", 40).At(Anchor.BottomRight, -6, 10).Object;

        // Spans 160 to 430, just short of the trophy, whose left edge is at 590 - 130 - 25 = 435.
        var who = row.Add("Who").Sized(270, Height).Pin(Anchor.Left, 160, 0).Add(new Layout { Align = new(0, 0.5f) }).Object;
        slot._Alias = who.AddLabel("Alias", Words.None, Styles.Body, TextAlign.Left).Sized(270, 44).Verbatim();
        var honours = slot._Honours = who.AddRow("Honours", spacing: 6);
        slot._Crown = honours.AddIcon("Crown", "icons;crown_gold", 38).Object;
        slot._CrownsNum = honours.AddLabel("Crowns", Words.None, Styles.Note).Fitted().Sized(20, 38);
        slot._GoldPickaxe = honours.AddIcon("Pickaxe", "icons;pickaxe", 38).Object;
        slot._Totems = honours.AddIcon("Totems", "icons;totem", 38).Object;

        // Fills the row so that its children are placed in the row's measures, yet can be hidden
        // together. The score runs from 488 to 566.
        slot._Rating = row.Add("Rating").Fill();
        slot._Rating.AddIcon("Trophy", "icons;trophy", 50).At(Anchor.Right, -130, 0);
        slot._Score = slot._Rating.AddLabel("Score", Words.None, Styles.Heading, TextAlign.Left).Box(Width - 102, 30, 78, 54);
    }
}
