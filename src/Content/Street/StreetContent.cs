/*
 * Brings the street into the game: Register calls the registration of its decorations, cells and
 * dialogs, AddToPark gives the park its errands, and Furnish prepares a sample save with a street
 * already in use.
 */
namespace Kroxy.Content;

/// <summary>The gate, the booths, the bank and what grows by the way.</summary>
public sealed class StreetContent : RoomContent
{
    public override Component Routes => new StreetRoutes();

    public override void Register()
    {
        Decorations.Register();
        FoodBoothCells.Register();
        StreetEmptyPlot.Register();
        UpgradeDialogs.Register();
        LooksDialog.Register();
        DailyGiftDialog.Register();
    }

    public override void AddToPark(KroxyParkManager park) => park.Object.Add(new StreetErrands { _Park = park });

    public override void Furnish(SamplePark sample)
    {
        // A sample without experience stays untouched; the incomes below are multiplied by that
        // number and would all be zero.
        if (sample.Save._XPNum == 0) return;
        var earlier = TimeManager.Now.AddMinutes(-25);
        sample.Save._TicketBoothClickTime = DateText.Invariant(earlier);
        sample.Save.SetpgradableTypeLevel("popcorn", 2);
        sample.Save.SetUpgradableTypeExitDate("popcorn", UtilTime.SaveTime(earlier));
        // Index pairs each number with its position, so the first is today's and the last is six
        // days old. With an _XPNum of 3, today gets 2 * 50 * 3 = 300 and yesterday 750; the zero
        // leaves one day without income.
        foreach (var (daysAgo, tills) in new[] { 2, 5, 3, 0, 4, 6, 3 }.Index())
            sample.Save._IncomeStats.Set($"{sample.Save.IncomeDay() - daysAgo}", tills * 50 * sample.Save._XPNum);
        Decorate("entrance (1)", "entrance_signpost");
        Decorate("booth_popcorn2", "booth_flowerbed");
        Decorate("booth_popcorn3", "booth_lamp");

        // Unlocks a look and then selects it. The selection is stored as the look's _DialogIndex,
        // not its id, so the look has to be fetched first.
        void Decorate(string id, string lookId)
        {
            var look = Economy.Named<ObjectSelectableTypeData>(lookId);
            sample.Save.SetSelectableTypeUnlocked(id, lookId, true);
            sample.Save.SetSelectableTypeIndex(id, look._DialogIndex);
        }
    }
}
