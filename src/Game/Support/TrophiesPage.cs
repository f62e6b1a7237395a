/*
 * Finds a player by the ID typed in, asks the league for the score and crowns, and sends new
 * values to the console role. The path runs from the find button through TrophiesSaveDownloaded to
 * TrophiesScoreDownloaded, and only the last of these enables the two set buttons. The fields
 * filled on the way say whom a new value is for.
 */
using System.Globalization;
using Kroxy.Wire;
using static Kroxy.Support.SupportWords;

namespace Kroxy.Support;

/// <summary>Shows a player's score in the league and the crowns of the tournament, and sets them.</summary>
public sealed class TrophiesPage : SupportPage
{
    const int Highest = 1_000_000;

    public InputField _DinoId = null!, _Score = null!, _Crowns = null!;
    public Button _SetScoreButton = null!, _SetCrownsButton = null!;

    int m_nTrophiesUid, m_nTrophiesValue, m_nCrownsValue;
    string m_strTrophiesRegion = "-";

    public void EvTrophiesFindButtonPressed()
    {
        Forget();
        FindPlayer(_DinoId.Value, TrophiesSaveDownloaded);
    }

    public void EvTrophiesSetButtonPressed() => Set(_Score, SendingScore, "set_rscore",
        score => new NewScore(m_nTrophiesUid, score, m_strTrophiesRegion));

    public void EvCrownsSetButtonPressed() => Set(_Crowns, SendingCrowns, "set_crowns",
        crowns => new NewCrowns(m_nTrophiesUid, crowns));

    public void EvTrophiesBackButtonPressed()
    {
        _DinoId.Value = "";
        Forget();
        // Forget clears the values but not the list on show, so that is written again from the
        // zeros.
        UpdateTrophiesInfo();
    }

    protected override void OnStarted() => Forget();

    void Forget()
    {
        // With the buttons off, nothing can be sent for user 0 or for the player found before
        // while a search is under way.
        _SetScoreButton.Interactable = _SetCrownsButton.Interactable = false;
        (m_nTrophiesUid, m_nTrophiesValue, m_nCrownsValue, m_strTrophiesRegion) = (0, 0, 0, "-");
        _Score.Value = _Crowns.Value = "0";
    }

    void TrophiesSaveDownloaded(cBackupPlayer player)
    {
        (m_nTrophiesUid, m_strTrophiesRegion) = (player._UserId, player._Region);
        _Info.Say(FetchingScore);
        Ask<PlayerScore>(Roles.League, "getScore", new PlayerId(m_nTrophiesUid), TrophiesScoreDownloaded, NoScore);
    }

    void TrophiesScoreDownloaded(PlayerScore score)
    {
        (m_nTrophiesValue, m_nCrownsValue) = (score.Score, score.Crowns);
        UpdateTrophiesInfo();
        _SetScoreButton.Interactable = _SetCrownsButton.Interactable = true;
    }

    void UpdateTrophiesInfo()
    {
        _Info.List($"User Idx: {m_nTrophiesUid}", $"Trophies: {m_nTrophiesValue}", $"Crowns: {m_nCrownsValue}",
            $"Region: {m_strTrophiesRegion}");
        (_Score.Value, _Crowns.Value) = ($"{m_nTrophiesValue}", $"{m_nCrownsValue}");
    }

    /// <summary>What is no number is not sent.</summary>
    void Set(InputField field, string sending, string destination, Func<int, object> message)
    {
        // Empty text, "12.5" or a number too big for an int ends here without a word to the user.
        if (!int.TryParse(field.Value, CultureInfo.InvariantCulture, out int value)) return;
        _Info.Say(sending);
        // The value is clamped before the message is built: -5 goes out as 0, and 2,000,000 as
        // 1,000,000.
        Tell(Roles.Console, destination, message(Math.Clamp(value, 0, Highest)), sent => _Info.Say(sent ? Sent : NotUpdated));
    }
}
