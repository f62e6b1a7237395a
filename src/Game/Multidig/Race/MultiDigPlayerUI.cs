namespace Kroxy.Multidig;

/// <summary>One player in a list: the colour of their flag, their name, and how many bones they have.</summary>
public sealed class MultiDigPlayerUI : Component
{
    public ConfigColors _Colors = null!;
    public Image _Flag = null!;
    public Text _Alias = null!, _BonesNo = null!;

    /// <summary>Marks the player's own row.</summary>
    public SceneObject? _Me;

    public void Show(RacePlayer player, string name, int bones)
    {
        _Flag.Color = _Colors._Flags[player.Slot];
        _Alias.Value = name;
        _BonesNo.Set(bones);
        _Me?.SetActive(player.IsMe);
        Object.SetActive(true);
    }
}
