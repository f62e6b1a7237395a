/*
 * Runs the services as a console program until it is asked to stop. The arguments become options,
 * with which the server starts; the program then waits for Ctrl+C or a termination signal, and
 * leaving the block disposes the server. The exit code is 0 after such an end and 1 after a
 * failure that is caught here.
 */
using System.Net;
using System.Runtime.InteropServices;

namespace Kroxy.Server;

/// <summary>The services without a game around them, for a household whose games come and go.</summary>
static class ServerProgram
{
    const string Door = "listen=";

    const string Usage = $"""
        Runs Kroxy Park's services for every game on this computer, until Ctrl+C.
        Usage: dotnet run --project src/Server -- [listen=ADDRESS:PORT] [SWITCH...]

          listen=ADDRESS:PORT   let other computers in at this address of yours, such as 192.168.1.5:7777

        The switches make it misbehave:

        {TrialSwitches.Help}
        """;

    static async Task<int> Main(string[] arguments)
    {
        try
        {
            var options = Read(arguments);
            await using var server = await GameServer.TryStartAsync(options);
            if (server is null) throw new IOException("A game or another server is already running the services. End it first.");
            Console.WriteLine($"Serving {options.Folder} at {server.Address}");
            if (options.Listen is { } door)
                Console.WriteLine($"Other computers come in at {door}, with {OpenDoor.InvitationName} from that folder.");
            await UntilAskedToEnd();
            return 0;
        }
        catch (Exception failure)
            when (failure is FormatException or IOException or InvalidDataException or UnauthorizedAccessException)
        {
            // Only a FormatException, as bad arguments raise, brings the usage text along; for the
            // others the message has to do.
            Console.Error.WriteLine(failure is FormatException ? $"{failure.Message}\n\n{Usage}" : failure.Message);
            return 1;
        }
    }

    static ServerOptions Read(string[] arguments)
    {
        var doors = arguments.Where(IsDoor).ToList();
        return new(DefaultFolder())
        {
            Trial = TrialSwitches.Parse(arguments.Except(doors)),
            Listen = doors.Count == 0 ? null : IPEndPoint.TryParse(doors[^1][Door.Length..], out var address)
                && address.Port > 0 && !IPAddress.Any.Equals(address.Address) && !IPAddress.IPv6Any.Equals(address.Address)
                ? address
                : throw new FormatException($"\"{doors[^1]}\" is no address of this computer with a port."),
        };
    }

    static bool IsDoor(string word) => word.StartsWith(Door, StringComparison.Ordinal);

    /// <summary>The same folder in which a game looks for its services.</summary>
    static string DefaultFolder()
    {
        // DoNotVerify gives the path even if the folder does not exist yet.
        string data = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        // An empty KROXY_HOME counts as unset.
        string root =
            Environment.GetEnvironmentVariable("KROXY_HOME") is { Length: > 0 } home ? home : Path.Combine(data, "KroxyPark");
        return Path.GetFullPath(Path.Combine(root, ServerOptions.FolderName));
    }

    static async Task UntilAskedToEnd()
    {
        // The rest of Main, shutdown included, must not run inside the signal handler that
        // completes this.
        var asked = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        await asked.Task;

        void End(PosixSignalContext signal)
        {
            // Without this the signal would end the process before the server is disposed.
            signal.Cancel = true;
            // A second signal may come before the handlers are gone, so setting the result twice
            // must not throw.
            asked.TrySetResult();
        }
    }
}
