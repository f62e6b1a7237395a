namespace Kroxy.ArenaOnline;

/// <summary>The result of an online battle.</summary>
public sealed class DialogMultiplayerSummary : TDialog
{
    public static QelEvent EventBtnBackToSaurvalePressed, EventBtnFightAgainPressed;
}
