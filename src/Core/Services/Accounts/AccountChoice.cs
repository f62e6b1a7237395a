namespace Kroxy.Services;

/// <summary>The question "who are you?" of a sign-in. The first answer counts.</summary>
public sealed class AccountChoice(SocialType network, Action<SocialUser?> answer)
{
    bool m_bAnswered;

    public SocialType Network => network;
    public IReadOnlyList<SocialUser> Accounts { get; } = LocalAccounts.All;

    public void Pick(SocialUser account) => Answer(account);

    /// <summary>
    /// Signs in to the account of this name, making it if need be. False, and still open, if the name will not do.
    /// </summary>
    public bool Create(string name)
    {
        name = name.Trim();
        if (name.Length is 0 or > LocalAccounts.LongestName || name.Any(char.IsControl)) return false;
        if (!m_bAnswered) Answer(LocalAccounts.Named(name));
        return true;
    }

    public void Cancel() => Answer(null);

    void Answer(SocialUser? user)
    {
        if (m_bAnswered) return;
        m_bAnswered = true;
        answer(user);
    }
}
