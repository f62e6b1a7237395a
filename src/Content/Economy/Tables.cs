using System.Text.Json;

namespace Kroxy.Content;

/// <summary>One entry of a table of the economy.</summary>
public sealed class Row(Type type, string id, JsonElement values)
{
    internal static readonly Row Empty = new(typeof(Asset), "", JsonElement.Parse("{}"));

    public Type Class => type;

    /// <summary>Empty in a table of one.</summary>
    public string Id => id;

    public JsonElement Values => values;

    /// <summary>A text that fills no field, such as "picture".</summary>
    public string Note(string name) => values.GetProperty(name).GetString()!;
}

/// <summary>The rows of balance/economy.json by class. A table whose class the game does not have is left alone.</summary>
public static class Tables
{
    static readonly string[] IdNames = ["id", "_ID", "_Id", "_EggID", "_StageID", "_Type"];
    static readonly Dictionary<Type, List<Row>> m_vRowsByClass = [];
    static readonly Dictionary<string, Type> Classes = ReadClasses();

    public static JsonElement Root { get; } = JsonElement.Parse(File.ReadAllBytes(ContentFiles.PathOf("balance/economy.json")));

    public static IReadOnlyList<Row> Rows { get; } = [.. Root.EnumerateObject().SelectMany(ReadTable)];

    public static bool HasClass(string table) => Classes.ContainsKey(table);

    /// <summary>The rows of a class and of the classes derived from it.</summary>
    internal static List<Row> RowsOf(Type type) =>
        m_vRowsByClass.TryGetValue(type, out var rows) ? rows : m_vRowsByClass[type] = [.. Rows.Where(row => Belongs(row, type))];

    /// <summary>A table of one answers to any id.</summary>
    internal static Row? Find(Type type, string id) =>
        RowsOf(type) is [{ Id: "" } only] ? only : RowsOf(type).Find(row => row.Id == id);

    /// <summary>The rows that apply to an object of a class, those of its base classes first.</summary>
    internal static List<Row> RowsFor(Type? type, string id) => type is null
        ? []
        : [.. RowsFor(type.BaseType, id), .. Rows.Where(row => row.Class == type && (row.Id == id || row.Id == ""))];

    // Variables are named freely, even though the factory's raw materials, which are variables too, have a table.
    static bool Belongs(Row row, Type type) => type == typeof(IntVariable) ? row.Class == type : row.Class.IsAssignableTo(type);

    static IEnumerable<Row> ReadTable(JsonProperty table)
    {
        if (!Classes.TryGetValue(table.Name, out var type)) return [];
        if (table.Value.ValueKind == JsonValueKind.Object) return [new(type, "", table.Value)];
        return table.Value.EnumerateArray()
            .Select((values, index) => new Row(ClassOf(values) ?? type, IdOf(values, index), values));
    }

    static Type? ClassOf(JsonElement values) =>
        values.TryGetProperty("class", out var name) ? Classes.GetValueOrDefault(name.GetString()!) : null;

    static string IdOf(JsonElement values, int index)
    {
        foreach (string name in IdNames)
            if (values.TryGetProperty(name, out var id)) return id.ToString();
        return index.ToString();
    }

    /// <summary>The classes of the core and of the features.</summary>
    static Dictionary<string, Type> ReadClasses() => new[] { typeof(GameplaySO), typeof(ShopRoutes) }
        .SelectMany(door => door.Assembly.GetExportedTypes())
        .Where(type => !type.IsNested && (type.IsAssignableTo(typeof(Asset)) || type.IsAssignableTo(typeof(Component))))
        .ToDictionary(type => type.Name);
}
