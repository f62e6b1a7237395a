namespace Kroxy.Startup;

/// <summary>The preferences that last for one run only.</summary>
static class StartPreferences
{
    /// <summary>No park event runs, the bank shows its marker again, and no crate of bones is chosen.</summary>
    public static void Reset()
    {
        Preferences.SetString("ParkEventActivateDate", "");
        Preferences.SetInt("BankShowMarker", 1);
        Preferences.SetInt("ReconstructionDinoID", -1);
        ResetCamera();
    }

    /// <summary>The park opens at its gate.</summary>
    public static void ResetCamera()
    {
        KroxyCameraPark.ResetInitPosition();
    }
}
