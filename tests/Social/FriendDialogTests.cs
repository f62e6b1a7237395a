/*
 * Plays the adding and removing of friends against a running server, with Bob as a second player
 * in its database. Typing an id into the dialog starts a lookup, whose result shows in
 * AddFriendState; adding leaves the friendship waiting until Bob's game answers with the same
 * request. The constructor boots the game and waits for the connection, so the tests begin online.
 */
using EState = Kroxy.Social.DialogAddFriends.eAddFriendState;

namespace Kroxy.Tests.Social;

/// <summary>Making friends by Dino ID, and ending a friendship.</summary>
public sealed class FriendDialogTests : GameTest
{
    readonly int m_nBob;

    public FriendDialogTests()
    {
        BootIntoPark(SampleSaves.Grown());
        UntilHeard(() => HerokuFriends.IsOnline);
        m_nBob = Server.AddPlayer();
        // The lookup shows the alias, so Bob needs one before a test asks for him.
        Server.Database.Run("UPDATE players SET alias = 'Bob', region = 'DE' WHERE uid = $1", m_nBob);
    }

    [WorldFact]
    public void A_dino_id_gets_its_dashes_while_it_is_typed_and_is_found_in_a_pasted_invitation()
    {
        var dialog = Open();
        // An id is two letters and twice four digits. A dash appears as soon as its group is full,
        // capitals become small, letters among the digits are dropped ("xyz12" leaves 12), and so
        // is a ninth digit ("56789" leaves 5678).
        foreach (var (text, shown) in new[]
            { ("a", "#a"), ("B", "#ab-"), ("xyz12", "#ab-12"), ("34", "#ab-1234-"), ("56789", "#ab-1234-5678") })
        {
            Input.Type(text);
            Host.Step(2);
            Assert.Equal(shown, dialog._PlayerId.Value);
        }
        dialog._PlayerId.Value = "";
        Input.Type("ab");
        Host.Step(2);
        // From "#ab-" one press takes the dash and the b together. If only the dash went, it would
        // be put back at once and nothing could be deleted.
        Host.Press(Key.Backspace);
        Host.Step(2);
        Assert.Equal("#a", dialog._PlayerId.Value);

        // The invitation of the game itself, after an id that was typed wrong.
        Tap("DialogAddFriends/ButtonInvite");
        // The tap on the invite button took the focus from the field, so it is given back before
        // typing.
        dialog._PlayerId.Focus();
        Input.Type("b12345678");
        Host.Step(2);
        Host.Press(Key.Paste);
        Host.Step(2);
        // The pasted text is a whole invitation; the id in it replaces the full but wrong one
        // instead of being cut off behind it.
        Assert.Equal($"#{HerokuSessionManager.DinoId}", dialog._PlayerId.Value);
    }

    [WorldFact]
    public void A_friend_is_found_added_once_and_removed_again()
    {
        var dialog = Open();
        // The player's own id counts as not found, so nobody can befriend themselves.
        Enter(HerokuSessionManager.DinoId, EState.NotFound);
        Host.Press(Key.Enter);
        Assert.True(dialog._PlayerId.IsFocused);   // for another try
        Enter(HerokuSessionManager.EncodeDinoID(999_999), EState.NotFound);
        Server.Stop();
        UntilHeard(() => !HerokuFriends.IsOnline);
        Enter(HerokuSessionManager.EncodeDinoID(m_nBob), EState.ErrorNoInternet);
        // Nothing is typed again: once the server is back, the dialog must repeat the failed
        // lookup by itself.
        Server.Start();
        UntilHeard(() => dialog.AddFriendState == EState.PlayerInfo);
        Assert.Equal("Bob", dialog._PlayerName.Value);

        // Enter and the button both ask for the same friend, one right after the other, and only
        // one request may come of it.
        Host.Press(Key.Enter);
        Tap("DialogAddFriends/ButtonAdd");
        UntilHeard(() => dialog.AddFriendState == EState.Waits);
        // Until Bob's side has agreed he is only waiting, though his name is known already.
        Assert.True(HerokuFriends.IsFriendWaiting(m_nBob) && !HerokuFriends.IsFriend(m_nBob));
        Assert.Equal("Bob", HerokuLeaderboards.GetFriendAlias(m_nBob));
        using var bob = OtherGame.Online(Server, m_nBob, "Bob");
        bob.Say("addFriend", $"\"fuid\":{HerokuSessionManager.HerokuId}");
        UntilHeard(() => HerokuFriends.IsFriend(m_nBob) && IsOpen("DialogArenaRankings"));

        List<bool> told = [];
        DialogRemoveFriend.EventDialogClosed += told.Add;
        // No comes first and must leave the friendship alone, so that the second round still has
        // somebody to remove.
        foreach (string button in (string[])["ButtonNo", "ButtonYes"])
        {
            DialogFriendlyBattle.EventRemoveFriend.FastInvoke(m_nBob);
            UntilDialog("DialogRemoveFriend");
            Tap($"DialogRemoveFriend/{button}");
            UntilHeard(() => !DialogManager.singleton.IsDialogVisible("DialogRemoveFriend"));
        }
        Assert.Equal([false, true], told);
        UntilHeard(() => !HerokuFriends.IsFriend(m_nBob));

        void Enter(string dinoId, EState outcome)
        {
            dialog._PlayerId.Value = dinoId;
            UntilHeard(() => dialog.AddFriendState == outcome);
        }
    }

    [WorldFact]
    public void Whoever_has_looked_up_enough_players_is_asked_to_wait()
    {
        var dialog = Open();
        for (int stranger = 1; stranger <= 20; stranger++) Assert.Equal(EState.NotFound, LookUp(999_000 + stranger));
        // Twenty lookups are answered; the next is refused even though Bob exists, so the count
        // decides and not the id.
        Assert.Equal(EState.Enough, LookUp(m_nBob));
        Assert.False(dialog._AddFriendBtn.Interactable);

        EState LookUp(int player)
        {
            dialog._PlayerId.Value = HerokuSessionManager.EncodeDinoID(player);
            // The state is Updating while the server is being asked, and any other state is taken
            // as the answer.
            UntilHeard(() => dialog.AddFriendState != EState.Updating);
            return dialog.AddFriendState;
        }
    }

    DialogAddFriends Open()
    {
        DialogManager.singleton.ShowDialog<DialogAddFriends>();
        return UntilDialog<DialogAddFriends>();
    }
}
