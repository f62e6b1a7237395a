/*
 * Runs loading and saving through SaveGame, with Preferences as the disk. A test stores a save
 * under "save", or hands one to Start, which rebuilds the Saving scene and announces the park. It
 * then reads the result from SaveGame.File, the counters in Shared and the stored text.
 * Preferences outlive a Start, so calling it again plays a restart, and what was not saved before
 * it is lost.
 */
namespace Kroxy.Tests.Save;

/// <summary>Loading and saving, also of saves that are old, damaged or a friend's.</summary>
public sealed class SaveGameTests : SaveTest
{
    [WorldTheory]
    [InlineData("")]
    [InlineData("""{"_CoinsNo":9}""")]
    public void Without_a_game_in_progress_a_new_one_is_made_and_stored(string stored)
    {
        // The second case is readable and has coins but no completed tutorial, so it is no game in
        // progress and its 9 coins give way to the starting money.
        Preferences.SetString("save", stored);

        Start();

        var gameplay = Shared.Gameplay;
        Assert.Equal((gameplay._StartMoney, gameplay._StartBills), (Stored._CoinsNo, Shared.Gems.RealValue));
        // The queue stores numbers, not bones: each is an index into the bones of all the
        // location's dinosaurs laid end to end. Reordering those lists would change what a stored
        // queue means.
        var bones = gameplay._StartLocation._Dinos.SelectMany(config => config._Dino._AllBones).ToList();
        Assert.Equal(
            gameplay._TutorialDino2._AllBones, Stored.GetLocationDinoQueue("beach")._Queue.Select(number => bones[number]));
        // Without a dinosaur there is no strongest one, and the limit stands at the largest float.
        Assert.Equal(float.MaxValue, SaveGame.MaxDinoPower);
    }

    [WorldFact]
    public void What_was_saved_is_there_after_a_restart_and_nothing_later()
    {
        Preferences.SetString("save", Json.Write(Park(500, 1, 3)));   // the old form, without Base64
        Start();
        Shared.Coins.Add(734, 0);
        Economy.All<FactoryReasource>()[1].SetValue(7);
        SaveGame.File._PlayerName = "Żaneta";
        SaveGame.DressRoomFile.SupportDecorationGive("hat_straw");
        SaveGame.Save();
        // Both changes after the Save must be gone after the restart: the coins are 500 + 734 =
        // 1234, and the resource is 7, not 8.
        Shared.Coins.Add(1, 1);
        Economy.All<FactoryReasource>()[1].SetValue(8);

        Start();

        Assert.Equal((1234, 7, "Żaneta"),
            (Shared.Coins.CounterValue, Economy.All<FactoryReasource>()[1].Value, SaveGame.File._PlayerName));
        Assert.Equal(1, SaveGame.DressRoomFile.NumAvailableItems("hat_straw"));
        // The strongest raptor has level 3, which GetBattleValue takes as 2.
        Assert.Equal(Shared.Gameplay.GetDino(Raptor)!.GetBattleValue(2, false, 0, 0, 0, 0), SaveGame.MaxDinoPower);
        Assert.StartsWith("eyJf", Preferences.GetString("save"));
    }

    [WorldFact]
    public void A_load_counts_xp_and_likes_anew_and_repairs_old_saves()
    {
        // The totals are wrong on purpose, 99 XP and 1 like, to show that a load ignores them and
        // counts again. The 5 golds are more than a cage may hold, and a raptor without a GUID
        // stands for an old save.
        var old = Park(0, 1, 2, 3);
        (old._XPNum, old._LikesNo, old._Cages[Raptor]._GoldsNo, old._Cages[Raptor]._Dinos[0]._GUID) = (99, 1, 5, null);
        (old._UnlockedAchievementsIDs, old._AvailableAchievementsIDs) = (["ach_01_0", "ach_01_1", "forged"], ["ach_01_1"]);
        old.TutorialCompleted(KroxyTutorialSO.eTutorialID.MultiDig);
        old._ChallengeTaskStatus = null!;

        Start(old);

        var (save, raptor) = (SaveGame.File, Shared.Gameplay.GetDino(Raptor)!);
        // Worked out for raptors of level 1, 2 and 3, with 3 statues in place of the stored 5,
        // because the load cuts the golds before it counts the likes.
        int likes = 7 * raptor._RewardPerTimeUnit + raptor._BaseReward + 2 * raptor._BaseRewardDelta
            + 3 * Shared.Gameplay._GoldStatueLikesNo;
        Assert.Equal((1, likes, 3), (Shared.XP.RealValue, Shared.Likes.RealValue, save.GetTotalNumTotems()));
        // The completed MultiDig tutorial turns into the unlocked flag, a search for null does not
        // hit the raptor saved without a GUID, and the null dictionary comes back empty.
        Assert.True(save._MultiDigUnlocked && save.FindZooDino(null) is null && save._ChallengeTaskStatus.Count == 0);
        Assert.Equal(Shared.Gameplay._Lokacje.Where(site => site._Type == LocationSO.EType.EPIC).Select(site => site._ID),
            save._Locations);
    }

