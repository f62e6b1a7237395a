using Kroxy.Wire;

namespace Kroxy.Multidig;

/// <summary>The player's seat in a race: what has to be sent for one, and what the save keeps of it.</summary>
public sealed class RaceTicket(MultiDigIslandSO island)
{
    readonly string m_strRace = MultiDigServer.m_ServerGUID;

    /// <summary>Brings an island along, in case the player is the first in the room.</summary>
    public RaceJoin Request(string alias)
    {
        var plan = new IslandPlan(island, bigBones: false);
        return new(RaceLine.ArenaID, alias, island._Width * island._Height,
            Json.Write(plan.BoneMap), Json.Write(plan.DecoMap), Json.Write(plan.BonesCount), Json.Write(plan.ServerBones));
    }

    /// <summary>Pays for the seat and keeps it, if the answer names one.</summary>
    public bool TryTake(string? answer, Price price)
    {
        var seat = NamedTexts.Read(answer);
        if (seat?.Number("RoomID") is not { } room || seat.Number("RoomIndex") is not { } index) return false;
        if (!price.TryPay()) return false;
        var save = SaveGame.File;
        (save._MultiDigRoomID, save._MultiDigRoomIndex) = (room, index);
        if (save._MultiDigGUID == m_strRace) return true;   // the player's old seat, with what is still to be found there

        (save._MultiDigGUID, save._MultiDigCoinsNo, save._MultiDigPiggysNo) = (m_strRace, island._CoinsNo, island._PiggysNo);
        save._MultiDigBonesWon.Clear();
        return true;
    }
}
