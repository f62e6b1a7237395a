/*
 * Builds the windows that close a dig and the one that offers pickaxes, and hands their pieces to
 * the dialog classes, which decide what to show. Register ties each dialog type to its builder.
 * The exit window is stacked from AddHaul, which makes the frame and the column of finds, and
 * AddDigAgain, which adds a priced button to that column. The offer is AddOffer plus a picture of
 * the tools drawn into the view it returns. The DescribeSample methods fill a finished dialog with
 * made-up finds.
 */
namespace Kroxy.Content;

/// <summary>The haul at the end of a dig, and the offer of new pickaxes.</summary>
static class DigDialogs
{
    const float SlotSize = 198, FootLine = 52;

    /// <summary>
    /// One find in the haul grid. The icon, the count and the head start empty here; the slot
    /// component keeps references to them so that they can be filled for each item.
    /// </summary>
    static readonly Template<DigHaulSlot> Slot = new("Slot", root =>
    {
        var frame = root.Sized(SlotSize).AddSlot("Frame", null, SlotSize);
        var slot = root.Add(new DigHaulSlot { _SlotImage = frame.Find("Icon")!.Get<Image>()!.Sized(146) });
        slot._SlotGlow = frame.AddRays(size: 176, period: 20, Palette.Gold).Object;
        // First among the frame's children, so the rays lie behind the icon and the plates.
        slot._SlotGlow.SiblingIndex = 0;
        slot._SlotItemNo = frame.AddCountPlate(out slot._SlotItemNoText).Pin(Anchor.TopRight, 2, 2);   // below is the species
        slot._SlotNewItem = frame.AddNewSpark(size: 84).At(Anchor.TopLeft, 26, -22);
        var species = frame.AddPicture("Species", "ui;plate").Sized(124, 52).At(Anchor.Bottom, 14, 20);
        species.SliceScale = 0.74f;
        slot._SlotSpecies = species.Object;
        // The left margin of 44 keeps the text clear of the head icon, which is added next and
        // sits at the plate's left end.
        slot._SlotSpeciesBones = species.Object.AddLabel("Bones", Words.None, Styles.Caption with { Size = 24 })
            .Fill(44, 8, 12, 10);
        slot._SlotSpeciesHead = species.Object.AddIcon("Head", null, 66).At(Anchor.Left, 14, 4);
        slot._QuestionMark = "icons;question";
    });

    public static void Register()
    {
        Dialogs.Register<DialogDigSiteExit>(BuildExit);
        Dialogs.Register<DialogDigSiteBuyTools>(BuildBuyTools);
        // The overload is chosen by the dialog's type. The exit dialog is a DialogHaulAndAgain, so
        // the version that also sets a price is taken over the one for a plain DialogHaul.
        Dialogs.Sample<DialogDigSiteExit>(DescribeSample);
    }

    static void BuildExit(DialogDigSiteExit dialog)
    {
        // The column comes back with the haul already in it. What is added from here on stands
        // beneath the finds, in the order of these calls.
        var page = AddHaul(dialog, close: dialog.onAbortButton);
        dialog._Begun = page.AddParagraph("Begun", "ID_DIG_EXIT_BEGUN", Styles.Note).At(0, 0).Sized(Dialogs.BodyWidth, 72).Object;
        AddDigAgain(dialog, page, dialog.onDigAgainButton);
        (dialog._LIDHaul, dialog._LIDNothing) = ("ID_DIG_EXIT_TITLE", "ID_DIG_EXIT_TITLE_NOTHING");
        // Found by path among what AddHaul has just built, so this must come after it and depends
        // on the names the frame gives its window and close button.
        dialog._AbortButton = dialog.Object.Find("Window/ButtonClose")!;
        page.AddButton("ButtonPark", Hue.Blue, "ID_DIG_EXIT_TO_PARK", dialog.onReturnToParkButton, width: 400).OnEnter();
    }

    /// <summary>All that was found. Returns the column, for the ways out.</summary>
    public static SceneObject AddHaul(DialogHaul dialog, Action? close, string emptyPicture = "icons;sand_bucket")
    {
        // The frame starts without words because the dialog sets its own title through _Title,
        // choosing between a haul and an empty one.
        var body = dialog.AddFrame(Words.None, height: 900, close);
        var window = body.Parent!;
        window.Pin(Anchor.Bottom, 0, FootLine);   // so that the ways out keep their places, whatever the haul
        AddCrate(window);
        (dialog._Title, dialog._SlotFactory) = (dialog.Title, Slot);

        // The page grows down from the top, and FitToPage below watches its transform to fit the
        // window to it. The grid and the empty note share this column, so either can take the
        // space.
        var page = body.AddColumn("Page", spacing: 0).Pin(Anchor.Top);
        window.Add(new FitToPage { _Page = page.Transform, _Margins = 160 });
        dialog._Slots = page.AddGrid("Haul", columns: 3);
        dialog._Nothing = page.AddEmptyNote("Nothing", emptyPicture, "ID_DIG_EXIT_NOTHING");
        AddFullDino(dialog, page);
        return page;
    }

