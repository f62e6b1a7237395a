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

    /// <summary>In the order in which they came.</summary>
    readonly List<Visitor> m_vVisitors = [];

    public OpenDoor(IPEndPoint address, ServerOptions options, Deployment deployment)
    {
        Address = address;
        string file = Path.Combine(options.Folder, CertificateName);
        Certificate = OwnersFile.Open(file, static stream => stream.Write(MakeCertificate()), Parse, options.Complain);
        var invitation = deployment with
        {
            ServerAddress = $"https://{address}/",
            ServerFingerprint = Certificate.GetCertHashString(HashAlgorithmName.SHA256),
        };
        invitation.SaveAs(Path.Combine(options.Folder, InvitationName));
    }

    public IPEndPoint Address { get; }
    public X509Certificate2 Certificate { get; }

    /// <summary>One line of another computer.</summary>
    public sealed class Visitor(ConnectionContext line)
    {
        public IPAddress Computer { get; } = (line.RemoteEndPoint as IPEndPoint)?.Address ?? IPAddress.None;

        /// <summary>Whoever has not may be anybody in the network.</summary>
        public bool HasShownToken { get; set; }

        public void SendAway() => line.Abort();
    }

    /// <summary>No computer takes all the lines, and so keeps the others out. The server's own has no need of this door.</summary>
    public ConnectionDelegate Watch(ConnectionDelegate next) => async line =>
    {
        var visitor = new Visitor(line);
        line.Features.Set(visitor);
        try
        {
            var leaving = Admit(visitor);
            leaving?.SendAway();
            if (leaving != visitor) await next(line);
        }
        finally
        {
            lock (m_vVisitors) m_vVisitors.Remove(visitor);
        }
    };

    /// <summary>Tells who has to go, if there are too many now.</summary>
    Visitor? Admit(Visitor newcomer)
    {
        lock (m_vVisitors)
        {
            m_vVisitors.Add(newcomer);
            var leaving = m_vVisitors.Count(other => other.Computer.Equals(newcomer.Computer)) > LinesOfOneComputer ? newcomer
                : m_vVisitors.Count > LinesOfAll ? FindLongestSilent()
                : null;
            if (leaving is not null) m_vVisitors.Remove(leaving);
            return leaving;
        }
    }

    /// <summary>
    /// Whoever has been there longest without showing the token. The computer that has most such lines pays first: otherwise a
    /// script that comes back at once would soon push out a game that has yet to say its first word.
    /// </summary>
    Visitor FindLongestSilent() => m_vVisitors.Where(visitor => !visitor.HasShownToken)
        .GroupBy(visitor => visitor.Computer).MaxBy(lines => lines.Count())!.First();

    static X509Certificate2? Parse(byte[] file)
    {
        try { return X509CertificateLoader.LoadPkcs12(file, password: null); }
        catch (CryptographicException) { return null; }
    }

    /// <summary>Games know it by its fingerprint, so neither its name nor its age matters to them.</summary>
    static byte[] MakeCertificate()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=Kroxy Park", key, HashAlgorithmName.SHA256);
        using var made = request.CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddYears(50));
        return made.Export(X509ContentType.Pkcs12);
    }
}
