/*
 * Builds the dialog in which a look is chosen. Build makes the drawer with its scrolling strip and
 * hands the dialog the Slot template, whose parts BuildSlot lays out. BuyPanel adds the sheet for
 * buying, which starts out of sight; its close button calls the panel, but its buy button calls
 * the dialog.
 */
namespace Kroxy.Content;

/// <summary>The drawer of looks at the foot of the screen, and the sheet on which one is bought.</summary>
static class LooksDialog
{
    const float DrawerHeight = 272;

    static readonly Template<DlgSelectTypeObjectSlot> Slot = new("LookSlot", BuildSlot);

    public static void Register()
    {
        Dialogs.Register<DialogSelectDecoration>(Build);
        // The sample makes do with a bare gate that has an id and a list of looks but is given no
        // model in the park.
        Dialogs.Sample<DialogSelectDecoration>(dialog =>
            dialog.Init(new() { _Id = "gate", _AllTypes = Economy.Named<ObjectSelectableTypeDataContainer>("gate") }));
    }

    static void Build(DialogSelectDecoration dialog)
    {
        dialog._IsModal = false;
        (dialog._CoinsNo, dialog._XPNo, dialog._Slot) = (Shared.Coins, Shared.XP, Slot);
        dialog._TutorialParkDecoration = Shared.Tutorials[KroxyTutorialSO.eTutorialID.RebuildPark];

        var drawer = dialog.Object.Add("Drawer").Sized(Screen.Width, DrawerHeight).Pin(Anchor.Bottom);
        // Odd places are mirrored, negative ones too, as -3 % 2 is -1 and not 0, so neighbouring
        // pictures meet at the same side.
        for (int i = -3; i <= 3; i++)   // in a broad window the drawer goes on to both sides
            drawer.AddPicture("Edge", "ui;backdrop_edge").At(Anchor.Top, i * Screen.Width, -8)
                .Transform.Scale = new(i % 2 == 0 ? 1 : -1, 1);
        // Three screen widths more on either side make seven in total, as many as the edge
        // pictures above.
        drawer.AddSheet("Sheet", Palette.Drawer).Fill(-3 * Screen.Width, 46, -3 * Screen.Width, 0).Solid();
        dialog._ScrollRect = drawer.AddScrollStrip("Looks", spacing: -8);
        dialog._ScrollRect.Object.Add(new BroadStrip { View = dialog._ScrollRect });
        dialog._ScrollRect.Items.Get<Layout>()!.Padding = new(12, 0);
        dialog._ScrollRect._DragBegan.Add(dialog.EvPointerDown);
        dialog._ExitButton = drawer.AddCloseButton(dialog.Close).At(Anchor.TopLeft, 66, 56).Object;
        // The drawer slides by its own height. The buying sheet hangs on the dialog, not on the
        // drawer, and does not slide along.
        dialog._DialogInOut!.Slides(drawer, 0, -DrawerHeight);
        dialog._Buy = BuyPanel(dialog, dialog.Object.Add("Buy").Fill());
    }

    static LookBuyPanel BuyPanel(DialogSelectDecoration dialog, SceneObject root)
    {
        var panel = root.Add(new LookBuyPanel { _SfxBuyDecorationPressed = "sfx/ui/dialog_show" });
        root.AddShade("Shade", Palette.Night.WithAlpha(0.5f));
        var paper = root.AddPaper("Paper", Hue.Green).Sized(Dialogs.Width, 780).At(0, 60);
        panel._InOut = root.AddInOut().Fades().Pops(paper).StartsOut();
        panel._BuyName = paper.AddTitle(Words.None, Hue.Green, besideClose: true);
        panel._BuyExitButton = paper.AddCornerClose(panel.Close).Named("ButtonCancel").Object;

        var body = paper.AddBody();
        panel._BuyImage = body.AddEmblem(null, height: 400, "park").Fill(60, 24, 60, 34);
        var buy = body.AddBigButton("ButtonBuy", Hue.Green, "ID_LOOK_BUY", dialog.EvButtonBuyPressed).At(Anchor.Bottom, 0, 68);
        panel._RootButtonBuy = buy.Object;
        panel._Price = body.AddPrice("Price").At(Anchor.Bottom, 0, 172).Dims(buy);
        return panel;
    }

    static void BuildSlot(SceneObject root)
    {
        var slot = root.Sized(232, 264).Add(new DlgSelectTypeObjectSlot { _Silhouette = Palette.Ink.WithAlpha(0.85f) });
        slot._Card = root.Add<Group>();
        var card = root.AddPictureButton("Card", "ui;row_light", slot.EvBtnSelectPressed).Fill().Inside;
        // The sheets for selected and locked cover the same area, and their marks are added as
        // children, so that switching a sheet switches its marks too.
        slot._RootSelected = card.AddPicture("Selected", "ui;row_light").Fill().Tinted(Color.Rgb(0xffe27a)).Object;
        slot._RootLocked = card.AddPicture("Locked", "ui;row_dark").Fill().Object;
        // Starts without a picture; the size of 0 gives way to the one from Fill.
        slot._Miniature = card.AddIcon("Miniature", null, 0).Fill(28, 24, 28, 108);
        slot._Name = card.AddLabel("Name", Words.None, Styles.Body with { Size = 24 }).Across(156, 32, margin: 20);

        slot._RootSelected.AddIcon("Tick", "ui;tick", 56).At(Anchor.Bottom, 0, 48);
        slot._RootLocked.AddIcon("Lock", "ui;lock", 50).At(Anchor.Bottom, -62, 50);
        slot._RootLocked.AddIcon("XP", "icons;xp", 44).At(Anchor.Bottom, -4, 49);
        slot._UnlockXP = slot._RootLocked.AddLabel("Value", Words.None, align: TextAlign.Left)
            .At(Anchor.Bottom, 56, 49).Sized(64, 44);
        slot._RootSelect = card.AddLabel("Select", "ID_LOOK_CHOOSE", Styles.Body with { Size = 26, Color = Palette.Link })
            .Across(194, 42, margin: 20).Object;
        // Shares its row with Select, so the two labels would overlap if both were shown.
        slot._RootBuy = card.AddLabel("Buy", Words.None, Styles.Body with { Size = 26 }).Across(194, 42, margin: 16).Object;
        slot._PriceText = slot._RootBuy.Get<Text>()!;
    }
}
