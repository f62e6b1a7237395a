using Kroxy.Wire;

namespace Kroxy.Save;

/// <summary>A cloud save on its way: the coded texts and whose they are.</summary>
public sealed class HerokuSave
{
    /// <summary>Empty if the service had none, or if it arrived damaged.</summary>
    public string _CloudSave = "";

    public string _DressSave = "";
    public int _HerokuId;
    public int _Weight;
    public string _Guid = "";

    /// <summary>The service had a save, but it failed its check.</summary>
    public bool IsDamaged { get; private init; }

    public HerokuSave() { }

    public HerokuSave(int herokuId, string cloudSave, string dressSave, int weight, string guid) =>
        (_HerokuId, _CloudSave, _DressSave, _Weight, _Guid) = (herokuId, cloudSave, dressSave, weight, guid);

    /// <summary>
    /// Reads the service's answer. A text that fails its check is left out; an unreadable answer gives an empty record.
    /// </summary>
    public static HerokuSave FromAnswer(string body)
    {
        try
        {
            var stored = Envelope.Read<StoredSave>(body);
            string save = CloudText.Checked(stored.Save, stored.Crc);
            string dress = CloudText.Checked(stored.Save_1, stored.Crc_1);
            return new(stored.Uid, save, dress, 0, stored.Guid) { IsDamaged = save == "" && !string.IsNullOrEmpty(stored.Save) };
        }
        catch (System.Text.Json.JsonException failure)
        {
            Log.Warning($"SaveDownload error: {failure.Message}");
            return new();
        }
    }

    /// <summary>The body of "send_save".</summary>
    public string ToUpload(int herokuId, string? playerName, string? seen = null) => Envelope.Write(new SaveUpload(
        herokuId, playerName, _CloudSave, CloudText.CheckValue(_CloudSave),
        _DressSave, CloudText.CheckValue(_DressSave), _Weight, _Guid, seen));
}

/// <summary>Carries cloud saves between the session and the service.</summary>
public abstract class HerokuCloudSave_Platform : Component
{
    /// <summary>Raised when the service has said that it keeps an upload.</summary>
    public static QelEvent<HerokuSave> EventSaveAccepted;

    /// <summary>Calls back with the player's cloud save, or with none if the service cannot be reached.</summary>
    public abstract void DownloadSave(Action<HerokuSave?> result);

    public abstract void UploadSave(int herokuId, string? playerName, HerokuSave save);
}
