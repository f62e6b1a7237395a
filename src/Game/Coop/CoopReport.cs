using Kroxy.Wire;

namespace Kroxy.Coop;

/// <summary>Tells the player's team how many stones they have broken. Nobody waits for the answer.</summary>
public static class CoopReport
{
    public const string ChallengeID = "coop4";

    /// <summary>Only from a room whose time is not up.</summary>
    public static void SendStones(int stones, SceneObject caller, NetTransporterContainer underway)
    {
        var save = SaveGame.File;
        if (string.IsNullOrEmpty(save._ChallengeRoomID) || !DateText.TryRead(save._ChallengeDueTime, out var due)) return;
        if (due <= TimeManager.Now) return;
        var report = new CoopStones(ChallengeID, save._ChallengeRoomID, save._ChallengeUserID ?? "", stones);
        underway.Add(NetTransporterNew.Post("Coop_UpdateUserRoomData", Envelope.Write(report), caller, null));
    }
}
