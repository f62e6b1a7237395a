/*
 * Drives the pages of the support console as its user would and checks what reaches the server,
 * the preferences or a playable save. Most tests open the console scene, find their page even if
 * it is inactive, switch its parent on and then call the handlers of its buttons. Answers from the
 * server arrive later, so the tests wait for a button or a message before they go on. The last
 * test looks at the clock dialog in the park instead, through Look.
 */
using Kroxy.Support;
using Kroxy.Wire;
using Console = Kroxy.Support.Console;

namespace Kroxy.Tests.Support;

/// <summary>The support console as those who sit at it use it.</summary>
public sealed class ConsoleTests : GameTest
{
    [WorldFact]
    public void A_rescue_that_fails_keeps_its_ids_and_says_so()
    {
        Opening.Scene(Console.SceneName);
        Host.Step(3);
        int child = Server.AddPlayer();
        string dinoId = HerokuSessionManager.EncodeDinoID(child), park = CloudText.Pack(Json.Write(SampleSaves.New().Save));
        // The child's backup is what DownloadSave finds further down; without it there would be no
        // park to rescue.
        Server.Ask(child, "main/backup_save", new SaveBackup(child, park, "", null, null));

        var page = Scenes.FindAll<RescuePage>(includeInactive: true).Single();
        page.Object.Parent!.SetActive(true);
        Host.Step(2);
        (page._From._InputField.Value, page._To._InputField.Value) = (dinoId, $"#{dinoId}");
        page.DownloadSave();
        Until(() => page._RescueButton.Interactable);

        Server.Trial.Fail = true;
        page.RescueSave();
        Until(() => page._Info.Value == "Nie udało się zaktualizować!");
        // One id is read from the preferences and the other from its field. Both must survive the
        // failure, because the second RescueSave below sends with them and nothing is typed again.
        Assert.Equal((dinoId, $"#{dinoId}"), (Preferences.GetString(RescuePage.From), page._To._InputField.Value));

        Server.Trial.Fail = false;
        page.RescueSave();
        Until(() => page._Info.Value == "Wysyłanie zakończone");
        Assert.Equal(("", ""), (Preferences.GetString(RescuePage.From), page._To._InputField.Value));
        // One parcel in all: the failed attempt has left none behind, and the second has sent the
        // park with it.
        Assert.Equal(1, Server.Database.Number("SELECT count(*) FROM parcels WHERE dino_id = $1 AND has_park", dinoId));
    }

    [WorldFact]
    public void Another_name_leaves_the_park_alone_and_another_id_takes_the_park_along()
    {
        Opening.Scene(Console.SceneName);
        Host.Step(3);
        int ann = Server.AddPlayer(), bob = Server.AddPlayer();
        Server.Ask(ann, "main/set_alias", new PlayerAlias(ann, "Ann", "PL"));
        string park = CloudText.Pack(Json.Write(SampleSaves.New().Save));
        Server.Ask(ann, "main/backup_save", new SaveBackup(ann, park, "", null, null));
        var page = Scenes.FindAll<PlayerInfoPage>(includeInactive: true).Single();
        page.Object.Parent!.SetActive(true);
        Host.Step(2);

        // The receiver is Ann herself and just the name differs, so the parcel holds the new name
        // and no park.
        Assert.Equal((0, "Anna"), Send("Anna", ann));
        // The name is the one the server knows, but the receiver is another player, so Ann's park
        // goes along and no change of name is asked for.
        Assert.Equal((1, ""), Send("Ann", bob));

        (int HasPark, string Name) Send(string name, int receiver)
        {
            page._Find.Value = HerokuSessionManager.EncodeDinoID(ann);
            page.EvPlayerInfoFindButtonPressed();
            Until(() => page._SetButton.Interactable);
            (page._Alias.Value, page._DinoId.Value) = (name, HerokuSessionManager.EncodeDinoID(receiver));
            page.EvPlayerInfoSetButtonPressed();
            Until(() => page._Info.Value == "Zaktualizowano info gracza!");
            // Single also checks that the receiver has exactly one parcel. The name is read from
            // inside the packed file, the flag from its column.
            var (file, hasPark) = Server.Database.Rows(row => (row.GetString(0), row.GetInt32(1)),
                "SELECT file, has_park FROM parcels WHERE dino_id = $1", HerokuSessionManager.EncodeDinoID(receiver)).Single();
            return (hasPark, Json.Read<cSupportFile>(CloudText.Unpack(file))!.getStringValue("ChangeAlias"));
        }
    }

