using static Kroxy.Framework.ContractSO.cReward;

namespace Kroxy.Coop;

/// <summary>What a save knows of the player's team, and of the rewards of its challenge.</summary>
public static class TeamSave
{
    /// <summary>More than a player can collect in half a year.</summary>
    const int MostPaid = 100;

    extension(SaveFile save)
    {
        public bool HasTeam() => !string.IsNullOrEmpty(save._ChallengeRoomID);

        /// <summary>A reward is paid once, whatever becomes of the team. Only another challenge brings new ones.</summary>
        public void NoteChallenge(string id)
        {
            if (id != save._ChallengeNextHash) save._ChallengeTaskStatus.Clear();
            save._ChallengeNextHash = id;
        }

        public void JoinTeam(string name, string dueTime, ContractSO contract)
        {
            for (int tier = 0; tier < contract._Rewards.Length; tier++)
                save._ChallengeTaskStatus.TryAdd($"{tier}", (int)(save.IsPaid(tier) ? eStatus.consumed : eStatus.not_completed));
            save._ChallengeContractID = contract._ID;
            save._ChallengeRoomID = name;
            save._ChallengeUserID = HerokuSessionManager.DinoId;
            save._ChallengeDueTime = dueTime;
            save._ChallengeAcceptedHash = save._ChallengeNextHash;
        }

        /// <summary>Also for when another challenge has come: a clock that is set back brings this one again.</summary>
        public void NotePaid(int tier)
        {
            save._ChallengeTiersPaid.Add($"{save._ChallengeAcceptedHash}/{tier}");
            if (save._ChallengeTiersPaid.Count > MostPaid) save._ChallengeTiersPaid.RemoveAt(0);
        }

        bool IsPaid(int tier) => save._ChallengeTiersPaid.Contains($"{save._ChallengeNextHash}/{tier}");

        /// <summary>The player is done with the challenge.</summary>
        public void LeaveTeam() => save._ChallengeRoomID = save._ChallengeDueTime = save._ChallengeContractID = "";

        /// <summary>The challenge can be taken again, with another team.</summary>
        public void DropTeam()
        {
            save.LeaveTeam();
            save._ChallengeAcceptedHash = "";
        }

        /// <summary>Null for a tier that the team's contract did not have when the player joined.</summary>
        public eStatus? StatusOfTier(int tier) =>
            save._ChallengeTaskStatus.TryGetValue($"{tier}", out int status) ? (eStatus)status : null;

        public void SetStatusOfTier(int tier, eStatus status) => save._ChallengeTaskStatus[$"{tier}"] = (int)status;

        /// <summary>Whether a tier can be collected, or could if the player looked.</summary>
        public bool HasRewardWaiting(ContractSO contract, int stones) => contract._Rewards.Index().Any(tier =>
            save.StatusOfTier(tier.Index) is eStatus.completed
            || (save.StatusOfTier(tier.Index) is eStatus.not_completed && stones >= tier.Item._Goal));
    }
}
