/*
 * Keeps the switches that make the services misbehave on purpose. Parse starts with all of them
 * off and lets Throw set one for each word, while the properties can also be set directly later
 * on. The services read them as they work: Boards, for one, looks at Crowd for each request, so a
 * change shows in the next answer.
 */
using System.Globalization;

namespace Kroxy.Server;

/// <summary>
/// Ways to make the services misbehave, to see how the game takes it. They may be thrown while the server runs.
/// </summary>
public sealed class TrialSwitches
{
    public const string Help = """
          delay=SECONDS   answer late
          fail            refuse with "fail"
          silent          never answer
          only=NAME       the three above hit this destination only, such as get_save
          wrong-crc       hand out cloud saves with a wrong check value
          empty-save      hand out no cloud save
          other-guid      hand out cloud saves as if written elsewhere
          second-player   give everybody a friend who is always online
          crowd           fill the boards and the races with invented people
          winter          announce Santa's season, whatever the calendar says
          halloween       the same for the pumpkins
        """;

    public TimeSpan Delay { get; set; }
    public bool Fail { get; set; }
    public bool Silent { get; set; }
    /// <summary>
    /// Null stands for no restriction, so that every destination is hit.
    /// </summary>
    public string? Only { get; set; }
    public bool WrongCrc { get; set; }
    public bool EmptySave { get; set; }
    public bool OtherGuid { get; set; }
    public bool SecondPlayer { get; set; }
    public bool Crowd { get; set; }
    public bool Winter { get; set; }
    public bool Halloween { get; set; }

    /// <exception cref="FormatException">A word is none of those in <see cref="Help"/>.</exception>
    public static TrialSwitches Parse(IEnumerable<string> words)
    {
        var switches = new TrialSwitches();
        // Words take effect in turn, so of two delays the later one counts. One bad word ends it
        // all, and no switches are returned.
        foreach (string word in words) switches.Throw(word);
        return switches;
    }

    /// <summary>
    /// Compares the whole name, including upper and lower case. Whether there is anything to hit
    /// with is for the caller to check.
    /// </summary>
    internal bool Hit(string destination) => Only is null || Only == destination;

    internal StoredSave Spoil(StoredSave save)
    {
        // Leaves at once, so this switch wins over the two below, which can work together.
        if (EmptySave) return save with { Save = "", Crc = "", Save_1 = "", Crc_1 = "" };
        // The check value is computed from another text, so it is formed like a real one but does
        // not match. Crc_1 stays as it was.
        if (WrongCrc) save = save with { Crc = Envelope.Crc($"not {save.Save}") };
        return OtherGuid ? save with { Guid = Guid.Empty.ToString() } : save;
    }

    void Throw(string word)
    {
        // Leading dashes are dropped, so "--delay=0.5" becomes "delay" and "0.5". The number of
        // parts has to fit too: "fail=1" has two, matches no case and is refused.
        switch (word.TrimStart('-').Split('='))
        {
            // The invariant culture reads "0.5" as half a second on any computer. A number outside
            // 0 to 3600, such as 4000, falls through to the exception.
            case ["delay", var text] when double.TryParse(text, CultureInfo.InvariantCulture, out double seconds)
                                          && seconds is >= 0 and <= 3600:
                Delay = TimeSpan.FromSeconds(seconds);
                break;
            case ["fail"]: Fail = true; break;
            case ["silent"]: Silent = true; break;
            case ["only", var destination]: Only = destination; break;
            case ["wrong-crc"]: WrongCrc = true; break;
            case ["empty-save"]: EmptySave = true; break;
            case ["other-guid"]: OtherGuid = true; break;
            case ["second-player"]: SecondPlayer = true; break;
            case ["crowd"]: Crowd = true; break;
            case ["winter"]: Winter = true; break;
            case ["halloween"]: Halloween = true; break;
            default: throw new FormatException($"\"{word}\" is no switch of the services.");
        }
    }
}
