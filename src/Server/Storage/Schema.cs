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
        foreach (var (index, step) in steps.OrderBy(step => step.Number).Index())
        {
            if (step.Number != index + 1) throw new InvalidOperationException($"Schema step {index + 1} is missing or doubled.");
            if (step.Number > database.Number("PRAGMA user_version"))
                database.Together(() => database.Run($"{step.Sql}\nPRAGMA user_version = {step.Number};"));
        }
    }
}
