using System.Collections.Concurrent;
using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Connections;

namespace Kroxy.Server;

/// <summary>
/// Where other computers may come in: an address in the household's network, with a certificate that the server makes for
/// itself. Whoever is let in gets the invitation, which names both.
/// </summary>
sealed class OpenDoor
{
    public const string InvitationName = "invitation.json";

    const string CertificateName = "server.pfx";
    const int LinesOfOneComputer = 50, LinesOfAll = 400;

    readonly ConcurrentDictionary<IPAddress, int> m_vLines = [];

    public OpenDoor(IPEndPoint address, string folder, Deployment deployment)
    {
        Address = address;
        string file = Path.Combine(folder, CertificateName);
        OwnersFile.Make(file, static stream => stream.Write(MakeCertificate()));
        Certificate = X509CertificateLoader.LoadPkcs12FromFile(file, password: null);
        var invitation = deployment with
        {
            ServerAddress = $"https://{address}/",
            ServerFingerprint = Certificate.GetCertHashString(HashAlgorithmName.SHA256),
        };
        invitation.SaveAs(Path.Combine(folder, InvitationName));
    }

    public IPEndPoint Address { get; }
    public X509Certificate2 Certificate { get; }

    /// <summary>No computer takes all the lines, and so keeps the others out. The server's own has no need of this door.</summary>
    public ConnectionDelegate Count(ConnectionDelegate next) => async line =>
    {
        var guest = (line.RemoteEndPoint as IPEndPoint)?.Address ?? IPAddress.None;
        try
        {
            int own = m_vLines.AddOrUpdate(guest, 1, (_, lines) => lines + 1);
            if (own <= LinesOfOneComputer && m_vLines.Values.Sum() <= LinesOfAll) await next(line);
            else line.Abort();
        }
        finally
        {
            m_vLines.AddOrUpdate(guest, 0, (_, lines) => lines - 1);
        }
    };

    /// <summary>Games know it by its fingerprint, so neither its name nor its age matters to them.</summary>
    static byte[] MakeCertificate()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=Kroxy Park", key, HashAlgorithmName.SHA256);
        using var made = request.CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddYears(50));
        return made.Export(X509ContentType.Pkcs12);
    }
}
