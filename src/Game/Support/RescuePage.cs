/*
 * Fetches the backups of one player, lets the user page through them and sends the chosen one to a
 * receiver. DownloadSave empties the list and asks the service, and RescueSaveDownloaded fills it
 * and enables the button. Paging goes through ShowRestoreItem, which keeps m_nRestoreIndex within
 * the list. RescueSave takes the backup at that same index, so the park on display is the one that
 * is sent.
 */
using Kroxy.Wire;
using static Kroxy.Support.SupportWords;

namespace Kroxy.Support;

/// <summary>Gives a player back a lost park: sends a backup of one Dino ID to another, or to the same.</summary>
public sealed class RescuePage : SupportPage
{
    public const string From = "old_user_id", To = "new_user_id";
    /// <summary>
    /// The highest index that can be shown, so paging covers seven backups at most, 0 to 6.
    /// </summary>
    const int LastBackup = 6;

    public ConsoleStringInput _From = null!, _To = null!;
    public Text _Park = null!, _BackupNo = null!;
    public Button _RescueButton = null!;

    readonly List<cRestoreElem> m_vRestoreData = [];
    int m_nRestoreIndex;

    public void DownloadSave()
    {
        _RescueButton.Interactable = false;
        // Must come before ShowRestoreItem, which then finds an empty list and blanks the park of
        // the earlier search.
        m_vRestoreData.Clear();
        ShowRestoreItem(0);
        int player = PlayerOf(Preferences.GetString(From));
        if (player < 1)
        {
            _Info.Say(InvalidDinoId);
            return;
        }
        _Info.Say(SearchingBackup);
        Ask<cRestoreData>(Roles.Console, "get_backup", new PlayerId(player), RescueSaveDownloaded, NoSave);
    }

    public void PrevRestoreItem() => ShowRestoreItem(m_nRestoreIndex - 1);
    public void NextRestoreItem() => ShowRestoreItem(m_nRestoreIndex + 1);

    /// <summary>Sends the backup to the services. Until they have the park, both ids stay.</summary>
    public void RescueSave() => Try(() =>
    {
        if (m_vRestoreData.Count == 0) return;
        // ShowRestoreItem has clamped the index, so it is valid as long as the list is not empty.
        var backup = m_vRestoreData[m_nRestoreIndex];
        int receiver = PlayerOf(Preferences.GetString(To));
        // The unpacked text itself is sent on; the SaveFile read from it below serves only as a
        // check.
        string save = BackupText.Unpack(backup._Save);
        if (receiver < 1) _Info.Say(InvalidDinoId);
        else if (!Json.Read<SaveFile>(save).HasBegun()) _Info.Say(DamagedSave);
        else Send(HerokuSessionManager.EncodeDinoID(receiver), save, BackupText.Unpack(backup._DressSave));
    });

    /// <summary>
    /// Whatever fails while an answer is read or a park is sent shows as a damaged save. The real
    /// cause stands in the log, where Try writes it.
    /// </summary>
    protected override string Complain(Exception failure) => DamagedSave;

    protected override void OnCreated() => _RescueButton.Interactable = false;

    void RescueSaveDownloaded(cRestoreData found)
    {
        m_vRestoreData.AddRange(found._Backup);
        _RescueButton.Interactable = m_vRestoreData.Count > 0;
        _Info.Say(BackupFound);
        ShowRestoreItem(0);
    }

    void Send(string receiver, string save, string dress)
    {
        _RescueButton.Interactable = false;
        Tell(Roles.Console, "set_support_file", SupportSender.Seal(SupportSender.Park(receiver, save, dress)), EvSent);
    }

    void EvSent(bool sent)
    {
        _Info.Say(sent ? SendingFinished : NotUpdated);
        // Enabled again whatever the outcome, since the backups stay loaded and can be sent once
        // more.
        _RescueButton.Interactable = true;
        if (!sent) return;
        foreach (var field in (ConsoleStringInput[])[_From, _To])
        {
            Preferences.SetString(field._Key, "");
            field.Refresh();
        }
    }

    void ShowRestoreItem(int index)
    {
        // The inner clamp turns the count into the last index: 0 backups give 0, 3 give 2 and 10
        // give 6. The outer one then holds the wanted index between 0 and that, so paging stops at
        // both ends.
        m_nRestoreIndex = Math.Clamp(index, 0, Math.Clamp(m_vRestoreData.Count - 1, 0, LastBackup));
        _BackupNo.Value = $"{m_nRestoreIndex}";
        // With an empty list this passes null on instead of throwing.
        var save = BackupText.Read(m_vRestoreData.ElementAtOrDefault(m_nRestoreIndex)?._Save);
        _Park.Value = save is null ? "" : Describe(save);
    }

    /// <summary>
    /// The time stamp counts seconds since 1970, and the date is shown in UTC, not in local time.
    /// </summary>
    static string Describe(SaveFile save) => $"""
        Alias: {save._PlayerName}
        User Idx: {HerokuSessionManager.DecodeDinoID(save._DinoId)}
        XP: {save._XPNum}
        Likes: {save._LikesNo}
        Gems: {save._BillsNo}
        PiggyBank: {save._PiggyBank} [{save._PiggyBankDestroyedCounter}]
        Arena MP: {save._ArenaMultiplayerRating}
        Date: {DateText.Invariant(DateTimeOffset.FromUnixTimeSeconds(save._TimeStamp).UtcDateTime)}
        """;
}
