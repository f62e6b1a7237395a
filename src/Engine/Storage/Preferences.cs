namespace Kroxy.Engine;

/// <summary>
/// The player's key-value store, for the main thread. It lives in memory; once a profile is open, everything written in
/// one frame goes to its file as one transaction. A key holds one kind of value and reads as the default of any other.
/// </summary>
public static class Preferences
{
    const int FramesBetweenTries = 3 * Time.StepsPerSecond;

    static Dictionary<string, object> m_vValues = [];
    static Dictionary<string, object?> m_vChanges = [];
    static PreferenceFile? m_pFile;
    static bool m_bSpareDue, m_bClosedUnwritten;

    public static IReadOnlyCollection<string> Keys => m_vValues.Keys;

    /// <summary>The profile's file was damaged, and the values are those of the last <see cref="KeepSpare"/>.</summary>
    public static bool WasRestored => m_pFile?.WasRestored ?? false;

    /// <summary>The disk refuses what was changed. It is tried again and again, and lost if the game ends first.</summary>
    public static bool CannotWrite => m_pFile?.IsFailing ?? m_bClosedUnwritten;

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
        m_bClosedUnwritten = m_pFile.IsFailing;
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

    /// <summary>Has everything, as it is at the end of this frame, copied to a file that steps in for a damaged one.</summary>
    public static void KeepSpare() => m_bSpareDue = true;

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
        if (m_pFile is null) return;
        if (m_vChanges.Count > 0 || (m_pFile.IsFailing && Time.Frame % FramesBetweenTries == 0))
        {
            m_pFile.Write(m_vChanges);
            m_vChanges = [];
        }
        if (m_bSpareDue) m_pFile.KeepSpare();
        m_bSpareDue = false;
    }
}
