using Kroxy.Wire;
using static Kroxy.Support.SupportWords;

namespace Kroxy.Support;

/// <summary>Gives a player's latest park another name, or sends it to another Dino ID.</summary>
public sealed class PlayerInfoPage : SupportPage
{
    public InputField _Find = null!, _Alias = null!, _DinoId = null!;
    public Button _SetButton = null!;

    cBackupPlayer? m_PlayerInfoBackup;

    string FoundDinoId => HerokuSessionManager.EncodeDinoID(m_PlayerInfoBackup!._UserId);

    public void EvPlayerInfoFindButtonPressed()
    {
        int player = PlayerOf(_Find.Value);
        Forget();
        if (player < 1)
        {
            _Info.Say(InvalidDinoId);
            return;
        }
        _Info.Say(SearchingPlayer);
        Ask<cBackup>(Roles.Console, "backup_get_players", new BackupSearch(null, false, null, player), PlayerInfoSaveDownloaded, NoBackup);
    }

    public void EvPlayerInfoSetButtonPressed() => Try(() =>
    {
        if (m_PlayerInfoBackup is not { } player) return;
        int receiver = PlayerOf(_DinoId.Value);
        string alias = _Alias.Value, dinoId = HerokuSessionManager.EncodeDinoID(receiver);
        Log.Info($"alias: {alias}, dinoId: {dinoId}, prevAlias: {player._Alias}, prevDinoId: {FoundDinoId}");
        if (receiver < 1) _Info.Say(InvalidDinoId);
        else if (alias == player._Alias && dinoId == FoundDinoId) _Info.Say(NothingChanged);
        else Send(player._Backup[0], alias, dinoId);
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

    void PlayerInfoSaveDownloaded(cBackup found)
    {
        m_PlayerInfoBackup = found._Players.FirstOrDefault();
        _SetButton.Interactable = m_PlayerInfoBackup is not null;
        if (m_PlayerInfoBackup is not { } player)
        {
            _Info.Say(NoBackup);
            return;
        }
        _Info.List($"Alias: {player._Alias}", $"DinoId: {FoundDinoId}", $"Region: {player._Region}");
        (_DinoId.Value, _Alias.Value) = (FoundDinoId, player._Alias);
    }

    void Send(cBackupElem backup, string alias, string dinoId)
    {
        var save = BackupText.Read(backup._Save) ?? throw new InvalidDataException(DamagedSave);
        (save._DinoId, save._PlayerName) = (dinoId, alias);
        var file = SupportSender.Park(dinoId, Json.Write(save), BackupText.Unpack(backup._DressSave));
        Tell(Roles.Console, "set_support_file", SupportSender.Seal(file), sent =>
        {
            _Info.Say(sent ? Updated : NotUpdated);
            _SetButton.Interactable = !sent;
        });
    }
}
