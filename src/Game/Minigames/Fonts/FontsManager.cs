namespace Kroxy.Minigames;

/// <summary>The sign painter: a line of the player's own, in any font that the computer has. Nothing of it is kept.</summary>
public sealed class FontsManager : Component
{
    public static QelEvent<FontsManager> EventButtonShowFonts;

    /// <summary>The sample on the sign.</summary>
    public Text _RichText = null!;

    /// <summary>The same in plain letters, where it is typed.</summary>
    public InputField _Text = null!;

    public Text _SelectedFontName = null!;

    /// <summary>Is called for each new font.</summary>
    public CallList _OnPainted = new();

    string m_strSelectedString = "Hello World";

    public string SelectedFont => _RichText.Style.Family ?? Font.OwnFamily;

    public void OnButtonShowSystemFonts() => EventButtonShowFonts.FastInvoke(this);

    public void ObButtonTextPressed() => _Text.SelectAll();

    public void EvTextChanged(string typed) => _RichText.Value = typed;

    /// <summary>An empty sign gets its last words back.</summary>
    public void EvEnterTextCompleted(string typed) =>
        _Text.Value = m_strSelectedString = typed == "" ? m_strSelectedString : typed;

    protected override void OnCreated()
    {
        SceneManagementExtension.LoadCommonScenes();
        DialogFonts.EventSelectedFont.Listen(this, EvFontSelected);
    }

    protected override void OnStarted() => (_Text.Value, _SelectedFontName.Value) = (m_strSelectedString, SelectedFont);

    void EvFontSelected(string family)
    {
        Log.Info($"EvFontSelected -> SelectedFontName = {family}");
        if (!Font.IsInstalled(family))
        {
            Log.Info("EvFontSelected -> new_font is NULL");
            return;
        }
        _RichText.Style = _RichText.Style with { Family = family };
        _Text.Label.Style = _Text.Label.Style with { Family = family };
        _SelectedFontName.Value = family;
        _OnPainted.Invoke();
    }
}
