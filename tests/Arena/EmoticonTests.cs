/*
 * Drives the emoticon selector by taps and compares the screen, the catalogue and the save
 * afterwards. Open boots a park with the given gems and bar, waits for the tutorial to be calm and
 * shows the selector, so every test starts from there.
 */
namespace Kroxy.Tests.Arena;

/// <summary>Buying an emoticon, putting it into the bar, and playing it.</summary>
public sealed class EmoticonTests : GameTest
{
    const string Asks = nameof(DialogEmoticonsConfirm);

    static EmoticonContainerSO Catalogue => Economy.One<EmoticonContainerSO>();

    [WorldFact]
    public void One_is_bought_once_and_takes_the_place_that_is_tapped()
    {
        Open(gems: 12, bar: [99, 1]);
        // The saved bar of two entries is filled up to four when the selector opens: 99 and 1 keep
        // their places, and 2 and 3 follow.
        Assert.Equal([99, 1, 2, 3], SaveGame.File.m_vEmoticonsSelectedID);
        Assert.True(Find("Emoticon0/InBar").IsActive && Find("Emoticon6/Locked").IsActive);

        TapAndWait("Emoticon4/Button");
        TapAndWait("Emoticon4/ButtonBuy");
        // The first tap is not waited for, so the second follows at once. Only one price of 5 may
        // go: 12 gems become 7.
        Tap($"{Asks}/ButtonBuy");
        TapAndWait($"{Asks}/ButtonBuy");
        Assert.Equal([7, 4], [Stored._BillsNo, .. Stored.m_vEmoticonsUnlocked]);

        // A place takes an emoticon only after ButtonUse, and only once. The taps on Place3 before
        // it and on Place4 after it change nothing, while Place2 swaps 1 for 4.
        TapAndWait("Place3");
        TapAndWait("Emoticon4/ButtonUse");
        TapAndWait("Place2");
        TapAndWait("Place4");
        Assert.Equal([99, 4, 2, 3], Stored.m_vEmoticonsSelectedID);
        Assert.True(Find("Emoticon4/InBar").IsActive && Find("Emoticon1/Owned").IsActive);

        Catalogue.Init(new());
        Assert.False(Catalogue.GetEmoticon(4)!.Purchased);
    }

    [WorldFact]
    public void Gems_that_have_gone_by_the_time_of_the_answer_buy_nothing()
    {
        Open(gems: 5, bar: [0, 1, 2, 3]);
        TapAndWait("Emoticon5/Button");
        TapAndWait("Emoticon5/ButtonBuy");
        // One gem goes while the question is open, so the amount has to be checked again at the
        // answer: the 4 that are left stay, and the shop opens.
        Shared.Gems.Dec(1, 1);
        TapAndWait($"{Asks}/ButtonBuy");
        Assert.Equal((4, false), (Shared.Gems.RealValue, Catalogue.GetEmoticon(5)!.Purchased));
        Assert.Contains("Shop", DialogManager.singleton.OpenedDialogs[^1].Object.Name);
    }

    [WorldFact]
    public void Two_pictures_play_the_same_one_each_at_its_own_pace()
    {
        Open(gems: 0, bar: [0, 0, 2, 3]);
        var animation = Catalogue.GetEmoticon(0)!._AnimationFrames;
        animation._NumLoops = 2;
        // Both places hold emoticon 0 and so play from the same frames. Progress has to be kept by
        // each player, or the tap on Place2 would upset the ten steps and the single end counted
        // for Place1.
        var player = Find("Place1/Icon").Get<EmoticonPlayer>()!;
        var (steps, ends) = (0, 0);
        player.EventNextFrame += () => steps++;
        player.EventAnimCompleted += () => ends++;
        Tap("Place1");
        Tap("Place2");
        Host.Run(0.8f);
        Assert.Equal(0, ends);
        Host.Run(0.5f);
        Assert.Equal((10, 1, animation._Frames[0]), (steps, ends, player._Image.Sprite));
    }

    void Open(int gems, List<int> bar)
    {
        BootIntoPark(new(xp: 18, coins: 0, gems) { Save = { m_vEmoticonsSelectedID = bar } });
        Until(() => TutorialSteps.IsParkCalm);
        ArenaRoutes.EmoticonsSelector.Open<DialogEmoticonsSelector>(it => it.InitDialog());
        UntilDialog<DialogEmoticonsSelector>();
    }
}
