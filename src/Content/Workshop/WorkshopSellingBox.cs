/*
 * Assembles the chest in the workshop that buys bones, and lays out the dialog that makes the
 * offer. Register hands BuildDialog to Dialogs, with a sample opened at 230; Build puts the chest
 * under the given root and returns it with its fields filled. Both only place parts and wire taps,
 * and what a tap does is left to the handlers of the chest and of the dialog.
 */
namespace Kroxy.Content;

/// <summary>The hungry chest that buys spare bones, its price tag, and the dialog with its offer.</summary>
static class WorkshopSellingBox
{
    /// <summary>
    /// The states share their names with the clips that Build adds, so rename them together.
    /// </summary>
    static readonly AnimatorController Mouth =
        new AnimatorController().State("Shut").State("Open").Switch("Shut", "Open", "Open");

    public static void Register()
    {
        Dialogs.Register<DialogSellBones>(BuildDialog);
        Dialogs.Sample<DialogSellBones>(offer => offer.InitDialog(230));
    }

    public static KroxyReconstructionSellingBones Build(SceneObject root)
    {
        var box = root.Add(new KroxyReconstructionSellingBones
        {
            _Prices = new()
            {
                _Gameplay = Shared.Gameplay, _MultidigLocal = Economy.Named<LocationSO>("portal"), _IslandFee = MultidigContent.Fee,
            },
            _Range = 150,
            _CalculatingTime = 0.9f,
            _LIDCalculating = "ID_SELL_COUNTING",
            _SfxCalculating = Sounds.Source(root, "Counting", "sfx/ui/count_loop"),
            _SfxAddBoneToSell = "sfx/digsite/box_close",
            _SfxUnsold = "sfx/digsite/bone_return", _SfxPopUpValue = "sfx/ui/count_end",
        });
        // The other sounds are plain paths; this one is a source, so it can loop for as long as
        // the count runs.
        box._SfxCalculating.Loop = true;
        box._InOutPlate = Tag(root, "Counting", width: 280, out box._PlateText);
        box._InOutSellValue = Tag(root, "Offer", width: 220, out box._TextSellValue);

        var stand = root.AddPoint("Box", 634, 1046);
        // The clips stretch only this body, so the mouth and the tap area, which hang on the
        // stand, keep their place and size.
        var body = stand.Add("Body");
        var picture = body.Shows("workshop;sell-shut");
        box._BoneDestPosition = stand.Add("Mouth").At(0, 112).Transform;
        box._Button = stand.Add("Reach").At(0, 84).Sized(210, 170).AddTapArea("ButtonSell", box.OnButtonSellPressed);
        // Binds to the button at once, so _Button must be set before this line.
        box._InOutSellValue.Object.AddTapArea("ButtonOffer", box._Button.Press);
        var clips = stand.Add<ClipPlayer>()
            .Add(new Clip("Shut").Frames(picture, (0, "workshop;sell-shut")).Stretch(body, (0, 1.08f, 0.88f), (0.2f, 1, 1)))
            .Add(new Clip("Open").Frames(picture, (0, "workshop;sell-open")).Stretch(body, (0, 0.92f, 1.1f), (0.2f, 1, 1)));
        box._Animator = stand.Add(new Animator { Controller = Mouth, Player = clips });
        return box;
    }

    static ObjectInOutGroup Tag(SceneObject root, string name, float width, out Text words)
    {
        var tag = root.AddPicture(name, "workshop;sell-tag").Wide(width).Object;
        // Pins the right edge at 546, so a tag grows to the left: 280 wide starts at 266, 220 wide
        // at 326. Both tags share this spot and would overlap if shown together.
        tag.Transform.Pivot = Anchor.Right;
        tag.At(Anchor.TopLeft, 546, -982);
        words = tag.AddLabel("Label", Words.None).Fill(16, 8, 48, 14);
        return Hints.Popping(tag).StartsOut();
    }

    static void BuildDialog(DialogSellBones dialog)
    {
        (dialog._CoinsNo, dialog._SfxSold) = (Shared.Coins, "sfx/currency/coin_big");
        var body = dialog.AddFrame("ID_SELL_TITLE", height: 830, dialog.OnButtonCancelPressed, Hue.Purple);
        var hall = body.AddDiorama("hall");
        hall.AddThing("Chest", "workshop;sell-open", x: 50, size: 190);
        hall.AddPerson("professor", x: -130, "talk", scale: 0.74f);

        var offer = dialog._SellRoot = body.Add("Offer").Fill();
        offer.AddParagraph("Message", "ID_SELL_OFFER").Across(Dialogs.EmblemRoom + 12, 110, margin: 12);
        offer.AddAmount("Value", "icons;coin", out dialog._BonesValue, size: 56).At(Anchor.Top, 0, -450);
        var buttons = offer.AddButtonRow();
        buttons.AddButton("ButtonKeep", Hue.Blue, "ID_SELL_KEEP", dialog.OnButtonCancelPressed);
        buttons.AddButton("ButtonSell", Hue.Green, "ID_SELL_SELL", dialog.OnButtonSellPressed);

        // Fills the same body as the offer, so only one of the two roots should be visible at a
        // time.
        var info = dialog._InfoRoot = body.Add("Info").Fill();
        info.AddMessage("ID_SELL_HOW", top: Dialogs.EmblemRoom);
        info.AddButtonRow().AddButton("ButtonOK", Hue.Green, "ID_OK", dialog.OnButtonCancelPressed).OnEnter();
    }
}
