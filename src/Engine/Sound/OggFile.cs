using System.Buffers.Binary;

namespace Kroxy.Engine;

/// <summary>Reads how long an Ogg Vorbis file plays without decoding it.</summary>
static class OggFile
{
    const int LargestPage = 65307, SampleCountAt = 6, SampleRateAt = 12;

    /// <summary>Seconds; 0 and a log line for a broken file.</summary>
    public static float LengthOf(string path)
    {
        try
        {
            using var file = File.OpenRead(path);
            var head = Read(file, 0, 128);
            var tail = Read(file, Math.Max(0, file.Length - LargestPage), LargestPage);
            int rate = BinaryPrimitives.ReadInt32LittleEndian(head[head.IndexOf("\u0001vorbis"u8)..][SampleRateAt..]);
            // Every page says how many samples lie before its end, so the last one knows them all.
            long samples = BinaryPrimitives.ReadInt64LittleEndian(tail[tail.LastIndexOf("OggS\0"u8)..][SampleCountAt..]);
            return rate > 0 ? (float)samples / rate : 0;
        }
        catch (Exception failure) when (failure is IOException or ArgumentOutOfRangeException)
        {
            Log.Error($"AudioClip -> {path} cannot be read as Ogg Vorbis.");
            return 0;
        }
    }

    static Span<byte> Read(FileStream file, long from, int most)
    {
        byte[] bytes = new byte[Math.Min(most, file.Length - from)];
        file.Position = from;
        file.ReadExactly(bytes);
        return bytes;
    }
}
