namespace Kroxy.Social;

/// <summary>Asks whether a friendship is really over, and ends it.</summary>
public sealed class DialogRemoveFriend : TDialog
{
    /// <summary>The dialog has gone; the flag says whether the friendship has, too.</summary>
    public static QelEvent<bool> EventDialogClosed;

    public Text _FriendName = null!;
    public Button _ButtonYes = null!;

    bool m_bFriendRemoved;

    public int FriendId { get; set; }

    public void InitDialog(int friend)
    {
        FriendId = friend;
        _FriendName.Value = HerokuFriends.GetFriendAlias(friend);
    }

    public void OnButtonOkPressed()
    {
        if (_ButtonYes.Interactable) StartRoutine(Remove());
    }

    public void OnButtonNoPressed() => Close(m_bFriendRemoved);

    public void Close(bool removed)
    {
        if (IsHiding) return;
        m_bFriendRemoved = removed;
        HideDialog();
    }

    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        base.EvEndHiding(group);
        if (FriendId > 0) EventDialogClosed.FastInvoke(m_bFriendRemoved);   // a dialog begins its life hidden
    }

    /// <summary>Without an answer the question stays, and can be answered again.</summary>
    IEnumerator<Wait> Remove()
    {
        _ButtonYes.Interactable = false;
        var removed = HerokuFriends.EventFriendRemoved.Next();
        removed.WhenOver(() => m_bFriendRemoved = removed.IsGiven);
        HerokuSessionManager.RemoveHerokuFriend(FriendId);
        yield return Wait.For(FriendsChange.Follow(this, removed));
        _ButtonYes.Interactable = true;
        if (m_bFriendRemoved) Close(removed: true);
    }
}
