namespace Kroxy.Server;

/// <summary>Invented people, with whom a trial fills what would be empty in a household of one.</summary>
static class Crowd
{
    const int FirstId = 2_000_000;

    public static readonly (string Name, string Region)[] People =
    [
        ("Mochi", "JP"), ("Dona Rex", "BR"), ("Knochenotto", "DE"), ("Fossilou", "FR"), ("Maple", "CA"), ("Pani Pazurek", "PL"),
        ("Tofu", "CN"), ("Señor Garra", "ES"), ("Koala Kate", "AU"), ("Signora Zanna", "IT"), ("Bonesworth", "GB"),
        ("Sol", "MX"), ("Pho", "VN"), ("Hanbok", "KR"), ("Lale", "TR"), ("Mango", "IN"), ("Komodo", "ID"),
        ("Grandpa Joe", "US"),
    ];

    /// <summary>Lets the crowd stand among the players of a division, each with a rating near theirs.</summary>
    public static BoardEntry[] Join(BoardEntry[] players, int score, int lowest, int highest, string region)
    {
        int best = Math.Min(highest, score + 60), step = Math.Max(1, (best - lowest) / People.Length);
        var crowd = People.Select((_, index) => Entry(index) with { Sc = Math.Max(lowest, best - index * step) });
        if (region != "") crowd = crowd.Select(entry => entry with { Reg = region });
        var all = players.Concat(crowd).OrderByDescending(entry => entry.Sc);
        return [.. all.Select((entry, index) => entry with { Pos = index + 1 })];
    }

    /// <summary>Somebody for an id that no player has.</summary>
    public static BoardEntry Friend(int uid) =>
        Entry(Math.Abs(uid % People.Length)) with { Id = uid, Sc = Math.Abs(uid % 300) };

    static BoardEntry Entry(int index) => new(
        FirstId + index, People[index].Name, People[index].Region, Pos: 0, Sc: 0, Like: 900 - index * 40, Xp: 60 - index,
        Cro: Math.Max(0, 12 - index * 3), Paxe: index % 3 == 0 ? 1 : 0, Totem: index % 2);
}
