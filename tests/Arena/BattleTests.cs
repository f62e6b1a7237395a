/*
 * Plays whole battles against the computer through buttons, keys and the marker, and checks what
 * is seen, heard and stored. Each test first sets the cage, the team and often the opponents,
 * because `EnterArena` stores the sample park and opens the scene with it. The computer's `Tier`
 * is replaced only after that, on the running arena, and before the battle starts. Results are
 * read from the live fighters through events, and from `Stored` for what has to outlast the
 * battle.
 */
[assembly: Kroxy.Tests.ChangingLabel("Health(Player|Enemy)/Name", @"ID_DINO_\d+")]
[assembly: Kroxy.Tests.ChangingLabel("Arena/Countdown/Value", "ID_ARENA_FIGHT")]

namespace Kroxy.Tests.Arena;

/// <summary>Battles against the computer, played on the real screen.</summary>
public sealed class BattleTests : BattleTest
{
    /// <summary>
    /// Looked up anew at each use, so it shows the save as it is at that moment.
    /// </summary>
    static List<SaveFile.cZooDino> StoredRaptors => Stored._Cages[nameof(eDinoID.Dino5)]._Dinos;

    [WorldFact]
    public void A_tap_is_judged_where_the_marker_was_seen_and_a_second_one_at_once_is_not()
    {
        Team(eDinoID.Dino4, 6);
        EnterArena();
        StartBattle();
        // With a single hit per line, the first tap would close the line, and the second one could
        // not be told apart from one that was refused.
        Assert.True(Player.SelectedDino.ArenaDinoLevelSettings._NumHitsPerAttack > 1);
        List<ArenaDinoPowerRange> hit = [];
        Player.EventAttackUIPressed.Listen(Player, hit.Add);

        // The last picture in which the marker is still in the flame.
        var fury = Player.SelectedDino.PowerRanges._PowerRanges.Single(range => range._FuryAttack);
        // The margin is fitted to the marker's speed: the marker must still be in the flame now
        // and out of it one picture later. The two checks around the key press make sure of both.
        Until(() => Marker.CurrentPathPos > fury._StartEnd.maxValue - 0.013f);
        Assert.True(fury._StartEnd.Contains(Marker.CurrentPathPos));
        Host.Press(Key.Left);
        Assert.False(fury._StartEnd.Contains(Marker.CurrentPathPos));
        // Comes right after the key and must not count. Four pictures later the same button does.
        Tap("ButtonHit");
        Assert.Equal([fury], hit);
        Host.Step(4);
        Tap("ButtonHit");
        Assert.Equal(2, hit.Count);
    }

    /// <summary>
    /// An open dialog would catch a click, so a key must not strike through it either. The second
    /// half shows that the same key works once the dialog is gone; otherwise the 0 would prove
    /// nothing.
    /// </summary>
    [WorldFact]
    public void Keys_strike_only_where_a_click_could()
    {
        Team(Raptor, 1);
        EnterArena();
        StartBattle();
        int blows = 0;
        Player.EventAttackUIPressed.Listen(Player, _ => blows++);
        DialogManager.singleton.ShowDialog<DialogExitGame>();
        UntilDialog<DialogExitGame>();
        Host.Press(Key.Left);
        Assert.Equal(0, blows);

        DialogManager.singleton.HideDialog(nameof(DialogExitGame));
        Host.Run(1);
        Until(() => Marker.IsMoving);
        Host.Press(Key.Left);
        Assert.Equal(1, blows);
    }