    [WorldFact]
    public void An_unreadable_save_is_set_aside_and_the_last_good_copy_is_played()
    {
        Start(Park(500));
        Shared.Coins.Add(100, 100);
        // This leaves 600 coins as the good copy that the next two restarts fall back to.
        SaveGame.SaveAndUpload();

        Preferences.SetString("save", "{\"_CoinsNo\":7");
        Start();
        Assert.Equal(600, Shared.Coins.RealValue);

        // An empty object is valid JSON but still no save to play, so it is set aside like the
        // broken text before it.
        Preferences.SetString("save", "{}");
        Start();
        Assert.Equal(600, Shared.Coins.RealValue);

        Preferences.SetString("save", "AAAA");
        // With the good copy broken as well, nothing is left to fall back to and a new game
        // begins.
        Preferences.SetString(LocalSave.GoodCopyKey, "also broken");
        Start();
        Assert.Equal(Shared.Gameplay._StartMoney, Shared.Coins.RealValue);
        // Each unreadable text gets the next free number, so none overwrites an earlier one; the
        // good copy has a numbering of its own.
        string[] setAside = ["save_unreadable_1", "save_unreadable_2", "save_unreadable_3", "save_good_unreadable_1"];
        Assert.Equal(["{\"_CoinsNo\":7", "{}", "AAAA", "also broken"], setAside.Select(key => Preferences.GetString(key)));
    }

    [WorldTheory]
    [InlineData("""{"_TutorialCompleted":["Intro"],"_Cages":{"Dino5":null}}""")]
    [InlineData("""{"_TutorialCompleted":["Intro"],"_Cages":{"Dino5":{"_Dinos":[null]}}}""")]
    [InlineData("""{"_TutorialCompleted":["Intro"],"_Cages":null}""")]
    [InlineData("""{"_TutorialCompleted":["Intro"]}""")]
    public void A_save_with_a_hole_in_it_counts_as_unreadable(string stored)
    {
        // Starting on a sound park first provides the good copy with 500 coins.
        Start(Park(500));
        Preferences.SetString("save", stored);
        Start();
        // The good copy is also written back under "save", while the text with the hole is kept
        // unchanged beside it.
        Assert.Equal((500, stored), (Stored._CoinsNo, Preferences.GetString("save_unreadable_1")));
    }

    [WorldFact]
    public void Impossible_numbers_and_gaps_in_lists_are_mended()
    {
        // Levels are brought into the range 1 to 6, so 99 becomes 6 and -3 becomes 1.
        var save = Park(500, 99, -3);
        save._Cages[Raptor]._GoldsNo = int.MaxValue;
        // Two cages with the largest int would overflow when summed. Each is cut to 3 before that,
        // which gives the 6 totems expected below.
        save._Cages["Dino1"] = new() { _DinoID = "Dino1", _GoldsNo = int.MaxValue };
        // Null entries in these three lists are simply dropped, unlike a null cage or dinosaur,
        // which makes the whole save unreadable.
        save._ActivePowerUps.Add(null!);
        save._ExpeditionsData.Add(null!);
        save._Eggs._Eggs.Add(null!);

        Start(save);

        save = SaveGame.File;
        Assert.Equal([6, 1], save._Cages[Raptor]._Dinos.Select(dino => dino._Level));
        Assert.Equal(6, save.GetTotalNumTotems());
        Assert.Equal(0, save._ActivePowerUps.Count + save._ExpeditionsData.Count + save._Eggs._Eggs.Count);
    }

