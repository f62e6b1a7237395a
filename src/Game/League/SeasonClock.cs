namespace Kroxy.League;

/// <summary>Shows the number of the open season and the time until its end.</summary>
public sealed class SeasonClock : Component
{
    const float Pace = 0.5f, SecondsBetweenQuestions = 10;

    public Text _SeasonId = null!, _SeasonTimer = null!;

    /// <summary>Says "Season {0}".</summary>
    [LocalizationID] public string _LIDSeason = "ID_SEASON";

    /// <summary>For the time before the league has answered, and for the moment in which one season follows another.</summary>
    [LocalizationID] public string _LIDConnecting = "ID_OPTIONS_FB_CONNECTING", _LIDUpdating = "ID_SYSTEM_UPDATING";

    double m_fAskAgainAt;

    protected override void OnShown()
    {
        Ask();
        StartRoutine(CountDown());
    }

    IEnumerator<Wait> CountDown()
    {
        while (true)
        {
            Refresh();
            yield return Wait.UnscaledSeconds(Pace);
        }
    }

    void Refresh()
    {
        var texts = LocalizationManager.singleton;
        int season = HerokuLeague.IsSingletonCreated ? HerokuLeague.singleton.SeasonOpened : 0;
        int left = season < 1 ? 0 : (int)(HerokuLeague.singleton.SeasonExpireDate - TimeManager.NowUTC).TotalSeconds;
        if (left < 1 && Time.Real > m_fAskAgainAt) Ask();
        _SeasonId.Value = season < 1 ? "" : texts.Format(_LIDSeason, $"#{season}");
        UtilTime.CalcTime(left, out int days, out int hours, out int minutes, out int seconds);
        _SeasonTimer.Value = season < 1 ? texts.GetText(_LIDConnecting)
            : left < 1 ? texts.GetText(_LIDUpdating)
            : UtilTime.FormatTime(days, hours, minutes, seconds);
    }

    void Ask()
    {
        m_fAskAgainAt = Time.Real + SecondsBetweenQuestions;
        HerokuLeague.GetCurrentSeason();
    }
}
