using System.Text.Json.Nodes;
using Kroxy.Wire;

namespace Kroxy.Save;

/// <summary>
/// Leaves a full copy of the save with the service, at most once an hour. It needs a player id, but no sign-in.
/// </summary>
public static class BackupSave
{
    const string TimeKey = "HK_BackupTime";
    const int m_nDeltaMinutes = 60;

    static NetTransporter? m_pRequest;

    /// <summary>When the service last accepted a backup, in UTC.</summary>
    public static DateTime BackupTime
    {
        get => DateText.Read(Preferences.GetString(TimeKey)) ?? DateTime.MinValue;
        set => Preferences.SetString(TimeKey, DateText.Invariant(value));
    }

    static DateTime Now => Time.Device.GetUtcNow().UtcDateTime;

    // Asked of the request itself: one that was lost on the way cannot block all later backups.
    static bool IsSending => m_pRequest is { IsAlive: true };

    // A time in the future comes from a clock that was wrong, and is not waited for.
    static bool IsDue => (Now - BackupTime).TotalMinutes is >= m_nDeltaMinutes or < 0;

    /// <summary>Sends a backup if one is due and the park is worth keeping.</summary>
    public static void Backup(SaveFile save, string saveJson, string dressJson)
    {
        if (!IsDue || IsSending || HerokuSessionManager.HerokuId < 1) return;
        if (!save.isTutorialCompleted(KroxyTutorialSO.eTutorialID.Intro)) return;
        string saveText = CloudText.Pack(saveJson);
        string dressText = CloudText.Pack(dressJson);
        var backup = new SaveBackup(
            HerokuSessionManager.HerokuId, saveText, dressText, Figures(save, saveText, dressText), Player(save));
        m_pRequest = NetTransporter.SendData("backup_save", Envelope.Write(backup), EvAnswered);
        m_pRequest.DeliversWhilePaused = true;
    }

    static JsonObject Figures(SaveFile save, string saveText, string dressText) => new()
    {
        ["xp"] = save._XPNum,
        ["like"] = save._LikesNo,
        ["totem"] = save.GetTotalNumTotems(),
        ["gems"] = save._BillsNo,
        ["mp"] = save._ArenaMultiplayerRating,
        ["piggy"] = save._PiggyBank,
        ["piggyVoid"] = save._PiggyBankDestroyedCounter,
        ["wgt"] = save.GetFileMetric(),
        ["crc"] = CloudText.CheckValue(saveText),
        ["crc_1"] = CloudText.CheckValue(dressText),
    };

    static JsonObject Player(SaveFile save)
    {
        var player = new JsonObject
        {
            ["region"] = Device.Region, ["alias"] = save._PlayerName, ["guid"] = save._Guid,
            ["ver"] = AppInfo.VersionText, ["os"] = Device.System, ["sys"] = Device.SystemVersion, ["device"] = Device.Model,
        };
        if (HerokuSessionManager.FacebookID is { Length: > 0 } id) player["fb"] = id;
        return player;
    }

    static void EvAnswered(TNetTransporter request, bool ok, string? body)
    {
        m_pRequest = null;
        bool accepted = TNetTransporter.IsAccepted(ok, body);
        if (accepted) BackupTime = Now;
        Log.Info(accepted ? "<BackupSave> -> Save Backuped" : "<BackupSave> -> Save Backup Failed!");
    }
}