    [WorldFact]
    public void A_press_that_answers_an_older_picture_is_judged_in_that_one_and_the_sum_is_shown()
    {
        Team(Raptor, 1);
        EnterArena();
        StartBattle();
        Until(() => Marker.CurrentPathPos > 0.77f);
        // Picture and place are noted together, before the marker moves on. The press below names
        // this picture as the one that was seen.
        var (frame, seen) = (Time.Frame, Marker.CurrentPathPos);
        Host.Step(4);
        // By now the marker has left the flame, so a fury hit can only come from the older
        // picture.
        Assert.False(Player.SelectedDino.PowerRanges.GetPowerRange(Marker.CurrentPathPos)!._FuryAttack);

        Input.Press(Screen.PointOf(Find("ButtonHit")), frameSeen: frame);
        Host.Step();
        // 40 × 2 = 80 with one fury hit. The marker also goes back to the place where it was seen.
        Assert.Equal((new AttackValues(80, FuryHits: 1), seen), (Player.Collected, Marker.CurrentPathPos));
        Assert.Matches("^Fury!.*40 × 2$", Find("Arena/Comment").Get<Text>()!.Value);
    }

    [WorldFact]
    public void A_shield_takes_one_blow_and_is_gone_in_the_next_round()
    {
        Team(Horned, 2);
        Opponents(Raptor, 1);
        EnterArena();
        // No critical hits, no misses and a fixed power, so that all the computer's blows are
        // equal and only the shield makes a difference.
        Arena._EnemyAIDinosManager.Tier = new() { _CriticalChance = -1, _MissChance = 0, _PowerLerp = new(0.5f, 0.5f) };
        List<ArenaDino.AttackData> blows = [];
        Player.EventDinoTookDamage.Listen(Player, blows.Add);
        StartBattle();

        TapAt(0.5f, "ButtonGuard");
        Until(() => blows.Count == 2);
        // Both blows have a power of 10. The first is taken whole by the shield, the second costs
        // all 10.
        Assert.Equal([(10, 0), (10, 10)], blows.Select(blow => (blow._Power, blow._Damage)));
        Assert.Equal((1, 1), (TimesHeard("shield_up"), TimesHeard("shield_hit")));
    }

    /// <summary>
    /// The text has a letter for each blow in the order of landing, P for the player's and E for
    /// the computer's. Every P fells one of the two opponents. The second comes in rage and strikes
    /// before the player, whatever the speeds; without rage, the faster Rex of the player would not
    /// explain the E in the middle.
    /// </summary>
    [WorldTheory]
    [InlineData(Raptor, "PEP")]   // equal speeds: the player first, until the second opponent comes in rage
    [InlineData(Rex, "EPEP")]
    public void Rage_strikes_first_and_then_speed(eDinoID own, string expected)
    {
        Team(own, 1);
        Opponents(Raptor, 1);
        EnterArena();
        Arena._EnemyAIDinosManager.Tier = new() { _CriticalChance = -1, _MissChance = 0, _PowerLerp = new(0.1f, 0.1f) };
        string order = "";
        // The event tells who was hit, so the letter is that of the other side.
        Player.EventDinoTookDamage.Listen(Player, _ => order += "E");
        Enemy.EventDinoTookDamage.Listen(Player, _ => order += "P");
        StartBattle();
        Arena.ForceWin();

        FightUntil(() => IsOpen(nameof(DialogArenaSummary)));
        Assert.Equal(expected, order);
    }

    /// <summary>
    /// The time of healing is stored for the whole team when the battle starts, not when someone
    /// falls. The win then clears it for the one still standing.
    /// </summary>
    [WorldFact]
    public void The_team_heals_from_the_start_and_a_win_frees_only_those_who_stand()
    {
        Team(Raptor, 1, 3);
        Opponents(Horned, 1);
        EnterArena();
        int seed = Preferences.GetInt(ArenaManager.SeedKey);
        StartBattle();
        Assert.All(StoredRaptors, dino => Assert.NotEqual("", dino._ArenaRebornTime));

        // With 1 health left, the next blow that gets through fells the first raptor. Nobody
        // presses anything until then.
        Player.SelectedDino.CurrentHealth = 1;
        Until(() => !Player._Dinos[1].CanFight, seconds: 120);
        Assert.Equal(60, Player._Dinos[1].Species.GetDinoHealingTimeLeft(StoredRaptors[0]), tolerance: 1);
        Arena.ForceWin();
        FightUntil(() => IsOpen(nameof(DialogArenaSummary)));

        Assert.Equal([true, false], StoredRaptors.Select(dino => dino._ArenaRebornTime != ""));
        // Place 0 is empty as ever, and the fallen one has lost place 1. The survivor keeps place
        // 2 and does not move up.
        Assert.Equal([-1, -1, (int)Raptor], Stored._ArenaSelectedPlayerDinosID.Select(entry => entry._DinoID));
        Assert.Equal(1, Stored._ArenaPlayerRank);
        // A win draws a new seed, and with it the next opponents.
        Assert.NotEqual(seed, Preferences.GetInt(ArenaManager.SeedKey));
    }

