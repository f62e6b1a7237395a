namespace Kroxy.Server;

/// <summary>
/// Which handler answers which message, and who may send it. A handler takes its record, and first the caller if it wants
/// to know, and returns a record, or a text as it stands.
/// </summary>
sealed class Routes(Func<int, int, bool> areFriends)
{
    /// <summary>The answer to a message that asks for nothing back.</summary>
    public const string Done = "ok";

    readonly Dictionary<string, Func<Caller, string, object>> m_vHandlers = [];

    /// <summary>A message that nobody handles is refused.</summary>
    public string Answer(string path, string message, Caller caller)
    {
        object answer = m_vHandlers.TryGetValue(path, out var handler) ? handler(caller, message) : Envelope.Refusal;
        return answer as string ?? Envelope.Write(answer);
    }

    public void Add(Access access, string role, string destination, Func<object> handler) =>
        Add(access, role, destination, (Caller _) => handler());

    public void Add<T>(Access access, string role, string destination, Func<T, object> handler) =>
        Add<T>(access, role, destination, (_, message) => handler(message));

    /// <summary>For a message without any content.</summary>
    public void Add(Access access, string role, string destination, Func<Caller, object> handler) =>
        m_vHandlers.Add(role + destination, (caller, _) =>
        {
            Require.That(Allows(access, caller, about: null));
            return handler(caller);
        });

    public void Add<T>(Access access, string role, string destination, Func<Caller, T, object> handler)
    {
        if (access is Access.Self or Access.Friend && !typeof(T).IsAssignableTo(typeof(IPlayerMessage)))
            throw new ArgumentException($"{typeof(T).Name} names no player whose leave \"{destination}\" could need.");
        m_vHandlers.Add(role + destination, (caller, text) =>
        {
            var message = Envelope.Read<T>(text);
            Require.That(Allows(access, caller, message as IPlayerMessage));
            return handler(caller, message);
        });
    }

    bool Allows(Access access, Caller caller, IPlayerMessage? about) => access switch
    {
        Access.Anyone => true,
        Access.Player => caller.Uid > 0,
        _ when caller.IsStaff => true,
        Access.Self => caller.Uid > 0 && about?.Uid == caller.Uid,
        Access.Friend => caller.Uid > 0 && about is not null && (about.Uid == caller.Uid || areFriends(about.Uid, caller.Uid)),
        _ => false,
    };
}
