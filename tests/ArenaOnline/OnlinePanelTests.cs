/*
 * Opens the arena directly on a stored park and tries its panels: cards, emoticons, the summary
 * and the search for a friend. Enter lays the ground for each test; after that, events which the
 * dialogs, the battle or the socket would raise are fired by hand, and Host.Run lets the time pass
 * that an animation or a wait needs. Collection is the stock from which the player's container
 * takes its cards.
 */
using Kroxy.Wire;

namespace Kroxy.Tests.ArenaOnline;

/// <summary>What the player does in the online arena besides fighting.</summary>
public sealed class OnlinePanelTests : ParkTest
{
    static ArenaNetworkManager Arena => ArenaNetworkManager.singleton;
    static BattleCardsContainer Collection => Arena._CardsContainerAll;

    [WorldFact]
    public void A_card_lies_in_as_many_slots_as_the_player_owns_and_comes_back_unless_it_was_fought_with()
    {
        Enter();
        var (power, shield) = (Collection[0], Collection[1]);
        (power.NumAvailableCards, shield.NumAvailableCards) = (2, 1);
        Choose(0, power);
        Choose(1, power);
        // Putting a card into the slot where it already lies must not cost another one. The stock
        // of power goes 2, 1, 0, 0; that of shield falls to 0 and returns to 1 as null empties
        // slot 2.
        Choose(1, power);
        Choose(2, shield);
        Choose(2, null);
        Assert.Equal((0, 1), (power.NumAvailableCards, shield.NumAvailableCards));
        Assert.Equal(2, Arena._CardsContainerPlayer.NumActiveCards);

        ArenaNetworkManager.EventReturnToParkPressed.FastInvoke(false);
        Assert.Equal((2, 0), (power.NumAvailableCards, Arena._CardsContainerPlayer.NumActiveCards));

        static void Choose(int slot, BattleCardSO? card) => DialogSelectorBattleCards.EventCardSelected.FastInvoke(slot, card);
    }

    [WorldFact]
    public void The_card_that_puts_the_others_to_sleep_does_so_while_it_lies_anywhere_and_not_after_the_battle()
    {
        Enter();
        var (sleep, shield) = (Economy.Named<BattleCardSO>("BC_sleep"), Economy.Named<BattleCardSO>("BC_shield"));
        // Two are laid down and one is taken away, so the effect must hold until the last is gone.
        // With the enemy's card there as well, the journey to the park has to lift the effect
        // although cards were still lying on both sides.
        Arena._CardsContainerPlayer.ActivateCard(sleep);
        Arena._CardsContainerPlayer.ActivateCard(sleep);
        Arena._CardsContainerPlayer.DeactivateCard(sleep);
        Assert.False(shield.IsEnabled);
        Arena._CardsContainerEnemy.ActivateCard(sleep);

        Travel(Place.Park);
        Assert.True(shield.IsEnabled);
    }

    [WorldFact]
    public void Every_emoticon_makes_the_next_wait_longer_until_the_battle_is_over()
    {
        Enter();
        List<int> sent = [];
        AlertMultiplayerEmoticons.EventPlayEmoticon.Listen(Arena, sent.Add);
        var alert = Only<AlertMultiplayerEmoticons>();
        var team = Arena.GetAllPlayerDinos();
        Arena._Flow.Prepare([null, team[0]], [null, team[1]]);
        ArenaNetworkManager.EventAllNetworkPlayersReadyForBattle.FastInvoke(Arena);
        Host.Run(0.5f);
        foreach (float wait in (float[])[0.5f, 1, 1.5f])
        {
            // The panel is already open as the battle starts; once an emoticon has been sent, it
            // must be opened again.
            if (sent.Count > 0) alert.EvButtonEmoticonsPressed();
            Host.Run(0.4f);
            Tap("Emoticon2/Button");
            // Looks about 0.1 seconds before and after the expected end, which pins down each
            // wait: 0.5, then 1, then 1.5.
            Host.Run(wait - 0.1f);
            Assert.False(alert._Button.Interactable);
            Host.Run(0.2f);
            Assert.True(alert._Button.Interactable);
        }
        Assert.Equal([1, 1, 1], sent);

        alert.EvButtonEmoticonsPressed();
        Host.Run(0.4f);
        Tap("EmoticonPanel/ButtonOff");
        Assert.False(SaveGame.File._EmoticonsEnabled);
    }

    [WorldFact]
    public void The_result_pays_once_however_often_and_whichever_button_is_pressed()
    {
        Enter();
        // The 220 promised are the 200 and the extra 20 of the summary. Paying them out has to
        // empty the pending store too, so that a further press finds nothing.
        ArenaPrize.Promise(coins: 220);
        var result = DialogManager.singleton.ShowDialog<DialogMultiplayerSummary>(it => it.InitDialog(
            new(Won: true, IsFriendly: false, Coins: 200, ExtraCoins: [20], PrevRating: 100, Rating: 94, Message: "")))!;
        Host.Run(3.5f);
        Assert.Equal((220, "94"), (result._Reward.NumItems, result._CurrentRatingVal.Value));
        result.EvBtnBackToSaurvalePressed();
        result.EvBtnBackToSaurvalePressed();
        result.EvBtnDigAgainPressed();
        Assert.Equal((220, 0), (Shared.Coins.RealValue, Stored._ArenaPendingCoins));
    }

    [WorldFact]
    public void A_friend_who_cannot_be_met_is_no_longer_waited_for_until_they_come_after_all()
    {
        Enter();
        QelNetworkManager.BattleType = EBattleType.FRIENDLY;
        RemoteSettings.Apply("""{"1PlayWithBots_Android": 1}""");
        ArenaNetworkButtonStartBattle.EventButtonEndHiding.FastInvoke();
        Host.Run(1);
        var search = Only<DialogMultiplayerMatchMaker>();
        Assert.True(search is { IsActive: true, _StateTimeOut.IsActive: true, _ButtonClose.IsActive: true });

        // State 0 from the challenged friend leaves the timed-out search standing. Preparing means
        // that they are coming after all, and the dialog gives way.
        HerokuFriends.m_nChallengedFriendId = 5;
        var friend = new FriendState(5, "Bob", Cs: 1, Visible: true, St: 0, Bi: HerokuSessionManager.HerokuId);
        Tell(friend);
        Assert.False(search.IsHiding);
        Tell(friend with { St = (int)HerokuFriends.ArenaState.Preparing });
        Assert.True(search.IsHiding);

        static void Tell(FriendState news) =>
            HerokuSocketClient.EventDataReceived.FastInvoke(news.Id, "evArenaState", Envelope.Write(news));
    }

    void Enter()
    {
        var park = new SamplePark(xp: 90, coins: 0, gems: 0) { Save = { _ArenaTutorialShowed = true } };
        park.Cage(eDinoID.Dino5, 3, 2);
        park.Store();
        Opening.Scene(Place.Multiplayer.SceneName);
        Host.Run(3);
    }
}
