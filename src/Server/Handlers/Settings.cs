using System.Text.Json.Nodes;

namespace Kroxy.Server;

/// <summary>
/// The time, and the remote settings: those of the balance file, the versions that may play, and the feasts by the calendar.
/// </summary>
sealed class Settings(TimeProvider clock, TrialSwitches trial) : IModule
{
    public void AddRoutes(Routes routes)
    {
        routes.Add(Access.Anyone, Roles.Main, "get_settings", Get);
        routes.Add(Access.Anyone, Roles.Clock, "get_now", () => clock.GetUtcNow().ToString("yyyy-MM-ddTHH:mm:ss.fffZ"));
    }

    public JsonObject Get()
    {
        var settings = JsonObject.Create(Balance.Table("RemoteSettings"))!;
        var today = clock.GetLocalNow();
        if (today is { Month: 10, Day: >= 20 } or { Month: 11, Day: <= 2 }) settings["Halloween2020"] = true;
        if (today is { Month: 12, Day: >= 6 } or { Month: 1, Day: <= 6 }) settings["Winter2020"] = true;
        if (today is not { Month: 10, Day: >= 10 and <= 16 }) settings.Remove("AnniversaryYear");   // the park's birthday
        if (trial.Winter || trial.Halloween)
            (settings["Winter2020"], settings["Halloween2020"]) = (trial.Winter, trial.Halloween);
        settings.TryAdd("1CurrentVersion_Android", Release.Version);
        settings.TryAdd("1MinVersion_Android", Release.Oldest);
        return settings;
    }
}
