using System.Net;

namespace Kroxy.Server;

/// <summary>What a server is started with.</summary>
/// <param name="Folder">Holds the deployment, the database and the published address.</param>
public sealed record ServerOptions(string Folder)
{
    /// <summary>The services' folder within an installation.</summary>
    public const string FolderName = "services";

    public TimeProvider Clock { get; init; } = TimeProvider.System;
    public TrialSwitches Trial { get; init; } = new();

    /// <summary>Where other computers may come in; none for the games of this computer only.</summary>
    public IPEndPoint? Listen { get; init; }

    /// <summary>Hears, on any thread, of what went wrong inside the server.</summary>
    public Action<string> Complain { get; init; } = Console.Error.WriteLine;
}
