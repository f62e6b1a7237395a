using Kroxy.Wire;

namespace Kroxy.Coop;

/// <summary>What the game tells and asks the services about the player's team.</summary>
public static class CoopReport
{
    public const string ChallengeID = "coop4";

    /// <summary>Says how many stones the player has broken, unless the time is up. Nobody waits for the answer.</summary>
    public static void SendStones(int stones, SceneObject caller, NetTransporterContainer underway)
    {
        var save = SaveGame.File;
        if (!save.HasTeam() || UtilTime.LoadUTC(save._ChallengeDueTime) <= TimeManager.NowUTC) return;
        var report = new CoopStones(ChallengeID, save._ChallengeRoomID!, save._ChallengeUserID ?? "", stones);
        underway.Add(NetTransporterNew.Post("Coop_UpdateUserRoomData", Envelope.Write(report), caller, null));
    }

    /// <summary>Asks for the team, of which <see cref="TeamReport"/> reads the answer.</summary>
    public static NetTransporterNew AskForTeam(SceneObject caller, TransportCallback answered) => NetTransporterNew.Post(
        "Coop_GetRoom", Envelope.Write(new CoopTeam(ChallengeID, SaveGame.File._ChallengeRoomID ?? "")), caller, answered);
}
