namespace Kroxy.Save;

/// <summary>
/// Spare: the game uses <see cref="HerokuCloudSave_GPGS"/>, and the support tools ask for a save by themselves. Fetches
/// or replaces the cloud save of any player by id, whoever is signed in; one request of each kind at a time.
/// </summary>
public sealed class HerokuCloudSave : Component
{
    public static event Action? EventSaveUploaded;

    bool m_bUploading;
    bool m_bDownloading;

    /// <summary>Calls back with a record that has no texts if there is no save or no answer.</summary>
    public void DownloadSave(int herokuId, Action<HerokuSave> result)
    {
        if (m_bDownloading) return;
        if (herokuId < 1)
        {
            result(new() { _HerokuId = herokuId });
            return;
        }
        m_bDownloading = true;
        NetTransporter.SendData("get_save", Json.Write(new { uid = herokuId }), (_, ok, body) =>
        {
            m_bDownloading = false;
            var save = TNetTransporter.IsAccepted(ok, body) ? HerokuSave.FromAnswer(body) : new();
            save._HerokuId = herokuId;
            if (IsAlive) result(save);
        });
    }

    public void UploadSave(int herokuId, string? playerName, HerokuSave save)
    {
        if (m_bUploading || herokuId < 1 || save._CloudSave.Length == 0) return;
        m_bUploading = true;
        NetTransporter.SendData("send_save", save.ToUpload(herokuId, playerName), EvSaveUploaded);
    }

    void EvSaveUploaded(TNetTransporter request, bool ok, string? body)
    {
        m_bUploading = false;
        if (TNetTransporter.IsAccepted(ok, body)) EventSaveUploaded?.Invoke();
    }
}
