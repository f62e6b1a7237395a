namespace Kroxy.Tests.Keeper;

/// <summary>Another player of these services, with a park of some weeks, who has sent the keeper their Dino ID.</summary>
static class PenFriend
{
    /// <summary>What the letter says; none before it has come.</summary>
    public static string? DinoId { get; private set; }

    public static void WriteTo(TestServer server, string name = "Robin")
    {
        int id = server.AddPlayer();
        server.Database.Run("UPDATE players SET alias = $1, region = 'DE' WHERE uid = $2", name, id);
        string save = CloudText.Pack(Json.Write(SampleSaves.Grown().Save));
        server.Database.Run("INSERT INTO backups VALUES (NULL, $1, '2026-01-01', '', '', $2, '')", id, save);
        DinoId = HerokuSessionManager.EncodeDinoID(id);
    }
}
