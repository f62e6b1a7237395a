namespace Kroxy.Services;

/// <summary>
/// The desktop's social network: the named accounts of this computer, who are all friends. Two profiles that sign in to
/// the same account share a cloud save, as two phones would.
/// </summary>
public sealed class LocalAccounts(SocialType network) : ISocialNetwork
{
    public const int LongestName = 16;

    /// <summary>
    /// Asks the player to pick or make an account, and answers the choice. Without one nobody can sign in anew.
    /// </summary>
    public static Action<AccountChoice>? Picker { get; set; }

    /// <summary>By name. Each is a file, named by its id, so that games side by side never write the same one.</summary>
    public static IReadOnlyList<SocialUser> All =>
    [
        .. Directory.EnumerateFiles(Folder, "*.txt", new EnumerationOptions { IgnoreInaccessible = true, AttributesToSkip = 0 })
            .Select(AccountIn).OfType<SocialUser>()
            .OrderBy(account => account.Name, StringComparer.OrdinalIgnoreCase),
    ];

    public SocialUser? User { get; private set; }

    static string Folder => UserFolder.Folder("accounts");

    string RememberedKey => $"Account_{network}";

    /// <summary>The account of that name, in any letter case; made now if there is none.</summary>
    public static SocialUser Named(string name)
    {
        if (All.FirstOrDefault(account => account.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } known)
            return known;
        var made = new SocialUser($"{Guid.NewGuid():N}", name);
        File.WriteAllText(FileOf(made.Id), name);
        return made;
    }

    public void SignIn(bool silent, Action<SocialUser?> done)
    {
        string id = Preferences.GetString(RememberedKey);
        var remembered = id == "" ? null : AccountIn(FileOf(id));
        if (remembered is not null || silent || Picker is null) Finish(remembered);
        else Picker(new AccountChoice(network, Finish));

        void Finish(SocialUser? user) => MainThread.Post(() =>
        {
            Remember(user);
            done(user);
        });
    }

    public void SignOut() => Remember(null);

    public void GetFriends(Action<IReadOnlyList<SocialUser>> done) =>
        MainThread.Post(() => done([.. All.Where(account => account.Id != User?.Id)]));

    static string FileOf(string id) => Path.Combine(Folder, $"{id}.txt");

    /// <summary>
    /// None if it is gone. One whose file cannot be read is still there, without its name: nobody is signed out over that.
    /// </summary>
    static SocialUser? AccountIn(string file)
    {
        string name = "";
        try { name = File.ReadAllText(file).Trim(); }
        catch (FileNotFoundException) { return null; }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Once(LogLevel.Warning, $"LocalAccounts -> {failure.Message}");
        }
        return new(Path.GetFileNameWithoutExtension(file), name);
    }

    void Remember(SocialUser? user)
    {
        User = user;
        Preferences.SetString(RememberedKey, user?.Id);
    }
}
