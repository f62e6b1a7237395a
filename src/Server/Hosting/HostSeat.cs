namespace Kroxy.Server;

/// <summary>The right to run an installation's services, and the address published with it.</summary>
sealed class HostSeat : IDisposable
{
    const int Attempts = 100;

    readonly FileStream m_pLock;
    readonly string m_strAddressFile;

    HostSeat(FileStream held, string folder) => (m_pLock, m_strAddressFile) = (held, AddressFile(folder));

    /// <summary>Null if somebody else has the seat.</summary>
    /// <exception cref="IOException">Nobody can take it.</exception>
    public static HostSeat? TryTake(string folder)
    {
        // A guest that looks whether the seat is taken stands in the way for an instant.
        for (int attempt = 0; attempt < Attempts && !IsTaken(folder); attempt++)
        {
            if (HeldFile.TryTake(LockFile(folder)) is { } held) return new(held, folder);
            Thread.Sleep(1);
        }
        return null;
    }

    public static bool IsTaken(string folder)
    {
        try
        {
            using var look = HeldFile.TryTake(LockFile(folder), FileAccess.Read, FileShare.ReadWrite);
            return look is null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { return false; }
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

    static string LockFile(string folder) => Path.Combine(folder, "host.lock");
}
