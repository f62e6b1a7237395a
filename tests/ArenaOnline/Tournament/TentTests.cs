/*
 * Drives a running park through the life of the tournament tent, using camera moves, taps and
 * dialogs as a player would. Two tests reach thirty stars, once in the park and once away from it,
 * and watch the lessons open the houses. The other two replace MultiDigServer.TournametTimer with
 * invented timers and let the game run on, so that the tent, its dialog and the saved crowns have
 * to catch up. The timer and the save are shared state, so each case sets what it needs before
 * time passes.
 */
namespace Kroxy.Tests.ArenaOnline;

/// <summary>The tournament's tent in the park: the lesson that opens it, what it shows, and the way in.</summary>
public sealed class TentTests : GameTest
{
    /// <summary>
    /// The tent's cell. The tests move the camera here before they look at the tent, and the lesson
    /// must bring it here too.
    /// </summary>
    static readonly GridPoint Harbour = new(-7);

    [WorldFact]
    public void The_tent_is_put_up_at_thirty_stars_and_the_mentor_explains_it()
    {
        var park = new SamplePark(xp: 29, coins: 0, gems: 0);
        // The lesson must count as not yet done, or reaching thirty stars would have nothing to
        // start.
        park.Save._TutorialCompleted.Remove(nameof(KroxyTutorialSO.eTutorialID.ArenaTournament));
        BootIntoPark(park);
        Eye.MoveToParkCellNow(Harbour);
        Host.Run(1);
        Assert.True(Find("DoorTournament/Closed").IsActive);
        Tap("DoorTournament/Closed");
        UntilDialog("DialogTournamentLocked");
        Tap("DialogTournamentLocked/ButtonOk");
        Host.Run(1);
        // The camera goes back to cell 0 so that the later check of Harbour proves that the lesson
        // itself moved it.
        Eye.MoveToParkCellNow(new(0));
        Host.Run(1);

        Shared.XP.Add(1, 1);
        UntilDialog<DialogMentor>();
        Assert.Equal(Harbour, Eye.DestParkPosition);
        Assert.True(Stored._ArenaTournamentUnlocked && Find("DoorTournament/Open").IsActive && KroxyGameInput.IsActive);
        Assert.Equal(22 * 3600, MultiDigServer.TournametTimer?._TotalWaitingTime);   // which the reminders need, too
    }

    [WorldFact]
    public void Two_battle_houses_that_are_earned_away_from_the_park_open_one_after_the_other_at_home()
    {
        // 17 and the 13 added below make 30, so both houses fall due in one step while the park is
        // not on screen.
        var park = new SamplePark(xp: 17, coins: 0, gems: 0);
        park.Save._TutorialCompleted.Remove(nameof(KroxyTutorialSO.eTutorialID.ArenaMultiplayerUnlock));
        park.Save._TutorialCompleted.Remove(nameof(KroxyTutorialSO.eTutorialID.ArenaTournament));
        BootIntoPark(park);
        KroxyParkFader.GoTo(Place.DigSiteSelector);
        // Arriving is not enough: the fade must be over as well before the stars are added and the
        // next journey begins.
        Until(() => Places.Current == Place.DigSiteSelector && KroxyParkFader.Underway is null);
        Shared.XP.Add(13, 13);
        KroxyParkFader.GoTo(Place.Park);
        // The order matters: the house at column -6 has its lesson first, and the tent at -7
        // follows only when that dialog is closed.
        foreach (int column in (int[])[-6, -7])
        {
            UntilDialog<DialogMentor>();
            Assert.Equal(column, Eye.DestParkPosition.X);
            // Escape is repeated every half second until the dialog is gone, so the test does not
            // depend on how many presses the mentor needs.
            while (IsOpen(nameof(DialogMentor))) { Host.Press(Key.Escape); Host.Run(0.5f); }
        }
        Host.Run(1);
        Assert.True(Stored is { _ArenaMultiplayerUnlocked: true, _ArenaTournamentUnlocked: true } && TutorialSteps.IsParkCalm);
    }

    [WorldFact]
    public void The_tent_and_its_notice_follow_the_tournament_from_the_wait_to_the_results()
    {
        BootIntoPark(new(xp: 40, coins: 0, gems: 0));
        Eye.MoveToParkCellNow(Harbour);
        // The saved number equals the timer's _TournamentId below. With a newer number in the
        // timer the crowns set for each case would be wiped.
        SaveGame.File.SetArenaTournametID(7);
        (int Wait, int Active, int Alive, int Crowns, string Tent, string Notice)[] cases =
        [
            (60, 120, 180, 0, "Waiting", "Waiting"),
            (0, 60, 120, 0, "Ready,Empty", "Ingame"),
            (0, 60, 120, 2, "Ready,Won", "Ingame"),
            (0, 0, 60, 2, "Won", "GameOver"),
            (0, 0, 0, 0, "Empty", "Waiting"),   // for the next one, of which the services now tell
        ];
        foreach (var (wait, active, alive, crowns, tent, notice) in cases)
        {
            MultiDigServer.TournametTimer = new()
            {
                _TotalWaitingTime = 60, _WaitingTime = wait, _ActiveTime = active, _AliveTime = alive, _TournamentId = 7,
            };
            // Timer and crowns are both in place before the clock runs. The 1.2 seconds let the
            // tent notice them, and are short enough that none of the 60-second spans runs out.
            SaveGame.File.SetArenaTournametWins(crowns);
            Host.Run(1.2f);
            // The looks are joined in the order of this array, which is why the table says
            // "Ready,Empty" and not the reverse.
            var shown = ((string[])["Waiting", "Ready", "Empty", "Won"]).Where(look => Find($"DoorTournament/{look}").IsActive);
            Assert.Equal(tent, string.Join(",", shown));

            Host.Tap(Screen.PointOf(Find("DoorTournament/House")) + new Vector2(0, 100));
            var dialog = UntilDialog<DialogTournamentInfo>();
            Assert.Equal((notice, crowns > 0), (dialog.Object.Find($"Body/{notice}") is { IsActive: true } ? notice : "",
                dialog._NumTournamentWinsRoot.IsActive));
            Host.Press(Key.Escape);
            Host.Run(1);
        }
    }

    [WorldFact]
    public void A_newer_tournament_begins_without_crowns_and_an_older_one_asks_the_league_once()
    {
        BootIntoPark(new(xp: 40, coins: 0, gems: 0));
        SaveGame.File.SetArenaTournametID(7);
        // Starting from 7, tournament 8 is newer: its number is saved and the 3 crowns become 0.
        // Then 6 is older than the saved 8, so both the 8 and the 3 crowns stay.
        foreach (var (id, savedId, crowns) in ((int, int, int)[])[(8, 8, 0), (6, 8, 3)])
        {
            // Set anew in each round, because the first round ends with no crowns.
            SaveGame.File.SetArenaTournametWins(3);
            Server.Trial.Fail = true;
            MultiDigServer.TournametTimer = new() { _ActiveTime = 60, _AliveTime = 60, _TournamentId = id };
            int questions = 0;
            for (int second = 0; second < 5; second++)
            {
                Host.Run(1);
                // Requests are looked for once a second by the name of their object. One may come
                // and go between two looks, hence 0 is allowed below; a game that asked again
                // every second would exceed 1.
                questions += Scenes.FindAll<NetTransporter>().Count(sent => sent.Object.Name.EndsWith("getCrowns"));
            }
            Assert.Equal((savedId, crowns), (SaveGame.File.TournamentID, SaveGame.File.NumTournamentWins));
            Assert.InRange(questions, 0, 1);
        }
    }
}
