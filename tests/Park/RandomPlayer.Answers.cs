/*
 * Turns the open dialog into a list of fitting actions, and carries some of them out by tapping,
 * typing and pressing Enter.
 */
namespace Kroxy.Tests.Park;

// What it does with a dialog.
sealed partial class RandomPlayer
{
    string SomeId => HerokuSessionManager.EncodeDinoID(m_pLuck.Next(1, 4));

    /// <summary>
    /// Repeats are weights: a dialog that is not named here gets five entries to tap and one to
    /// obey.
    /// </summary>
    Action[] Answers(TDialog dialog) => dialog switch
    {
        DialogMentor or DialogArenaTutorial or DialogSettings or DialogIAPShop => [TapSomething, Obey],
        DialogMultiplayerMatchMaker => [Watch, Watch, Watch, TapSomething],
        DialogArenaRankings => [TapSomething, TapFriend, TapFriend, Obey],
        DialogChallengeSignIn or DialogAddFriends or DialogPickAccount or DialogEnterName =>
            [TapSomething, TapSomething, Write, Obey],
        DialogEnterAge or DialogConfirmChangeAge or DialogSaveCompare => [TapSomething, Write, Write],
        DialogSelectBattleArena or DialogMultiplayerSummary or DialogMultiDig or DialogMultiDigLocal or DialogTournamentInfo
            or DialogFriendlyBattle => [TapSomething, GoAhead, GoAhead],
        _ => [TapSomething, TapSomething, TapSomething, TapSomething, TapSomething, Obey],
    };

    void Write()
    {
        // The field is tapped first, so that it has the focus when the text comes.
        TapOneOf(Scenes.FindAll<InputField>());
        // The null case serves fields that stand outside a dialog.
        Input.Type(Pick<string>(Dialog switch
        {
            DialogEnterAge => ["30", "30", "9"],
            DialogConfirmChangeAge => ["56", "56", "65"],
            DialogSaveCompare => [DialogSaveCompare.ConfirmationWord, "no"],
            DialogAddFriends => [SomeId, "Rex"],
            null => [SomeId, "2", "Rex", "\"{0}\" <b>\\ 恐竜"],
            _ => ["Rex", "Rex", "2", "\"{0}\" <b>\\ 恐竜"],
        }));
        // One step lets the text arrive before Enter confirms it.
        host.Step();
        host.Press(Key.Enter);
    }

    void GoAhead()
    {
        // Enter is the way on when none of these buttons could be tapped.
        if (!TapNamed("ButtonJoin", "ButtonDig", "ButtonSkip", "ButtonVisit")) host.Press(Key.Enter);
    }

    void TapFriend() =>
        TapOneOf(Scenes.FindAll<ArenaRankingSlot>().Where(row => row.m_pHerokuScore._Friend).SelectMany(Clickable));
}
