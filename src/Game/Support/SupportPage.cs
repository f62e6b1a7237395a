using Kroxy.Wire;
using static Kroxy.Support.SupportWords;

namespace Kroxy.Support;

/// <summary>
/// One form of the support tools. It asks the services with the key of those who look after them, and never takes a refusal for
/// an answer.
/// </summary>
public abstract class SupportPage : Component
{
    /// <summary>What the form has to say.</summary>
    public SupportNote _Info = null!;

    readonly NetTransporterContainer m_pTransporterContainer = new();
    int m_nQuestion;

    /// <summary>The player of a Dino ID, with or without its "#"; below 1 if it is none.</summary>
    protected static int PlayerOf(string dinoId) =>
        HerokuSessionManager.DecodeDinoID(dinoId.Replace("#", "").Replace(" ", ""));

    /// <summary>Finds a player by the Dino ID, with the backups, or says what is in the way.</summary>
    protected void FindPlayer(string dinoId, Action<cBackupPlayer> found)
    {
        int id = PlayerOf(dinoId);
        _Info.Say(id < 1 ? InvalidDinoId : SearchingPlayer);
        if (id < 1) return;
        Ask<cBackup>(Roles.Console, "backup_get_players", new BackupSearch(null, false, null, id), answer =>
        {
            if (answer._Players is [var player, ..]) found(player);
            else _Info.Say(NoBackup);
        }, NoBackup);
    }

    protected override void OnDestroyed() => m_pTransporterContainer.OnDestroyed();

    /// <summary>What the form says when it cannot make sense of an answer.</summary>
    protected virtual string Complain(Exception failure) => failure.Message;

    /// <summary>
    /// Hands on the answer, or says that there is none. One to an earlier question does not count: it may be about another
    /// player.
    /// </summary>
    protected void Ask<T>(string service, string destination, object message, Action<T> answered, string failure)
    {
        int question = ++m_nQuestion;
        Send(service, destination, message, body =>
        {
            if (question != m_nQuestion) return;
            if (body is null) _Info.Say(failure);
            else Try(() => answered(Envelope.Read<T>(body)));
        });
    }

    /// <summary>Says whether the services have done what they were told.</summary>
    protected void Tell(string service, string destination, object message, Action<bool> told) =>
        Send(service, destination, message, body => told(body is not null));

    /// <summary>Calls back with the answer as it stands; with none if there is none, or only a refusal.</summary>
    protected void Send(string service, string destination, object message, Action<string?> answered) =>
        m_pTransporterContainer.Add(
            NetTransporter.SendDataAsStaff(service, destination, Envelope.Write(message), (request, ok, body) =>
            {
                m_pTransporterContainer.Remove(request);
                answered(TNetTransporter.IsAccepted(ok, body) ? body : null);
            }));

    /// <summary>Whatever is wrong with what others have sent is shown, and ends nothing else.</summary>
    protected void Try(Action action)
    {
        try { action(); }
        catch (Exception failure)
        {
            Log.Warning($"{GetType().Name} -> {failure}");
            _Info.Say(Complain(failure));
        }
    }
}
