/*
 * Shows a player's stored save or backup as indented JSON, and writes aliases, scores and a whole
 * trial save for test players. Buttons that use the typed Dino ID go through WithPlayer, which
 * clears the display and checks the id before any request. A save takes two requests in a row,
 * get_player and then get_save, while a backup takes one; both end in Show. The score board comes
 * by another way, through events that OnCreated listens to.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using Kroxy.Wire;

namespace Kroxy.Support;

/// <summary>
/// Looks at one player's data on the main service, and keeps trial data there. An older companion of the console.
/// </summary>
public sealed class SaveEditUI : SupportPage
{
    public const string SceneName = "SaveEditor";

    /// <summary>The ids of players that nobody is, so that they can be written to at will.</summary>
    public const int FirstTrialId = 500, TrialId = 1000;

    const string NoDinoId = "Wrong Player ID", Failed = "Error";

    /// <summary>
    /// The position decides the player: the first alias goes to id 500, the tenth to 509.
    /// </summary>
    static readonly string[] m_vAliases =
    [
        "Lead Programmer", "Creative Director", "Concept Artist", "Environment Artist", "UI Designer", "Graphic Artist",
        "Level Designer", "Technical Artist", "Sound Designer", "Gameplay Programmer",
    ];

    /// <summary>
    /// Goes to the same ids as m_vAliases, counted from 500, so sending the scores also sends these
    /// players other aliases.
    /// </summary>
    static readonly (int Score, string Alias)[] m_vScores =
    [
        (500, "Creative Director"), (400, "Lead Artist"), (300, "Lead Programmer"), (250, "Level Editor"),
        (200, "Quality Tester"), (150, "Multiplayer Programmer"), (100, "Artist"),
        (50, "AI Programmer"), (20, "Copywriter"), (10, "Audio Designer"),
    ];

    /// <summary>
    /// The relaxed encoder leaves letters such as "ł" and signs such as "+" readable, where the
    /// default one would write them as escapes. The text is only shown on the screen.
    /// </summary>
    static readonly JsonSerializerOptions m_pReadable =
        new() { WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public InputField _DinoId = null!;
    public Text _PlayerIdx = null!, _Status = null!, _CloudSave = null!, _Crc = null!;

    /// <summary>The save or the board, line by line.</summary>
    public RecycledRows _Save = null!;

    /// <summary>Makes the save that can be sent as a whole, that of the player <see cref="TrialId"/>.</summary>
    public Func<SaveFile> _BackupSave = null!;

    /// <summary>
    /// The lines on display. FillRow reads them by index, so their number and _Save.Count must
    /// agree; ShowLines sets both.
    /// </summary>
    string[] m_vLines = [];

    public void FillRow((SceneObject Row, int Index) line) => line.Row.Get<Text>()!.Value = m_vLines[line.Index];

    public void onLoadPressed() => WithPlayer(id =>
    {
        _Info.Say("Downloading Data...");
        Ask<PlayerId>(Roles.Main, "get_player", new PlayerId(id), EvPlayerReceived, Failed);
    });

    public void onLoadBackupPressed() => WithPlayer(id =>
    {
        _Info.Say("Downloading Data...");
        Ask<cRestoreData>(Roles.Main, "get_backup", new PlayerId(id), EvBackupReceived, Failed);
    });

    /// <summary>Sends the trial save to the player whose it is.</summary>
    public void onSavePressed() => Try(() =>
    {
        // The save must carry its own Dino ID, as that is also the receiver of the file.
        var save = _BackupSave();
        var file = SupportSender.Park(save._DinoId!, Json.Write(save));
        Tell(Roles.Console, "set_support_file", SupportSender.Seal(file), Report);
    });

    public void onSetAliasPressed()
    {
        _Info.Say("Setting Alias...");
        // The ten requests go out without waiting for one another. Each answer overwrites the
        // message, so the last to arrive is the one that stays.
        foreach (var (index, alias) in m_vAliases.Index()) SetAlias(FirstTrialId + index, alias, region: null);
    }

    public void onGetAliasPressed()
    {
        _Info.Say("Retrieving Alias...");
        // The body is shown as it came, unread; null means that there was no answer or only a
        // refusal.
        Send(Roles.Main, "get_alias", new PlayerId(TrialId), body => _Info.Say(body ?? Failed));
    }

    /// <summary>Removes the player from the services for good.</summary>
    public void onDeletePressed() => WithPlayer(id =>
    {
        _Info.Say("Removing Player Data...");
        Send(Roles.Main, "remove_player", new PlayerId(id), body => _Info.Say(body ?? Failed));
    });

    public void onSendScoresPressed()
    {
        _Info.Say("Sending Score...");
        // Two requests a row, twenty in all: the first row gives id 500 the score 500 and the
        // alias "Creative Director".
        foreach (var (index, (score, alias)) in m_vScores.Index())
        {
            int id = FirstTrialId + index;
            Tell(Roles.Main, "set_score", new NewScore(id, score, Device.Region), Report);
            SetAlias(id, alias, Device.Region);
        }
    }

    /// <summary>Lists the board of this computer's own player.</summary>
    public void onGetScoresPressed()
    {
        _Info.Say("Downloading Scores...");
        // Returns no scores here. They reach EvLoadScoresSuccess, or the failure handler beside
        // it, through the events.
        HerokuLeaderboards.GetLocalLeaderboard();
    }

    protected override void OnCreated()
    {
        SceneManagementExtension.LoadCommonScenes();
        HerokuLeaderboards.EventLoadLeaderboardSuccess.Listen(this, EvLoadScoresSuccess);
        HerokuLeaderboards.EventLoadLeaderboardFailed.Listen(this, () => _Info.Say(Failed));
    }

    protected override void OnStarted() => ResetStats();

    void ResetStats()
    {
        (_CloudSave.Value, _Status.Value, _PlayerIdx.Value, _Crc.Value) = ("NO", "N/A", "0", "");
        ShowLines([]);
    }

    /// <summary>
    /// The lines are replaced before Count is set, so a row that is filled at once already reads
    /// the new ones.
    /// </summary>
    void ShowLines(string[] lines) => _Save.Count = (m_vLines = lines).Length;

    void WithPlayer(Action<int> ask)
    {
        // Comes before the check of the id, so that a wrong one does not leave the data of the
        // player before on display.
        ResetStats();
        int id = PlayerOf(_DinoId.Value);
        _PlayerIdx.Value = $"{id}";
        if (id < 1) _Info.Say(NoDinoId);
        else ask(id);
    }

    void Report(bool done) => _Info.Say(done ? "ok" : Failed);

    void SetAlias(int id, string alias, string? region) =>
        Tell(Roles.Main, "set_alias", new PlayerAlias(id, alias, region), Report);

    void EvPlayerReceived(PlayerId player)
    {
        _Status.Value = "Player Found";
        // This second Ask takes a new question number, so a load pressed in the meantime makes the
        // pending answer void.
        Ask<StoredSave>(Roles.Main, "get_save", player, EvSaveReceived, Failed);
    }

    void EvSaveReceived(StoredSave stored)
    {
        // A missing or empty value is shown as "-1".
        _Crc.Value = stored.Crc is { Length: > 0 } crc ? crc : "-1";
        Show(CloudText.UnpackSave(stored.Save), "YES");
    }

    void EvBackupReceived(cRestoreData found)
    {
        _Crc.Value = "0";
        // Only the first backup is shown; an empty list passes null on instead of throwing.
        Show(CloudText.Unpack(found._Backup.FirstOrDefault()?._Save), "?");
    }

    void Show(string save, string cloudSave)
    {
        _Info.Say(save == "" ? "Empty!" : "");
        _Status.Value = "Save Ok!";
        // Empty text is no JSON and would make the parser throw. The lines are already blank,
        // since WithPlayer has reset them.
        if (save == "") return;
        _CloudSave.Value = cloudSave;
        // Parsed and written again only for the indentation, then cut into rows: {"a":1} becomes
        // three lines, with each brace on its own.
        ShowLines(JsonSerializer.Serialize(JsonElement.Parse(save), m_pReadable).Split('\n'));
    }

    void EvLoadScoresSuccess(string region, List<HerokuLeaderboards.HerokuScore> scores)
    {
        Log.Info($"EvLoadScoresSuccess - {region}");
        _Info.Say("");
        // One row for each score, such as "1. Artist: 100".
        ShowLines([.. scores.Select(score => $"{score._Rank}. {score._HerokuAlias}: {score._Value}")]);
    }
}
