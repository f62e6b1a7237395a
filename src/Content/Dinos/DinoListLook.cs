/*
 * Builds the scrolling list in which the player picks a dinosaur: a frame, one row with two cards,
 * and a note for when nobody is there. Build makes that row once and hands it to the scroll view
 * to recycle, with the list's FillRow as the callback that fills rows. AddCard makes both faces of
 * a card, dinosaur and removal, and stores the parts in the DinoListCard; AddPicture, AddValue,
 * AddNote and AddButton make pieces of it. Everything is laid out here without data, so a label
 * left at Words.None has no text yet.
 */
namespace Kroxy.Content;

/// <summary>The frame and the cards of every dialog in which a dinosaur is picked.</summary>
public static class DinoListLook
{
    /// <summary>
    /// The values, the gain text, the plaster and the timer are placed by sums of these heights, so
    /// a change here moves them too.
    /// </summary>
    const float CardHeight = 528, NameHeight = 44, PictureHeight = 232;

    /// <summary>
    /// The centres of the two cards stand CardWidth plus Cards.Spacing apart, which leaves exactly
    /// one spacing between them.
    /// </summary>
    static readonly float CardWidth = Cards.Width(across: 2);

    /// <param name="gain">What each of them brings, where their battle values do not matter.</param>
    public static DinoList Build(TDialog dialog, Words title, Words pick, Action close, Words? gain = null)
    {
        // The frame's close button calls the given action directly; the list takes no part in
        // closing.
        var body = dialog.AddFrame(title, Dialogs.MaxHeight, close, Hue.Blue);
        var view = body.AddScrollView("List").Fill(-12, -6, -28, -8);   // its bar lies on the frame's edge

        // This row is the pattern that Recycles receives below, so it must hold both cards by
        // then. The pitch there is the card's height plus one spacing.
        var row = view.Items.Add("Row").Sized(Dialogs.BodyWidth, CardHeight).At(-8, 0);
        foreach (var (name, side) in (ReadOnlySpan<(string, int)>)[("Left", -1), ("Right", 1)])
        {
            // Side is -1 or 1, so the cards lie mirrored about the row's middle.
            float x = side * (CardWidth + Cards.Spacing) / 2;
            AddCard(row.AddCard(name, CardWidth, CardHeight).At(x, 0), AddVacancy(row).At(x, 0), pick, gain);
        }

        // The data list is looked up by the name of the dialog's object, so renaming the dialog
        // also changes which list is asked for.
        var list = body.Add(new DinoList
        {
            _AllAvailableDinos = Economy.Named<DinoDataListVariable>(dialog.Object.Name),
            _Rows = view.Recycles(row, pitch: CardHeight + Cards.Spacing),
            _Nobody = body.AddEmptyNote("Nobody", "icons;egg", "ID_PICK_NOBODY").Hidden(),
        });
        // FillRow belongs to the list itself, so it can be hooked up only once the initializer
        // above is done.
        list._Rows._Fill.Add(list.FillRow);
        return list;
    }

    /// <summary>Every state of a card, for looking at the list without a park.</summary>
    public static ArenaManagerDinoData[] Sample() =>
    [
        Entry(eDinoID.Dino2, new() { _Level = 6 }),
        Entry(eDinoID.Dino1, new() { _Level = 5, _TrainingBoostActiveDate = In(hours: 3), _BoostHP = 20, _BoostPower = 9 }),
        Entry(eDinoID.Dino9, new() { _Level = 4, _Special = true }),
        Entry(eDinoID.Dino7, new() { _Level = 4, _ArenaRebornTime = In(hours: 0.06f) }),
        Entry(eDinoID.Dino5, new() { _Level = 1 }),
    ];

    extension(SceneObject parent)
    {
        /// <summary>The room for one of the player's own dinosaurs, who faces left.</summary>
        public DinoGuest AddGuest(string name, float youngest = 0.6f)
        {
            // The portrait's shadow is switched off here, and the code counts on AddPortrait
            // having made one.
            var portrait = parent.AddPortrait(name, youngest);
            portrait._Shadow!.Object.SetActive(false);
            return portrait.Object.Add(new DinoGuest { _Portrait = portrait, _Gameplay = Shared.Gameplay });
        }
    }

