namespace Kroxy.Server;

/// <summary>
/// Which handler answers which message. A handler takes its record and returns a record, or a text as it stands.
/// </summary>
sealed class Routes
{
    /// <summary>The answer to a message that asks for nothing back.</summary>
    public const string Done = "ok";

    readonly Dictionary<string, Func<string, object>> m_vHandlers = [];

    /// <summary>A message that nobody handles is refused.</summary>
    public string Answer(string path, string message)
    {
        object answer = m_vHandlers.TryGetValue(path, out var handler) ? handler(message) : Envelope.Refusal;
        return answer as string ?? Envelope.Write(answer);
    }

    public void Add(string role, string destination, Func<object> handler) => m_vHandlers.Add(role + destination, _ => handler());

    public void Add<T>(string role, string destination, Func<T, object> handler) =>
        m_vHandlers.Add(role + destination, message => handler(Envelope.Read<T>(message)));
}
