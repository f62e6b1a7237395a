namespace Kroxy.Social;

/// <summary>
/// The gifts that the services have been asked for and that are not paid yet. An answer may be lost with the game: then the
/// gift lies there again at the next start, and the services still know whose it is.
/// </summary>
static class AskedGifts
{
    const string Key = "GIFTS_ASKED";

    public static IEnumerable<FriendlyGiftNetworkData> All =>
        from line in Lines
        let gift = line.Split(' ', 2)
        where gift.Length == 2 && int.TryParse(gift[0], out _)
        let sender = int.Parse(gift[0])
        select new FriendlyGiftNetworkData(gift[1], sender, $"Player #{HerokuSessionManager.EncodeDinoID(sender)}");

    static string[] Lines
    {
        get => Preferences.GetString(Backend.KeyHere(Key)).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        set => Preferences.SetString(Backend.KeyHere(Key), string.Join('\n', value));
    }

    public static void Add(ParkGift gift) => Lines = [.. Lines.Append(LineOf(gift)).Distinct()];
    public static void Remove(ParkGift gift) => Lines = [.. Lines.Where(line => line != LineOf(gift))];

    static string LineOf(ParkGift gift) => $"{gift.PlayerID} {gift.ID}";
}
