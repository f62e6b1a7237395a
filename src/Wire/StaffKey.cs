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

    /// <summary>Reads the folder's key, making it first if there is none.</summary>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public static StaffKey Open(string folder)
    {
        string path = Path.Combine(folder, FileName);
        OwnersFile.Make(path, static file => file.Write(Encoding.ASCII.GetBytes(RandomNumberGenerator.GetHexString(64))));
        string value = File.ReadAllText(path).Trim();
        return value.Length >= 32 && Ascii.IsValid(value)
            ? new(value)
            : throw new InvalidDataException($"{path} is damaged. Delete it to get a new key.");
    }

    /// <summary>Keeps the key out of logs.</summary>
    public override string ToString() => nameof(StaffKey);
}
