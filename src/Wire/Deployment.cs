using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kroxy.Wire;

/// <summary>
/// What the games and the services of one installation share: made at the first start, readable by its owner only.
/// </summary>
/// <param name="BodyKey">32 characters that seal the bodies of requests.</param>
/// <param name="Salt">40 characters that go in front of whatever a digest guards.</param>
/// <param name="Token">Proves that a request comes from this installation.</param>
/// <param name="ServerAddress">A server to use instead of the installation's own; empty for none.</param>
/// <param name="ServerFingerprint">Of that server's certificate, which it has made for itself; empty for a public one.</param>
/// <param name="StoreLink">Where the game is to be had; empty until whoever hands it out fills it in.</param>
/// <param name="SupportMail">Who reads the players' mail; empty likewise.</param>
public sealed record Deployment(
    string BodyKey, string Salt, int DinoIdMask, string Token, string ServerAddress, string StoreLink, string SupportMail,
    string ServerFingerprint = "")
{
    public const string FileName = "deployment.json";

    const string Alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    [JsonIgnore] public bool HasStoreLink => StoreLink is { Length: > 0 };
    [JsonIgnore] public bool HasSupportMail => SupportMail is { Length: > 0 };

    public static Deployment Generate() => new(
        BodyKey: RandomNumberGenerator.GetString(Alphabet, 32),
        Salt: RandomNumberGenerator.GetString(Alphabet, 40),
        DinoIdMask: RandomNumberGenerator.GetInt32(int.MaxValue),
        Token: RandomNumberGenerator.GetString(Alphabet, 48),
        ServerAddress: "",
        StoreLink: "",
        SupportMail: "");

    /// <summary>Reads the folder's deployment, making it first if there is none.</summary>
    /// <exception cref="InvalidDataException">It is damaged beyond its copy. New keys would change every Dino ID.</exception>
    public static Deployment Open(string folder, Action<string>? complain = null) =>
        OwnersFile.Open(Path.Combine(folder, FileName), static file => Generate().Write(file), Parse, complain);

    /// <summary>Whether the server that shows this certificate is the one that is meant.</summary>
    public bool Trusts(X509Certificate? certificate, SslPolicyErrors errors) => ServerFingerprint == ""
        ? errors == SslPolicyErrors.None
        : certificate?.GetCertHashString(HashAlgorithmName.SHA256) == ServerFingerprint;

    /// <summary>Writes what another computer needs to play here; there it becomes the <see cref="FileName"/>.</summary>
    public void SaveAs(string path) => OwnersFile.Replace(path, Write);

    /// <summary>Keeps the keys out of logs.</summary>
    public override string ToString() => nameof(Deployment);

    void Write(Stream file) => JsonSerializer.Serialize(file, this, DeploymentJson.Default.Deployment);

    static Deployment? Parse(byte[] file)
    {
        try
        {
            return JsonSerializer.Deserialize(file, DeploymentJson.Default.Deployment) is
            { BodyKey.Length: 32, Salt.Length: > 0, Token.Length: >= 32 } read && Ascii.IsValid(read.BodyKey + read.Token)
                ? read with
                {
                    ServerAddress = read.ServerAddress ?? "",
                    StoreLink = read.StoreLink ?? "",
                    SupportMail = read.SupportMail ?? "",
                    ServerFingerprint = read.ServerFingerprint ?? "",
                }
                : null;
        }
        catch (JsonException) { return null; }
    }
}

/// <summary>Generated, because the file is read before the first picture and reflection is slow to warm up.</summary>
[JsonSourceGenerationOptions(JsonSerializerDefaults.Web, WriteIndented = true, RespectRequiredConstructorParameters = true)]
[JsonSerializable(typeof(Deployment))]
sealed partial class DeploymentJson : JsonSerializerContext;