    [WorldFact]
    public void Only_what_dinosaurs_wear_can_be_sent()
    {
        Opening.Scene(Console.SceneName);
        Host.Step(3);
        var page = Scenes.FindAll<ParcelPage>(includeInactive: true).Single();
        page.Object.Parent!.SetActive(true);
        Host.Step(2);
        // The valid piece comes first, so the misspelt one must also switch a usable button off
        // again.
        foreach (var (piece, canBeSent) in (ReadOnlySpan<(string, bool)>)[("hat_top_hat", true), ("hat_topp_hat", false)])
        {
            Preferences.SetString(ParcelPage.HomeItems, piece);
            page.PrepareSave();
            Assert.Equal(canBeSent, page._SendButton.Interactable);
        }
    }

    [WorldFact]
    public void A_made_up_park_has_what_was_chosen_and_can_be_played()
    {
        Agree(SampleSaves.Grown());
        Opening.Scene(Console.SceneName);
        Host.Step(3);
        var page = Scenes.FindAll<TemplatePage>(includeInactive: true).Single();
        var raptor = Shared.Gameplay._Dinozaury[0];
        // Takes a site where the raptor can be found, since its bones are looked up there at the
        // end.
        var site = page._ConsoleLocations.First(site => site._Dinos.Any(config => config._Dino == raptor));
        (page._SelectedTier._Coins, page._SelectedTier._Gems, page._SelectedTier._GoalGroup) = (5, 6, 7);
        page.OnStartTemplateButton(page._SelectedTier);
        // The button of a tier copies its three values into the preferences. Those for gems and
        // achievements are overwritten below, which shows that a choice made afterwards wins: 77
        // instead of 6, and 3 instead of 7.
        Assert.Equal((5, 6, 7), (Preferences.GetInt(ParcelPage.Coins), Preferences.GetInt(ParcelPage.Gems),
            Preferences.GetInt(TemplatePage.AchievementTier)));
        // The number at the end of the key is the level less one: two under No0 and one under No2
        // become the levels 1, 1 and 3 in the cage.
        Preferences.SetInt($"{raptor._ID}_No0", 2);
        Preferences.SetInt($"{raptor._ID}_No2", 1);
        Preferences.SetInt(site._ID, 0);   // switched on and off again
        Preferences.SetInt(TemplatePage.AchievementTier, 3);
        Preferences.SetInt(ParcelPage.Gems, 77);

        page.TestSave();
        PressPlay();
        var save = SaveGame.File;
        Assert.Equal((8, 77, 3), (save._XPNum, save._BillsNo, save._AchievementGroupID));
        Assert.Equal([1, 1, 3], save._Cages[raptor._ID.ToString()]._Dinos.Select(dino => dino._Level));
        Assert.Equal(6 * raptor._AllBones.Length, save._LocationsData[site._ID]._BonesNo.Get(raptor._ID.ToString()));
    }

    [WorldFact]
    public void The_clock_dialog_counts_days_from_the_first_look()
    {
        // Pretends that the first look was on day 1, so the dialog must show the day counter less
        // one. ClearData makes today the first day, and the count falls to 0.
        Preferences.SetInt("DEBUG_StartDay", 1);
        BootIntoPark(SampleSaves.Grown());
        var clock = Look();
        Assert.Contains("Is New Day = False\n", clock._DebugInfo.Value);
        Assert.Contains($"Days in Park = {TimeManager.GetDaysCounter() - 1}\n", clock._DebugInfo.Value);
        clock.ClearData();
        Host.Step();
        Assert.Contains("Days in Park = 0\n", clock._DebugInfo.Value);

        // The clock moves on before the restart, so the next session begins on another day and
        // counts one day since ClearData.
        Time.Device.Advance(TimeSpan.FromDays(1));
        HerokuSessionManager.RestartGame();
        PressPlay();
        Assert.Contains("Is New Day = True\nDays in Park = 1\n", Look()._DebugInfo.Value);
    }

    DialogDebugTimeManager Look()
    {
        MakersOverlay.OnClockPressed();
        return UntilDialog<DialogDebugTimeManager>();
    }
}
