using Kroxy.Content;
using Kroxy.Engine.Desktop;

try
{
    using var host = new DesktopHost("Kroxy Park", "title;app_icon");
    GameContent.Register();
    if (Option("--scene") is { } scene) Scenes.Load(scene);
    if (Option("--shot") is { } file) host.Stepped += () =>
    {
        if (Time.Frame < Time.StepsPerSecond) return;
        host.SaveShot(file);
        App.Quit();
    };
    host.Run();
    return 0;
}
catch (NoWindowException failure)
{
    Console.Error.WriteLine(failure.Message);
    return 1;
}

string? Option(string name) => args.SkipWhile(word => word != name).ElementAtOrDefault(1);
