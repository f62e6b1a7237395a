using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>Where a friend or an account comes from; "Heroku" is the game's own server.</summary>
public enum SocialType { Heroku, Facebook, GameCenter, GPGS }

/// <summary>Ties the player's server id to an account with an outside network.</summary>
public abstract class HerokuAccount(SocialType type) : Component
{
    /// <summary>A friend as the leaderboards show them.</summary>
    public sealed class HerokuFriend
    {
        public int _HerokuId;
        public string _SocialId = "";
        public SocialType _SocialType;
        public string _HerokuAlias = "";
        public string _SocialAlias = "";
        public int _Score;
        public int _RankingPos;
    }

    /// <summary>The network accepted the player: social id and name.</summary>
    public event Action<string, string>? EventSocialLoginSuccess;

    public event Action<string>? EventSocialLoginFailed;
    public event Action? EventSignedOut;

    /// <summary>The server's answer to a sign-in: the account's player and cloud save. After a failure the id is 0.</summary>
    public event Action<int, HerokuSave>? EventHerokuLoginSuccess;

    protected readonly NetTransporterContainer m_pTransporterContainer = new();

    public ISocialNetwork Network { get => field ??= new LocalAccounts(type); set; }

    public string SocialId
    {
        get => Preferences.GetString($"Login_{GetType().Name}");
        set => Preferences.SetString($"Login_{GetType().Name}", value);
    }

    public abstract bool IsLoggedIn { get; }

    /// <summary>The label in front of a friend's social name.</summary>
    public static string SocialTypeHeader(SocialType type) => type switch
    {
        SocialType.Facebook => "FB: ",
        SocialType.GameCenter => "GC: ",
        SocialType.GPGS => "GPGS: ",
        _ => "",
    };

    public abstract void Login(bool silent);

    public virtual void Logout() => EventSignedOut?.Invoke();

    protected override void OnDestroyed() => m_pTransporterContainer.OnDestroyed();

    protected void FireSocialLoginSuccessEvent(string socialId, string alias) => EventSocialLoginSuccess?.Invoke(socialId, alias);
    protected void FireSocialLoginFailedEvent(string error) => EventSocialLoginFailed?.Invoke(error);

    protected void SignInToServer(string destination, int herokuId, string kind) =>
        m_pTransporterContainer.Add(
            NetTransporter.SendData(destination, Envelope.Write(new SignIn(herokuId, SocialId, kind)), EvSignedIn));

    void EvSignedIn(TNetTransporter transporter, bool ok, string? body)
    {
        m_pTransporterContainer.Remove(transporter);
        if (!IsLoggedIn) return;   // signed out while the server was thinking
        var save = TNetTransporter.IsAccepted(ok, body) ? HerokuSave.FromAnswer(body) : new();
        EventHerokuLoginSuccess?.Invoke(save._HerokuId, save);
    }
}
