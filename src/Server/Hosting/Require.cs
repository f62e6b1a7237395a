using System.Diagnostics.CodeAnalysis;

namespace Kroxy.Server;

/// <summary>Ends a handler; the sender gets "fail".</summary>
sealed class RefusalException : Exception;

/// <summary>The checks that a message has to pass before anything of it is stored.</summary>
static class Require
{
    /// <summary>Enough for any name, id, region or check value.</summary>
    public const int ShortText = 128;

    public static void That([DoesNotReturnIf(false)] bool condition)
    {
        if (!condition) throw new RefusalException();
    }

    /// <summary>A text that must be there.</summary>
    public static string Text(string? text, int longest = ShortText)
    {
        That(!string.IsNullOrEmpty(text) && text.Length <= longest);
        return text;
    }

    /// <summary>A text that may be left out, and is empty then.</summary>
    public static string Optional(string? text, int longest = ShortText) => string.IsNullOrEmpty(text) ? "" : Text(text, longest);
}
