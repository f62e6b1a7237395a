namespace Kroxy.Services;

/// <summary>The last game time that was stored, under a salted digest so that editing it gains nothing.</summary>
static class OfflineStamp
{
    const string StampKey = "TimeStamp";
    const string HashKey = "TimeStampHash";

    /// <summary>Null if there is no stamp, or it was tampered with.</summary>
    public static DateTime? Read()
    {
        string stamp = Preferences.GetString(StampKey);
        bool genuine = stamp != "" && SHA1.Hash(stamp) == Preferences.GetString(HashKey);
        return genuine ? DateText.Read(stamp) : null;
    }

    public static void Write(DateTime date)
    {
        string stamp = DateText.Invariant(date);
        Preferences.SetString(StampKey, stamp);
        Preferences.SetString(HashKey, SHA1.Hash(stamp));
    }
}
