namespace Kroxy.ArenaOnline;

/// <summary>Asks whoever leaves the arena in the middle of a run, since the run ends with the visit.</summary>
public sealed class DialogTournamentExit : TDialog
{
    public static QelEvent EventButtonNoPressed, EventButtonYesPressed;

    public void OnTournamentQuitYes()
    {
        HideDialog();
        EventButtonYesPressed.FastInvoke();
    }

    public void OnTournamentQuitNo()
    {
        HideDialog();
        EventButtonNoPressed.FastInvoke();
    }
}
