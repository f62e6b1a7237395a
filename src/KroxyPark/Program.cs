using Kroxy;

const int Failed = 1, Misused = 2;

CommandLine? wishes = null;
try
{
    DesktopHost.GiveUp = failure => Environment.Exit(Explain(failure));
    HeadStart.Take();
    wishes = new(args);
    if (wishes.WantsHelp) Console.WriteLine(CommandLine.Help);
    else if (new Launch(wishes).Run() is { } failure) return Complain($"The visit failed at {failure}", Failed);
    return Preferences.CannotWrite ? Complain("The last changes to the park could not be saved. Is the disk full?", Failed) : 0;
}
catch (UsageException mistake)
{
    return Complain($"{mistake.Message}\nSee KroxyPark --help.", Misused);
}
catch (VisitException mistake)
{
    return Complain($"The visit cannot be read at {mistake.Message}\nSee KroxyPark --help.", Misused);
}
catch (Exception failure)
{
    return Explain(failure);
}

// Scripts get a line and an exit code; a player, who may have no console, is told in a window.
int Explain(Exception failure)
{
    var cause = failure is TypeInitializationException ? failure.GetBaseException() : failure;
    if (cause is DllNotFoundException) Complain(Excuse.Incomplete, Failed);
    else if (cause is StuckException or NoWindowException or IOException or InvalidDataException or UnauthorizedAccessException)
        Complain(cause.Message, Failed);
    else Log.Exception(failure, nameof(Program));   // a fault of the game's own, after which all has been saved all the same
    if (wishes is { IsScripted: false }) Excuse.Make(cause, UserFolder.PlaceOf(wishes.Profile));
    return (cause as StuckException)?.ExitCode ?? Failed;
}

static int Complain(string message, int exitCode)
{
    Log.Print(message);
    Log.Info($"Program -> {message}");
    return exitCode;
}
