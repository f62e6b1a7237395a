/*
 * Gives shop tests their common steps: build a small save, open the shop from the gem counter,
 * bring a card into view and tap it, confirm the payment and wait until the purchase has gone
 * through. The usual order is OpenShop, Choose, Pay, UntilSettled, and the helpers wait for the
 * dialogs they need.
 */
namespace Kroxy.Tests.Shop;

/// <summary>The base of tests that go shopping in a small park.</summary>
public abstract class ShopTest : GameTest
{
    protected static DialogIAPShop Counter => (DialogIAPShop)DialogManager.singleton[nameof(DialogIAPShop)]!;

    protected static SamplePark Small(int xp = 0, int coins = 100, int gems = 20)
    {
        var park = new SamplePark(xp, coins, gems);
        park.Cage(eDinoID.Dino5, 1);
        return park;
    }

    protected void OpenShop()
    {
        // A tap while input is off or another dialog is open would not reach the gem counter, so
        // both are waited for.
        Until(() => KroxyGameInput.IsActive && DialogManager.singleton.NumOpenedDialogs == 0);
        Tap("TopPanel/Gems");
        UntilDialog(nameof(DialogIAPShop));
    }

    /// <summary>Scrolls to a card's button and taps it.</summary>
    protected void Choose(string button)
    {
        var list = Counter._Scroll;
        // The present offset plus the button's distance from the middle of the screen: at offset
        // 0, with the middle at 500 and the button at 200, the list goes to 300. The clamp keeps
        // the first and last cards from scrolling past the ends, and the step lets the new offset
        // take effect before the tap.
        float offset = list.Offset.Y + Screen.Center.Y - Screen.PointOf(Find($"DialogIAPShop/{button}")).Y;
        list.Offset = new(0, Math.Clamp(offset, 0, list.Range.Y));
        Host.Step();
        Tap($"DialogIAPShop/{button}");
    }

    protected void Pay()
    {
        UntilDialog(nameof(DialogPayment));
        Tap("DialogPayment/ButtonBuy");
    }

    protected void UntilSettled()
    {
        // Counter is read only while the shop is showing, since a purchase may have closed it.
        Until(() => KroxyGameInput.IsActive && !(DialogIAPShop.IsShowing && Counter.ProccessingVisible));
        Host.Run(4);
        // The shown counter and the saved number must both have caught up with the real value, or
        // gems were lost or counted twice on the way.
        Assert.Equal(Shared.Gems.RealValue, Shared.Gems.CounterValue);
        Assert.Equal(Shared.Gems.RealValue, Stored._BillsNo);
    }
}
