using Kroxy.Wire;

namespace Kroxy.Multidig;

/// <summary>The player's seat in a race: what has to be sent for one, and what the save keeps of it.</summary>
public sealed class RaceTicket(MultiDigIslandSO island)
{
    readonly string m_strRace = MultiDigServer.m_ServerGUID;

    /// <summary>Those that the player has paid for and not used up: whoever has some goes back free.</summary>
    public static int PickaxesLeft => MultiDigServer.IsSignedToEvent ? SaveGame.File._MultiDigToolsNo : 0;

    /// <summary>Brings an island along, in case the player is the first in the room.</summary>
    public RaceJoin Request(string alias)
    {
        var plan = new IslandPlan(island, bigBones: false);
        return new(RaceLine.ArenaID, alias, island._Width * island._Height,
            Json.Write(plan.BoneMap), Json.Write(plan.DecoMap), Json.Write(plan.BonesCount), Json.Write(plan.ServerBones));
    }

    /// <summary>Pays for the seat and keeps it, if the answer names one on an island with a bone left.</summary>
    public bool TryTake(string? answer, Price price)
    {
        var seat = NamedTexts.Read(answer);
        if (seat?.Number("RoomID") is not { } room || seat.Number("RoomIndex") is not { } index) return false;
        var save = SaveGame.File;
        if (price != default)
        {
            MultiDigServer.IsDugUp = seat.Number("BonesLeft") == 0;
            if (MultiDigServer.IsDugUp || !price.TryPay()) return false;
            save._MultiDigToolsNo = IIslandDig.PickaxesInSet;
        }
        (save._MultiDigRoomID, save._MultiDigRoomIndex) = (room, index);
        if (save._MultiDigGUID == m_strRace) return true;   // the player's old seat, with what is still to be found there

        (save._MultiDigGUID, save._MultiDigCoinsNo, save._MultiDigPiggysNo) = (m_strRace, island._CoinsNo, island._PiggysNo);
        save._MultiDigBonesWon.Clear();
        return true;
    }
}
