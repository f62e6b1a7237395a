namespace Kroxy.Save;

/// <summary>
/// Holds the live save and dress room: loads them, saves them, and swaps them for a friend's during a visit.
/// A plain save goes to the key-value store; a forced one also to the server's backups and to the cloud.
/// </summary>
public sealed partial class SaveGame : TSingleton<SaveGame>
{
    public static QelEvent EventRestartRequested;
    public static QelEvent<SaveFile> EventSaveLoaded;
    public static QelEvent<SaveGame> EventFadeInFromSpectatorParkToParkCompleted;

    /// <summary>Called after every load, after <see cref="EventSaveLoaded"/>.</summary>
    public static Action? onSaveLoaded;

    public GameplaySO _Gameplay = null!;
    public SavedValues _Values = null!;
    public KroxyTutorialsContainerSO _TutorialsContainer = null!;

    /// <summary>What features keep in the player's own save, and read anew whenever that is live again.</summary>
    public SavedAsset[] _OfFeatures = [];

    /// <summary>Raised at every save, just before it is written: the last moment to put something into it.</summary>
    public GameEvent _SaveAction = null!;

    static SaveFile? m_Save;
    static DressRoomSaveFile? m_DressRoomSave;
    static (string Save, string Dress)? m_pConsoleSave;

    // A park has come up on the live save, which may therefore become the good copy.
    bool m_bProven;
    bool m_bGivenUp;

    /// <summary>The live save. Where there may be none, ask <see cref="IsSaveExists"/> first.</summary>
    public static SaveFile File => m_Save ?? Missing<SaveFile>("SaveGame jeszcze nie istnieje!");

    public static DressRoomSaveFile DressRoomFile =>
        m_DressRoomSave ?? Missing<DressRoomSaveFile>("Dress Room Save jeszcze nie istnieje!");

    public static bool IsSaveExists => m_Save is not null;

    /// <summary>A save from the support console waits for the restart.</summary>
    public static bool IsConsoleSave => m_pConsoleSave is not null;

    /// <summary>No park comes up on the save, nor on its good copy. From now on the stored save is left alone.</summary>
    public static bool HasGivenUp => IsSingletonCreated && singleton.m_bGivenUp;

    /// <summary>The battle value of the park's strongest dinosaur, as of the last load or save.</summary>
    public static float MaxDinoPower { get; set; }

    /// <summary>The stored save as the loader has read it ahead; not the live one.</summary>
    public static SaveFile? CachedLoadedSave { get; set; }

    public SaveFile? SaveFile => m_Save;
    public CurrencyVariableContainer _CurrencyContainer => _Values._CurrencyContainer;

    static bool IsVisiting => KroxySpectatorManager.SpectatorMode;

    public static string GetSaveData() => LocalSave.SaveText;
    public static string GetDressData() => LocalSave.DressText;
    public static void LoadAndCacheSave() => CachedLoadedSave = Json.Read<SaveFile>(GetSaveData());
    public static void UnloadSave() => (m_Save, m_DressRoomSave) = (null, null);
    public static void ConsoleSetSaveFile(SaveFile save) => m_Save = save;

    /// <summary>Stamps the live save, copies the purse into it and stores it.</summary>
    public static void Save()
    {
        if (IsSingletonCreated) singleton.SaveData(force: false);
    }

    /// <summary>The forced save: it also becomes the good copy, and goes to the server's backups and to the cloud.</summary>
    public static void SaveAndUpload()
    {
        if (IsSingletonCreated) singleton.SaveData(force: true);
    }

    /// <summary>The dress room is stored apart, by whoever changes it.</summary>
    public static void SaveDressRoom()
    {
        if (!IsVisiting && !IsConsoleSave && m_DressRoomSave is not null) LocalSave.WriteDress(Json.Write(m_DressRoomSave));
    }

    public static void InitXP() => singleton._Values.InitXP(File);
    public static void RecalcTotemsPerks() => singleton._Values.RecalcTotemsPerks(File);
    public static void RecalcParkIncome() => singleton._Values.RecalcParkIncome(File);
    public static float GetMaxPower() => singleton._Values.GetMaxPower(File);

    /// <summary>
    /// Stores a save from the support console and restarts the game on it. False if the text is no game in progress.
    /// </summary>
    public static bool InjectConsoleSaveFile(string save, string? dress)
    {
        if (!Json.Read<SaveFile>(save).HasBegun()) return false;
        if (singleton.m_bProven) LocalSave.KeepGoodCopy();   // in case no park comes up on the new one
        LocalSave.WriteSave(save);
        CloudHistory.NoteSwapped();
        if (Json.Read<DressRoomSaveFile>(dress) is not null) LocalSave.WriteDress(dress);
        m_pConsoleSave = (save, GetDressData());
        SaveUtils.BeginConflict();   // nothing is uploaded until the restart
        EventRestartRequested.FastInvoke();
        return true;
    }

