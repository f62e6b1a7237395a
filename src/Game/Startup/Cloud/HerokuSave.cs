namespace Kroxy.Startup;

/// <summary>A cloud save on its way: the coded texts and whose they are.</summary>
public sealed class HerokuSave
{
    /// <summary>Empty if the service had none, or if it arrived damaged.</summary>
    public string _CloudSave = "";

    public string _DressSave = "";
    public int _HerokuId;
    public int _Weight;
    public string _Guid = "";

    public HerokuSave() { }

    public HerokuSave(int herokuId, string cloudSave, string dressSave, int weight, string guid) =>
        (_HerokuId, _CloudSave, _DressSave, _Weight, _Guid) = (herokuId, cloudSave, dressSave, weight, guid);
}

/// <summary>Carries cloud saves between the session and the service.</summary>
public abstract class HerokuCloudSave_Platform : Component
{
    /// <summary>Calls back with the player's cloud save, or with none if the service cannot be reached.</summary>
    public abstract void DownloadSave(Action<HerokuSave?> result);

    public abstract void UploadSave(int herokuId, string? playerName, HerokuSave save);
}