    /// <summary>The crate peeps over the ribbon.</summary>
    static void AddCrate(SceneObject window)
    {
        var crate = window.Add("Crate").At(Anchor.Top, 0, -14);
        // Put first among the window's children so that the ribbon and frame cover the lower part
        // of the crate.
        crate.SiblingIndex = 0;
        crate.AddRays(size: 430, period: 40, Palette.Gold.WithAlpha(0.7f));
        // The negative width mirrors the pickaxe, so that it leans outwards opposite the shovel.
        crate.AddIcon("Pickaxe", "dig;pickaxe", 170).At(-140, 50).Transform.Scale = new(-1, 1);
        crate.AddIcon("Shovel", "mine;shovel", 150).At(150, 50);
        // Added last, so the crate of bones stands in front of both tools.
        crate.AddIcon("Bones", "buildings;bones-crate-full", 290).At(0, 16);
    }

    /// <summary>
    /// The card for a species whose bones are all found. It is stored as the dialog's marker, and
    /// its skeleton has no picture until _ShowSkeleton is called with a species.
    /// </summary>
    static void AddFullDino(DialogHaul dialog, SceneObject page)
    {
        var card = dialog._FullDinoMarker = page.AddCard("FullDino", Cards.Width(), height: 236, Color.Rgb(0x4fc4a2));
        var view = card.AddScenery("View");
        view.AddRays(size: 440, period: 40, Palette.Gold.WithAlpha(0.8f)).At(-130, 0);
        var skeleton = view.AddIcon("Skeleton", null, 0).Sized(290, 184).At(-130, 0);
        skeleton.Object.Add(new Bob { Reach = new(0, 3), Period = 2 });
        // The picture goes by family, so species of one family share a skeleton. A family needs a
        // picture named "bones;skeleton_" followed by its name.
        dialog._ShowSkeleton = species => skeleton.Sprite = $"bones;skeleton_{Species.FamilyOf(species._ID)}";
        card.AddParagraph("Heading", "ID_DIG_EXIT_WHOLE", Styles.On(Hue.Teal, 38)).At(150, 30).Sized(250, 100);
        card.AddParagraph("Note", "ID_DIG_EXIT_READY", Styles.On(Hue.Teal, 24)).At(150, -54).Sized(250, 60);
    }

    /// <summary>
    /// Adds the button for another dig, with its price inside. It also sets _HasPrice and
    /// _DigAgainPrice, so nothing may use those on a dialog before this has run.
    /// </summary>
    public static void AddDigAgain(DialogHaulAndAgain dialog, SceneObject page, Action pressed)
    {
        var root = page.Add("DigAgain").Sized(Dialogs.BodyWidth, 144);
        var button = root.AddBigButton("ButtonDigAgain", Hue.Orange, "ID_DIG_EXIT_AGAIN", pressed, width: 580);
        // The right margin of 226 makes room for the price, which is 186 wide and pinned 34 from
        // the right: 186 + 34 = 220.
        button.At(0, -4).Label.Fill(44, 16, 226, 32);
        dialog._DigAgainPrice = button.Inside.AddPrice("Price", coinsWidth: 186).Pin(Anchor.Right, -34, 8).Dims(button);
        // Switches the price and the label's margin together. Without a price both sides get 44,
        // so the words are centred on the whole button; hiding the price alone would leave them
        // off to the left.
        dialog._HasPrice = priced =>
        {
            dialog._DigAgainPrice.Object.SetActive(priced);
            button.Label.Fill(44, 16, priced ? 226 : 44, 32);
        };
        // The holder is handed over and not the button, so hiding it takes the button and price
        // out of the column together.
        dialog._DigAgainButton = root;
    }

    /// <summary>
    /// Fills in the haul first, then a price of 50. The cast picks the overload for DialogHaul;
    /// without it the method would call itself without end.
    /// </summary>
    public static void DescribeSample(DialogHaulAndAgain dialog)
    {
        DescribeSample((DialogHaul)dialog);
        dialog._DigAgainPrice.Show(new(50));
        dialog._HasPrice(true);
    }

