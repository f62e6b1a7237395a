namespace Kroxy.Save;

/// <summary>What this computer remembers of its dealings with the cloud, and what follows from it for a cloud save.</summary>
public static class CloudHistory
{
    /// <summary>The id of the last save that the cloud accepted from here.</summary>
    public const string UploadedIdKey = "saveId";

    // The id of the last save that the player can have had a hand in.
    const string PlayedIdKey = "playedSaveId";

    // The time stamp of the cloud save that the player turned down.
    const string IgnoredKey = "IgnoredTS";

    /// <summary>Behind the loading screen and in the task bar only time passes, as it does for the cloud's park.</summary>
    internal static void NoteSaved(SaveFile save, bool forced)
    {
        bool atPlay = !Scenes.IsLoaded(Loader.SceneName) && (forced || !App.IsPaused);
        if (atPlay) Preferences.SetString(PlayedIdKey, save._SaveId);
    }

    /// <summary>Another save has taken this one's place, so the cloud's may no longer replace it unasked.</summary>
    public static void NoteSwapped() => Preferences.Delete(PlayedIdKey);

    internal static void NoteUploaded(SaveFile save) => Preferences.SetString(UploadedIdKey, save._SaveId);
    internal static void NoteTurnedDown(SaveFile cloud) => Preferences.SetString(IgnoredKey, $"{cloud._TimeStamp}");

    /// <summary>
    /// A new game is a stranger to all earlier uploads. If it stands in for a save that was lost, the player is thus offered
    /// the cloud's park, which would otherwise pass for an older state of this one and be overwritten.
    /// </summary>
    internal static void Forget()
    {
        if (Preferences.Has(UploadedIdKey)) HerokuSessionManager.RenewPlayerGUID();
        Preferences.Delete(UploadedIdKey);
        Preferences.Delete(IgnoredKey);
    }

    internal static bool WasTurnedDown(SaveFile cloud) => Preferences.GetString(IgnoredKey) == $"{cloud._TimeStamp}";

    /// <summary>Whether the cloud save was written here, or the local one was taken from it, or the two are alike.</summary>
    internal static bool HasNothingNew(SaveFile cloud, SaveFile local) =>
        cloud._Guid == HerokuSessionManager.PlayerGUID
        || IsSame(cloud._SaveId, local._BranchId)
        || CloudText.ContentCheckValue(cloud) == CloudText.ContentCheckValue(local);

    /// <summary>Whether the cloud save continues our last upload, with no play since: taking it loses nothing.</summary>
    internal static bool HoldsAllOurProgress(SaveFile cloud)
    {
        string uploaded = Preferences.GetString(UploadedIdKey);
        return IsSame(cloud._BranchId, uploaded) && Preferences.GetString(PlayedIdKey) == uploaded;
    }

    static bool IsSame(string? id, string? other) => !string.IsNullOrEmpty(id) && id == other;
}
