namespace Kroxy.Engine;

/// <summary>
/// <see cref="Json"/> drops a null from a list or table of records, unless it is one of these, whose loss must be noticed.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class KeepsGapsAttribute : Attribute;
