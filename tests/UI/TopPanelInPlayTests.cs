/*
 * Plays the complete game, booted from a sample save, and checks how the top panel keeps up with
 * events elsewhere: currency flying in, dialogs, tutorials, the curtain between places and a
 * restart. Each test prepares a save or boots one as it is, triggers the event through the game's
 * shared state or static events, and finds the result in the panel or the park by object name.
 */
namespace Kroxy.Tests.UI;

/// <summary>The panel in the whole game: hidden behind the loading screen at first, and with the server's time.</summary>
public sealed class TopPanelInPlayTests : GameTest
{
    [WorldFact]
    public void A_piggy_bank_that_is_unlocked_in_play_catches_its_first_gems_in_view()
    {
        var park = SampleSaves.New();
        park.Save._TutorialCompleted.Remove(nameof(KroxyTutorialSO.eTutorialID.Piggy));
        BootIntoPark(park);
        Assert.False(Find("TopPanel/Piggy").IsActive);

        Shared.PiggyUnlocked.Value = true;
        // The second amount is 0, so the stored gems grow at once while the label is left to reach
        // 5 with the gems emitted next.
        Shared.Piggy.Add(5, 0);
        KroxyCurrencyEmitter.EmitCurrencyBackUI(KroxyCollectedResource.EType.PIGGY, 5, Screen.Center);
        Until(() => Find("TopPanel/Piggy/Value") is { IsActive: true } label && label.Get<Text>()!.Value == "5", seconds: 3);
    }

    [WorldFact]
    public void Its_buttons_rest_while_the_car_drives_off_and_are_lit_when_the_curtain_opens_or_the_last_dialog_has_gone()
    {
        BootIntoPark(SampleSaves.Grown());
        // Five samples are taken: one as each of three dialogs has gone, then one at each end of
        // the fade. The second dialog closes with a tutorial of 60 seconds already started, which
        // outlasts the third, so both find the buttons dimmed. The fade handlers are added before
        // GoTo, or its events could be missed.
        List<Color> tints = [];
        DialogManager.EventDialogEndHiding += (_, _) => tints.Add(Tint());
        ReadCredits();
        ReadCredits(meanwhile: () => SaveGame.singleton.StartRoutine(Teach()));   // which begins right after them
        ReadCredits();
        KroxyParkFader.EventFadeInCompleted += _ => tints.Add(Tint());
        KroxyParkFader.EventFadeOutCompleted += _ => tints.Add(Tint());
        KroxyParkFader.GoTo(Place.DigSiteSelector);
        Until(() => KroxyParkFader.Underway is null);
        Assert.Equal([true, false, false, false, true], tints.ConvertAll(tint => tint == Color.White));

        static Color Tint() => Find("TopPanel/Settings").Get<Group>()!.Tint;

        void ReadCredits(Action? meanwhile = null)
        {
            var dialog = DialogManager.singleton.ShowDialog<DialogCredits>()!;
            Host.Run(1);
            meanwhile?.Invoke();
            dialog.HideDialog();
            Host.Run(1);
        }

        static IEnumerator<Wait> Teach() { yield return Shared.Tutorials[KroxyTutorialSO.eTutorialID.Intro].Lead(Talk()); }
        static IEnumerator<Wait> Talk() { yield return Wait.Seconds(60); }
    }

    [WorldFact]
    public void A_power_up_and_the_counters_are_back_after_a_restart()
    {
        BootIntoPark(SampleSaves.Grown());
        Economy.Named<PowerUpSO>("Income").StartPowerup();
        Shared.Coins.Add(500, 0);
        SaveGame.Save();
        // The save is written before these coins are emitted, so the counter after the restart has
        // to come from the stored amount and not from coins in flight.
        KroxyCurrencyEmitter.EmitCurrencyBackUI(KroxyCollectedResource.EType.COIN, 500, Screen.Center);
        HerokuSessionManager.RestartGame();
        PressPlay();
        Assert.True(Find("TopPanel/PowerUpIncome/Timer").IsActive);
        Assert.Equal("25 000", Find("TopPanel/Coins/Value").Get<Text>()!.Value);
    }

    [WorldTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_expedition_calls_until_the_player_has_been_there(bool parkIsBuiltAnew)
    {
        var park = SampleSaves.New();
        park.Save._ExpeditionUnlocked = true;
        BootIntoPark(park);
        ExpeditionManager.EventNewExpeditionUnlocked.FastInvoke(new(), new());
        if (parkIsBuiltAnew)
        {
            Assert.True(KroxyParkFader.GoTo(Place.Arena) && KroxyParkFader.GoTo(Place.Park));
            Until(() => IsInPark);
        }
        Host.Run(1);

        // Read only after a possible rebuild, because a camera fetched earlier could belong to the
        // park that was left.
        var camera = Park._ParkCamera;
        Tap("MarkerExpedition");
        Until(() => camera.ParkPosition.X == -2 && !camera.IsTransitioning, seconds: 3);
        camera.MoveToParkCell(new(0));
        Host.Run(1);
        Assert.False(Find("MarkerExpedition/Look").IsActive);
    }
}
