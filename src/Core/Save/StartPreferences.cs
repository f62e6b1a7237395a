namespace Kroxy.Save;

/// <summary>The preferences that last for one run only.</summary>
static class StartPreferences
{
    /// <summary>The park opens at its gate, no event runs, the bank shows its marker.</summary>
    public static void Reset()
    {
        Preferences.SetString("ParkEventActivateDate", "");
        Preferences.SetInt("BankShowMarker", 1);
        KroxyCameraPark.ResetInitPosition();
    }
}
