/*
 * Searches players by Dino ID, or by alias, region, XP and likes, and pages through those found
 * and their backups. FindPlayersInBackup empties m_vLoadedPlayers and asks the service;
 * EvPlayersReceived fills the list. m_nSearchIdx and m_nBackupIndex say which player and which
 * backup are on display, and each change to them ends in UpdateSearchResult, which draws the
 * fields anew. BackupText unpacks the save in a backup for the pages that restore or move a park.
 */
using Kroxy.Wire;
using static Kroxy.Support.SupportWords;

namespace Kroxy.Support;

/// <summary>Finds players by what is known of them, and shows each with any of the backups.</summary>
public sealed class SearchPage : SupportPage
{
    const int LastBackup = 6;

    public InputField _Alias = null!, _Region = null!, _XP = null!, _Likes = null!;
    public Toggle _Part = null!;

    /// <summary>What is known of the park, and of the computer.</summary>
    public Text _Park = null!, _Computer = null!;

    public InputField _DinoId = null!;
    public Text _PlayerNo = null!, _BackupNo = null!;

    readonly List<cBackupPlayer> m_vLoadedPlayers = [];
    int m_nSearchIdx, m_nBackupIndex;

    public void FindPlayersInBackup()
    {
        m_vLoadedPlayers.Clear();
        m_nSearchIdx = m_nBackupIndex = 0;
        // Drawn while the list is empty, which clears the former result before the new answer
        // comes.
        UpdateSearchResult();
        _Info.Say(SearchingPlayers);
        // Has to follow the message above: when ReadSearch gives null it has already said why, and
        // its words must be the ones that stay.
        if (ReadSearch() is not { } search) return;
        Ask<cBackup>(Roles.Console, "backup_get_players", search, EvPlayersReceived, ConnectionError);
    }

    public void ShowPrevPlayer() => ShowPlayer(m_nSearchIdx - 1);
    public void ShowNextPlayer() => ShowPlayer(m_nSearchIdx + 1);
    public void PrevBackup() => ShowBackup(m_nBackupIndex - 1);
    public void NextBackup() => ShowBackup(m_nBackupIndex + 1);

    protected override string Complain(Exception failure) => $"Error: {failure.Message}";

    /// <summary>Null for a Dino ID or a number that cannot be one.</summary>
    BackupSearch? ReadSearch()
    {
        // A leading "#" marks the text as a Dino ID, and the other fields are then ignored. Any
        // other search needs whole numbers in both XP and Likes; a blank field does not parse, so
        // even a zero has to be typed.
        if (_Alias.Value.StartsWith('#'))
        {
            int player = PlayerOf(_Alias.Value);
            if (player < 1) _Info.Say(WrongPlayerId);
            return player < 1 ? null : new(null, false, null, player);
        }
        if (int.TryParse(_XP.Value, out int xp) && int.TryParse(_Likes.Value, out int likes))
            return new(_Alias.Value, _Part.IsOn, new(_Region.Value, xp, likes));
        _Info.Say("Error: XP, Likes");
        return null;
    }

    void EvPlayersReceived(cBackup found)
    {
        m_vLoadedPlayers.AddRange(found._Players);
        _Info.Say($"Found = {m_vLoadedPlayers.Count}");
        UpdateSearchResult();
    }

    void ShowPlayer(int index)
    {
        // With no players the last index would be -1, and Math.Clamp throws when its upper bound
        // lies below the lower. Math.Max raises it to 0.
        m_nSearchIdx = Math.Clamp(index, 0, Math.Max(0, m_vLoadedPlayers.Count - 1));
        // Another player starts again at the first backup.
        ShowBackup(0);
    }

    void ShowBackup(int index)
    {
        // Only the common limit is applied here. How many backups this player has is seen to in
        // UpdateSearchResult.
        m_nBackupIndex = Math.Clamp(index, 0, LastBackup);
        UpdateSearchResult();
    }

    void UpdateSearchResult()
    {
        bool found = m_vLoadedPlayers.Count > 0;
        // Players are counted from 1 on the screen, backups from 0.
        _PlayerNo.Value = found ? $"{m_nSearchIdx + 1}" : "";
        _Park.Value = _Computer.Value = _DinoId.Value = _BackupNo.Value = "";
        if (!found) return;
        var player = m_vLoadedPlayers[m_nSearchIdx];
        // The field itself is lowered, not just the number shown: with 3 backups a wish for 5
        // becomes 2, so the next step back leads to 1 and not to 4.
        m_nBackupIndex = Math.Min(m_nBackupIndex, player._Backup.Length - 1);
        _BackupNo.Value = $"{m_nBackupIndex}";
        _DinoId.Value = HerokuSessionManager.EncodeDinoID(player._UserId);
        _Park.Value = Describe(player, player._Backup[m_nBackupIndex]);
        _Computer.Value = $"""
            Platform: {player._Platform}
            Device: {player._Device}
            System Ver: {player._SysVer:0.0}
            Game Ver: {player._Version}
            {Purchases(player._Purchases)}
            """;
    }

    /// <summary>
    /// The date is given in this computer's local time.
    /// </summary>
    static string Describe(cBackupPlayer player, cBackupElem backup) => $"""
        Alias: {player._Alias}
        User Idx: {player._UserId}
        Region: {player._Region}
        XP: {backup._XP}
        Likes: {backup._Likes}
        Gems: {backup._Gems}
        PiggyBank: {backup._PiggyBank} [{backup._PiggyBankVoids}void ]
        Arena MP: {backup._MPscore}
        Date: {DateText.Invariant(backup._TimeStamp.ToLocalTime())}
        FB: {player._FB}
        """;

    /// <summary>
    /// Equal purchases are counted together, in the order in which they first occur: a, b, a gives
    /// "Purchases: 2xa, 1xb". Without purchases the line stays empty.
    /// </summary>
    static string Purchases(cPurchase[]? purchases) => purchases is null or [] ? ""
        : "Purchases: " + string.Join(", ", purchases.GroupBy(item => item.Iap).Select(same => $"{same.Count()}x{same.Key}"));
}

/// <summary>The save in a backup. Its names may be whole, or short as in the cloud.</summary>
static class BackupText
{
    /// <summary>
    /// Null and empty both give "", so callers may pass on a backup that is missing.
    /// </summary>
    public static string Unpack(string? packed) => string.IsNullOrEmpty(packed) ? "" : CloudText.UnpackSave(packed);
    public static SaveFile? Read(string? packed) => Json.Read<SaveFile>(Unpack(packed));
}
