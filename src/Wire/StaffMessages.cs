namespace Kroxy.Wire;

/// <summary>"backup_get_players": finds players by an id, or by whatever else is known of them.</summary>
/// <param name="Part">The alias may be a part of the player's.</param>
public sealed record BackupSearch(string? Al, bool Part, BackupFilter? Query, int Uid = 0);

/// <summary>The region, and the least XP and likes of the latest backup; empty or 0 for any.</summary>
public sealed record BackupFilter(string? Reg, int Xp, int Like);

/// <summary>The answer: the players with their backups.</summary>
public sealed record cBackup(cBackupPlayer[] _Players);

/// <param name="_FB">The social account.</param>
/// <param name="_SysVer">The version of the computer's system.</param>
/// <param name="_Version">The version of the game.</param>
/// <param name="_Backup">The latest first.</param>
public sealed record cBackupPlayer(
    int _UserId, string _Alias, string _Region, string _FB, float _SysVer, string _Version, string _Platform, string _Device,
    cPurchase[]? _Purchases, cBackupElem[] _Backup);

/// <summary>A few figures of a park at one moment. The park itself comes with "get_backup".</summary>
public sealed record cBackupElem(
    string? _Save, string? _CRC, string? _DressSave, string? _DressCRC, int _XP, int _Likes, int _Gems, int _MPscore,
    DateTime _TimeStamp, int _PiggyBank = 0, int _PiggyBankVoids = 0);

/// <summary>Something that the player has bought.</summary>
public sealed record cPurchase(string Iap, string? Price, string? TransactionID, bool Receipt, DateTime Ts);

/// <summary>The answer to "get_backup": a player's latest parks with their dress rooms, each packed.</summary>
public sealed record cRestoreData(int _UserId, cRestoreElem[] _Backup);

public sealed record cRestoreElem(string _Save, string? _DressSave);

/// <summary>"set_score" and "set_rscore". Without a region the player's own stays.</summary>
public sealed record NewScore(int Uid, int Score, string? Region) : IPlayerMessage;

/// <summary>"set_crowns": those of the current tournament.</summary>
public sealed record NewCrowns(int Uid, int Crowns) : IPlayerMessage;
