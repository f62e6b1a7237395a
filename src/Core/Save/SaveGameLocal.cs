namespace Kroxy.Save;

/// <summary>What only this computer remembers: it is never uploaded or backed up.</summary>
public static class SaveGameLocal
{
    public const string m_SummaryFullDinoMarkerCounterKey = "SummaryFullDinoMarkerCounter";

    static SaveGame.cDictionaryCounter Counter =>
        Json.Read<SaveGame.cDictionaryCounter>(Preferences.GetString(m_SummaryFullDinoMarkerCounterKey)) ?? new();

    /// <summary>1 once a summary has announced the species' full set of bones, 0 again when it is rebuilt.</summary>
    public static int GetSummaryFullDinoMarkerCounter(string dinoId) => Counter.Get(dinoId);

    public static void SetSummaryFullDinoMarkerCounter(string dinoId, int value)
    {
        var counter = Counter;
        counter.Set(dinoId, value);
        var stored = new { counter.Count, counter.SumAll, counter._Items, counter._MaxSumAll };
        Preferences.SetString(m_SummaryFullDinoMarkerCounterKey, Json.Write(stored));
    }
}
