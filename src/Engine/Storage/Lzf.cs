/*
 * Packs and unpacks byte arrays in memory and keeps nothing between calls. Compress walks the
 * input once, finds earlier repeats through a hash table, and hands unmatched stretches to
 * WritePlain and repeats to WriteMatch. Decompress undoes this, with Take moving through the input
 * and throwing when too little is left.
 */
using System.Runtime.InteropServices;

namespace Kroxy.Engine;

/// <summary>
/// Raw LZF streams. A control byte below 32 announces that many plain bytes plus one. Any other repeats earlier output:
/// three bits of length (7 takes another byte), then thirteen bits of distance.
/// </summary>
public static class Lzf
{
    /// <summary>No honest stream of ours unpacks to more.</summary>
    public const int LargestOutput = 64 << 20;

    const int LongestRun = 32;
    const int ShortestMatch = 3;
    /// <summary>
    /// The length is stored less 2: 7 in the control byte and up to 255 in the next make 262.
    /// </summary>
    const int LongestMatch = 264;
    const int FarthestMatch = 8192;
    const int HashBits = 14;

    public static byte[] Compress(ReadOnlySpan<byte> input)
    {
        var output = new List<byte>(input.Length / 2);
        int[] lastSeen = new int[1 << HashBits];
        int written = 0;
        for (int at = 0; at + ShortestMatch <= input.Length;)
        {
            // A slot is only a guess: an unused one reads as position 0, and different bytes can
            // share one. The comparison below decides.
            ref int seen = ref lastSeen[Hash(input[at..])];
            int distance = at - seen;
            int length = distance is > 0 and <= FarthestMatch
                ? input[seen..].CommonPrefixLength(input.Slice(at, Math.Min(LongestMatch, input.Length - at)))
                : 0;
            seen = at;
            if (length < ShortestMatch)
            {
                at++;
                continue;
            }
            // The waiting plain bytes go first, because a distance counts back from the end of the
            // output.
            WritePlain(output, input[written..at]);
            WriteMatch(output, length - 2, distance - 1);
            written = at += length;
        }
        WritePlain(output, input[written..]);
        return [.. output];
    }

    /// <exception cref="InvalidDataException">The stream is cut off, points outside itself, or holds too much.</exception>
    public static byte[] Decompress(ReadOnlySpan<byte> input, int largestOutput = LargestOutput)
    {
        var output = new List<byte>(input.Length * 4);
        while (!input.IsEmpty)
        {
            int control = Take(ref input, 1)[0];
            if (control < LongestRun)
            {
                output.AddRange(Take(ref input, control + 1));
                continue;
            }
            // The extra length byte comes before the low distance byte. The bytes 32, 0 give
            // length 3 and distance 1: the last byte, three times more.
            int length = (control >> 5) + 2 + (control >> 5 == 7 ? Take(ref input, 1)[0] : 0);
            int from = output.Count - ((control & 31) << 8 | Take(ref input, 1)[0]) - 1;
            if (from < 0 || output.Count > largestOutput) throw new InvalidDataException("The packed data is damaged.");
            // Growing can move the list's storage, so the span is taken afterwards.
            CollectionsMarshal.SetCount(output, output.Count + length);
            var bytes = CollectionsMarshal.AsSpan(output);
            // A match may overlap itself.
            for (int to = bytes.Length - length; to < bytes.Length; to++) bytes[to] = bytes[from++];
        }
        return [.. output];
    }

    /// <summary>
    /// The product wraps at 32 bits; its top 14 are the slot.
    /// </summary>
    static uint Hash(ReadOnlySpan<byte> bytes) => (uint)(bytes[0] << 16 | bytes[1] << 8 | bytes[2]) * 2654435761 >> 32 - HashBits;

    static void WritePlain(List<byte> output, ReadOnlySpan<byte> bytes)
    {
        while (!bytes.IsEmpty)
        {
            var run = Take(ref bytes, Math.Min(bytes.Length, LongestRun));
            output.Add((byte)(run.Length - 1));
            output.AddRange(run);
        }
    }

    static void WriteMatch(List<byte> output, int length, int distance)
    {
        // The length arrives as 1 or more, so this byte is at least 32 and cannot pass for a plain
        // run.
        output.Add((byte)(Math.Min(length, 7) << 5 | distance >> 8));
        if (length >= 7) output.Add((byte)(length - 7));
        output.Add((byte)distance);
    }

    static ReadOnlySpan<byte> Take(scoped ref ReadOnlySpan<byte> input, int count)
    {
        if (count > input.Length) throw new InvalidDataException("The packed data is cut off.");
        var taken = input[..count];
        input = input[count..];
        return taken;
    }
}
