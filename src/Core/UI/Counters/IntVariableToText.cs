namespace Kroxy.UI;

/// <summary>
/// Spare: the game uses an <see cref="IntVariableProgressBar"/>, or <see cref="Text.SetGrouped"/> where a number changes.
/// Writes a shared counter into a label on a canvas, one in the world, or both.
/// </summary>
public sealed class IntVariableToText : Component
{
    public IntVariable _Variable = null!;
    public Text? _ValueTextUI, _ValueText;

    /// <summary>The number takes the place of {0}; without a format it stands alone.</summary>
    public string _Format = "";

    public void UpdateValue(int value)
    {
        string text = _Format == "" ? $"{_Variable.Value}" : string.Format(_Format, _Variable.Value);
        _ValueText?.Value = text;
        _ValueTextUI?.Value = text;
    }

    protected override void OnShown()
    {
        _Variable.onValueChanged += UpdateValue;
        UpdateValue(_Variable.Value);
    }

    protected override void OnHidden() => _Variable.onValueChanged -= UpdateValue;
}
