/*
 * Lays out a fighter's card and, separately, the explanations that lie over it. Add draws the card
 * and returns the ArenaDinoPanel that fills in its values; AddNames draws nothing but puts
 * invisible areas with hints in the same places. Both go through Line and Count for their
 * positions, so picture and hint stay together when the layout changes.
 */
namespace Kroxy.Content;

/// <summary>The card of one place of a row, on the wall below the field.</summary>
static class ArenaDinoCard
{
    public const float Width = 196, Height = 240;

    /// <summary>
    /// Both are measured from the upper edge of the card. The second comes to 48 - 240 = -192,
    /// which is 48 above the lower edge.
    /// </summary>
    const float AttacksY = -38, TotemsY = 48 - Height;

    /// <summary>
    /// The panel receives its values in this order, whatever row they are drawn in. Zip pairs the
    /// names with Rows and silently stops at the shorter list, so a new value needs an entry in
    /// both.
    /// </summary>
    static readonly string[] Values = ["health", "power", "speed", "defence"];
    static readonly int[] Rows = [0, 1, 3, 2];   // in the order of the list from which fighters are picked

    /// <summary>From the middle of the screen's lower edge. Who fights first lies innermost.</summary>
    public static Vector2 PositionOf(int place, int facing) => new(-facing * (178 * place - 76), 262);

    public static ArenaDinoPanel Add(SceneObject screen, int place, int facing)
    {
        // Places count from 1 here. For the player, place 1 lies at -(178 - 76) = -102 and place 2
        // at -280; the opponent's are at 102 and 280. Cards are 196 wide and 178 apart, so
        // neighbours overlap by 18.
        var at = PositionOf(place, facing);
        var root = screen.Add(facing > 0 ? $"PlayerCard{place}" : $"EnemyCard{place}").At(Anchor.Bottom, at.X, at.Y);
        var card = root.AddPicture("Card", "ui;card").Sized(Width, Height);
        // The two faces cover the same area, so the panel has to hide one while it shows the
        // other. The leaf and the meat share a spot in the same way.
        var filled = card.Object.Add("Filled").Fill();
        var empty = card.Object.Add("Empty").Fill();
        empty.AddLabel("Number", Words.Plain($"{place}"), Styles.Heading with { Size = 96 }).Alpha = 0.14f;

        var head = filled.AddPicture("Rosette", Palette.Picture("rosette", facing > 0 ? Hue.Blue : Hue.Coral))
            .Sized(96, 100).At(Anchor.Top, 0, -10).Object;
        return root.Add(new ArenaDinoPanel
        {
            _InfoPanelRoot = card.Object.AddInOut().Fades().Slides(card.Object, 0, -80).StartsOut(),
            _Background = card,
            _Filled = filled,
            _Empty = empty,
            _Head = head.AddIcon("Head", null, 72).At(0, 3),
            _HerbivoresIcon = filled.AddIcon("Leaves", "icons;herbivore", 38).At(Anchor.TopLeft, 36, -36).Object,
            _CarnivoresIcon = filled.AddIcon("Meat", "icons;carnivore", 38).At(Anchor.TopLeft, 36, -36).Object,
            _NumAttacks = AddCount(filled, "battle", AttacksY),
            _NumTotems = AddCount(filled, "totem", TotemsY),
            _Params = [.. Values.Zip(Rows, (value, row) => AddValue(filled, value, row))],
            _BackgroundColorBoosted = Palette.Ready,
            _PanelInfoColorNoExtraValues = Palette.Ink,
            _PanelInfoColorExtraValues = Palette.Good,
        });
    }

    /// <summary>What the numbers of a card mean, for something in front of it that takes the pointer.</summary>
    public static SceneObject AddNames(SceneObject front, out SceneObject totems)
    {
        // As large as the card and centred in front, whatever the size of front itself. The hints
        // fit if front has the same middle as the card.
        var names = front.Add("Names").Sized(Width, Height);
        foreach (var (icon, row) in Values.Zip(Rows)) Line(names, icon, row);
        Count(names.Add("battle"), AttacksY);
        totems = Count(names.Add("totem"), TotemsY);
        return names;
    }

    /// <summary>
    /// Rows begin 62 below the top and are 38 high, so the fourth ends at 62 + 4 * 38 = 214, inside
    /// the 240 of the card.
    /// </summary>
    static SceneObject Line(SceneObject card, string icon, int row) =>
        card.Add(icon).Box(left: 30, top: 62 + 38 * row, width: 130, height: 38).Says(CardPieces.NameOfValue(icon));

    /// <summary>
    /// The hint is looked up by the name of the object, so a seat has to be called after its value,
    /// as "battle" and "totem" are.
    /// </summary>
    static SceneObject Count(SceneObject seat, float y) =>
        seat.Sized(46, 46).At(Anchor.TopRight, -38, y).Says(CardPieces.NameOfValue(seat.Name));

    static Text AddCount(SceneObject card, string icon, float y)
    {
        var seat = Count(card.AddPicture(icon, "ui;seat").Tinted(Palette.Deep(Hue.Blue)).Object, y);
        seat.AddIcon("Icon", $"icons;{icon}", 36);
        return seat.AddLabel("Value", Words.None, Styles.Caption).Sized(30).At(12, -14);
    }

    static ArenaDinoPanel.DinoParamSettings AddValue(SceneObject card, string icon, int row)
    {
        var line = Line(card, icon, row);
        line.AddIcon("Icon", $"icons;{icon}", 36).At(Anchor.Left, 18, 0);
        // Waits until it is called, as does the jump beside it, which swells the line to 1.25 and
        // is back at 1 when the clip ends after 0.6 seconds.
        var stars = Effects.Burst(line.Add("Raised").Scaled(36), Particles.Stars, 8).OnCall();
        return new()
        {
            _Value = line.AddLabel("Value", Words.None, Styles.Body with { Size = 27 }, TextAlign.Left).Fill(44, 0, 0, 0),
            _FXCardEffect = stars,
            _Jump = line.Add<ClipPlayer>().Add(new Clip("Jump", 0.6f).Scale(line, (0, 1), (0.35f, 1.25f), (0.6f, 1))),
        };
    }
}
