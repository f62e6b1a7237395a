/*
 * On creation this component listens to the events of the street's objects and answers each with a
 * dialog. Most answers open a route and pass the tapped object to the new dialog's init call. Two
 * need a choice first: EvNoRoom looks at the bank's level, and EvDecorationPressed at whether its
 * drawer is already on screen.
 */
namespace Kroxy.Street;

/// <summary>The dialogs of the gate, the booths, the bank and what grows by the way, and the events that open them.</summary>
public sealed class StreetRoutes : Component
{
    public static readonly Route TicketBooth = new("DialogTicketBooth");
    public static readonly Route DinoBank = new("DialogDinoBank");
    /// <summary>
    /// A copy made by "with", so DinoBank itself still opens without waiting for another dialog to
    /// hide.
    /// </summary>
    public static readonly Route DinoBankAfterMentor = DinoBank with { AfterNextHide = true };
    public static readonly Route UpgradeObject = new("DialogUpgradeObject");
    public static readonly Route SelectDecoration = new("DialogSelectDecoration");
    public static readonly Route DailyGift = new("DialogDailyGift");

    protected override void OnCreated()
    {
        KroxyParkCellObject_TicketBooth.EventBoothPressed.Listen(this, _ => TicketBooth.Open());
        KroxyParkCellObject_Bank.EventButtonPressed.Listen(this, bank =>
            DinoBank.Open<DialogDinoBank>(it => it.InitDialog(bank)));
        CurrencyVariable.EventNoRoom.Listen(this, EvNoRoom);
        ObjectUpgradableTypeIncome.EventObjectIncomePressed.Listen(this, booth =>
            UpgradeObject.Open<DialogUpgradeObject>(it => it.InitDialog(booth)));
        ObjectSelectableType.EventObjectPressed.Listen(this, EvDecorationPressed);
        KroxyParkManager.EventDailyGift.Listen(this, _ => DailyGift.Open<DialogDailyGift>(it => it.InitDialog()));
    }

    static void EvNoRoom()
    {
        // Levels count from 0: with 5 upgrades, level 3 can still grow (4 < 5), but level 4
        // cannot, and then the mentor speaks alone.
        bool canGrow = SaveGame.File._BankLevel + 1 < SaveGame.singleton._Values._DinoBank.NumUpgrades;
        DialogManager.ShowMentor(canGrow ? "ID_MENTOR_BANK_NO_ROOM" : "ID_MENTOR_BANK_NO_ROOM_LAST");
        if (canGrow) DinoBankAfterMentor.Open<DialogDinoBank>(it => it.InitDialog(null));
    }

    static void EvDecorationPressed(ObjectSelectableType decoration)
    {
        var drawer = DialogManager.singleton[SelectDecoration.Dialog] as DialogSelectDecoration;
        // A drawer in view takes the new decoration in place. One that is missing or already
        // hiding is opened anew.
        if (drawer is { IsHiding: false }) drawer.Init(decoration);
        else SelectDecoration.Open<DialogSelectDecoration>(it => it.Init(decoration));
    }
}
