using Kroxy.Wire;

namespace Kroxy.Multidig;

/// <summary>The line to the player's room on the server of the race.</summary>
public sealed class RaceLine(SceneObject caller)
{
    public const string ArenaID = "arena10";

    const float Patience = 8;

    readonly NetTransporterContainer m_pTransporterContainer = new();

    static SaveFile Save => SaveGame.File;

    public Answer Ask(string destination) => Ask(destination, new RoomQuestion(ArenaID, Save._MultiDigRoomID));
    public Answer AskKey(string key) => Ask("GetKey", new KeyQuestion($"{ArenaID}:room:{Save._MultiDigRoomID}:{key}"));

    public Answer TryMove(int cell) =>
        Ask("TryMove", new RaceMove(ArenaID, Save._MultiDigRoomID, cell, Save._MultiDigRoomIndex));

    /// <summary>To any destination of the race.</summary>
    public Answer Ask(string destination, object question)
    {
        var answer = new Answer();
        m_pTransporterContainer.Add(
            NetTransporterNew.PostTemp(destination, Envelope.Write(question), caller, EvAnswered));
        return answer;

        void EvAnswered(TNetTransporter sender, bool ok, string? body)
        {
            m_pTransporterContainer.Remove(sender);
            answer.Come(TNetTransporter.IsAccepted(ok, body) ? body : null);
        }
    }

    /// <summary>What comes from now on reaches nobody.</summary>
    public void HangUp() => m_pTransporterContainer.OnDestroyed();

    /// <summary>A routine can wait for it, but not for ever.</summary>
    public sealed class Answer
    {
        readonly double m_fLatest = Time.Real + Patience;
        bool m_bHasCome;

        /// <summary>The server's answer; null if the server refused, failed or took too long.</summary>
        public string? Text { get; private set; }

        public static implicit operator Wait(Answer answer) =>
            Wait.Until(() => answer.m_bHasCome || Time.Real >= answer.m_fLatest);

        internal void Come(string? text) => (m_bHasCome, Text) = (true, text);
    }
}