    [WorldFact]
    public void The_game_saves_by_itself_after_half_a_minute_and_at_the_end()
    {
        Start(Park(500));
        Shared.Coins.Add(1, 1);
        Host.Run(29);
        // After 29 seconds the added coin is still unsaved; the next two seconds pass the half
        // minute.
        Assert.Equal(500, Stored._CoinsNo);
        Host.Run(2);
        Assert.Equal(501, Stored._CoinsNo);

        Shared.Coins.Add(1, 1);
        // No time runs between the coin and the shutdown, so only the shutdown itself can have
        // stored 502.
        App.Shutdown();

        Assert.Equal(502, Stored._CoinsNo);
    }

    [WorldFact]
    public void In_a_friends_park_nothing_is_written_and_the_purse_stays_ours()
    {
        Start(Park(500, 1));
        // Kept to prove that the stored text stays the same to the last character during the
        // visit.
        string stored = Preferences.GetString("save");
        SpectatorSave.File = Park(9000, 4, 4);
        KroxySpectatorManager.SpectatorMode = true;

        // The mode is set first, because the end of the fade is when SaveGame.File changes over to
        // the friend's park.
        KroxyParkFader.EventFadeInCompleted.FastInvoke(Journeys.Between(Place.Park, Place.SpectatorPark)!);
        // The friend's park has to ignore this change: its wins are expected to stay at 0. The
        // purse keeps our 500, not the friend's 9000.
        SaveGame.File.SetArenaTournametWins(3);
        SaveGame.SaveAndUpload();

        Assert.Same(SpectatorSave.File, SaveGame.File);
        Assert.Equal((500, 0, stored), (Shared.Coins.RealValue, SaveGame.File.NumTournamentWins, Preferences.GetString("save")));

        SaveGame.UnloadSave();
        KroxySpectatorManager.SpectatorMode = false;
        KroxyParkFader.EventFadeInCompleted.FastInvoke(Journeys.Between(Place.SpectatorPark, Place.Park)!);

        // One raptor means our own park is back; the friend's has two.
        Assert.Single(SaveGame.File._Cages[Raptor]._Dinos);
    }

    [WorldTheory]
    [InlineData(true, 450, "Rex")]
    [InlineData(false, 500, null)]
    public void A_support_file_is_used_once_and_only_if_genuine(bool genuine, int coins, string? name)
    {
        Start(Park(500));
        // "12abc" is no whole number, so the gems stay at 0 while the other two changes still
        // apply.
        Leave(new() { _Modificators = { ["CoinsChange"] = "-50", ["GemsChange"] = "12abc", ["ChangeAlias"] = "Rex" } }, genuine);

        SupportDelivery.Apply();
        // The second call finds nothing left: the coins are 500 - 50 = 450, not 400. A file that
        // is not genuine changes nothing but is used up too.
        SupportDelivery.Apply();

        Assert.Equal((coins, 0, name), (Stored._CoinsNo, Stored._BillsNo, Stored._PlayerName));
        Assert.False(SupportDelivery.IsWaiting);
    }

    [WorldFact]
    public void A_park_from_support_is_stored_at_once_and_the_old_one_cannot_overwrite_it()
    {
        Start(Park(500));
        bool restarted = false;
        SaveGame.EventRestartRequested += () => restarted = true;
        // A park that cannot be played is refused before anything is stored, and no restart is
        // asked for.
        Leave(new() { _NewSaveFile = "{}" });
        SupportDelivery.Apply();
        Assert.Equal((500, false), (Stored._CoinsNo, restarted));
        Leave(new() { _NewSaveFile = Json.Write(Park(9000)), _NewDressFile = """{"m_vAvailableDecorations":{"hat_cap":2}}""" });

        SupportDelivery.Apply();
        // The old park is still in memory until the restart. Neither of these two saves may put it
        // over the 9000 coins just stored.
        SaveGame.SaveAndUpload();
        SaveGame.SaveDressRoom();

        Assert.Equal((9000, true), (Stored._CoinsNo, restarted));
        SaveGame.ApplyConsoleSave();
        Start();
        Assert.Equal((9000, 2), (Shared.Coins.RealValue, SaveGame.DressRoomFile.NumAvailableItems("hat_cap")));
    }

    static void Leave(cSupportFile support, bool genuine = true)
    {
        // Both variants carry a hash of the same text, but only the one made by SHA1.Hash passes;
        // a HashPure key is refused.
        string file = CloudText.Pack(Json.Write(support));
        Preferences.SetString(
            SupportDelivery.Key, Json.Write(new { file, key = genuine ? SHA1.Hash(file) : SHA1.HashPure(file) }));
    }
}
