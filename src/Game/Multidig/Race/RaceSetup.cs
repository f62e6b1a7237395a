namespace Kroxy.Multidig;

/// <summary>One of the players in a room of the race.</summary>
/// <param name="BonesNo">How many bones they have won.</param>
/// <param name="Won">The numbers of these bones.</param>
/// <param name="LastDig">The cell; none before the first dig.</param>
public sealed record RacePlayer(int Slot, string Alias, int BonesNo, List<int> Won, int? LastDig)
{
    public bool IsMe => Slot == SaveGame.File._MultiDigRoomIndex;
}

/// <summary>Who sits in a room of the race, and which bones lie below its island.</summary>
public sealed record RaceSetup(List<RacePlayer> Players, List<MultiDigView.cServerBone> Bones)
{
    const int Slots = 10;

    /// <summary>The numbers of those that the player has won.</summary>
    public List<int> BonesOfMine => Players.Find(player => player.IsMe)?.Won ?? [];

    /// <summary>Null if the text is no such answer.</summary>
    public static RaceSetup? Read(string? body)
    {
        if (NamedTexts.Read(body) is not { } answer) return null;
        List<RacePlayer> players = [];
        for (int slot = 0; slot < Slots; slot++)
        {
            if (answer[$"player:{slot}:alias"] is not { } alias) continue;
            players.Add(new(slot, alias, answer.Number($"player:{slot}:bones") ?? 0,
                answer.Get<List<int>>($"player:{slot}:won") ?? [], answer.Number($"player:{slot}:position")));
        }
        return new(players, answer.Get<List<MultiDigView.cServerBone>>("bones") ?? []);
    }
}
