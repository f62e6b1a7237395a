using System.Runtime.CompilerServices;

namespace Kroxy.UI;

/// <summary>
/// Knows how every text came about that the <see cref="LocalizationManager"/> has handed out, so that a label can say the
/// same in another language: whoever writes a text to a label need not listen for the language. Words that code has put
/// together from several texts are nobody's, and stay as they are.
/// </summary>
sealed class TextOrigins
{
    sealed record Origin(string TextId, object?[] Values);

    /// <summary>By the very string, not by what it says, and no longer than somebody shows it.</summary>
    readonly ConditionalWeakTable<string, Origin> m_vOrigins = [];

    public void Note(string text, string textId, params object?[] values)
    {
        if (text != "") m_vOrigins.AddOrUpdate(text, new(textId, values));
    }

    /// <summary>What has been said, in the present language; other words as they are.</summary>
    public string SayAgain(string said)
    {
        if (!m_vOrigins.TryGetValue(said, out var origin)) return said;
        var texts = LocalizationManager.singleton;
        return origin.Values is []
            ? texts[origin.TextId]
            : texts.Format(origin.TextId, [.. origin.Values.Select(value => value is string text ? SayAgain(text) : value)]);
    }
}
