using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Kroxy.Wire;

/// <summary>How a message is written, sealed and checked on its way between the game and its services.</summary>
public static class Envelope
{
    public const string PlainType = "application/json";
    public const string EncryptedType = "application/jsox";

    /// <summary>Carries <see cref="Deployment.Token"/>; without it a request is not even read.</summary>
    public const string TokenHeader = "X-Kroxy-Token";

    /// <summary>Carries the player's own key, which proves who is asking.</summary>
    public const string PlayerHeader = "X-Kroxy-Player";

    /// <summary>Carries <see cref="StaffKey"/>, for those who look after the services.</summary>
    public const string StaffHeader = "X-Kroxy-Staff";

    /// <summary>The answer of a service that will not do what it was asked.</summary>
    public const string Refusal = "fail";

    const int VectorLength = 16;

    static readonly JsonSerializerOptions m_pJson = new(JsonSerializerDefaults.Web);

    public static string Write<T>(T message) => JsonSerializer.Serialize(message, m_pJson);

    /// <exception cref="JsonException">The text is no such message.</exception>
    public static T Read<T>(string text) =>
        JsonSerializer.Deserialize<T>(text, m_pJson) ?? throw new JsonException("No message.");

    /// <summary>Base64 of a fresh vector followed by the AES-CBC cipher text.</summary>
    public static string Encrypt(string text, string key)
    {
        using var aes = Cipher(key);
        byte[] vector = RandomNumberGenerator.GetBytes(VectorLength);
        return Convert.ToBase64String([.. vector, .. aes.EncryptCbc(Encoding.UTF8.GetBytes(text), vector)]);
    }

    /// <exception cref="FormatException">The body is not Base64, or too short.</exception>
    /// <exception cref="CryptographicException">It was sealed with another key.</exception>
    public static string Decrypt(string body, string key)
    {
        byte[] bytes = Convert.FromBase64String(body);
        if (bytes.Length <= VectorLength) throw new FormatException("The body holds no cipher text.");
        using var aes = Cipher(key);
        return Encoding.UTF8.GetString(aes.DecryptCbc(bytes.AsSpan(VectorLength), bytes.AsSpan(0, VectorLength)));
    }

    /// <summary>The check value that travels with a save. It finds damage, not forgery.</summary>
    public static string Crc(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    static Aes Cipher(string key)
    {
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        return aes;
    }
}
