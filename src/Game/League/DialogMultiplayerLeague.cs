namespace Kroxy.League;

/// <summary>The player has moved into another division: the lower and the upper one, and which way it went.</summary>
public sealed class DialogMultiplayerLeague : TDialog
{
    public MultiplayerLeagueSettingsContainer _LeagueSettings = null!;
    public DivisionSettings _BottomDivision = null!, _TopDivisions = null!;

    /// <summary>What appears one after the other on the way up, and on the way down.</summary>
    public ObjectInOutGroup[] _FadersWon = [], _FadersLost = [];

    ObjectInOutGroup[] m_vFaders = [];

    public void InitDialog(int previousRating, int rating)
    {
        _BottomDivision.Show(_LeagueSettings, Math.Min(previousRating, rating));
        _TopDivisions.Show(_LeagueSettings, Math.Max(previousRating, rating));
        m_vFaders = rating < previousRating ? _FadersLost : _FadersWon;
        foreach (var fader in (ObjectInOutGroup[])[.. _FadersWon, .. _FadersLost]) fader.SetStateOut();
    }

    public void EvButtonClosePressed() => HideDialog();
    public override void CloseDialog() => HideDialog();

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        StartRoutine(Tell());
    }

    IEnumerator<Wait> Tell()
    {
        foreach (var fader in m_vFaders)
        {
            fader.StartTransitionIn();
            yield return fader.Settled;
        }
    }
}
