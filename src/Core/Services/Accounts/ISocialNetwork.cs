namespace Kroxy.Services;

/// <summary>Somebody's account with an outside network.</summary>
public sealed record SocialUser(string Id, string Name);

/// <summary>An outside network that vouches for who is playing. It calls back on the main thread, in a later frame.</summary>
public interface ISocialNetwork
{
    /// <summary>Who is signed in in this run; none for nobody.</summary>
    SocialUser? User { get; }

    /// <summary>Calls back with none if the player backs out, or if a silent sign-in would have had to ask.</summary>
    void SignIn(bool silent, Action<SocialUser?> done);

    void SignOut();

    /// <summary>The user's friends on that network.</summary>
    void GetFriends(Action<IReadOnlyList<SocialUser>> done);
}
