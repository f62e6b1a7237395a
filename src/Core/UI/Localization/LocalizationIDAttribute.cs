namespace Kroxy.UI;

/// <summary>
/// Marks a field that holds a text id, or several: the content tests look each of them up in the English table.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LocalizationIDAttribute : Attribute;
