using System.Globalization;
using System.Text.Json;

namespace Kroxy.Services;

/// <summary>Values that the services may change without a new release. The last ones received also hold offline.</summary>
public static class RemoteSettings
{
    const string CacheKey = "RemoteSettings";

    /// <summary>Raised whenever a new set of values has arrived.</summary>
    public static event Action? Updated;

    static Dictionary<string, string> Values { get => field ??= Parse(Preferences.GetString(CacheKey, "{}")) ?? []; set; }

    public static string GetString(string key, string fallback = "") => Values.GetValueOrDefault(key, fallback);
    public static bool GetBool(string key, bool fallback = false) => Get(key, fallback);
    public static int GetInt(string key, int fallback = 0) => Get(key, fallback);
    public static float GetFloat(string key, float fallback = 0) => Get(key, fallback);

    /// <summary>Asks the services for the current values.</summary>
    public static void Fetch() => NetTransporter.SendData("get_settings", "{}", static (_, ok, body) =>
    {
        if (TNetTransporter.IsAccepted(ok, body)) Apply(body);
    });

    /// <summary>Replaces all values with those of a JSON object.</summary>
    public static void Apply(string json)
    {
        if (Parse(json) is not { } values) return;
        Values = values;
        Preferences.SetString(CacheKey, json);
        Updated?.Invoke();
    }

    static T Get<T>(string key, T fallback) where T : IParsable<T> =>
        T.TryParse(Values.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var value) ? value : fallback;

    static Dictionary<string, string>? Parse(string json)
    {
        try
        {
            using var document = JsonDocument.Parse(json);
            return document.RootElement.EnumerateObject().ToDictionary(entry => entry.Name, entry => entry.Value.ToString());
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException or ArgumentException)
        {
            Log.Warning($"RemoteSettings -> Unreadable: {failure.Message}");
            return null;
        }
    }
}
