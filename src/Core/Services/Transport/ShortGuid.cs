using System.Buffers.Text;

namespace Kroxy.Services;

/// <summary>A GUID that reads as 22 characters.</summary>
public readonly record struct ShortGuid(Guid Guid)
{
    public static ShortGuid NewGuid() => new(Guid.NewGuid());

    public override string ToString() => Base64Url.EncodeToString(Guid.ToByteArray());
}
