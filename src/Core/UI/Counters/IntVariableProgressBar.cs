namespace Kroxy.UI;

/// <summary>Shows a shared counter against its maximum, as a bar and as "3/10".</summary>
public sealed class IntVariableProgressBar : Component
{
    public IntVariable? _Variable;
    public Transform _ProgressBar = null!;
    public Text? _ValueText;
    public bool _ShowMax = true;

    /// <summary>The bar grows from the right.</summary>
    public bool _Reverse;

    IntVariable Variable => _Variable ??= new();

    public void UpdateValue(int value)
    {
        _ValueText?.Value = _ShowMax ? $"{Variable.Value}/{Variable._Max}" : $"{Variable.Value}";
        float share = Maths.InverseLerp(0, Variable._Max, Variable.Value);
        if (_Reverse) _ProgressBar.AnchorMin = new(1 - share, 0.5f);
        else _ProgressBar.AnchorMax = new(share, 0.5f);
    }

    protected override void OnShown()
    {
        Variable.onValueChanged += UpdateValue;
        UpdateValue(Variable.Value);
    }

    protected override void OnHidden() => Variable.onValueChanged -= UpdateValue;
}
