/*
 * Builds the garage dialog and the card for one vehicle. Build makes only an empty column and
 * passes the Card template to the dialog, which has its own InitDialog. BuildCard gives a slot two
 * faces on the same area, unlocked and locked, and stores both roots in the slot. Taps go to the
 * slot's SelectVehicle and BuyVehicle.
 */
namespace Kroxy.Content;

/// <summary>A card for each vehicle, which stands on the road in a window of its own.</summary>
static class HangarLook
{
    /// <summary>
    /// The text runs from 262 to 574, and the choice marker is placed from TextLeft too, so it
    /// moves along with the text.
    /// </summary>
    const float CardHeight = 238, TextLeft = 262, TextWidth = 312;

    static readonly Template<DialogHangar_VehicleSlot> Card = new("Vehicle", BuildCard);

    public static void Register()
    {
        Dialogs.Register<DialogHangar>(Build);
        Dialogs.Sample<DialogHangar>(hangar => hangar.InitDialog());
    }

    static void Build(DialogHangar dialog)
    {
        var body = dialog.AddFrame("ID_HANGAR_TITLE", height: 1076, dialog.OnButtonClosePressed, Hue.Green);
        dialog._ButtonsRoot = body.AddColumn("Vehicles", Cards.Spacing).Pin(Anchor.Top, 0, 8);
        // The frame makes this button, so the search must come after AddFrame and depends on that
        // name.
        dialog._ExitButton = dialog.Object.Find("ButtonClose")!;
        (dialog._ButtonTemplate, dialog._Gameplay) = (Card, Shared.Gameplay);
        dialog._TutorialIntro = Shared.Tutorials[KroxyTutorialSO.eTutorialID.Intro];
    }

    static void BuildCard(SceneObject root)
    {
        var slot = root.Sized(Cards.Width(), CardHeight).Add(new DialogHangar_VehicleSlot
        {
            _XPNo = Shared.XP, _SfxBuy = "sfx/ui/purchase",
            _UnlockedBkgColor = Color.White, _SelectedBkgColor = Palette.Ready, _LockedBkgColor = Color.Rgb(0xecdcb6),
        });
        slot._Bkg = root.AddPicture("Paper", "ui;row_light").Fill();
        slot._Name = root.AddLabel("Name", Words.None, Styles.Body, TextAlign.Left).Box(TextLeft, 22, TextWidth, 42);
        slot._Description = root.AddParagraph("Text", Words.None, Styles.Note, TextAlign.Left).Box(TextLeft, 62, TextWidth, 68);
        slot._Description.VerticalAlign = VerticalAlign.Top;
        // Added before the two faces, so the buy button and the lock come after it among the
        // card's children.
        slot._SelectButton = root.AddTapArea("ButtonSelect", slot.SelectVehicle);
        Unlocked(slot, slot._UnlockedRoot = root.Add("Unlocked").Fill());
        Locked(slot, slot._LockedRoot = root.Add("Locked").Fill());
    }

    static void Unlocked(DialogHangar_VehicleSlot slot, SceneObject card)
    {
        var window = card.Add("Window").Box(0, 0, 270, CardHeight);
        var view = window.AddScenery("View");
        view.AddSheet("Sky", Palette.Sky);
        view.AddPicture("Jungle", "backdrop;jungle-mid").At(Anchor.Bottom, 0, 76).Scaled(0.45f);
        view.AddPicture("Road", "path;paving").At(Anchor.Bottom, 0, -14).Scaled(0.45f);
        // The icon starts with no picture and no size; Fill sizes it by its margins, and the
        // picture comes through the slot's field.
        slot._VehicleImage = view.AddIcon("Car", null, 0).Fill(10, 14, 10, 12);

        slot._ItemsNumRoot = window.AddPlate("Charges", "icons;dynamite", out slot._ItemsNum, width: 130)
            .At(Anchor.TopLeft, 72, -36);
        // Dynamite is only the plate's first picture; this reference lets the slot put another
        // ability's icon there.
        slot._AbilityImage = slot._ItemsNumRoot.Find("Icon")!.Get<Image>()!;
        // The tick is a child of the empty ring: hiding the ring hides both, while the tick can be
        // switched alone.
        slot._SelectedMarkerRoot = card.AddPicture("Choice", "ui;radio_off").At(Anchor.BottomLeft, TextLeft + 34, 62).Object;
        slot._SelectedMarker = slot._SelectedMarkerRoot.AddPicture("Chosen", "ui;tick").At(3, 5).Object;

        slot._BuyButton = card.AddSmallButton("ButtonBuy", Hue.Yellow, Words.None, slot.BuyVehicle, width: 256)
            .At(Anchor.BottomRight, -144, 60).WithIcon("icons;coin");
        slot._Price = slot._BuyButton.Priced();
        // The pulse waits disabled until something turns it on.
        slot._TutorialAnimPulse = slot._BuyButton.Object.Add(new Pulse { Amount = 0.06f, Period = 0.9f, Enabled = false });
    }

    static void Locked(DialogHangar_VehicleSlot slot, SceneObject card)
    {
        // The locked face has its own image, apart from the one in the window, so a slot's picture
        // must be set on both. Its middle is at 32 + 206 / 2 = 135, where the lock hangs as well.
        slot._VehicleImageLocked = card.AddIcon("Car", null, 0).Box(32, 36, 206, 168);
        slot._VehicleImageLocked.Object.AsSilhouette();
        // A tap here only rattles the lock; it neither selects nor buys.
        card.AddTapArea("ButtonLocked", card.AddPicture("Lock", "ui;lock").At(Anchor.Left, 135, -20).Object.Rattles(9).Play);
        card.AddPlate("Needs", "icons;xp", out slot._UnlockLevelText, width: 160).At(Anchor.BottomRight, -104, 62);
    }
}
