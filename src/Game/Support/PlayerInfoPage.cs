/*
 * Looks a player up by Dino ID, then renames that player or sends the park to another id. The
 * search keeps its answer in m_PlayerInfoBackup and fills the fields with the present alias and
 * id; the set button compares the edited fields with that answer to choose what to send. A new
 * alias alone is sent at once, while a new id needs the player's backup fetched first. Forget
 * clears the answer before each search and on leaving.
 */
using Kroxy.Wire;
using static Kroxy.Support.SupportWords;

namespace Kroxy.Support;

/// <summary>Gives a player another name, or sends the latest park to another Dino ID.</summary>
public sealed class PlayerInfoPage : SupportPage
{
    public InputField _Find = null!, _Alias = null!, _DinoId = null!;
    public Button _SetButton = null!;

    cBackupPlayer? m_PlayerInfoBackup;

    /// <summary>
    /// Needs a found player: its callers set or test m_PlayerInfoBackup before they use it.
    /// </summary>
    string FoundDinoId => HerokuSessionManager.EncodeDinoID(m_PlayerInfoBackup!._UserId);

    public void EvPlayerInfoFindButtonPressed()
    {
        Forget();
        FindPlayer(_Find.Value, PlayerInfoSaveDownloaded);
    }

    public void EvPlayerInfoSetButtonPressed() => Try(() =>
    {
        if (m_PlayerInfoBackup is not { } player) return;
        int receiver = PlayerOf(_DinoId.Value);
        // Decoding and encoding again gives one spelling, so an id typed with spaces or without
        // its "#" still equals FoundDinoId.
        string alias = _Alias.Value, dinoId = HerokuSessionManager.EncodeDinoID(receiver);
        Log.Info($"alias: {alias}, dinoId: {dinoId}, prevAlias: {player._Alias}, prevDinoId: {FoundDinoId}");
        // The order matters: a bad id is refused first, and by the third test something has
        // changed, so an equal id there means a new alias only.
        if (receiver < 1) _Info.Say(InvalidDinoId);
        else if ((alias == "" || alias == player._Alias) && dinoId == FoundDinoId) _Info.Say(NothingChanged);
        else if (dinoId == FoundDinoId) Send(SupportSender.Name(dinoId, alias));
        else Ask<cRestoreData>(Roles.Console, "get_backup", new PlayerId(player._UserId),
            found => Send(Move(found._Backup[0], alias, dinoId)), NoBackup);
    });

    public void EvPlayerInfoBackButtonPressed()
    {
        _Find.Value = "";
        _Info.Say("");
        Forget();
    }

    protected override string Complain(Exception failure) => $"Error: {failure.Message}";

    protected override void OnStarted() => EvPlayerInfoBackButtonPressed();

    void Forget()
    {
        _SetButton.Interactable = false;
        _Alias.Value = _DinoId.Value = "";
        m_PlayerInfoBackup = null;
    }

    void PlayerInfoSaveDownloaded(cBackupPlayer player)
    {
        m_PlayerInfoBackup = player;
        _SetButton.Interactable = true;
        _Info.List($"Alias: {player._Alias}", $"DinoId: {FoundDinoId}", $"Region: {player._Region}");
        (_DinoId.Value, _Alias.Value) = (FoundDinoId, player._Alias);
    }

    static cSupportFile Move(cRestoreElem backup, string alias, string dinoId)
    {
        // The exception ends in the Try inside Ask, which shows it through Complain, and nothing
        // is sent.
        var save = BackupText.Read(backup._Save) ?? throw new InvalidDataException(DamagedSave);
        (save._DinoId, save._PlayerName) = (dinoId, alias);
        return SupportSender.Park(dinoId, Json.Write(save), BackupText.Unpack(backup._DressSave));
    }

    void Send(cSupportFile file) => Tell(Roles.Console, "set_support_file", SupportSender.Seal(file), sent =>
    {
        _Info.Say(sent ? Updated : NotUpdated);
        // After a success the button stays off until the next search, since m_PlayerInfoBackup
        // still describes the player as before the change.
        _SetButton.Interactable = !sent;
    });
}
