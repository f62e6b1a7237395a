using System.IO.Compression;
using System.Security.Cryptography;

namespace Kroxy.Engine;

/// <summary>
/// Painted artworks on disk, one file for each artwork and scale. It begins with a hash of the SVG it was painted from,
/// so changed art is painted anew and takes the old one's place.
/// </summary>
static class PaintingCache
{
    /// <summary>Raise it when the same SVG is to give other pixels.</summary>
    const int Edition = 1;

    /// <summary>Fills the paintings from the cache, or paints them and keeps them for the next time.</summary>
    public static void Fill(Artwork artwork, Painting[] paintings)
    {
        var entry = EntryOf(artwork, paintings);
        if (entry is not null && TryRead(entry, paintings)) return;
        bool sound = true;
        foreach (var painting in paintings) sound &= painting.Paint();
        if (entry is not null && sound) Write(entry, paintings);
    }

    static Entry? EntryOf(Artwork artwork, Painting[] paintings)
    {
        try
        {
            using var svg = artwork.Open();
            string file = Path.Combine(UserFolder.Cache, "pictures", $"{artwork.CacheName}.{paintings[0].Scale}x");
            return new(file, [Edition, .. BitConverter.GetBytes(paintings.Sum(one => one.Bytes.Length)),
                .. SHA256.HashData(svg)]);
        }
        catch (Exception failure) when (IsDiskFault(failure)) { return null; }
    }

    static bool TryRead(Entry entry, Painting[] paintings)
    {
        if (!File.Exists(entry.File)) return false;
        try
        {
            using var packed = new ZLibStream(File.OpenRead(entry.File), CompressionMode.Decompress);
            Span<byte> stamp = stackalloc byte[entry.Stamp.Length];
            packed.ReadExactly(stamp);
            if (!stamp.SequenceEqual(entry.Stamp)) return false;
            foreach (var painting in paintings) packed.ReadExactly(painting.Bytes);
            packed.CopyTo(Stream.Null);   // the checksum is at the very end
            return true;
        }
        catch (Exception failure) when (IsDiskFault(failure))
        {
            foreach (var painting in paintings) painting.Bytes.Clear();
            return false;
        }
    }

    /// <summary>Writes beside the place and then moves in: a second game may be reading.</summary>
    static void Write(Entry entry, Painting[] paintings)
    {
        string draft = $"{entry.File}.{Environment.ProcessId}";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(draft)!);
            using (var packed = new ZLibStream(File.Create(draft), CompressionLevel.Fastest))
            {
                packed.Write(entry.Stamp);
                foreach (var painting in paintings) packed.Write(painting.Bytes);
            }
            File.Move(draft, entry.File, overwrite: true);
        }
        catch (Exception failure) when (IsDiskFault(failure))
        {
            Log.Once(LogLevel.Warning,
                "Pictures -> Painted pictures cannot be kept on disk; they will be painted at every start.");
            Drop(draft);
        }
    }

    /// <summary>A full disk has no room for half a picture either: the save may need it.</summary>
    static void Drop(string draft)
    {
        try { File.Delete(draft); }
        catch (Exception failure) when (IsDiskFault(failure)) { }
    }

    static bool IsDiskFault(Exception failure) => failure is IOException or InvalidDataException or UnauthorizedAccessException;

    sealed record Entry(string File, byte[] Stamp);
}
