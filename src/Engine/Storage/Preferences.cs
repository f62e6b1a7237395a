namespace Kroxy.Engine;

/// <summary>
/// The player's key-value store, for the main thread. It lives in memory; once a profile is open, everything written in
/// one frame goes to its file as one transaction. A key holds one kind of value and reads as the default of any other.
/// </summary>
public static class Preferences
{
    static Dictionary<string, object> m_vValues = [];
    static Dictionary<string, object?> m_vChanges = [];
    static PreferenceFile? m_pFile;

    public static IReadOnlyCollection<string> Keys => m_vValues.Keys;

    /// <summary>Takes up a profile's values in place of those in memory. False if another running game has the profile.</summary>
    public static bool Open(string profile = UserFolder.DefaultProfile)
    {
        Close();
        m_pFile = PreferenceFile.Open(UserFolder.Profile(profile), out var values);
        if (m_pFile is null) return false;
        m_vValues = values;
        m_vChanges.Clear();
        App.Settled += EvSettled;
        App.Ended += Close;
        return true;
    }

    /// <summary>Writes what is left and lets go of the profile; the values stay in memory.</summary>
    public static void Close()
    {
        if (m_pFile is null) return;
        App.Settled -= EvSettled;
        App.Ended -= Close;
        Flush();
        m_pFile.Dispose();
        m_pFile = null;
    }

    public static bool Has(string key) => m_vValues.ContainsKey(key);

    public static string GetString(string key, string fallback = "") => m_vValues.GetValueOrDefault(key) as string ?? fallback;
    public static int GetInt(string key, int fallback = 0) => m_vValues.GetValueOrDefault(key) is int value ? value : fallback;
    public static float GetFloat(string key, float fallback = 0) =>
        m_vValues.GetValueOrDefault(key) is float value ? value : fallback;

    public static void SetString(string key, string? value) => Set(key, value ?? "");
    public static void SetInt(string key, int value) => Set(key, value);
    public static void SetFloat(string key, float value) => Set(key, value);

    public static void Delete(string key)
    {
        if (m_vValues.Remove(key)) m_vChanges[key] = null;
    }

    public static void Clear()
    {
        foreach (string key in m_vValues.Keys) m_vChanges[key] = null;
        m_vValues.Clear();
    }

    /// <summary>Waits until everything is on the disk. The game need not call this: a pause and the end do.</summary>
    public static void Flush()
    {
        Commit();
        m_pFile?.Flush();
    }

    static void Set(string key, object value)
    {
        if (value.Equals(m_vValues.GetValueOrDefault(key))) return;
        m_vChanges[key] = m_vValues[key] = value;
    }

    static void EvSettled()
    {
        if (App.IsPaused) Flush();
        else Commit();
    }

    static void Commit()
    {
        if (m_pFile is null || m_vChanges.Count == 0) return;
        m_pFile.Write(m_vChanges);
        m_vChanges = [];
    }
}
