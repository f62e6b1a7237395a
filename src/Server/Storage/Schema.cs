namespace Kroxy.Server;

/// <summary>
/// One change to the tables. A step that has been released never changes: a new table or column is a new step, with the next
/// number that no module has. Times are UTC.
/// </summary>
sealed record SchemaStep(int Number, string Sql);

/// <summary>Brings a database up to date. Its "user_version" is the number of the last step that it has taken.</summary>
static class Schema
{
    public static void Upgrade(Database database, IEnumerable<SchemaStep> steps)
    {
        SchemaStep[] inOrder = [.. steps.OrderBy(step => step.Number)];
        CorrectVersion(database, inOrder);
        foreach (var (index, step) in inOrder.Index())
        {
            if (step.Number != index + 1) throw new InvalidOperationException($"Schema step {index + 1} is missing or doubled.");
            if (step.Number > database.Number("PRAGMA user_version"))
                database.Together(() => database.Run($"{step.Sql}\nPRAGMA user_version = {step.Number};"));
        }
    }

    /// <summary>
    /// Damage to that number would have steps taken twice, or never again. Which ones have been taken shows in the tables, too. A
    /// step that changes none looks like the one before: so a number that fits the tables is right.
    /// </summary>
    static void CorrectVersion(Database database, SchemaStep[] steps)
    {
        using var model = Database.InMemory();
        var tables = TablesOf(database);
        List<int> fitting = [];
        foreach (var step in steps)
        {
            model.Run(step.Sql);
            if (TablesOf(model).SequenceEqual(tables)) fitting.Add(step.Number);
        }
        if (fitting is [var first, ..] && !fitting.Contains(database.Number("PRAGMA user_version")))
            database.Run($"PRAGMA user_version = {first}");
    }

    static List<string> TablesOf(Database database) =>
        database.Rows(row => row.GetString(0), "SELECT sql FROM sqlite_schema WHERE sql <> '' ORDER BY name");
}
