using static Kroxy.Save.CloudState;

namespace Kroxy.Save;

/// <summary>
/// The cloud side of saving: offers saves to the cloud, fetches the cloud's, and settles a difference between the two,
/// by itself where it is plain which is newer, otherwise by asking the player.
/// </summary>
public sealed class SaveUtils : TSingleton<SaveUtils>
{
    // Later than this the player is at play, and must not be pulled into a restart unasked.
    const float SecondsToSwitchQuietly = 5;

    // A cloud save that arrives damaged this often is damaged in the cloud, and only an upload can mend it.
    const int TriesForDamagedSave = 3;

    /// <summary>An answer has been handled: the cloud save if there is one, and whether the cloud is known to be empty.</summary>
    public static event Action<SaveFile?, bool>? EventSaveDownloaded;

    public static event Action? EventCloudConsumed;

    /// <summary>The cloud save is to replace the local one, through a restart.</summary>
    public static event Action? EventRestartRequested;

    /// <summary>The player must choose between the two saves.</summary>
    public static event Action? EventVersionConflict;

    static double m_dReturnFromPauseTime;
    static int m_nDamagedDownloads;
    static bool m_bUploadWaits;

    /// <summary>The check value of the cloud save as we last saw it: an upload replaces no other.</summary>
    internal static string? Seen { get; private set; }

    public static SaveFile? CoCloudSave { get; private set; }
    public static DressRoomSaveFile? CoDressSave { get; private set; }

    /// <summary>The stored save, read anew each time.</summary>
    public static SaveFile? CoLocalSave => Json.Read<SaveFile>(LocalSave.SaveText);

    public static CloudState State { get; private set; }

    public static bool IsConflict => State is Conflict or Reloading;
    public static bool CloudLogin => State is SigningIn;
    public static bool ReloadCloudData => State is Reloading;
    public static bool CloudDisabled => State is Off;

    public static bool IsCloudSaveReady => IsConflict && CoCloudSave is not null;

    static bool IsOff => CloudDisabled || KroxySpectatorManager.SpectatorMode;

    public static string GetCRC(string? text) => CloudText.CheckValue(text);
    public static string RecalcSaveCRC(SaveFile save) => CloudText.ContentCheckValue(save);
    public static string Compress(string json) => CloudText.Pack(json);
    public static string Decompress(string packed) => CloudText.Unpack(packed);
    public static string DecompressData(string packedSave) => CloudText.UnpackSave(packedSave);

    /// <summary>The save's JSON out of a whole answer of the service.</summary>
    public static string DecodeSave(string answer) => DecompressData(HerokuSave.FromAnswer(answer)._CloudSave);

    public static DressRoomSaveFile ReadDressFile() => Json.Read<DressRoomSaveFile>(LocalSave.DressText) ?? new();

    /// <summary>Switches the cloud off for a child, and on again for anybody else.</summary>
    public static void ApplyAge(bool underage) => State = underage ? Off : State is Off ? Unseen : State;

    public static void BeginSignIn() => Move(SigningIn, from: [Unseen, InStep, Conflict]);
    public static void EndSignIn() => Move(Unseen, from: [SigningIn]);

    /// <summary>Stops all uploads until a download has shown what the cloud holds now.</summary>
    public static void ForgetCloud() => Move(Unseen, from: [InStep]);

    /// <summary>Stops all uploads until the player has decided, or the game has restarted.</summary>
    public static void BeginConflict() => Move(Conflict, from: [Unseen, SigningIn, InStep]);

    /// <summary>
    /// Hands a forced save to the cloud if the rules allow; an unseen cloud is looked at first. The save counts as uploaded only
    /// when the service accepts it.
    /// </summary>
    public static bool UploadSave(SaveFile? save, DressRoomSaveFile? dress, bool force)
    {
        if (IsOff || save is null || AdsManager.AdLaunched || !force || IsConflict || CloudLogin) return false;
        if (!save.HasBegun()) return false;   // it would take the place of a real park
        if (!HerokuSessionManager.IsInternetConnection) return false;
        if (Scenes.IsLoaded(Loader.SceneName)) return false;   // the cloud may hold a newer park that nobody has looked at yet
        if (State is Unseen)
        {
            m_bUploadWaits = true;
            if (!HerokuSessionManager.IsSignInUnconfirmed) DownloadSave();
            return false;
        }
        string saveText = CloudText.PackSave(Json.Write(save));
        string dressText = dress is null ? "" : CloudText.Pack(Json.Write(dress));
        HerokuSessionManager.UploadSave(save._PlayerName ?? "", saveText, dressText, save.GetFileMetric(), save._Guid ?? "");
        return true;
    }

    /// <summary>Asks for the cloud save; while a conflict is open, its save is the answer.</summary>
    public static void DownloadSave()
    {
        if (IsOff) return;
        if (IsCloudSaveReady && EventSaveDownloaded is not null)
        {
            EventSaveDownloaded(CoCloudSave, false);
            return;
        }
        if (!IsConflict) Hold(null);   // an open conflict keeps its save: the player may be looking at it
        HerokuSessionManager.DownloadSave(EvAnswered);
    }

