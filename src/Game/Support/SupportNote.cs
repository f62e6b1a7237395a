/*
 * Shows a message in two fields: the words themselves, and what they mean in English. Forms mostly
 * call Say with a constant of SupportWords, and Meanings has these constants as its keys, so the
 * exact text is the link between the two. List joins several lines into one text and passes it
 * through Say as well.
 */
using static Kroxy.Support.SupportWords;

namespace Kroxy.Support;

/// <summary>What a form says. The console speaks Polish; what that means stands below in English.</summary>
public sealed class SupportNote : Component
{
    public Text _Words = null!, _Meaning = null!;

    public string Value => _Words.Value;

    public void Say(string words)
    {
        _Words.Value = words;
        // Words without an entry, such as a list or the message of an exception, get "". That also
        // wipes the meaning of the message before, which would otherwise stand below the wrong
        // words.
        _Meaning.Value = Meanings.GetValueOrDefault(words, "");
    }

    /// <summary>One thing a line.</summary>
    public void List(params IEnumerable<string> lines) => Say(string.Concat(lines.Select(line => $"{line}\n")));
}

/// <summary>The console's own words.</summary>
static class SupportWords
{
    /// <summary>
    /// Each text is both what the form shows and, where it has a meaning, the key to it, so a
    /// changed constant takes its entry along. WrongPlayerId and ServerError have none: the first
    /// is English already, and the second is only the start of a longer text that no key could
    /// match.
    /// </summary>
    public const string
        SearchingPlayers = "Szukam graczy...", WrongPlayerId = "Wrong Player ID", ConnectionError = "Connection Error!",
        SearchingBackup = "Szukam kopii zapasowej...", NoSave = "Nie ma save'a", BackupFound = "Kopia zapasowa odnaleziona...",
        DamagedSave = "Save uszkodzony - idz do pomocy", SendingFinished = "Wysyłanie zakończone",
        SearchingPlayer = "Szukam gracza...", NoBackup = "Brak backupu!", FetchingScore = "Pobieram wynik...",
        NoScore = "Brak wyniku!", SendingScore = "Wysyłam wynik...", SendingCrowns = "Wysyłam korony...", Sent = "Wysłano!",
        NothingChanged = "Nie wprowadzono zmian!", NotUpdated = "Nie udało się zaktualizować!",
        Updated = "Zaktualizowano info gracza!", InvalidDinoId = "Niepoprawny Dino ID!",
        NoServer = "Brak połączenia z serwerem!", GiftsLoaded = "Poprawnie wczytano prezenty", ServerError = "Błąd serwera: ",
        NoSuchPiece = "Nie ma takiego ubrania!";

    /// <summary>
    /// The keys must differ in their text. With this way of filling, a repeated key raises no
    /// error, and the later meaning replaces the earlier. Two keys may share a meaning, as NoSave
    /// and NoBackup do.
    /// </summary>
    public static readonly Dictionary<string, string> Meanings = new()
    {
        [SearchingPlayers] = "Looking for players...",
        [ConnectionError] = "The server does not answer, or refuses.",
        [SearchingBackup] = "Looking for backups...",
        [NoSave] = "This player has no backup.",
        [BackupFound] = "A backup was found.",
        [DamagedSave] = "The backup is damaged and cannot be sent.",
        [SendingFinished] = "Sent. The player finds it in the settings after the next start.",
        [SearchingPlayer] = "Looking for the player...",
        [NoBackup] = "This player has no backup.",
        [FetchingScore] = "Fetching the score...",
        [NoScore] = "There is no score.",
        [SendingScore] = "Sending the score...",
        [SendingCrowns] = "Sending the crowns...",
        [Sent] = "Sent!",
        [NothingChanged] = "Nothing was changed.",
        [NotUpdated] = "It was not sent. Nothing has changed.",
        [Updated] = "Sent. The player finds it in the settings after the next start.",
        [InvalidDinoId] = "This is no Dino ID.",
        [NoServer] = "The server does not answer, or refuses.",
        [NoSuchPiece] = "Dinosaurs have no such piece to wear.",
        [GiftsLoaded] = "These gifts lie in the player's park.",
    };
}
