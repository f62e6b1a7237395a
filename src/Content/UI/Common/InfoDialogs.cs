/*
 * Registers two builds of DialogInfo: a default one with an OK button, and one under the piggy
 * bank's route with a shop button. Both call Build, which makes the shared frame, the park scene,
 * the empty message and the MAX badge, runs Describe to hand over text IDs and sprites, and
 * returns a button row for the caller to fill. The subject itself arrives later through
 * InitDialog, as the samples show.
 */
namespace Kroxy.Content;

/// <summary>The box that explains a find, a boost, a perk or a locked place; the piggy bank's also leads to the shop.</summary>
static class InfoDialogs
{
    public static void Register()
    {
        Dialogs.Register<DialogInfo>(dialog => Build(dialog).AddButton("ButtonOK", Hue.Green, "ID_OK", dialog.Close).OnEnter());
        Dialogs.Register<DialogInfo>(BuildPiggyBank, RouteTo.InfoPiggyBank.Dialog);
        Dialogs.Sample<DialogInfo>(info => info.InitDialog(PowerUpSO.eType.Income));
        // This sample carries the same route name as BuildPiggyBank; without the name it would
        // belong to the default build. It asks for showMax so that the badge can be seen too.
        Dialogs.Sample<DialogInfo>(info => info.InitDialog(Economy.Named<TrashSO>("piggy"), "", showMax: true),
            RouteTo.InfoPiggyBank.Dialog);
    }

    static void BuildPiggyBank(DialogInfo dialog) => Build(dialog)
        .AddButton("ButtonShop", Hue.Orange, "ID_INFO_TO_SHOP", dialog.OnButtonGoToShopPressed, width: 440)
        .WithIcon("icons;shop").OnEnter();

    /// <summary>Returns the row for the buttons.</summary>
    static SceneObject Build(DialogInfo dialog)
    {
        var body = dialog.AddFrame(Words.None, height: 790, close: dialog.Close, Hue.Blue);
        // AddFrame gets no words, so its title label starts empty and becomes the place for the
        // subject's name. It is read only after AddFrame has run.
        dialog._Name = dialog.Title;
        var park = body.AddDiorama("park");
        // The picture is null until the dialog sets one through _Sprite. It stands at 0, between
        // the dinosaurs at -190 and 185.
        dialog._Sprite = park.AddThing("Subject", null, x: 0, size: 176);
        park.AddDino(eDinoID.Dino24, level: 2, x: -190, height: 110);
        park.AddDino(eDinoID.Dino10, level: 2, x: 185, height: 130);
        dialog._Destription = body.AddMessage(Words.None, top: Dialogs.EmblemRoom);
        dialog._Max = body.AddPicture("Max", "ui;burst_max").At(Anchor.Top, 140, -76).Turned(-12).Object;
        dialog._Max.AddLabel("Label", "ID_INFO_MAX", Styles.Outlined with { Size = 26 }).Fill(20);
        Describe(dialog);
        return body.AddButtonRow();
    }

    static void Describe(DialogInfo info)
    {
        (info._LIDUpgradeItemName, info._LIDUpgradeItemDescription) = ("ID_INFO_FIND", "ID_INFO_FIND_TEXT");
        (info._LIDDungeonName, info._LIDDungeonDescription) = ("ID_INFO_PLACE_LOCKED", "ID_INFO_PLACE_LOCKED_TEXT");
        (info._LIDLockedLocationName, info._LIDLockedLocationDescription) = ("ID_INFO_AREA_LOCKED", "ID_INFO_AREA_LOCKED_TEXT");
        (info._LIDPowerUPIncomeName, info._LIDPowerUPIncomeDescription) = ("ID_INFO_INCOME", "ID_INFO_INCOME_TEXT");
        (info._LIDDigCostName, info._LIDDigCostDescription) = ("ID_INFO_DIG_COST", "ID_INFO_DIG_COST_TEXT");
        (info._LIDUpgradeCostName, info._LIDUpgradeCostDescription) = ("ID_INFO_UPGRADE_COST", "ID_INFO_UPGRADE_COST_TEXT");
        // A perk has a single ID here, not a pair of name and description like the subjects above.
        info._LIDPerkInfo = "ID_INFO_PERK";
        (info._SpriteDungeonLocked, info._SpriteLocketLocation) = ("map;mine", "icons;map");
        (info._SpritePowerUpIncome, info._SpritePowerUpDigCost) = ("icons;coins", "icons;pickaxe");
        info._SpritePowerUpUpgradeCost = "icons;upgrade";
    }
}
