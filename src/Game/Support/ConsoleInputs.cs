using System.Globalization;

namespace Kroxy.Support;

/// <summary>A field that keeps what is typed under a key of the store.</summary>
public sealed class ConsoleStringInput : Component
{
    public string _Key = "";
    public InputField _InputField = null!;

    public void Refresh() => _InputField.Value = Preferences.GetString(_Key);

    protected override void OnShown() => Refresh();   // another form may have changed it
    protected override void OnStarted() => _InputField._Changed.Add(text => Preferences.SetString(_Key, text));
}

/// <summary>The same for a whole number. Anything else that is typed leaves the stored one alone.</summary>
public sealed class ConsoleIntInput : Component
{
    public string _Key = "";
    public InputField _InputField = null!;

    public void Refresh() => _InputField.Value = $"{Preferences.GetInt(_Key)}";

    protected override void OnShown() => Refresh();
    protected override void OnStarted() => _InputField._Changed.Add(EvChanged);

    void EvChanged(string text)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out int number)) Preferences.SetInt(_Key, number);
    }
}

/// <summary>The same for a switch: 1 is on.</summary>
public sealed class ConsoleToggleInput : Component
{
    public string _Key = "";
    public Toggle _Toggle = null!;

    public void Refresh() => _Toggle.Show(Preferences.GetInt(_Key) == 1);

    protected override void OnShown() => Refresh();
    protected override void OnStarted() => _Toggle._Changed.Add(on => Preferences.SetInt(_Key, on ? 1 : 0));
}
