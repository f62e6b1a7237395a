/*
 * Connects presses in the park and the bestiary to what they open. OnCreated subscribes to the
 * events, and each handler either opens a route, with a callback that hands the dialog its
 * subject, or has KroxyParkFader go to another place.
 */
namespace Kroxy.Dinos;

/// <summary>The dialogs of cages and those who live in them, and the events that open them.</summary>
public sealed class DinosRoutes : Component
{
    public static readonly Route CageStats = new("DialogCageStats");
    public static readonly Route DinoCard = new("DialogDinoCard");
    public static readonly Route GoldTotems = new("DialogGoldTotems");
    public static readonly Route SpeedUpDino = new("DialogSpeedUpDino");
    public static readonly Route SpeedUpSaurvale = new("DialogSpeedUpSaurvale");
    public static readonly Route PerkInfo = new("DialogInfo");

    protected override void OnCreated()
    {
        KroxyParkCageDino.EventInjuredPressed.Listen(this, dino =>
            SpeedUpSaurvale.Open<DialogSpeedUpSaurvale>(it => it.InitDialog(dino)));
        // The luggage is null unless the house has news, so TotemNews travels only when there is
        // some.
        KroxyParkCellObject_DinoBestiary.EventPressed.Listen(this, house =>
            KroxyParkFader.GoTo(Place.DinoBestiary, luggage: house is { HasNews: true } ? new TotemNews() : null));
        KroxyDinoBestiaryPage.EventButtonBackPressed.Listen(this, () => KroxyParkFader.GoTo(Place.Park));
        DinoBestiaryPage_TotemSlot.EventPressed.Listen(this, slot => PerkInfo.Open<DialogInfo>(it => it.Init(slot._Perk)));
        KroxyParkCell_Cage.EventInfoBoardPressed.Listen(this, cage =>
            CageStats.Open<DialogCageStats>(it => it.InitDialog(cage)));
        KroxyParkCellObject_CageTotems.EventPressed.Listen(this, stand =>
            GoldTotems.Open<DialogGoldTotems>(it => it.InitDialog(stand)));
        // The dialog gets a level one lower than the card's: a card of level 3 passes 2.
        DinoBestiaryCard.EventPressed.Listen(this, card =>
            DinoCard.Open<DialogDinoCard>(it => it.InitDialog(card.DinoData, card.Level - 1, card.IsSecret)));
    }
}
