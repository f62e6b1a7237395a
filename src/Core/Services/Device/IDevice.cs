namespace Kroxy.Services;

/// <summary>What the game asks of the computer around its window.</summary>
public interface IDevice
{
    /// <summary>The country as two capital letters.</summary>
    string Region { get; }

    /// <summary>Hands a web page, a mail draft or a folder to the program that the player uses for it.</summary>
    void Open(Uri address);

    bool CanNotify { get; }

    /// <summary>Shows a message outside the game's window.</summary>
    void Notify(string title, string body);
}
