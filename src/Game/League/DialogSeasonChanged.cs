/*
 * Takes the player from the old rating to the new one. InitDialog must run first: it stores the
 * summary and puts the texts and buttons back to the start. OK then starts Count, which ends by
 * offering Collect if there are gems, or OK once more if there are none. Either press reaches
 * Finish, which consumes the summary, saves and hides. Closing earlier skips Finish, so the
 * summary stays with HerokuLeague.
 */
namespace Kroxy.League;

/// <summary>
/// The end of a season: the player's rating moves to that of the next one, and the gems for the league can be taken.
/// </summary>
public sealed class DialogSeasonChanged : TDialog
{
    const float CountSeconds = 2.5f, Pause = 0.5f, PulseSeconds = 0.2f, PulseSize = 1.2f, PayOutSeconds = 0.5f;

    public MultiplayerLeagueSettingsContainer _LeagueSettingsContainer = null!;
    public Text _LeagueName = null!, _RewardGems = null!, _Trophies = null!;
    public Image _Plate = null!;
    public Button _OkButton = null!, _CollectButton = null!;

    /// <summary>The gems and their icon, hidden while there are none.</summary>
    public SceneObject _Reward = null!;

    public CurrencyVariable _GemsNo = null!;
    public AudioClip? _SfxNameCollectGems;

    HerokuLeague.SeasonSummary m_pSummary = null!;
    bool m_bOkPressed;

    /// <summary>
    /// Only ever reveals the reward, so counting down to 0 leaves the icon in place; InitDialog
    /// hides it.
    /// </summary>
    int GemsCounter
    {
        set
        {
            _RewardGems.Value = $"{value}";
            if (value > 0) _Reward.SetActive(true);
        }
    }

    public void InitDialog(HerokuLeague.SeasonSummary summary)
    {
        (m_pSummary, m_bOkPressed) = (summary, false);
        _CollectButton.Object.SetActive(false);
        _OkButton.Object.SetActive(true);
        _Reward.SetActive(false);
        GemsCounter = 0;
        _Trophies.Value = $"{summary._StartScore}";
        UpdateLeague(summary._StartScore);
    }

    /// <summary>
    /// The first press starts the count, the second finishes. The button is hidden at once, so no
    /// press can fall into the count.
    /// </summary>
    public void OnButtonOkPressed()
    {
        _OkButton.Object.SetActive(false);
        if (m_bOkPressed) Finish();
        else StartRoutine(Count());
        m_bOkPressed = true;
    }

    public void OnButtonCollectPressed()
    {
        _CollectButton.Object.SetActive(false);
        int gems = m_pSummary._GemsReward;
        // The gems must be given before Finish, whose save then holds both them and the consumed
        // season.
        _GemsNo.Give(gems, Screen.PointOf(_RewardGems.Object));
        Finish();
        KroxySfxManager.PlayOnceSfx(_SfxNameCollectGems);
        StartRoutine(PayOut(gems));
    }

    /// <summary>What has not been taken waits for the next time.</summary>
    public override void CloseDialog() => HideDialog();

    public override void EvKeyBackPressed()
    {
        // While the count runs both buttons are hidden, and the key does nothing.
        if (_CollectButton.Object.IsActive) _CollectButton.Press();
        else if (_OkButton.Object.IsActive) _OkButton.Press();
    }

    void UpdateLeague(int score)
    {
        _LeagueName.Value = m_pSummary._InitialSeason
            ? _LeagueSettingsContainer.GetSettingsHistorical(score).LeagueName
            : _LeagueSettingsContainer.GetFullName(score);
        _Plate.Sprite = _LeagueSettingsContainer.GetDivision(score)?._Plate;
    }

    IEnumerator<Wait> Count()
    {
        var (from, to, gems) = (m_pSummary._StartScore, m_pSummary._FinalScore, m_pSummary._GemsReward);
        yield return Easing.Over(CountSeconds, share =>
        {
            _Trophies.Value = $"{Maths.Round(Maths.Lerp(from, to, share))}";
            // Starts at 1 so that the icon shows early, but stays at 0 without gems. With 41 gems,
            // half way gives 1 + 40 × 0.5 = 21.
            GemsCounter = Maths.Round(Maths.Lerp(Math.Min(1, gems), gems, share));
        });
        yield return Wait.Seconds(Pause);
        UpdateLeague(to);
        yield return Wait.For(Pulse(_LeagueName.Transform));
        yield return Wait.Seconds(Pause);
        (gems > 0 ? _CollectButton : _OkButton).Object.SetActive(true);
    }

    static IEnumerator<Wait> Pulse(Transform name)
    {
        // The size is read before growing, since the second tween has to return to it.
        var size = name.Scale;
        yield return Wait.For(Easing.TweenLocalScale(name, size * PulseSize, PulseSeconds, Easing.EaseType.SineInOut));
        yield return Wait.For(Easing.TweenLocalScale(name, size, PulseSeconds, Easing.EaseType.SineInOut));
    }

    IEnumerator<Wait> PayOut(int gems)
    {
        yield return Easing.Over(PayOutSeconds, share => GemsCounter = Maths.Round(Maths.Lerp(gems, 0, share)));
    }

    /// <summary>What the player has got and that they have got it are saved together.</summary>
    void Finish()
    {
        HerokuLeague.SeasonConsumed();
        SaveGame.Save();
        HideDialog();
    }
}
