/*
 * Turns the program's arguments into typed properties, or throws a UsageException whose message
 * names what was wrong. The constructor queues the words and hands them one option at a time to
 * Read, which takes the option's value from the same queue and passes it to a reader that checks
 * it. Options may come in any order, so a rule that joins several of them is tested only when the
 * queue is empty. A nullable property stays null when its option was not given.
 */
using Kroxy.Server;
using static Kroxy.UI.LocalizationManager;

namespace Kroxy;

/// <summary>The program was started in a way that cannot work; the message says why, for a person.</summary>
sealed class UsageException(string message) : Exception(message);

/// <summary>What the program was asked to do.</summary>
sealed class CommandLine
{
    /// <summary>
    /// Being a constant, it can only take in other constant strings, so the lists of commands and
    /// switches that it quotes must stay constants too.
    /// </summary>
    public const string Help = $"""
        Kroxy Park: dig up bones, bring dinosaurs to life, and sell tickets.

        Usage: KroxyPark [options]

          --profile NAME    play as another player, with a park of their own
                            (sample-new, sample-grown and sample-huge start from a ready-made park;
                            in sample-festive every event is due, in sample-pupil every later lesson,
                            sample-party has just got its dance floor, sample-champion the online arena
                            and the tournament, and sample-rookie is one goal from its first arena)
          --language CODE   speak this language for once: {LanguageCodes}
          --height PIXELS   open the window so tall, instead of as tall as fits

        For makers:
          --scene NAME      go straight to a scene
          --dialog NAME     open a dialog, over the scene if one is named
          --play FILE       play a visit, then quit; exit code 1 if it fails
          --shot FILE       write a PNG picture after the visit, or after a moment, then quit
          --headless        play and take pictures without a window, as fast as it goes
          --window 1920x1080
                            open a window of this size; with --headless, play and take pictures as if in one
          --lifelike        with --headless: no faster than in a window, for a game that is played with another
          --seed N          throw the same dice as last time
          --date DATE       begin at this date, such as 2026-06-01T12:00, whatever the computer says
          --guest           never run the services in this game: play offline unless another runs them
          --trial A,B       make the services that this game runs misbehave, with the switches below
          --shop A,B        make the store and the ads misbehave, with the switches below
          --help            show this text

        The makers' key:
          F2                the clock, the Dino ID and the connection (on any screen)

        The lines of a visit:
        {Visit.Commands}

        The switches of the services:
        {TrialSwitches.Help}

        The switches of the shop:
        {ShopTrial.Help}

        Saves and the log lie in the user's data folder, or in the one that KROXY_HOME names.
        """;

    /// <summary>
    /// Only text for the help and the error message. LanguageChoice decides which codes are
    /// accepted, so a change there has to be repeated here by hand.
    /// </summary>
    const string LanguageCodes = "en fr it de es pt pl ru ja zh ko vi id tr";
    /// <summary>
    /// Both ends are allowed, and they hold for a height as well as for either side of a window.
    /// </summary>
    const int ShortestSide = 334, LongestSide = 8000;

    public bool WantsHelp { get; private set; }
    public string Profile { get; private set; } = UserFolder.DefaultProfile;
    public ELanguageID? Language { get; private set; }
    /// <summary>
    /// Set by --height and --window alike, so the later of the two on the line wins.
    /// </summary>
    public Vector2? Window { get; private set; }
    public string? Scene { get; private set; }
    public string? Dialog { get; private set; }
    public string? Play { get; private set; }
    public string? Shot { get; private set; }
    public int? Seed { get; private set; }
    public DateTimeOffset? Date { get; private set; }
    public bool Headless { get; private set; }
    public bool Lifelike { get; private set; }
    public bool Guest { get; private set; }
    public TrialSwitches Trial { get; private set; } = new();
    /// <summary>
    /// Without --shop this is the enum's zero value, with no switch set.
    /// </summary>
    public ShopTrial.Switch Shop { get; private set; }

    /// <summary>The run ends by itself, so nobody may be there to click. Any other waits for a player anyway.</summary>
    public bool IsScripted => (Play ?? Shot) is not null;

    /// <summary>Reads the arguments.</summary>
    public CommandLine(string[] arguments)
    {
        var words = new Queue<string>(arguments);
        while (words.TryDequeue(out string? option)) Read(option, words);
        // Has to wait for the last word: in "--headless --shot a.png" the picture is not yet known
        // when --headless is read.
        if (Headless && !IsScripted) throw new UsageException("--headless needs --play FILE or --shot FILE.");
    }

