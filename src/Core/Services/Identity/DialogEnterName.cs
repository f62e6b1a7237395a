using System.Text;
using System.Text.RegularExpressions;

namespace Kroxy.Services;

/// <summary>Takes the player's name. A change can be called off; the first name has to be given.</summary>
public sealed partial class DialogEnterName : TDialog
{
    public static QelEvent<string> EventEnterNameCompleted;

    public InputField _InputField = null!;
    public SceneObject _ButtonClose = null!;

    /// <summary>Plays when the player goes on without a name.</summary>
    public ClipPlayer _Reminder = null!;

    public int _NameMaxLength = 16;

    /// <summary>
    /// The content file of words that no name may contain, one a line. Its "_" is the edge of a word, for those that are also a
    /// part of harmless names.
    /// </summary>
    public string _BadWords = "";

    /// <summary>The names given in place of such a one, one a line.</summary>
    [LocalizationID] public string _NiceWords = "";

    bool m_bChangeName;

    static string SavedName => SaveGame.IsSaveExists ? SaveGame.File._PlayerName ?? "" : "";

    public void InitDialog(bool changeName) => m_bChangeName = changeName;

    public override void ShowDialog()
    {
        _ButtonClose.SetActive(m_bChangeName);
        _InputField.CharacterLimit = _NameMaxLength;
        _InputField.Value = SavedName;
        base.ShowDialog();
    }

    public void Close()
    {
        if (m_bChangeName) HideDialog();
        else AskAgain();
    }

    /// <summary>Everybody has to see it, and not every computer has a picture for an emoji.</summary>
    public bool ValidateInputText() =>
        _InputField.Value.EnumerateRunes().Any(sign => Rune.IsLetterOrDigit(sign) || sign is { IsAscii: true, Value: > ' ' });

    public void EvEnterNameCompleted()
    {
        if (ValidateInputText() && Acceptable(_InputField.Value) is { } name)
        {
            SetPlayerName(name);
            HideDialog();
        }
        else AskAgain();
    }

    public void SetPlayerName(string name)
    {
        if (m_bChangeName && name != SavedName) SaveGame.File._PlayerChangedName = true;
        SaveGame.File._PlayerName = name;
        SaveGame.Save();
        HerokuLeaderboards.SetAlias(name);
        EventEnterNameCompleted.FastInvoke(name);
    }

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        _InputField.SelectAll();
    }

    static string[] Lines(string? text) =>
        (text ?? "").Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The name itself, a nice one in place of a rude one, or none if there is no nice one to be had.</summary>
    string? Acceptable(string name)
    {
        string whole = name.ToLowerInvariant();
        string words = $"_{EdgesOfWords().Replace(name, "_")}_".ToLowerInvariant();
        if (!Lines(ContentFiles.ReadText(_BadWords)).Any(IsIn)) return name;
        var texts = LocalizationManager.singleton;
        return texts.HasTextID(_NiceWords) && Lines(texts[_NiceWords]) is [_, ..] nice ? nice[Dice.Range(0, nice.Length)] : null;

        // "sHiT" is one word, whatever its capitals say.
        bool IsIn(string rude) => whole.Contains(rude) || words.Contains(rude) || whole == rude.Trim('_');
    }

    /// <summary>"BigDino" has one in the middle.</summary>
    [GeneratedRegex(@"\P{L}+|(?<=\p{Ll})(?=\p{Lu})")]
    private static partial Regex EdgesOfWords();

    void AskAgain()
    {
        _InputField.Value = SavedName;
        _InputField.SelectAll();
        _Reminder.Play();
    }
}
