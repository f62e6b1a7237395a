namespace Kroxy.Wire;

/// <summary>A game's way to its services, wherever they run at the moment.</summary>
public interface IServiceLink
{
    Deployment Deployment { get; }

    /// <summary>For those who look after the services; none on a computer that does not run them.</summary>
    string? StaffKey { get; }

    /// <summary>The services ought to run here, but cannot at the moment.</summary>
    bool HasFailed => false;

    /// <summary>Whether a request stands a chance. Answers at once.</summary>
    bool IsReachable { get; }

    /// <summary>The server's address, ending in "/", once it listens; none if there is no server. Any thread may ask.</summary>
    Task<Uri?> FindAsync(CancellationToken cancel);
}
