namespace Kroxy.UI;

/// <summary>Spare: the game uses a <see cref="PriceTag"/>. Recolours the texts and pictures of a button together.</summary>
public class ButtonColor : Component
{
    public List<Renderer> _TextTargets = [], _ImageTargets = [];

    public void ChangeColor(Color color)
    {
        foreach (var text in _TextTargets) text.Color = color;
        foreach (var image in _ImageTargets) image.Color = color;
    }
}

/// <summary>
/// Spare: the game uses a <see cref="PriceTag"/>. Shows by its colour whether the player can afford a button. It tints
/// nothing until it is first told.
/// </summary>
public sealed class ButtonStatus : ButtonColor
{
    public ConfigColors _Colors = null!;

    public bool IsActive
    {
        get;
        set
        {
            field = value;
            SetColor(value ? _Colors._ActiveButton : _Colors._DisabledButton);
        }
    } = true;

    public void SetColor(Color color) => ChangeColor(color);
}
