[assembly: ChangingLabel("DialogUpgradeObject/Window/Title", "ID_FOOD_(POPCORN|ICECREAM|BURGER)")]
[assembly: ChangingLabel("Level/Label", "ID_DINO_CARD_LEVEL", "10")]
[assembly: ChangingLabel("(LookSlot/.*/Name|Buy/Paper/Title)", "ID_LOOK_(?!CHOOSE|BUY).*")]
[assembly: ChangingLabel("DialogDailyGift/.*/Day", "ID_GIFT_DAY", "5")]

namespace Kroxy.Tests.Street;

/// <summary>The base of tests that tap their way along the street.</summary>
public abstract class StreetTest : ParkTest
{
    protected static KroxyParkCell_Entrance Entrance => (KroxyParkCell_Entrance)Park.GetCell(0)!;

    /// <summary>A park with one cage and room in its bank.</summary>
    protected static SamplePark Sample(int xp = 22, int coins = 10_000, int gems = 20)
    {
        var sample = new SamplePark(xp, coins, gems) { Save = { _BankLevel = 3 } };
        sample.Cage(eDinoID.Dino5, 1, 3);
        return sample;
    }

    protected void GoTo(KroxyParkCell cell)
    {
        Eye.MoveToParkCellNow(cell.ParkPosition);
        Host.Run(0.6f);
    }

    /// <summary>Taps a thing in the world above its foot, where nobody walks in front of it.</summary>
    protected void TapAbove(Component thing, float height) =>
        Host.Tap(Camera.Main!.WorldToScreen(thing.Transform.Position + new Vector2(0, height)));

    protected void UntilFree() => Until(() => DialogManager.singleton.NumOpenedDialogs == 0 && KroxyGameInput.IsActive, 5);
}
