namespace Kroxy.Minigames;

/// <summary>The list of the computer's fonts. It stays open while they are tried one after the other.</summary>
public sealed class DialogFonts : TDialog
{
    public static QelEvent<string> EventSelectedFont;

    public RecycledRows _Rows = null!;

    /// <summary>Shown on a computer that has none.</summary>
    public SceneObject _Empty = null!;

    /// <summary>Where the sample hangs on the screen; it stays bright.</summary>
    public Rect _Sign;

    IReadOnlyList<string> m_vFamilies = [];
    string m_strSelected = "";

    public void InitDialog(IReadOnlyList<string> families, string selected)
    {
        (m_vFamilies, m_strSelected, Subject) = (families, selected, _Sign);
        _Rows.Count = families.Count;
        _Empty.SetActive(families.Count == 0);
    }

    public void FillRow((SceneObject Row, int Index) entry) =>
        entry.Row.Get<FontItem>()!.Init(this, m_vFamilies[entry.Index], m_vFamilies[entry.Index] == m_strSelected);

    public void EvButtonSelectFontPressed(FontItem row)
    {
        InitDialog(m_vFamilies, row.SelectedFontName);
        EventSelectedFont.FastInvoke(row.SelectedFontName);
    }

    public override void CloseDialog() => HideDialog();
}

/// <summary>A row of the list: the name of a font, and a few letters in it.</summary>
public sealed class FontItem : Component
{
    public Text _HeaderText = null!, _DescriptionText = null!;
    public SceneObject _SelectedRoot = null!;

    DialogFonts m_pDialog = null!;

    public string SelectedFontName => _DescriptionText.Value;

    public void Init(DialogFonts dialog, string family, bool selected)
    {
        (m_pDialog, _DescriptionText.Value) = (dialog, family);
        _HeaderText.Style = _HeaderText.Style with { Family = family };
        _SelectedRoot.SetActive(selected);
    }

    public void OnButtonSelectPressed() => m_pDialog.EvButtonSelectFontPressed(this);
}
