namespace Kroxy.UI;

/// <summary>The player's settings.</summary>
public sealed class DialogSettings : TDialog
{
    /// <summary>Raised after "MuteSfx" has been written.</summary>
    public static QelEvent EventButtonSfxPressed;
}
