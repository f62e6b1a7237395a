using System.Text;

namespace Kroxy.Services;

/// <summary>The digests that guard support files against editing: 40 lower-case hexadecimal digits.</summary>
public static class SHA1
{
    public static string Encode(string unhashed) =>
        Convert.ToHexStringLower(System.Security.Cryptography.SHA1.HashData(Encoding.UTF8.GetBytes(unhashed)));

    public static string HashPure(string data) => Encode(data);

    /// <summary>With the installation's salt in front.</summary>
    public static string Hash(string data) => Encode(Backend.Deployment.Salt + data);
}
