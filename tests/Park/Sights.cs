namespace Kroxy.Tests.Park;

/// <summary>
/// Every screen and dialog that has come up. KROXY_SIGHTS names a folder for the lists, diaries and logs of random play.
/// </summary>
sealed class Sights
{
    readonly HashSet<string> m_vSeen = [];
    readonly List<string> m_vLog = [];

    public Sights()
    {
        App.Settled += () => m_vSeen.Add($"{Places.Current}");
        Log.Written += line => m_vLog.Add($"{Time.Frame} {line.Level} {line.Text}");
        DialogManager.EventDialogStartShowing += (_, dialog) => m_vSeen.Add(dialog.Object.Name);
    }

    public void Write(string game, IEnumerable<string> diary)
    {
        if (Environment.GetEnvironmentVariable("KROXY_SIGHTS") is not { } folder) return;
        Directory.CreateDirectory(folder);
        File.WriteAllLines(Path.Combine(folder, $"{game}.seen"), m_vSeen);
        File.WriteAllLines(Path.Combine(folder, $"{game}.diary"), diary);
        File.WriteAllLines(Path.Combine(folder, $"{game}.log"), m_vLog);
    }
}