    /// <summary>
    /// Covers the cases a slot can show: a count above one and a count of one, new and known, with
    /// a species and without. Dino1 must exist and have at least two bones, or the indexing throws.
    /// </summary>
    public static void DescribeSample(DialogHaul dialog)
    {
        var species = Shared.Gameplay.GetDino(eDinoID.Dino1)!;
        var haul = new CollectedDigItemsSet();
        haul.AddItem(species._Bones[0].Sprite, 2, first_time: true, Color.White, species: species._ID);
        haul.AddItem(species._Bones[1].Sprite, 1, first_time: false, Color.White, species: species._ID);
        haul.AddItem("eggs;spotted", 1, first_time: true, Color.White);
        haul.AddItem("trash;teapot", 2, first_time: false, Color.White);
        dialog.Describe(haul.Items, species);
    }

    /// <summary>
    /// The calls run from the inside out: AddOffer builds the whole window and returns the banner's
    /// view, into which the pickaxes are then put.
    /// </summary>
    static void BuildBuyTools(DialogDigSiteBuyTools dialog) =>
        AddPickaxes(AddOffer(dialog, "ID_DIG_TOOLS_TITLE", "ID_DIG_TOOLS_TEXT", "dig;sand_beach"));

    /// <summary>The frame with its words and choices. Returns the view at its head, for a picture of the tools.</summary>
    public static SceneObject AddOffer(DialogToolsOffer dialog, Words title, Words message, Sprite ground)
    {
        var body = dialog.AddFrame(title, height: 850, close: dialog.OnNoThanksButton, Hue.Green);
        (dialog._AdsSettings, dialog._SfxBuy) = (Economy.One<AdsSettingsSO>(), "sfx/ui/purchase");
        // The view is this method's result. The ground is its backdrop, and callers add their
        // tools in front of it.
        var view = body.AddCard("Banner", Cards.Width(), height: 290).Pin(Anchor.Top, 0, 6).AddScenery("View", ground);
        body.AddParagraph("Message", message).Across(284, 130, margin: 12);

        dialog._Price = body.AddPriceButton("ButtonBuy", "icons;gem", dialog.OnBuyButton, width: 240)
            .At(Anchor.Bottom, -176, 178).Priced(inGems: true);
        // The button to watch an ad and the two notes share this one place beside the price. They
        // overlap, so showing one means hiding the other two.
        var ads = body.Add("Ads").Sized(360, 120).At(Anchor.Bottom, 118, 178);
        dialog._WatchAdsRoot = ads.AddButton("ButtonWatchAd", Hue.Green, "ID_DIG_TOOLS_AD", dialog.OnWatchAdButton, width: 360)
            .WithIcon("icons;ad").Object;
        dialog._NoAdsRoot = AddAdNote(ads, "NoAds", "ID_DIG_TOOLS_NO_AD");
        dialog._WatchAdsBlokerRoot = AddAdNote(ads, "AdsUsedUp", "ID_DIG_TOOLS_ADS_USED");
        body.AddSmallButton("ButtonNoThanks", Hue.Blue, "ID_DIG_TOOLS_NO", dialog.OnNoThanksButton, width: 300)
            .At(Anchor.Bottom, 0, 56);
        return view;
    }

    static void AddPickaxes(SceneObject view)
    {
        view.AddRays(size: 620, period: 40);
        view.AddPicture("Stone", "dig;stone2_1").At(-215, -62);
        view.AddPicture("Stone", "dig;stone3_0").At(220, -70);
        // Fans out three pickaxes. For places -1, 0 and 1 they stand at x -108, 0 and 108, the
        // middle one 22 higher, turned by 44, 24 and 4 degrees.
        for (int place = -1; place <= 1; place++)
            view.AddIcon("Pickaxe", "dig;pickaxe", 190).At(108 * place, place == 0 ? 22 : 0).Turned(24 - 20 * place).Object
                .Add(new Sway { Degrees = 4, Period = 2.2f });
    }

    /// <summary>
    /// Makes a note that nearly fills the place of the ad button, with words that say why there is
    /// no ad to watch.
    /// </summary>
    static SceneObject AddAdNote(SceneObject ads, string name, Words words)
    {
        var note = ads.AddPicture(name, "ui;inset").Fill(12, 8, 12, 8).Object;
        note.AddParagraph("Label", words, Styles.Note).Fill(28, 12, 28, 12);
        return note;
    }
}
