using System.Text;

namespace Kroxy.Save;

/// <summary>The player's own save and dress room as they lie in the key-value store: JSON, as Base64.</summary>
public static class LocalSave
{
    public const string SaveKey = "save";
    public const string DressKey = "save_1";

    /// <summary>A save that was known to be whole: the one of the last start, pause or timed save.</summary>
    public const string GoodCopyKey = "save_good";

    /// <summary>A text that cannot be read is kept under its key, this, and a number.</summary>
    public const string SetAsideEnding = "_unreadable_";

    // Where the save lies while the good copy is tried in its place.
    static string? m_strDoubtedKey;

    public static string SaveText => TextOf(SaveKey);
    public static string DressText => Decode(Preferences.GetString(DressKey)) ?? "";

    public static void WriteSave(string json) => Preferences.SetString(SaveKey, Encode(json));

    /// <summary>Without a text there is no dress room any more.</summary>
    public static void WriteDress(string? json)
    {
        if (string.IsNullOrEmpty(json)) Preferences.Delete(DressKey);
        else Preferences.SetString(DressKey, Encode(json));
    }

    /// <summary>The last good copy has stepped in during this run.</summary>
    public static bool WasRestored { get; private set; }

    /// <summary>Only for a save on which the park has come up.</summary>
    public static void KeepGoodCopy()
    {
        Preferences.SetString(GoodCopyKey, Preferences.GetString(SaveKey));
        Preferences.KeepSpare();
        m_strDoubtedKey = null;
    }

    /// <summary>
    /// The save to play on. One that cannot be read is set aside; for it, and for one that has lost its game or its cages, the
    /// last good copy steps in.
    /// </summary>
    public static SaveFile? Recover()
    {
        var save = Read(SaveKey);
        bool sound = save.HasBegun() && !HasLostItsCages(save!);
        if (sound || !FallBack()) return save;
        m_strDoubtedKey = null;   // this one is no use, whatever becomes of the copy
        return Read(SaveKey);
    }

    /// <summary>
    /// Sets the save aside for the last good copy; false if there is no other to try. If the copy fails as well, the fault was
    /// not the save's, and the save comes back.
    /// </summary>
    public static bool FallBack()
    {
        if (m_strDoubtedKey is { } doubted)
        {
            Preferences.SetString(SaveKey, Preferences.GetString(doubted));
            Preferences.Delete(doubted);
            m_strDoubtedKey = null;
            return WasRestored = false;
        }
        if (Preferences.GetString(GoodCopyKey) == Preferences.GetString(SaveKey) || !Read(GoodCopyKey).HasBegun()) return false;
        m_strDoubtedKey = SetAside(SaveKey);
        Preferences.SetString(SaveKey, Preferences.GetString(GoodCopyKey));
        CloudHistory.NoteSwapped();
        return WasRestored = true;
    }

    /// <summary>The dress room; one that cannot be read is set aside.</summary>
    public static DressRoomSaveFile? RecoverDress()
    {
        var dress = Json.Read<DressRoomSaveFile>(DressText);
        dress?.RepairStock();
        if (dress is null) SetAside(DressKey);
        return dress;
    }

    /// <summary>Null for a text that is no save, and for one over which every load would stumble.</summary>
    internal static SaveFile? Parse(string json) =>
        Json.Read<SaveFile>(json) is { } save && !save._Cages.Values.Any(HasHole) ? save : null;

    static SaveFile? Read(string key)
    {
        var save = Parse(TextOf(key));
        if (save is null) SetAside(key);
        return save;
    }

    // An early save from the cloud or from support has none yet.
    static bool HasLostItsCages(SaveFile save) => save._Cages.Count == 0
        && save.isTutorialCompleted(KroxyTutorialSO.eTutorialID.Intro) && Read(GoodCopyKey) is { _Cages.Count: > 0 };

    static bool HasHole(SaveFile.cDinoCage? cage) => cage is null || cage._Dinos.Exists(dino => dino is null);

    // Old saves are plain JSON.
    static string TextOf(string key) => Decode(Preferences.GetString(key)) ?? Preferences.GetString(key);

    // Moves what a key holds to where nothing will overwrite it, and says where that is.
    static string? SetAside(string key)
    {
        string text = Preferences.GetString(key);
        if (text.Length == 0) return null;
        int number = 1;
        while (Preferences.Has(key + SetAsideEnding + number)) number++;
        string aside = key + SetAsideEnding + number;
        Preferences.SetString(aside, text);
        Preferences.Delete(key);
        Log.Warning($"SaveGame -> \"{key}\" cannot be read and was set aside as \"{aside}\"");
        return aside;
    }

    static string Encode(string json) => Convert.ToBase64String(Encoding.UTF8.GetBytes(json));

    static string? Decode(string stored)
    {
        byte[] bytes = new byte[stored.Length];
        return Convert.TryFromBase64String(stored, bytes, out int length) ? Encoding.UTF8.GetString(bytes, 0, length) : null;
    }
}
