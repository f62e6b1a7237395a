using System.Text.RegularExpressions;

namespace Kroxy.PhotoBooth;

/// <summary>One sticker of the stored picture.</summary>
public sealed partial class PhotoBoothItemSaveData
{
    /// <summary>The sticker's kind, as a word.</summary>
    public string? _TemplateName;

    public float[] _Pos = [0, 0, 0];
    public float _Scale = 1;
    public float _Angle;
    public int _SortOrd;
    public bool _FlipVertical, _FlipHorizontal;

    /// <summary>Which one of its kind it is.</summary>
    public string? _JSonDeliveredClass;

    /// <summary>Tells a dinosaur from its twin, who may wear another hat.</summary>
    public string? _GUID;

    /// <summary>Reads a stored list record by record, so that damage costs only the sticker that it hit.</summary>
    public static IEnumerable<PhotoBoothItemSaveData> ReadAll(string stored)
    {
        foreach (Match text in Record().Matches(stored))
            if (Json.Read<PhotoBoothItemSaveData>(text.Value) is { _Pos: [var x, var y, ..] } record
                && float.IsFinite(x + y + record._Scale + record._Angle)) yield return record;
            else Log.Warning("PhotoBoothManager -> A sticker of the stored picture cannot be read.");
    }

    /// <summary>A pair of braces with no others between them, but for those in texts.</summary>
    [GeneratedRegex("""\{(?:"(?:[^"\\]|\\.)*"|[^{}"])*\}""")]
    private static partial Regex Record();
}

/// <summary>Which bubble a stored sticker is, and what it says.</summary>
public sealed class PhotoBoothItemSaveData_Text
{
    public string? _SlotIndex;
    public string? _Text;
}
