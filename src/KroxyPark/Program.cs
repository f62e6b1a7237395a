using Kroxy;

const int Failed = 1, Misused = 2;

try
{
    HeadStart.Take();
    var wishes = new CommandLine(args);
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
    when (failure is NoWindowException or IOException or InvalidDataException or UnauthorizedAccessException)
{
    return Complain(failure.Message, Failed);
}
catch (TypeInitializationException failure) when (failure.InnerException is IOException missingContent)
{
    return Complain(missingContent.Message, Failed);
}
catch (Exception failure)   // a fault of the game's own, after which everything has been saved and closed all the same
{
    Log.Exception(failure, nameof(Program));
    return Failed;
}

static int Complain(string message, int exitCode)
{
    Console.Error.WriteLine(message);
    return exitCode;
}