    /// <summary>
    /// Handles one option and takes its value, if it needs one, off the queue, so that the
    /// constructor's loop next meets an option again. A repeated option overwrites the earlier one:
    /// "--seed 1 --seed 2" gives 2.
    /// </summary>
    void Read(string option, Queue<string> words)
    {
        switch (option)
        {
            case "--help" or "-h": WantsHelp = true; break;
            case "--headless": Headless = true; break;
            case "--lifelike": Lifelike = true; break;
            case "--guest": Guest = true; break;
            case "--seed": Seed = Parse<int>(Value("a whole number"), "a whole number"); break;
            // A date without an offset is taken as local time, which is how DateTimeOffset parses.
            case "--date": Date = Parse<DateTimeOffset>(Value("a date"), "a date"); break;
            case "--trial": Trial = ReadTrial(Value("switches")); break;
            case "--shop": Shop = ReadShop(Value("switches")); break;
            case "--profile": Profile = ReadProfile(Value("a name")); break;
            case "--language": Language = ReadLanguage(Value("a code").ToLowerInvariant()); break;
            case "--height": Window = ReadHeight(Value("a number of pixels")); break;
            case "--window": Window = ReadWindow(Value("a size")); break;
            // The names go in as a function, so that they are not asked for before OneOf has
            // waited for the content.
            case "--scene": Scene = OneOf(() => Opening.SceneNames, "scene", Value("a name")); break;
            case "--dialog": Dialog = OneOf(() => Opening.DialogNames, "dialog", Value("a name")); break;
            case "--play": Play = ReadVisit(Value("a file")); break;
            // Taken as it stands, since the file is yet to be written; --play, by contrast, needs
            // a file that exists.
            case "--shot": Shot = Value("a file"); break;
            default: throw new UsageException($"There is no option \"{option}\".");
        }

        // A word that begins with two dashes counts as the next option, so "--seed --guest"
        // reports a missing number. One dash is let through, which keeps "--seed -5" possible.
        string Value(string wanted) => words.TryDequeue(out string? word) && !word.StartsWith("--", StringComparison.Ordinal)
            ? word
            : throw new UsageException($"{option} needs {wanted}.");
    }

    /// <summary>
    /// The null provider means the current culture's formats. Text that does not parse, or a number
    /// too large for its type, ends in the same message.
    /// </summary>
    static T Parse<T>(string word, string wanted) where T : IParsable<T> =>
        T.TryParse(word, null, out var value) ? value : throw new UsageException($"\"{word}\" is not {wanted}.");

    static string ReadProfile(string name) => UserFolder.IsProfileName(name)
        ? name
        : throw new UsageException($"\"{name}\" will not do for a profile: take a short name of letters, digits, '-' and '_'.");

    /// <summary>
    /// The full code is tried first and the short one only if that finds nothing. The caller has
    /// lowered the case already, so "FR" and "fr" read alike.
    /// </summary>
    static ELanguageID ReadLanguage(string code) => LanguageChoice.OfCode(code) ?? LanguageChoice.OfShortCode(code)
        ?? throw new UsageException($"The park does not speak \"{code}\". It speaks: {LanguageCodes}.");

    /// <summary>
    /// Only the height is checked against the limits; the width that goes with it comes from
    /// DesktopHost.
    /// </summary>
    static Vector2 ReadHeight(string word) => DesktopHost.BroadWindow(ReadSide("--height", word));

    /// <summary>
    /// Needs exactly two parts around a small x: "1920" gives one and "1x2x3" three, and both are
    /// refused with the example. "1920x" does give two, but its empty second part then fails in
    /// ReadSide.
    /// </summary>
    static Vector2 ReadWindow(string size) => size.Split('x') is [var width, var height]
        ? new(ReadSide("--window", width), ReadSide("--window", height))
        : throw new UsageException($"--window takes a size such as 1920x1080, not \"{size}\".");

    /// <summary>
    /// With these limits 334 passes and 333 does not. A number that overflows fails to parse and so
    /// gets the same message.
    /// </summary>
    static int ReadSide(string option, string word) =>
        int.TryParse(word, out int pixels) && pixels is >= ShortestSide and <= LongestSide
        ? pixels
        : throw new UsageException($"{option} takes {ShortestSide} to {LongestSide} pixels, not \"{word}\".");

    /// <summary>
    /// Passes the parser's own message on as a UsageException, so that a bad switch is reported
    /// like other mistakes on the command line.
    /// </summary>
    static TrialSwitches ReadTrial(string words)
    {
        try { return TrialSwitches.Parse(words.Split(',')); }
        catch (FormatException mistake) { throw new UsageException(mistake.Message); }
    }

    /// <summary>
    /// Looks up each name between the commas and joins the flags with a bitwise or, so order and
    /// repeats do not matter. Split returns at least one word even for empty text, which Aggregate
    /// relies on, as it has no starting value.
    /// </summary>
    static ShopTrial.Switch ReadShop(string words) => words.Split(',')
        .Select(word => ShopTrial.Named(word) ?? throw new UsageException($"The shop has no switch \"{word}\"."))
        .Aggregate((all, one) => all | one);

    static string ReadVisit(string file) => File.Exists(file) ? file : throw new UsageException($"There is no visit at {file}.");

    /// <summary>
    /// Ignores case but returns the known spelling, not the typed one, so later lookups can compare
    /// exactly. If nothing matches, the message lists the known names in order.
    /// </summary>
    static string OneOf(Func<IEnumerable<string>> known, string kind, string wanted)
    {
        HeadStart.AwaitContent();
        return known().FirstOrDefault(name => name.Equals(wanted, StringComparison.OrdinalIgnoreCase))
            ?? throw new UsageException($"There is no {kind} \"{wanted}\". There are: {string.Join(", ", known().Order())}.");
    }
}
