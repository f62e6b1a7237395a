namespace Kroxy.Engine;

/// <summary>The system's clipboard once a host has connected it; until then, one that only the game sees.</summary>
public static class Clipboard
{
    static string m_strKept = "";
    static Func<string> m_pRead = () => m_strKept;
    static Action<string> m_pWrite = text => m_strKept = text;

    public static string Text
    {
        get => m_pRead();
        set => m_pWrite(value);
    }

    public static void Connect(Func<string> read, Action<string> write) => (m_pRead, m_pWrite) = (read, write);
}
