/*
 * Announces purchases while other dialogs are open and checks whether the request to rate follows
 * once they are closed. The answer depends on the offer, on the game being in a store and on an
 * earlier rating.
 */
namespace Kroxy.Tests.LiveEvents;

/// <summary>The player is asked after the makers' gift, when the screen is free, and never again once they have gone.</summary>
public sealed class ReviewPromptTests : ParkTest
{
    bool IsAskedAfterBuying(string offer)
    {
        RouteTo.Settings.Open();
        RouteTo.ChangeLanguage.Open();
        Host.Run(1);
        QelInAppGameSpecific.EventSpecialOfferPurchased.FastInvoke(new() { _ID = offer });
        for (int open = 2; open > 0; open--)
        {
            // A request that came too early would raise the number of open dialogs and fail here,
            // before the last one is closed.
            Assert.Equal(open, DialogManager.singleton.NumOpenedDialogs);
            Host.Press(Key.Escape);
            Host.Run(1);
        }
        return DialogManager.singleton.IsDialogVisible("DialogRateUs");
    }

    [WorldFact]
    public void It_does_not_come_behind_the_curtain()
    {
        BeInStore();
        EnterPark(new SamplePark(xp: 3, coins: 0, gems: 0));
        var settings = DialogManager.singleton.ShowDialog<DialogSettings>()!;
        UntilDialog<DialogSettings>();
        QelInAppGameSpecific.EventSpecialOfferPurchased.FastInvoke(new() { _ID = "starter_crate" });
        settings.HideDialog();
        // The trip starts right after the dialog is told to hide, with no step between, so the
        // screen becomes free just as the curtain falls.
        Travel(Place.Puzzle);
        Assert.False(DialogManager.singleton.IsDialogVisible("DialogRateUs"));
    }

    [WorldFact]
    public void It_comes_after_the_last_dialog_of_a_game_in_a_store_until_the_player_has_rated()
    {
        EnterPark(new SamplePark(xp: 3, coins: 0, gems: 0));
        Assert.False(IsAskedAfterBuying("starter_crate"));   // where would they rate it?
        BeInStore();
        Assert.False(IsAskedAfterBuying("gem_rain"));
        Assert.True(IsAskedAfterBuying("starter_crate"));
        Host.Press(Key.Escape);
        Host.Run(1);

        Assert.True(IsAskedAfterBuying("starter_crate"));
        Tap("ButtonRate");
        Host.Run(1);
        Assert.False(StoreReview.IsAvailable);
        // The store is made available again, so that only the remembered rating can hold the
        // request back.
        StoreReview.IsAvailable = true;   // as after an update
        Assert.False(IsAskedAfterBuying("starter_crate"));
    }
}
