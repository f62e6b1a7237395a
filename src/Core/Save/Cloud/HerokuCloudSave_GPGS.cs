namespace Kroxy.Save;

/// <summary>The cloud save of a signed-in player: one download and one upload at a time, and no request is lost.</summary>
public sealed class HerokuCloudSave_GPGS : HerokuCloudSave_Platform
{
    const string SaveTimeKey = "GPGS_SaveTime";

    readonly NetTransporterContainer m_pRequests = new();
    Action<HerokuSave?>? m_SaveCallback;
    (int HerokuId, string? Name, HerokuSave Save)? m_pNextUpload;
    string? m_strSaveCRC;

    /// <summary>When the service last accepted an upload, in UTC; now if it never has.</summary>
    public static DateTime SaveTime
    {
        get => DateText.Read(Preferences.GetString(SaveTimeKey)) ?? Time.Device.GetUtcNow().UtcDateTime;
        set => Preferences.SetString(SaveTimeKey, DateText.Invariant(value));
    }

    public bool IsUploading { get; private set; }
    public bool IsDownloading => m_SaveCallback is not null;

    public override void DownloadSave(Action<HerokuSave?> result) => DownloadSave(HerokuSessionManager.HerokuId, result);

    /// <summary>Whoever asks while a download is under way gets its answer too.</summary>
    public void DownloadSave(int herokuId, Action<HerokuSave?> result)
    {
        if (herokuId < 1)
        {
            result(null);
            return;
        }
        if (!IsDownloading) Send("get_save", Json.Write(new { uid = herokuId, crc = m_strSaveCRC }), EvCloudSaveDownloaded);
        m_SaveCallback -= result;
        m_SaveCallback += result;
    }

    /// <summary>
    /// The newest save waits for its turn: behind an upload, and behind a download, which may find a park that must not be
    /// overwritten.
    /// </summary>
    public override void UploadSave(int herokuId, string? playerName, HerokuSave save)
    {
        m_pNextUpload = (herokuId, playerName, save);
        SendNextUpload();
    }

    /// <summary>Forgets what belongs to the account that was signed in.</summary>
    public void ClearData() => (m_strSaveCRC, m_pNextUpload) = (null, null);

    protected override void OnCreated()
    {
        HerokuAccountGPGS.EventGPGSLoginFailed.Listen(this, ClearData);
        HerokuAccountGPGS.EventGPGSSignedOut.Listen(this, ClearData);
    }

    protected override void OnDestroyed() => m_pRequests.OnDestroyed();

    void SendNextUpload()
    {
        if (IsUploading || IsDownloading || m_pNextUpload is not var (herokuId, name, save)) return;
        m_pNextUpload = null;
        if (SaveUtils.State != CloudState.InStep) return;
        var request = Send("send_save", save.ToUpload(herokuId, name, SaveUtils.Seen), (ok, body) => EvSaveUploaded(save, ok, body));
        request.DeliversWhilePaused = true;
        IsUploading = true;
    }

    NetTransporter Send(string destination, string message, Action<bool, string?> answered)
    {
        var request = NetTransporter.SendData(destination, message, (finished, ok, body) =>
        {
            m_pRequests.Remove(finished);
            answered(ok, body);
        });
        m_pRequests.Add(request);
        return request;
    }

    void EvCloudSaveDownloaded(bool ok, string? body)
    {
        var save = ok && !string.IsNullOrEmpty(body) ? HerokuSave.FromAnswer(body) : null;
        if (save is { _CloudSave.Length: > 0 }) m_strSaveCRC = CloudText.CheckValue(save._CloudSave);
        var callers = m_SaveCallback;
        m_SaveCallback = null;   // first, so that a caller may ask again
        callers?.Invoke(save);
        SendNextUpload();
    }

    void EvSaveUploaded(HerokuSave save, bool ok, string? body)
    {
        IsUploading = false;
        if (TNetTransporter.IsAccepted(ok, body))
        {
            SaveTime = Time.Device.GetUtcNow().UtcDateTime;
            EventSaveAccepted.FastInvoke(save);
        }
        else if (ok) SaveUtils.ForgetCloud();   // somebody has played on elsewhere: the next forced save looks first
        SendNextUpload();
    }
}
