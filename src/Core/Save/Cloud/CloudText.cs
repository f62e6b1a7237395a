using System.Text;
using Kroxy.Wire;

namespace Kroxy.Save;

/// <summary>The form in which saves travel: UTF-8, LZF, Base64, with a check value beside them.</summary>
public static class CloudText
{
    // What comes down is nearly always what went up last.
    static (string Text, string Json) m_pLast = ("", "");

    /// <summary>Finds damage on the way; it is no protection against forgery. Empty for an empty text.</summary>
    public static string CheckValue(string? text) => string.IsNullOrEmpty(text) ? "" : Envelope.Crc(text);

    /// <summary>The text if the check value is its own; otherwise empty.</summary>
    public static string Checked(string? text, string? checkValue) =>
        text is not null && CheckValue(text) == checkValue ? text : "";

    public static string Pack(string text) => Convert.ToBase64String(Lzf.Compress(Encoding.UTF8.GetBytes(text)));

    /// <summary>Empty if the text is not a packed one, or holds more bytes than allowed.</summary>
    public static string Unpack(string? packed, int largest = Lzf.LargestOutput)
    {
        try
        {
            return Encoding.UTF8.GetString(Lzf.Decompress(Convert.FromBase64String(packed ?? ""), largest));
        }
        catch (Exception failure) when (failure is FormatException or InvalidDataException)
        {
            Log.Warning($"CloudText -> {failure.Message}");
            return "";
        }
    }

    /// <summary>Packs a save's JSON with short keys for its names.</summary>
    public static string PackSave(string json) => (m_pLast = (Pack(SaveKeys.Shipped.Shorten(json)), json)).Text;

    public static string UnpackSave(string packed)
    {
        if (packed != m_pLast.Text) m_pLast = (packed, SaveKeys.Shipped.Lengthen(Unpack(packed)));
        return m_pLast.Json;
    }

    /// <summary>Equal for saves that differ only in when, where and from what they were written.</summary>
    public static string ContentCheckValue(SaveFile save)
    {
        var (time, stamps) = ((save._TimeStamp, save._AheadOfUtc, save._ClockSetBack, save._ExitTime),
            (save._Guid, save._SaveId, save._BranchId));
        (save._TimeStamp, save._AheadOfUtc, save._ClockSetBack, save._ExitTime) = (0, 0, [], "");
        (save._Guid, save._SaveId, save._BranchId) = ("", "", "");
        string json = Json.Write(save);
        (save._TimeStamp, save._AheadOfUtc, save._ClockSetBack, save._ExitTime) = time;
        (save._Guid, save._SaveId, save._BranchId) = stamps;
        return CheckValue(json);
    }
}
