using Kroxy.Wire;

namespace Kroxy.Tests.Keeper;

/// <summary>Another player of these services, with a park of some weeks, who has sent the keeper their Dino ID.</summary>
static class PenFriend
{
    /// <summary>What the letter says; none before it has come.</summary>
    public static string? DinoId { get; private set; }

    static TestServer m_pServices = null!;
    static int m_nId;

    public static void WriteTo(TestServer services, string name = "Robin")
    {
        m_pServices = services;
        int id = m_nId = services.AddPlayer();
        services.Database.Run("UPDATE players SET alias = $1, region = 'DE' WHERE uid = $2", name, id);
        string save = CloudText.Pack(Json.Write(SampleSaves.Grown().Save));
        services.Database.Run("INSERT INTO backups VALUES (NULL, $1, '2026-01-01', '', '', $2, '')", id, save);
        DinoId = HerokuSessionManager.EncodeDinoID(id);
    }

    /// <summary>Friends are two who have added each other.</summary>
    public static void AddBack() => m_pServices.AddFriend(m_nId, HerokuSessionManager.HerokuId);

    /// <summary>Makes room for new ones.</summary>
    public static void Unpack() => m_pServices.Database.Run("DELETE FROM gifts WHERE uid = $1", m_nId);

    /// <summary>Gives as good as they get.</summary>
    public static void ThankForGift() =>
        m_pServices.Ask(m_nId, "league/addGift", new GiftParcel(m_nId, null, HerokuSessionManager.HerokuId, "ParkGarageGift"));
}
