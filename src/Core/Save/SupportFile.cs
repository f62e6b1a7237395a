using System.Globalization;

namespace Kroxy.Save;

/// <summary>What the support console leaves for a player: single changes, or a whole new save.</summary>
public sealed class cSupportFile
{
    public string? _Dummy;
    public string? _ID;
    public OrderedDictionary<string, string> _Modificators = [];
    public string? _NewSaveFile;
    public string? _NewDressFile;

    /// <summary>Whether the change is there and is a whole number.</summary>
    public bool checkValue(string key) => int.TryParse(getStringValue(key), CultureInfo.InvariantCulture, out _);

    public int getIntValue(string key) =>
        int.TryParse(getStringValue(key), CultureInfo.InvariantCulture, out int value) ? value : 0;
    public string getStringValue(string key) => _Modificators.GetValueOrDefault(key) ?? "";
}
