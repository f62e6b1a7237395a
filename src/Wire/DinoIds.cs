using System.Globalization;

namespace Kroxy.Wire;

/// <summary>
/// Turns a server id into the code that players tell each other, "15-3fa2-09bc", and back. It notices typing slips.
/// </summary>
public static class DinoIds
{
    const int EveryByte = 0x01010101;

    public static string Encode(int id, int mask)
    {
        if (id < 1) return "Local";
        int check = CheckByte(id);
        return $"{check:x2}-{id ^ (check * EveryByte) ^ mask:x8}".Insert(7, "-");
    }

    /// <summary>-1 for a text that is no Dino ID.</summary>
    public static int Decode(string? text, int mask)
    {
        string digits = text?.Replace("-", "") ?? "";
        if (digits.Length < 3 || Hexadecimal(digits[..2]) is not { } check) return -1;
        if (Hexadecimal(digits[2..]) is not { } value) return -1;
        int id = value ^ (check * EveryByte) ^ mask;
        return CheckByte(id) == check ? id : -1;
    }

    /// <summary>The digits weigh 3, 6, 9 and so on from the right; the leading one does not count.</summary>
    static int CheckByte(int id)
    {
        int sum = 0;
        for (int weight = 3; id >= 10; id /= 10, weight += 3) sum += weight * (id % 10);
        return sum % 256;
    }

    static int? Hexadecimal(string digits) =>
        digits.Trim().Length <= 8 && int.TryParse(digits, NumberStyles.HexNumber, null, out int number) ? number : null;
}
