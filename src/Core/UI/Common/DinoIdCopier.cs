namespace Kroxy.UI;

/// <summary>
/// On a button: puts the player's Dino ID on the clipboard, alone or in an invitation, from where it can be pasted into any
/// mail or chat.
/// </summary>
public sealed class DinoIdCopier : Component
{
    const float NoticeSeconds = 2.5f;

    public bool _Invites;

    /// <summary>Says that it is on the clipboard.</summary>
    public ObjectInOutGroup _Copied = null!;

    public void Copy()
    {
        if (HerokuSessionManager.HerokuId <= 0) return;
        var texts = LocalizationManager.singleton;
        string id = $"#{HerokuSessionManager.DinoId}";
        Clipboard.Text = _Invites ? $"{texts["ID_FRIEND_INVITE_TITLE"]}\n{texts.Format("ID_FRIEND_INVITE_BODY", id)}" : id;
        StopAllRoutines();
        StartRoutine(ShowNotice());
    }

    IEnumerator<Wait> ShowNotice()
    {
        _Copied.StartTransitionIn();
        yield return Wait.UnscaledSeconds(NoticeSeconds);
        _Copied.StartTransitionOut();
    }
}
