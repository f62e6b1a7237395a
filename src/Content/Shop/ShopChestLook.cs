/*
 * Builds the chest dialog and the reveal that shows what was inside. Build stacks three kinds of
 * chest in one place and gives the dialog a root for each, so that it can pick the one to show.
 * They share a single opening clip, which collects the squash, the sound, the lids and the final
 * fade before it goes to the player in _Opening. A tap anywhere, the button and the device's back
 * button all lead to OnDragonChestPressed.
 */
namespace Kroxy.Content;

/// <summary>Bought bones arrive in a chest that rattles in turning rays until it is tapped.</summary>
static class ShopChestLook
{
    public static void Register()
    {
        Dialogs.Register<DialogIAPShopDragonChest>(Build);
        // Both samples use the last of the dragon offers.
        Dialogs.Sample<DialogIAPShopDragonChest>(chest => chest.InitDialog(ShopContent.Dragons._SpecialOffers[^1]));
        Dialogs.Register<DialogIAPShopSpecialOffertReward>(reveal =>
        {
            RewardRevealLook.Build(reveal, "ID_CHEST_TITLE");
            reveal._Chests = ["offers;chest_crate_open", "offers;chest_cave_open", "offers;chest_jade_open"];
        });
        Dialogs.Sample<DialogIAPShopSpecialOffertReward>(reveal => reveal.InitDialog(ShopContent.Dragons._SpecialOffers[^1]));
    }

    static void Build(DialogIAPShopDragonChest dialog)
    {
        var stage = dialog.Object.Add("Stage").Fill();
        stage.Add(new DialogFrame { _Dialog = dialog, _Group = stage.Add<Group>() });
        var shown = stage.Add("Shown").Fill();
        RewardRevealLook.AddParty(shown);
        shown.AddRays(size: 900, period: 24, Palette.Gold.WithAlpha(0.8f), unscaledTime: true).At(0, 20);
        shown.AddPageTitle("ID_CHEST_TITLE");
        shown.AddTapArea("Anywhere", dialog.OnDragonChestPressed);

        // The dialog's entrance grows this outer object while the opening clip stretches the inner
        // one, so the two scalings do not overwrite each other.
        var chests = shown.Add("Chests").At(0, 20);
        dialog._DialogInOut!.Grows(chests);
        var rattling = chests.Add("Rattling");
        // The chest is squashed at 0.14 seconds, springs up by 0.3 and is at rest by 0.45. The
        // sound falls at 0.2, the moment at which AddChest swaps the lids.
        var opening = new Clip("Open").Stretch(rattling, (0, 1, 1), (0.14f, 1.14f, 0.84f), (0.3f, 0.94f, 1.14f), (0.45f, 1, 1))
            .At(0.2f, () => KroxySfxManager.PlayOnceSfx("sfx/ui/unlock"));
        dialog._WawelRoot = AddChest(rattling, "cave", opening);
        dialog._ChineseRoot = AddChest(rattling, "jade", opening);
        dialog._CrateRoot = AddChest(rattling, "crate", opening);
        // Everything under Shown stays opaque until 0.7 seconds and is gone at 0.95. The player
        // sits on the stage above it, outside the fade.
        opening.Fade(shown.Add<Group>(), (0, 1), (0.7f, 1), (0.95f, 0));
        dialog._Opening = stage.Add(new ClipPlayer { UnscaledTime = true });
        dialog._Opening.Add(opening);

        shown.AddBigButton("ButtonOpen", Hue.Green, "ID_CHEST_OPEN", dialog.OnDragonChestPressed, width: 420)
            .At(Anchor.Bottom, 0, 250).OnEnter();
        dialog._OnDeviceButtonBack.Add(dialog.OnDragonChestPressed);
    }

    /// <summary>
    /// Adds its own lid track to the shared clip: for "cave" the picture is offers;chest_cave until
    /// 0.2 seconds, then offers;chest_cave_open.
    /// </summary>
    static SceneObject AddChest(SceneObject parent, string kind, Clip opening)
    {
        var chest = parent.AddIcon(kind, $"offers;chest_{kind}", 480);
        chest.Object.Add(new Sway { Degrees = 2.5f, Period = 0.7f, UnscaledTime = true });
        opening.Frames(lid => chest.Sprite = lid, (0, $"offers;chest_{kind}"), (0.2f, $"offers;chest_{kind}_open"));
        return chest.Object;
    }
}
