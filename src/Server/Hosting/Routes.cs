namespace Kroxy.Server;

/// <summary>
/// Which handler answers which message. A handler takes its record and returns a record, or a text as it stands.
/// </summary>
sealed class Routes
{
    /// <summary>The answer to a message that asks for nothing back.</summary>
    public const string Done = "ok";

    readonly Dictionary<string, Func<string, object>> m_vHandlers = [];

    public static Routes OfAllServices(Database database, Players players, ServerOptions options)
    {
        var saves = new Saves(database, players, options);
        var accounts = new Accounts(database, players, saves);
        var reports = new Reports(database, options.Clock);
        var support = new SupportFiles(database);
        var settings = new Settings(options.Clock);

        var routes = new Routes();
        routes.Add(Roles.Clock, "get_now", () => options.Clock.GetUtcNow().ToString("yyyy-MM-ddTHH:mm:ss.fffZ"));
        routes.Add(Roles.Main, "get_settings", settings.Get);
        routes.Add(Roles.Main, "create_player", players.Create);
        routes.Add<PlayerId>(Roles.Main, "get_alias", players.GetAlias);
        routes.Add<PlayerAlias>(Roles.Main, "set_alias", players.SetAlias);
        routes.Add<SignIn>(Roles.Main, "sign_in_social", accounts.SignIn);
        routes.Add<SignIn>(Roles.Main, "sign_in_fb", accounts.SignIn);
        routes.Add<AccountQuery>(Roles.Main, "fb_to_ids", accounts.FindOwners);
        routes.Add<AccountQuery>(Roles.Main, "social_to_ids", accounts.FindOwners);
        routes.Add<PlayerId>(Roles.Main, "get_save", saves.Get);
        routes.Add<SaveUpload>(Roles.Main, "send_save", saves.Store);
        routes.Add<SaveBackup>(Roles.Main, "backup_save", saves.BackUp);
        routes.Add<PushToken>(Roles.Push, "registerToken", players.RegisterToken);
        routes.Add<AnalyticsBatch>(Roles.Analytics, "events", reports.NoteEvents);
        routes.Add<ErrorReport>(Roles.Multiplayer, "ExceptionLog", reports.NoteError);
        routes.Add<SupportParcel>(Roles.Console, "set_support_file", support.Leave);
        routes.Add<SupportParcel>(Roles.Console, "get_support_file", support.Collect);
        return routes;
    }

    /// <summary>A message that nobody handles is refused.</summary>
    public string Answer(string path, string message)
    {
        object answer = m_vHandlers.TryGetValue(path, out var handler) ? handler(message) : Envelope.Refusal;
        return answer as string ?? Envelope.Write(answer);
    }

    void Add(string role, string destination, Func<object> handler) => m_vHandlers.Add(role + destination, _ => handler());

    void Add<T>(string role, string destination, Func<T, object> handler) =>
        m_vHandlers.Add(role + destination, message => handler(Envelope.Read<T>(message)));
}
