using System.Text.Json;

namespace Kroxy.Server;

/// <summary>The tables of balance/economy.json that the services go by, the same as the game's.</summary>
static class Balance
{
    static readonly Lazy<JsonElement> m_pTables = new(() => JsonElement.Parse(File.ReadAllBytes(FindFile())));

    public static JsonElement Table(string name) => m_pTables.Value.GetProperty(name);

    public static T Read<T>(string table) => Envelope.Read<T>(Table(table).GetRawText());

    /// <summary>Beside a published program, or above the build output in a checkout.</summary>
    static string FindFile()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (Path.Combine(folder.FullName, "content", "balance", "economy.json") is var file && File.Exists(file))
                return file;
        throw new FileNotFoundException($"There is no content/balance/economy.json in or above {AppContext.BaseDirectory}.");
    }
}
