using System.Text.Json;
using Kroxy.Wire;

namespace Kroxy.Coop;

/// <summary>What the services say of a team.</summary>
/// <param name="ChallengeId">The challenge that it has taken; none if the answer does not say.</param>
/// <param name="Members">The one with the most stones first.</param>
public sealed record TeamReport(string? ChallengeId, IReadOnlyList<TeamReport.Member> Members)
{
    public sealed record Member(string Id, string Alias, int Stones);

    public int Stones => Members.Sum(member => member.Stones);

    /// <summary>Null for an answer that cannot be read. A member without stones has not broken any yet.</summary>
    public static TeamReport? Read(bool ok, string? body)
    {
        if (TNetTransporter.Read<CoopRoom>(ok, body) is not { } room) return null;
        try
        {
            var stones = Table<int>(room.Stones);
            var members = Table<string>(room.Aliases)
                .Select(name => new Member(name.Key, name.Value, stones.GetValueOrDefault(name.Key)));
            string? challenge = Table<string>(room.Config).GetValueOrDefault("id");
            return new(challenge, [.. members.OrderByDescending(member => member.Stones)]);
        }
        catch (JsonException failure)
        {
            Log.Warning($"TeamReport -> {failure.Message}");
            return null;
        }
    }

    /// <summary>Numbers come as texts too.</summary>
    static Dictionary<string, T> Table<T>(string? json) =>
        string.IsNullOrEmpty(json) ? [] : Envelope.Read<Dictionary<string, T>>(json);
}
