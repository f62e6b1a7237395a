namespace Kroxy.Tests.Park;

/// <summary>
/// Every screen and dialog that has come up. KROXY_SIGHTS names a folder for the lists and diaries of all random play.
/// </summary>
sealed class Sights
{
    readonly HashSet<string> m_vSeen = [];

    public Sights()
    {
        App.Settled += () => m_vSeen.Add($"{Places.Current}");
        DialogManager.EventDialogStartShowing += (_, dialog) => m_vSeen.Add(dialog.Object.Name);
    }

    public void Write(string game, IEnumerable<string> diary)
    {
        if (Environment.GetEnvironmentVariable("KROXY_SIGHTS") is not { } folder) return;
        Directory.CreateDirectory(folder);
        File.WriteAllLines(Path.Combine(folder, $"{game}.seen"), m_vSeen);
        File.WriteAllLines(Path.Combine(folder, $"{game}.diary"), diary);
    }
}
