namespace Kroxy.Content;

/// <summary>What the dialogs about cages and dinosaurs have in common: portraits, glimpses of a cage and totem stands.</summary>
public static class CardPieces
{
    const float FrameMargin = 19;

    /// <summary>What the battle value with this icon is called.</summary>
    public static string NameOfValue(string icon) => icon switch
    {
        "battle" => "ID_STAT_ATTACKS",
        "totem" => "ID_STAT_TOTEMS",
        _ => $"ID_STAT_{icon.ToUpperInvariant()}",
    };

    extension(SceneObject parent)
    {
        /// <summary>The room for a living dinosaur, with its shadow.</summary>
        public DinoPortrait AddPortrait(string name, float youngest)
        {
            var room = parent.Add(name);
            var shadow = room.AddPicture("Shadow", "habitats;shadow").At(Anchor.Bottom, 0, 2);
            return room.Add(new DinoPortrait { _Youngest = youngest, _Shadow = shadow.Transform });
        }

        /// <summary>A wooden frame that cuts off whatever is put into its view.</summary>
        public SceneObject AddFramedView(string name, Color background, out SceneObject view)
        {
            var frame = parent.AddPicture(name, "ui;card_wood");
            frame.SliceScale = 0.7f;
            view = frame.Object.Add("View").Fill(FrameMargin).Add<Mask>().Object;
            view.AddSheet("Background", background);
            return frame.Object;
        }

        /// <summary>A framed view into a cage.</summary>
        public Habitat AddHabitat(string name, float horizon, float zoom)
        {
            var frame = parent.AddFramedView(name, Palette.Sky, out var view);
            return view.AddLandscape(horizon, zoom, walled: true, frame);
        }

        /// <summary>Fills a view with a species' home, whose ground ends so far above the lower edge.</summary>
        public Habitat AddLandscape(float horizon, float zoom, bool walled, SceneObject? holder = null)
        {
            parent.AddSheet("Sky", Color.Rgb(0xc4ebf7));
            var land = parent.Add("Land").At(Anchor.Bottom, 0, horizon).Scaled(zoom);
            land.AddPicture("Jungle", "habitats;treeline-mid").At(0, walled ? 205 : 70);
            var wall = walled ? land.AddPicture("Wall", "cage;wall1").At(0, 84) : null;
            var ground = land.AddPicture("Ground", Cells.GardenGround).At(0, -212);

            var water = parent.Add("Water").Fill().Hidden();
            water.AddPicture("Deep", "cage;water").Fill(-2);
            var bed = water.Add("Bed").At(Anchor.Bottom, 0, 0).Scaled(zoom);
            var sunken = walled ? bed.AddPicture("Wall", "cage;wall1").At(0, 175) : null;
            sunken?.Tinted(Color.Rgb(0x6fc4f0).WithAlpha(0.45f));
            bed.AddPicture("Weed", "cage;seaweed1").At(-225, 135);
            bed.AddPicture("Sand", "cage;sea-bed").At(0, 50);
            bed.AddPicture("Coral", "cage;coral2").At(215, 110);
            return (holder ?? parent)
                .Add(new Habitat { _Ground = ground, _Water = water, _Walls = walled ? [wall!, sunken!] : [] });
        }

        /// <summary>One value of a dinosaur in a grid of them: its name, and a plate with icon and number.</summary>
        public Text AddStat(string name, Sprite icon, Words caption)
        {
            parent.AddStatCard(name, caption).AddPlate("Plate", icon, out var number, width: 256).At(6, -16);
            return number;
        }

        /// <summary>The same without the plate.</summary>
        public SceneObject AddStatCard(string name, Words caption)
        {
            var card = parent.AddListRow(name, width: 306, height: 132);
            card.AddLabel("Caption", caption, Styles.Note with { Size = 22 }).Across(16, 30, 28);
            return card;
        }

        /// <summary>The stand with its three places; each totem covers the mark of its free place.</summary>
        public SceneObject AddTotemStand(string name, Color freeMarks, out SceneObject[] totems)
        {
            var stand = parent.AddPicture(name, "ui;totem_stand").Object;
            totems = new SceneObject[SaveFile.cDinoCage.MaxGolds];
            for (int place = 0; place < totems.Length; place++)
            {
                StandOn(stand, "Free", "ui;totem_free", place).Scaled(0.72f).Tinted(freeMarks);
                totems[place] = StandOn(stand, $"Totem{place + 1}", $"ui;totem_{place + 1}", place).Object;
            }
            return stand;
        }
    }

    static Image StandOn(SceneObject stand, string name, Sprite picture, int place) =>
        stand.AddPicture(name, picture).Pin(Anchor.Bottom, (place - 1) * 112, 44);
}
