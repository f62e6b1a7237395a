using System.Text.Json.Nodes;

namespace Kroxy.Wire;

/// <summary>"send_save": the park and the dress room, each with its check value.</summary>
/// <param name="Seen">The check value of the save that this one may replace; none for whatever is there.</param>
public sealed record SaveUpload(
    int Uid, string? Name, string Save, string Crc, string? Save_1, string? Crc_1, int Wgt, string? Guid,
    string? Seen = null) : IPlayerMessage;

/// <summary>The answer to "get_save" and to a sign-in. A player without a cloud save gets empty texts.</summary>
public sealed record StoredSave(int Uid, string Guid, DateTime Time, string Save, string Crc, string Save_1, string Crc_1);

/// <summary>"backup_save": a full copy with a few figures for whoever has to find it again.</summary>
public sealed record SaveBackup(int Uid, string Save, string? Save_1, JsonObject? Stat, JsonObject? Data) : IPlayerMessage;

/// <summary>The answer to "get_last_backup": the park and the dress room of a player, each with its check value.</summary>
public sealed record LastBackup(int _UserId, string? _Save, string? _CRC, string? _DressSave, string? _DressCRC);

/// <summary>
/// "set_support_file", and the answer to "get_support_file". That one sends the Dino ID, and the key of the last file that the
/// game has used.
/// </summary>
/// <param name="Key">The salted digest of the file.</param>
/// <param name="RestoreId">The player whom the file turns its receiver into; 0 for none.</param>
/// <param name="HasPark">The file brings a whole park in place of the receiver's.</param>
public sealed record SupportParcel(string Id, string? File, string? Key, int RestoreId = 0, bool HasPark = false);
