using System.Globalization;
using System.Text.RegularExpressions;

namespace Kroxy.Mentor;

/// <summary>
/// The base of dialogs in which somebody talks. The words appear letter by letter, whatever the time scale, and rest at
/// every "[pause=0.5]"; after them further objects appear one by one.
/// </summary>
public partial class TDialogNPCTalk : TDialog
{
    /// <summary>A rest of so many seconds, after so many visible characters.</summary>
    public readonly record struct PauseTag(int _Index, float _Value);

    const int CharactersPerSound = 4;

    public float _TimeBtwCharacters = 0.025f;
    public float _DelayShowObjects = 0.1f;
    public SceneObject[] _ObjectsToShow = [];
    public AudioClip[] _SfxTyping = [];

    readonly Queue<PauseTag> m_vPauseTags = [];
    Routine? m_enumUpdateText;
    Text? m_pSelectedRichText;

    public bool IsTextAnimating => m_enumUpdateText is not null;

    public void AddObjectToShow(SceneObject piece) => _ObjectsToShow = [.. _ObjectsToShow, piece];

    /// <summary>Puts words into a label, all still unseen.</summary>
    public virtual void InitTextAnimation(Text label, string text)
    {
        label.Value = text;
        InitTextAnimation(label);
    }

    public virtual void InitTextAnimation(Text label)
    {
        m_pSelectedRichText = label;
        ExtractPauseTags(label);
        label.MaxVisible = 0;
        foreach (var piece in _ObjectsToShow) piece.SetActive(false);
    }

    public void StartTextAnimation()
    {
        OnSpeedUpText();
        if (m_pSelectedRichText is { } label) m_enumUpdateText = StartRoutine(UpdateText(label));
        else EvUpdateTextAnimationCompleted();
    }

    /// <summary>Shows at once whatever is still to come.</summary>
    public void OnSpeedUpText()
    {
        if (m_enumUpdateText is null) return;
        m_enumUpdateText.Stop();
        m_enumUpdateText = null;
        EvUpdateTextAnimationCompleted();
    }

    /// <summary>A text with the player's name for "{0}", from which whatever could pass for a mark is taken.</summary>
    protected static string Addressed(string textId)
    {
        string name = SaveGame.IsSaveExists ? SaveGame.File._PlayerName ?? "" : "";
        string withoutMarks = name.Replace('<', '‹').Replace('[', '(').Replace(']', ')');
        return LocalizationManager.singleton.Format(textId, withoutMarks);
    }

    protected virtual void EvUpdateTextAnimationCompleted()
    {
        foreach (var piece in _ObjectsToShow) piece.SetActive(true);
        m_pSelectedRichText?.MaxVisible = int.MaxValue;
        m_pSelectedRichText = null;
    }

    void ExtractPauseTags(Text label)
    {
        m_vPauseTags.Clear();
        string text = label.Value;
        while (PauseTags().Match(text) is { Success: true } tag)
        {
            label.Value = text[..tag.Index];   // the label knows which of these characters are marks
            if (float.TryParse(tag.Groups[1].Value, CultureInfo.InvariantCulture, out float seconds))
                m_vPauseTags.Enqueue(new(label.CharacterCount, seconds));
            text = text.Remove(tag.Index, tag.Length);
        }
        label.Value = text;
    }

    IEnumerator<Wait> UpdateText(Text label)
    {
        // Counted from the start: waiting letter by letter would round every wait up to whole frames.
        double due = Time.Unscaled;
        for (int visible = 0, count = label.CharacterCount; visible <= count; visible++)
        {
            label.MaxVisible = visible;
            if (visible % CharactersPerSound == 1) PlayTypingSound();
            due += WaitAfter(visible);
            do yield return Wait.NextFrame;
            while (Time.Unscaled < due);
        }
        foreach (var piece in _ObjectsToShow)
        {
            yield return Wait.UnscaledSeconds(_DelayShowObjects);
            piece.SetActive(true);
        }
        m_enumUpdateText = null;
        EvUpdateTextAnimationCompleted();
    }

    float WaitAfter(int visible) =>
        m_vPauseTags.TryPeek(out var pause) && pause._Index <= visible ? m_vPauseTags.Dequeue()._Value : _TimeBtwCharacters;

    void PlayTypingSound()
    {
        if (_SfxTyping.Length > 0) KroxySfxManager.PlayOnceSfx(_SfxTyping[Dice.Range(0, _SfxTyping.Length)]);
    }

    [GeneratedRegex(@"\[pause=([^\]]*)\]")]
    private static partial Regex PauseTags();
}
