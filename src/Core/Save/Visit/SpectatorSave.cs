using Kroxy.Wire;

namespace Kroxy.Save;

/// <summary>Fetches a friend's last backup for a visit. Whatever comes is checked before the park is built from it.</summary>
public static class SpectatorSave
{
    /// <summary>Whether there is a park to visit.</summary>
    public static QelEvent<bool> EventLoadFriendSaveCompleted;

    /// <summary>The friend's park, and the clothes of its dinosaurs; none if the last download has failed.</summary>
    public static SaveFile? File { get; set; }

    /// <inheritdoc cref="File"/>
    public static DressRoomSaveFile? DressRoomFile { get; set; }

    public static void LoadFriendSave(int friend) =>
        NetTransporter.SendData("get_last_backup", Envelope.Write(new PlayerId(friend)), (_, ok, body) =>
        {
            (File, DressRoomFile) = TNetTransporter.Read<LastBackup>(ok, body) is { } backup && backup._UserId == friend
                ? Read(backup) : default;
            File?._TicketBoothClickTime = UtilTime.SaveTime(TimeManager.Now);   // the park is open, and people stroll about
            EventLoadFriendSaveCompleted.FastInvoke(File is not null);
        });

    static (SaveFile?, DressRoomSaveFile?) Read(LastBackup backup)
    {
        var save = Json.Read<SaveFile>(FriendSaveCheck.Unpack(backup._Save, backup._CRC));
        if (!FriendSaveCheck.IsSound(save)) return default;
        var dress = Json.Read<DressRoomSaveFile>(FriendSaveCheck.Unpack(backup._DressSave, backup._DressCRC));
        dress?.RepairStock();
        return (save, dress);
    }
}
