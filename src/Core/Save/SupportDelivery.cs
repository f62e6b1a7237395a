using Kroxy.Wire;

namespace Kroxy.Save;

/// <summary>The support file that waits on this computer, and what it does to the game.</summary>
public static class SupportDelivery
{
    public const string Key = "support_file";

    const string LastKeyKey = "support_last";

    /// <summary>A file has arrived.</summary>
    public static QelEvent EventArrived;

    public static bool IsWaiting => Preferences.GetString(Key).Length > 0;

    /// <summary>The key of the file that was used last, by which the services know that they need not keep it.</summary>
    public static string LastKey => Preferences.GetString(LastKeyKey);

    /// <summary>Fetches the file that support may have left. It then waits behind a button of the settings.</summary>
    public static void Fetch()
    {
        if (HerokuSessionManager.HerokuId <= 0) return;
        var request = new SupportParcel(HerokuSessionManager.DinoId, null, LastKey);
        NetTransporter.SendDataConsole("get_support_file", Envelope.Write(request), EvAnswered);
    }

    /// <summary>
    /// Keeps a file that the services have sent, unless it has been used. It takes the place of one that waits: that one comes
    /// again after it.
    /// </summary>
    public static void Receive(string? file, string? key)
    {
        if (string.IsNullOrEmpty(file) || string.IsNullOrEmpty(key) || key == LastKey) return;
        Preferences.SetString(Key, Json.Write(new Dictionary<string, string> { ["file"] = file, ["key"] = key }));
        EventArrived.FastInvoke();
    }

    /// <summary>
    /// Applies the waiting file if it is genuine, and discards it in any case. Its changes are saved in the same frame,
    /// so they are neither lost nor given twice.
    /// </summary>
    /// <param name="reward">Set when the file changes the gems.</param>
    public static void Apply(BoolVariable? reward = null)
    {
        if (KroxySpectatorManager.SpectatorMode) return;   // nothing can be saved in a friend's park: the file waits
        if (Take() is not { } file) return;
        ChangePurse(file, SaveGame.singleton._Values, reward);
        ChangePlayer(file, SaveGame.File);
        SaveGame.Save();
        if (string.IsNullOrEmpty(file._NewSaveFile) || SaveGame.InjectConsoleSaveFile(file._NewSaveFile, file._NewDressFile))
            return;
        Log.Warning("SupportDelivery -> the file's save cannot be played; the park stays as it is");
    }

    static void EvAnswered(TNetTransporter request, bool ok, string? body)
    {
        if (TNetTransporter.Read<SupportParcel>(ok, body) is { } parcel) Receive(parcel.File, parcel.Key);
    }

    static cSupportFile? Take()
    {
        string stored = Preferences.GetString(Key);
        Preferences.SetString(Key, "");
        var parcel = Json.Read<Dictionary<string, string>>(stored);
        string? key = parcel?.GetValueOrDefault("key");
        if (!string.IsNullOrEmpty(key)) Preferences.SetString(LastKeyKey, key);
        if (parcel?.GetValueOrDefault("file") is { Length: > 0 } file && SHA1.Hash(file) == key)
            return Json.Read<cSupportFile>(CloudText.Unpack(file));
        if (stored.Length > 0) Log.Warning("SupportDelivery -> the file is damaged or not from our console");
        return null;
    }

    static void ChangePurse(cSupportFile file, SavedValues values, BoolVariable? reward)
    {
        Change(values._CurrencyContainer._Coins, file.getIntValue("CoinsChange"));
        if (file.checkValue("GemsChange")) reward?.SetValue(true);
        Change(values._CurrencyContainer._Gems, file.getIntValue("GemsChange"));
        if (file.checkValue("ArenaRank")) values._ArenaRank.Init(file.getIntValue("ArenaRank"), int.MaxValue);
    }

    static void ChangePlayer(cSupportFile file, SaveFile save)
    {
        if (file.getIntValue("RestoreID") is > 0 and var id) HerokuSessionManager.BecomePlayer(id);
        if (file.getStringValue("ChangeAlias") is { Length: > 0 } alias) HerokuLeaderboards.SetAlias(save._PlayerName = alias);
        if (file.getStringValue("DinoHome") is { Length: > 0 } decoration)
            SaveGame.DressRoomFile.SupportDecorationGive(decoration);
    }

    static void Change(CurrencyVariable currency, int amount)
    {
        if (amount > 0) currency.Earn(amount);
        else if (amount < 0) currency.Dec(amount, 0);
        currency.ResetCounter();
    }
}