    /// <summary>The loader's part of taking over a save from the support console.</summary>
    public static void ApplyConsoleSave()
    {
        if (m_pConsoleSave is not var (save, dress)) return;
        m_pConsoleSave = null;
        BackupSave.Backup(Json.Read<SaveFile>(save)!, save, dress);
    }

    /// <summary>For a save on which the park cannot be built: restarts on the last good copy, if there is another.</summary>
    public static void RestartOnGoodCopy()
    {
        if (IsVisiting || singleton.m_bProven || !singleton.FallBack()) return;
        UnloadSave();   // or it would be saved over the copy
        EventRestartRequested.FastInvoke();
    }

    /// <summary>Forgets the player altogether.</summary>
    public static void DeleteSave()
    {
        Preferences.Clear();
        if (IsSaveExists) m_Save = new();
    }

    /// <summary>Makes the stored save live, or the friend's during a visit; without a usable one a new game begins.</summary>
    public void Load()
    {
        m_Save = (IsVisiting ? SpectatorSave.File : null) ?? LocalSave.Recover();
        bool isNew = !m_Save.HasBegun();
        if (isNew) InitSave();
        SaveClock.TakeUp(File);
        File.InitLoadedSave(_Gameplay);
        _Values.Restore(File);
        if (isNew) SaveData(force: false);
        MaxDinoPower = GetMaxPower();
        EventSaveLoaded.FastInvoke(File);
        onSaveLoaded?.Invoke();
    }

    public void LoadDressRoom() =>
        m_DressRoomSave = (IsVisiting ? SpectatorSave.DressRoomFile : LocalSave.RecoverDress()) ?? new();

    internal void LoadOwn()
    {
        m_bProven = false;
        try { Load(); }
        catch (Exception failure)
        {
            if (!FallBack()) throw;
            Log.Warning($"SaveGame -> {failure}");
            LoadOwn();
            return;
        }
        LoadDressRoom();
        _TutorialsContainer.Init();
        foreach (var asset in _OfFeatures) asset.Init();
        HerokuLeaderboards.SetAlias(File._PlayerName);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsSingleton) return;
        KroxySpectatorManager.SpectatorMode = false;   // a restart ends a visit; until here nothing could be written
        LoadOwn();
        Object.Add<SaveOccasions>();
        KroxyParkManager.EventInitCompleted.Listen(this, EvParkIsUp);
    }

    static T Missing<T>(string complaint)
    {
        Log.Error(complaint);
        return default!;
    }

    bool FallBack()
    {
        m_bGivenUp = m_bGivenUp || !LocalSave.FallBack();
        return !m_bGivenUp;
    }

    void EvParkIsUp(KroxyParkManager park)
    {
        if (m_bProven || IsVisiting) return;
        m_bProven = true;
        if (File.HasBegun()) LocalSave.KeepGoodCopy();
    }

    void InitSave()
    {
        string? name = m_Save?._PlayerName;   // of somebody who left before the first dinosaur
        (m_Save, m_DressRoomSave) = (new(), new());
        m_Save.InitEmpty(_Gameplay);
        m_Save._PlayerName = name ?? "";
        if (!IsVisiting) CloudHistory.Forget();
    }

    void SaveData(bool force)
    {
        if (IsVisiting || IsConsoleSave || m_bGivenUp || m_Save is not { } save) return;
        save._Guid = HerokuSessionManager.PlayerGUID;
        save._DinoId = HerokuSessionManager.DinoId;
        save._SaveId = Guid.NewGuid().ToString();
        SaveClock.Stamp(save);
        _Values.Store(save);
        Log.Guard(_SaveAction.Raise, this);
        string json = Json.Write(save);
        LocalSave.WriteSave(json);
        CloudHistory.NoteSaved(save, force);
        if (force) Safeguard(save, json);
        MaxDinoPower = GetMaxPower();
    }

    void Safeguard(SaveFile save, string json)
    {
        if (m_bProven) LocalSave.KeepGoodCopy();
        var dress = SaveUtils.ReadDressFile();   // the live one may count a piece that is only tried on
        BackupSave.Backup(save, json, Json.Write(dress));
        if (HerokuSessionManager.CloudEnabled) SaveUtils.UploadSave(save, dress, force: true);
    }
}
