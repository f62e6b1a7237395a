/*
 * Builds the reward screen's objects in code and stores them in the fields of a RewardReveal.
 * Build lays the backdrop, then the stage from RewardStageLook, the title, the tray and two
 * buttons, and last the picture that flies from the stage. The flying reward reads dialog._Stage,
 * so the stage has to be built before it. Build makes no slots itself: the tray gives the dialog
 * the Slot template and a root to put them under.
 */
namespace Kroxy.Content;

/// <summary>The looks of every <see cref="RewardReveal"/>: a party at night, a crate in rays, and a tray of slots.</summary>
public static class RewardRevealLook
{
    /// <summary>
    /// SlotPitch is a slot's width and also sets the tray's: 4 * 138 + 56 + 16 = 624 for four slots
    /// in a row.
    /// </summary>
    const float SlotPitch = 138, TrayMargins = 56;

    static readonly Template<ExpeditionReward> Slot = new("RewardSlot", root =>
    {
        root.Sized(SlotPitch, 130).AddPicture("Hollow", "ui;inset").Sized(134);
        var frame = root.AddSlot("Frame", null, size: 140);
        // Relies on AddSlot making a child called "Icon" that has an Image; without it this throws
        // a null reference. The picture has no sprite yet, so it starts disabled.
        var picture = frame.Find("Icon")!.Get<Image>()!.Sized(108);
        picture.Enabled = false;

        var count = root.AddPicture("Count", "ui;plate").Sized(104, 54).At(24, -44).Hidden();
        count.SliceScale = 0.77f;
        root.Add(new ExpeditionReward
        {
            _Frame = frame.Transform,
            _SlotBone = picture,
            _SlotCountRoot = count.Object,
            _SlotCount = count.Object.AddLabel("Value", Words.None, Styles.Outlined with { Size = 24 }).Fill(12, 8, 12, 10),
            _FxEpic = Glitter(root, "Epic", Palette.Gold),
            _FxDecoration = Glitter(root, "Decoration", Color.Rgb(0xffb3e1)),
            _Sound = Sounds.Source(root, "Sound", "sfx/digsite/bone_place"),
        });
    });

    /// <summary>Returns the screen, for whatever else belongs to the occasion.</summary>
    public static SceneObject Build(RewardReveal dialog, Words title)
    {
        var screen = dialog.Object;
        AddParty(screen);
        (dialog._CoinsNo, dialog._GemsNo, dialog._Gameplay) = (Shared.Coins, Shared.Gems, Shared.Gameplay);
        (dialog._BillsSprite, dialog._SfxCollectCoins) = (PrizesContent.GemsPicture, "sfx/currency/coin_big");

        dialog._Stage = RewardStageLook.AddTo(screen, out dialog._FullDinoMarker);
        screen.AddPageTitle(title);
        AddTray(dialog, screen.AddPanel("Tray", "ui;card_wood").Sized(4 * SlotPitch + TrayMargins + 16, 200));

        dialog._CurrentRewardBntOk = AddButton(screen, "ButtonOk", "ID_REWARD_TAKE", dialog.EvCurrentRewardBtnOkPressed);
        // Shares its place with ButtonOk, so only one of the two should be visible at a time; this
        // one starts hidden.
        dialog._GoHomeButton = AddButton(screen, "ButtonDone", "ID_REWARD_DONE", dialog.OnReturnToParkButton).Hidden();

        var flying = screen.AddIcon("Flying", null, 0);
        flying.Enabled = false;
        dialog._AnimReward = screen.Add(new ExpeditionSummaryReward
        {
            _MoveFrom = dialog._Stage._CurrentRewardImage.Transform, _CurrentRewardImg = flying, _Arc = 110,
        });
        return screen;
    }

    /// <summary>What lies behind a crate that is opened, in place of the screen.</summary>
    public static void AddParty(SceneObject screen)
    {
        screen.Add<Framed>();
        screen.AddGround("Night", Color.Rgb(0x3a2a8c));
        screen.Add("Party").Fill().Add(new Panorama { Sprite = "rooms;treasure" });
    }

    static void AddTray(RewardReveal dialog, SceneObject tray)
    {
        // The dialog's _DialogInOut must exist before Build is called. At runs first, so the slide
        // is set up on a tray that already stands in its place.
        dialog._DialogInOut!.Slides(tray.At(Anchor.Top, 0, -1010), 0, -160);
        dialog._SlotTemplate = Slot;
        dialog._SlotsRoot = tray.Add("Slots").At(0, 2)
            .Add(new ExpeditionLayoutGroupGrid { _Tray = tray.Transform, _TrayMargins = TrayMargins });
    }

    static Button AddButton(SceneObject screen, string name, Words words, Action pressed) =>
        screen.AddBigButton(name, Hue.Green, words, pressed, width: 420).At(Anchor.Bottom, 0, 92).OnEnter();

    static SceneObject Glitter(SceneObject slot, string name, Color color)
    {
        var glitter = slot.Add(name).Scaled(70).Hidden();
        // The scale of 70 turns the ring's 0.75 into 52.5 of the slot's own units.
        Effects.Stream(glitter, Particles.Sparkles with { Colors = [color, Color.White] }, rate: 5, ParticleShape.Ring(0.75f));
        return glitter;
    }
}
