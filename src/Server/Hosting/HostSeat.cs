namespace Kroxy.Server;

/// <summary>
/// The right to run an installation's services, and the address published with it. It is a lock on a file, which the
/// system takes back however its holder ends.
/// </summary>
sealed class HostSeat : IDisposable
{
    const int Attempts = 100;

    readonly FileStream m_pLock;
    readonly string m_strAddressFile;

    HostSeat(FileStream held, string folder)
    {
        m_pLock = held;
        m_strAddressFile = AddressFile(folder);
        File.Delete(m_strAddressFile);   // left behind by a host that was killed
    }

    /// <summary>Null if somebody else has the seat.</summary>
    public static HostSeat? TryTake(string folder)
    {
        // A guest that looks whether the seat is taken stands in the way for an instant.
        for (int attempt = 0; attempt < Attempts && !IsTaken(folder); attempt++)
        {
            if (TryLock(folder, FileAccess.Write, FileShare.None) is { } held) return new(held, folder);
            Thread.Sleep(1);
        }
        return null;
    }

    public static bool IsTaken(string folder)
    {
        using var look = TryLock(folder, FileAccess.Read, FileShare.ReadWrite);
        return look is null;
    }

    /// <summary>Where the holder listens. None without a holder, since its old port may be anybody's by now.</summary>
    public static Uri? PublishedAddress(string folder)
    {
        try
        {
            return IsTaken(folder) ? new Uri(File.ReadAllText(AddressFile(folder))) : null;
        }
        catch (Exception failure) when (failure is IOException or UriFormatException)
        {
            return null;   // the holder is still starting
        }
    }

    public void Publish(Uri address)
    {
        File.WriteAllText(m_strAddressFile + ".draft", address.AbsoluteUri);
        File.Move(m_strAddressFile + ".draft", m_strAddressFile, overwrite: true);
    }

    public void Withdraw() => File.Delete(m_strAddressFile);

    public void Dispose() => m_pLock.Dispose();

    static string AddressFile(string folder) => Path.Combine(folder, "address.txt");

    static FileStream? TryLock(string folder, FileAccess access, FileShare share)
    {
        try { return new FileStream(Path.Combine(folder, "host.lock"), FileMode.OpenOrCreate, access, share); }
        catch (IOException failure) when (failure is not DirectoryNotFoundException) { return null; }
    }
}