    /// <summary>
    /// Level and special mark are taken from the record, so the entry and its save data cannot
    /// disagree when it is made.
    /// </summary>
    static ArenaManagerDinoData Entry(eDinoID id, SaveFile.cZooDino record) =>
        new(Shared.Gameplay.GetDino(id)!, record._Level, null, 0) { _SaveFileDino = record, IsSpecial = record._Special };

    /// <summary>
    /// Counts from the current time and gives the text form used in saves: 0.06 hours is 216
    /// seconds from now.
    /// </summary>
    static string In(float hours) => UtilTime.SaveTime(TimeManager.Now.AddHours(hours));

    static SceneObject AddVacancy(SceneObject row)
    {
        // As large as a card and placed at the same spot by Build, so it fills the gap where a row
        // has only one dinosaur to show.
        var vacancy = row.AddPicture("Vacancy", "ui;row_dark").Sized(CardWidth, CardHeight).Object;
        vacancy.AddIcon("Egg", "icons;egg", 150).Object.AsSilhouette().Get<Group>()!.Alpha = 0.12f;
        return vacancy;
    }

    static void AddCard(SceneObject root, SceneObject vacancy, Words pick, Words? gain)
    {
        // The component comes first because the buttons below bind to its handlers and AddPicture
        // writes into its fields.
        var card = root.Add(new DinoListCard
        {
            _Gameplay = Shared.Gameplay,
            _Vacancy = vacancy,
            _Background = root.Get<Image>()!,
            _BackgroundBoostColor = Palette.Ready,
            _BackgroundTeamColor = Color.Rgb(0xd4f5bd),
            _SpecialDinoColorBackground = Color.Rgb(0xe9dcff),
            _ValueColor = Palette.Ink,
            _BoostedValueColor = Palette.Good,
            _SfxSpeedUp = "sfx/dinos/heal",
            _AvailableRoot = root.Add("Dino").Fill(),
            _RemoveRoot = root.Add("Remove").Fill(),
        });
        // What hangs under this root is shown or hidden with it, the healing part included. The
        // removal face has a root of its own.
        var face = card._AvailableRoot;
        card._Name = face.AddLabel("Name", Words.None, Styles.Body with { Size = 26 }).Across(18, NameHeight, margin: 22);
        // The box begins at 40 and is 276 high, so it ends at 316: it overlaps the name, which
        // ends at 62, and the values, which begin at 302.
        AddPicture(card, face.Add("Picture").Across(NameHeight - 4, PictureHeight + 44));
        // The six values share a root so that they can be hidden together.
        var values = face.Add("Values").Fill();
        card._HP = AddValue(values, "health", column: 0, row: 0);
        card._TotalPower = AddValue(values, "power", column: 1, row: 0);
        card._Defense = AddValue(values, "defence", column: 0, row: 1);
        card._Speed = AddValue(values, "speed", column: 1, row: 1);
        card._NumAttacks = AddValue(values, "battle", column: 0, row: 2);
        card._Totems = AddValue(values, "totem", column: 1, row: 2);
        // The values are hidden rather than left out, so the card's text fields are still set. The
        // paragraph starts at 302, where the values would.
        if (gain is { } words)
        {
            values.Hidden();
            face.AddParagraph("Gain", words, Styles.Body with { Size = 26 }).Fill(24, 70 + PictureHeight, 24, 106);
        }

        // Picking, "in team" and removing all call EvBtnSelectPressed, which is not told which
        // button was pressed.
        card._ButtonSelect = AddButton(face, "ButtonPick", Hue.Green, pick, card.EvBtnSelectPressed);
        card._Selected = AddButton(face, "ButtonInTeam", Hue.White, "ID_PICK_IN_TEAM", card.EvBtnSelectPressed)
            .WithIcon("ui;tick", seated: false);
        card._Fit = AddNote(face, "Fit", "ui;tick", "ID_PICK_FIT", Palette.Good, out _);
        // This label is kept as _Refusal because its words are not known yet; the label of the
        // note above has fixed words and is dropped.
        card._FriendlyBattleLock = AddNote(face, "Lock", "ui;lock", Words.None, Palette.Ink, out card._Refusal);

        // Its heal button takes the same place at the foot as the pick button, so the two would
        // cover each other if both were shown.
        var healing = card._DinoKilledRoot = face.Add("Healing").Fill();
        healing.AddIcon("Plaster", "wear;plaster", 64).At(Anchor.TopLeft, 62, -54 - NameHeight);
        // The offset comes to -272 from the top, near the lower end of the picture.
        healing.AddTimer("Timer", out card._Timer, width: 256).At(Anchor.Top, 0, 4 - NameHeight - PictureHeight);
        card._Price = AddButton(healing, "ButtonHeal", Hue.Yellow, Words.None, card.EvBtnSpeedUpPressed)
            .WithIcon("icons;gem").Priced(inGems: true);

        card._RemoveRoot.AddIcon("Picture", "ui;slot_empty", 190).At(Anchor.Top, 0, -170);
        card._RemoveRoot.AddParagraph("Label", "ID_PICK_REMOVE_TEXT", Styles.Prose with { Size = 26 }).Fill(30, 290, 30, 116);
        AddButton(card._RemoveRoot, "ButtonRemove", Hue.Blue, "ID_PICK_REMOVE", card.EvBtnSelectPressed);
    }

