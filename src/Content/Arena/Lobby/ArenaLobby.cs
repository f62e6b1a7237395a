namespace Kroxy.Content;

/// <summary>All that lies around a battle: the ways into it, its result, and what the player takes along.</summary>
public static class ArenaLobby
{
    /// <summary>A park that is one goal short of the arena, with two fit fighters and an injured one.</summary>
    public static SamplePark Rookie()
    {
        var park = new SamplePark(xp: ArenaHouse.Tutorial._UnlockXP - 1, coins: 400, gems: 30) { Save = { _BankLevel = 3 } };
        foreach (var lesson in (KroxyTutorialSO.eTutorialID[])[ArenaHouse.Tutorial._ID,
            KroxyTutorialSO.eTutorialID.ArenaMultiplayerUnlock, KroxyTutorialSO.eTutorialID.ArenaTournament])
            park.Save._TutorialCompleted.Remove($"{lesson}");
        park.Save.AchievementUnlock(Shared.Gameplay._Achivements[park.Save._XPNum]._ID);
        park.Cage(eDinoID.Dino5, 3, 2);
        park.Cage(eDinoID.Dino1, 4)._Dinos[0]._ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(20));
        return park;
    }

    internal static void Register()
    {
        Dialogs.Register<DialogArenaLocked>(ArenaHouse.Notice);
        Dialogs.Register<DialogSelectBattleArena>(ArenaListLook.Build);
        Dialogs.Sample<DialogSelectBattleArena>(dialog => dialog.InitDialog());
        Dialogs.Register<DialogDinoSelector>(Selector);
        Dialogs.Sample<DialogDinoSelector>(dialog =>
        {
            var dinos = DinoListLook.Sample();
            dialog.InitDialogForArena(index: 1, dinos, team: [dinos[0]]);
        });
        ArenaSummaryLook.Register();
        BattleCardsLook.Register();
        EmoticonsLook.Register();
    }

    /// <summary>As many arenas are won as its goals say. If it has the XP for a further one, that is one win away.</summary>
    internal static void Furnish(SamplePark sample)
    {
        int won = Shared.Gameplay._Achivements._Achievements.Take(sample.Save._XPNum)
            .Count(goal => goal._Type == AchievementSO.eType.Arena);
        var arenas = ArenaContent.Arenas;
        bool isRipe = arenas[won + 1]?._UnlockXP <= sample.Save._XPNum;
        sample.Save._ArenaPlayerRank = isRipe ? arenas.GetBaseRank(won + 1) - 1 : arenas.GetBaseRank(won);
        sample.Save._ArenaSelectedSettingsIndex = won;
        BattleCardsLook.Furnish(sample);
    }

    static void Selector(DialogDinoSelector dialog)
    {
        dialog._List = DinoListLook.Build(dialog, Words.None, "ID_PICK_CHOOSE", dialog.HideDialog);
        (dialog._Gameplay, dialog._PerksContainer) = (Shared.Gameplay, Shared.Perks);
        (dialog._TrainingSharedData, dialog._Header) = (TrainingContent.Training, dialog.Title);
        (dialog._LIDHeaderForPark, dialog._LIDHeaderForArena) = ("ID_PICK_FIGHTERS", "ID_PICK_FIGHTER");
        (dialog._LIDTraining, dialog._LIDTooStrong) = ("ID_PICK_TRAINING", "ID_PICK_TOO_STRONG");
    }
}
