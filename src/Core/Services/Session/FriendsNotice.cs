namespace Kroxy.Services;

/// <summary>Tells the player once why there are no friends any more, if that lasts.</summary>
public sealed class FriendsNotice : Component
{
    /// <summary>Another program may only have held a file for a moment.</summary>
    const float Patience = 12;

    const float SecondsToRead = 12;

    static bool m_bTold;

    public SceneObject _Card = null!;

    public void PutAway() => _Card.SetActive(false);

    protected override void OnStarted() => StartRoutine(Watch());

    IEnumerator<Wait> Watch()
    {
        if (m_bTold) yield break;
        yield return KroxyParkManager.EventIntroCompleted.Next();
        do yield return Wait.UnscaledSeconds(Patience);
        while (!HerokuSessionManager.HasLostFriends || Preferences.CannotWrite);   // a full disk is the worse news
        m_bTold = true;
        _Card.SetActive(true);
        yield return Wait.UnscaledSeconds(SecondsToRead);
        PutAway();
    }
}