    static void AddPicture(DinoListCard card, SceneObject picture)
    {
        // The habitat, the figure and the badges go into this view, while the healing burst and
        // the boost bar hang on the picture outside it.
        var view = picture.AddScenery("View");
        card._Habitat = view.AddLandscape(horizon: 92, zoom: 0.5f, walled: false);
        card._FrameSpecialDino = view.AddPicture("Special", "effects;rays").Sized(420).Tinted(Palette.Gold).Object;
        card._Sprite = view.AddGuest("Figure").Fill(14, 14, 14, 42);
        card._FxSpeedUp = Effects.Burst(picture.Add("Healed").Scaled(70), Particles.Stars, 16).OnCall();

        var diet = view.AddPicture("Diet", "ui;seat").Sized(62).At(Anchor.TopRight, -34, -34).Object;
        // Both diet icons lie on the same spot of one seat, so only one of them should be active.
        card._CarnivorousDino = diet.AddIcon("Meat", "icons;carnivore", 40).Object;
        card._HerbivorousDino = diet.AddIcon("Leaves", "icons;herbivore", 40).Object;

        card._DinoTrainingRoot = view.AddPicture("Training", "ui;rosette_teal").Sized(76).At(Anchor.TopLeft, 40, -40).Object;
        card._DinoTrainingRoot.AddIcon("Icon", "cards;icon_power_up", 46).At(0, 2);
        card._DinoBoostRoot = picture.AddThinBar("Boost", Hue.Yellow, out card._BoostProgressbar).At(Anchor.Bottom, 16, 32);
        card._DinoBoostRoot.AddIcon("Icon", "icons;upgrade", 46).At(Anchor.Left, -6, 2);
    }

    static Text AddValue(SceneObject face, string icon, int column, int row)
    {
        // Column 1, row 2 gives left 160 and top 380. The icon's name also names the object and
        // selects the spoken name of the value.
        var value = face.Add(icon).Box(left: 26 + 134 * column, top: 70 + PictureHeight + 39 * row, width: 130, height: 38)
            .Says(CardPieces.NameOfValue(icon));
        value.AddIcon("Icon", $"icons;{icon}", 36).At(Anchor.Left, 18, 0);
        return value.AddLabel("Value", Words.None, Styles.Body with { Size = 26 }, TextAlign.Left).Fill(42, 0, 0, 0);
    }

    static SceneObject AddNote(SceneObject face, string name, Sprite icon, Words words, Color color, out Text label)
    {
        // Notes stand where the buttons do, 62 above the bottom against 58, so a card has room for
        // just one of them.
        var note = face.Add(name).Sized(CardWidth - 50, 70).At(Anchor.Bottom, 0, 62);
        note.AddIcon("Icon", icon, 50).At(Anchor.Left, 34, 0);
        label = note.AddParagraph("Label", words, Styles.Body with { Size = 26, Color = color }).Fill(60, 0, 0, 0);
        return note;
    }

    static Button AddButton(SceneObject parent, string name, Hue hue, Words words, Action pressed) =>
        parent.AddSmallButton(name, hue, words, pressed, width: CardWidth - 32).At(Anchor.Bottom, 0, 58);
}