    /// <summary>
    /// The download of a start or of a return from a pause. A cloud save that continues from where this computer
    /// left off sets <see cref="ReloadCloudData"/> and restarts the game, without a question.
    /// </summary>
    public static void DownloadOnArrival()
    {
        m_dReturnFromPauseTime = Time.Device.Seconds;
        ForgetCloud();
        DownloadSave();
    }

    /// <summary>Takes the service's answer, or none if there was no answer.</summary>
    public static void EvSaveDownloaded(HerokuSave? answer)
    {
        if (IsOff || ReloadCloudData) return;
        if (answer is not null) Seen = answer.IsDamaged ? null : CloudText.CheckValue(answer._CloudSave);
        var cloud = answer is null ? null : Read(answer);
        if (cloud is not null)
        {
            Hold(cloud, Json.Read<DressRoomSaveFile>(CloudText.Unpack(answer!._DressSave)));
            Decide(cloud);
        }
        bool empty = answer is { _CloudSave: "", IsDamaged: false };
        if (cloud is not null || empty || (answer is not null && ++m_nDamagedDownloads >= TriesForDamagedSave))
        {
            m_nDamagedDownloads = 0;
            Move(InStep, from: [Unseen, SigningIn]);
        }
        EventSaveDownloaded?.Invoke(cloud, empty);
        SendWaitingUpload();
    }

    public static void RequestResolveConflictDialog()
    {
        if (IsCloudSaveReady) EventVersionConflict?.Invoke();
    }

    /// <summary>The cloud save wins: the game restarts, and the loader calls <see cref="ReplaceLocalSave"/>.</summary>
    public static void RestartWithCloudSave()
    {
        State = Reloading;
        EventRestartRequested?.Invoke();
    }

    /// <summary>Writes the cloud save over the stored one. Only for the loader, while no save is being played.</summary>
    public static void ReplaceLocalSave()
    {
        if (CoCloudSave is { } cloud)
        {
            HerokuSessionManager.RenewPlayerGUID();   // another park: what this profile uploaded before is no longer an older state of it
            cloud._Guid = HerokuSessionManager.PlayerGUID;
            cloud._BranchId = cloud._SaveId;
            LocalSave.WriteSave(Json.Write(cloud));
            LocalSave.WriteDress(CoDressSave is null ? null : Json.Write(CoDressSave));
        }
        Move(Unseen, from: [Conflict, Reloading]);
        EventCloudConsumed?.Invoke();
    }

    /// <summary>The player keeps the local save, and is not asked about this cloud save again.</summary>
    public static void IgnoreConflict()
    {
        if (CoCloudSave is not null) CloudHistory.NoteTurnedDown(CoCloudSave);
        Move(InStep, from: [Conflict, Reloading]);
        Hold(null);
    }

    /// <summary>Forgets an undecided conflict, as a restart does; the next download brings it up again.</summary>
    public static void DropConflict()
    {
        Move(Unseen, from: [InStep, Conflict]);
        Hold(null);
    }

    internal static void EvSaveAccepted(HerokuSave upload)
    {
        if (Read(upload) is not { } save) return;
        CloudHistory.NoteUploaded(save);
        Seen = CloudText.CheckValue(upload._CloudSave);
        if (!IsConflict) Hold(save, ReadDressFile());
    }

    internal static void EvCloudDataChanged(int herokuId, HerokuSave cloudSave)
    {
        if (!ReloadCloudData) Hold(null);
        EvSaveDownloaded(cloudSave);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsSingleton) return;
        DontDestroyOnLoad();
        Object.Add<CloudOccasions>();
    }

    static void Move(CloudState next, ReadOnlySpan<CloudState> from)
    {
        if (from.Contains(State)) State = next;
    }

    static void SendWaitingUpload()
    {
        if (m_bUploadWaits && State is InStep) UploadSave(CoLocalSave, ReadDressFile(), force: true);
        m_bUploadWaits = false;
    }

    static void Hold(SaveFile? save, DressRoomSaveFile? dress = null) => (CoCloudSave, CoDressSave) = (save, dress);

    // A sign-in may have changed the player while the request was on its way; a refusal names no player at all.
    static void EvAnswered(HerokuSave? answer) =>
        EvSaveDownloaded(answer?._HerokuId == HerokuSessionManager.HerokuId ? answer : null);

    static SaveFile? Read(HerokuSave coded)
    {
        var save = LocalSave.Parse(CloudText.UnpackSave(coded._CloudSave));
        save?._DinoId = HerokuSessionManager.EncodeDinoID(coded._HerokuId);
        return save;
    }

    static void Decide(SaveFile cloud)
    {
        if (CoLocalSave is not { } local)
        {
            BeginConflict();   // the park offers it when it opens
            return;
        }
        if (!local.HasBegun() && cloud.HasBegun())
        {
            RestartWithCloudSave();   // there is nothing to lose here
            return;
        }
        if (!CloudLogin && (IsConflict || CloudHistory.WasTurnedDown(cloud))) return;
        if (CloudHistory.HasNothingNew(cloud, local)) return;
        BeginConflict();
        bool justArrived = Time.Device.Seconds - m_dReturnFromPauseTime < SecondsToSwitchQuietly;
        if (justArrived && CloudHistory.HoldsAllOurProgress(cloud)) RestartWithCloudSave();
        else RequestResolveConflictDialog();
    }
}
