namespace Kroxy.Tests.Content;

/// <summary>
/// A table without its class is skipped and a route without its dialog leads nowhere, both in silence. So each must be named
/// in a room's list in the folder Unbuilt; a room is finished when it has no list.
/// </summary>
public sealed class UnbuiltTests : WorldTest
{
    [WorldFact]
    public void Every_table_has_its_class_and_every_route_its_dialog_unless_listed()
    {
        GameContent.Register();
        string folder = Path.Combine(ContentFiles.Root, "..", "tests", "Content", "Unbuilt");
        string[] listed = Directory.Exists(folder) ? [.. Directory.GetFiles(folder).SelectMany(File.ReadAllLines)] : [];
        string[] missing = [.. TablesWithoutClass(), .. RoutesWithoutDialog()];

        AssertNone([
            .. missing.Except(listed).Select(name => $"{name} is not built, and no list says so"),
            .. listed.Except(missing).Select(name => $"{name} is listed as not built, but nothing misses it"),
        ]);
    }

    static IEnumerable<string> TablesWithoutClass() =>
        Tables.Root.EnumerateObject().Select(table => table.Name)
            .Where(name => !Tables.HasClass(name) && name != "RemoteSettings");

    static IEnumerable<string> RoutesWithoutDialog() =>
        from field in typeof(Route).Assembly.GetTypes().SelectMany(type => type.GetFields())
        where field.IsStatic && field.FieldType == typeof(Route)
        let dialog = ((Route)field.GetValue(null)!).Dialog
        where !Resources.Paths.Contains($"{DialogManager.Folder}/{dialog}")
        select dialog;
}
