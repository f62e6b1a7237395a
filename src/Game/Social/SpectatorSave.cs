namespace Kroxy.Social;

/// <summary>The records of the friend whose park is being visited; none at home.</summary>
public static class SpectatorSave
{
    public static SaveFile? File { get; set; }
    public static DressRoomSaveFile? DressRoomFile { get; set; }
}
