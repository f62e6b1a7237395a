namespace Kroxy.Engine;

/// <summary>What visits of games side by side tell each other: the clipboard's text, under a name.</summary>
static class Notes
{
    public static void Leave(string name)
    {
        string note = FileOf(name);
        File.WriteAllText(note + ".draft", Clipboard.Text);
        File.Move(note + ".draft", note, overwrite: true);
    }

    /// <summary>False while there is no such note. It is heard once.</summary>
    public static bool Take(string name)
    {
        string note = FileOf(name);
        if (!File.Exists(note)) return false;
        Clipboard.Text = File.ReadAllText(note);
        File.Delete(note);
        return true;
    }

    static string FileOf(string name) => Path.Combine(UserFolder.Folder("notes"), name);
}
