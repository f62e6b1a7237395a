namespace Kroxy.Tests;

/// <summary>
/// Tells the test of texts about a room's label that code fills: how its path ends and the ids it may be given, both as
/// patterns, and what stands for "{0}". Write <c>[assembly: ChangingLabel(...)]</c> at the top of one of the room's tests.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class ChangingLabelAttribute(string path, string ids, string blank = "") : Attribute
{
    public (string Path, string Ids, string Blank) Row => (path, ids, blank);
}