    [WorldFact]
    public void The_way_home_waits_for_the_mentors_word_on_a_bank_that_the_prize_has_filled()
    {
        Team(Rex, 6);
        // One coin short of full, so that any prize fills the bank. The mentor speaks only if this
        // lesson is not yet among the completed ones, hence the removal below.
        Sample.Save._CoinsNo = Economy.One<DinoBankSO>().CapacityAt(Sample.Save._BankLevel) - 1;
        Sample.Save._TutorialCompleted.Remove(nameof(KroxyTutorialSO.eTutorialID.DinoBankFull));
        EnterArena();
        StartBattle();
        Arena._Flow.End(winner: Player);
        UntilDialog<DialogArenaSummary>();
        Host.Run(3);
        Tap("ButtonPark");
        UntilDialog<DialogMentor>();
        // Long enough for the journey to begin if nothing held it back.
        Host.Run(6);
        Assert.Equal(Place.Arena, Places.Current);
        DialogManager.singleton.HideDialog(nameof(DialogMentor));
        Until(() => Places.Current == Place.Park);
    }

    [WorldFact]
    public void After_a_loss_the_same_opponents_wait_and_the_team_is_empty()
    {
        Team(Raptor, 1);
        EnterArena();
        var opponents = Enemy._Dinos.Select(dino => dino.Data?._DinoSO).ToList();
        StartBattle();
        // No tap is made, so the player loses on time; that takes far longer than a battle that is
        // played.
        UntilDialog<DialogArenaSummary>(seconds: 200);
        Assert.Equal((0, 1), (Stored._ArenaPlayerRank, Stored._ArenaMultiplayerLostStrike));

        Host.Run(4);
        Tap("ButtonAgain");
        Host.Run(3);
        Assert.Equal(opponents, Enemy._Dinos.Select(dino => dino.Data?._DinoSO));
        // The only raptor is healing, so the place in the team is marked as empty and no battle
        // can start.
        Assert.Equal((false, true), (Find("ButtonStart").IsActive, Find("Slot1/Marker").IsActive));
        Host.Press(Key.Escape);
        Until(() => Scenes.Get(KroxyParkManager.SceneName) is not null && KroxyParkFader.Underway is null);
    }

    /// <summary>
    /// The first two of the cage, levels 3 and 2, fight and fall, which leaves 6, 1 and 4. Level 4
    /// is nearest to 3, and of the other two, 1 is nearest to 2.
    /// </summary>
    [WorldFact]
    public void Whoever_fights_again_is_offered_those_who_are_most_like_the_fallen()
    {
        Team(Raptor, 3, 2, 6, 1, 4);
        EnterArena();
        StartBattle();
        Arena._Flow.End(winner: Enemy);
        UntilDialog<DialogArenaSummary>();
        Host.Run(4);
        Tap("ButtonAgain");
        Host.Run(3);
        // Levels are kept from 0 and shown from 1, hence the 1 that is added.
        Assert.Equal([4, 1], Player._Dinos.Skip(1).Select(dino => dino.DinoData._Level + 1));
        Assert.True(Find("ButtonStart").IsActive);
    }
}
