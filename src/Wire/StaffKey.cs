using System.Security.Cryptography;
using System.Text;

namespace Kroxy.Wire;

/// <summary>
/// What those who look after the services have beyond the installation's token. It stays in its file on their computer, and is
/// never handed on with the <see cref="Deployment"/>.
/// </summary>
public sealed class StaffKey
{
    public const string FileName = "staff.key";

    StaffKey(string value) => Value = value;

    public string Value { get; }

    /// <summary>
    /// Reads the folder's key. One that is missing or damaged is made anew; where even that is impossible, nobody is staff.
    /// </summary>
    public static StaffKey Open(string folder)
    {
        string path = Path.Combine(folder, FileName);
        StaffKey made = new(RandomNumberGenerator.GetHexString(64));
        try
        {
            OwnersFile.Make(path, made.Write);
            string value = File.ReadAllText(path).Trim();
            if (value.Length >= 32 && value.All(char.IsAsciiLetterOrDigit)) return new(value);
            OwnersFile.Replace(path, made.Write);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { }
        return made;
    }

    /// <summary>Keeps the key out of logs.</summary>
    public override string ToString() => nameof(StaffKey);

    void Write(Stream file) => file.Write(Encoding.ASCII.GetBytes(Value));
}
