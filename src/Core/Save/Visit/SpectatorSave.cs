using Kroxy.Wire;

namespace Kroxy.Save;

/// <summary>Fetches a friend's last backup for a visit. Whatever comes is checked before the park is built from it.</summary>
public static class SpectatorSave
{
    /// <summary>Whether there is a park to visit.</summary>
    public static QelEvent<bool> EventLoadFriendSaveCompleted;

    static NetTransporter? m_pRequest;

    /// <summary>The friend's park, and the clothes of its dinosaurs; none if the last download has failed.</summary>
    public static SaveFile? File { get; set; }

    /// <inheritdoc cref="File"/>
    public static DressRoomSaveFile? DressRoomFile { get; set; }

    /// <summary>The services have answered, whether or not they had a park.</summary>
    public static bool IsAnswered { get; private set; }

    /// <summary>Only the park that was asked for last is awaited: an earlier one would pass for it.</summary>
    public static void LoadFriendSave(int friend)
    {
        m_pRequest?.ClearOnCompleteHandler();
        m_pRequest = NetTransporter.SendData("get_last_backup", Envelope.Write(new PlayerId(friend)), (_, ok, body) =>
        {
            IsAnswered = ok;
            (File, DressRoomFile) = TNetTransporter.Read<LastBackup>(ok, body) is { } backup && backup._UserId == friend
                ? Read(backup) : default;
            if (File is not null) OpenGate(File);
            EventLoadFriendSaveCompleted.FastInvoke(File is not null);
        });
    }

    /// <summary>People stroll about from the moment of the visit on, and the till is empty.</summary>
    static void OpenGate(SaveFile park) =>
        (park._TicketBoothClickTime, park._TicketBoothTill, park._TicketBoothCounted) = ("", 0, 0);

    static (SaveFile?, DressRoomSaveFile?) Read(LastBackup backup)
    {
        var save = Json.Read<SaveFile>(FriendSaveCheck.Unpack(backup._Save, backup._CRC));
        if (!FriendSaveCheck.IsSound(save)) return default;
        var dress = Json.Read<DressRoomSaveFile>(FriendSaveCheck.Unpack(backup._DressSave, backup._DressCRC));
        dress?.RepairStock();
        return (save, dress);
    }
}
