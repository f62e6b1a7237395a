using Kroxy.Wire;

namespace Kroxy.Multidig;

/// <summary>The player's seat in a race: what has to be sent for one, and what the save keeps of it.</summary>
public sealed class RaceTicket(MultiDigIslandSO island)
{
    readonly string m_strRace = MultiDigServer.m_ServerGUID;

    /// <summary>Those that the player has paid for and not used up: whoever has some goes back free.</summary>
    public static int PickaxesLeft => MultiDigServer.IsSignedToEvent ? SaveGame.File._MultiDigToolsNo : 0;

    /// <summary>The player has a seat in this race since before the clock was set forward: it is as it was left.</summary>
    public static void TakeUpEarlier(string race)
    {
        if (!SaveGame.IsSaveExists) return;   // the answer came in the middle of a restart
        var save = SaveGame.File;
        if (race == "" || race == save._MultiDigGUID || race != save._MultiDigEarlier._MultiDigGUID) return;
        var seat = save._MultiDigEarlier;
        KeepSeat();
        (save._MultiDigGUID, save._MultiDigRoomID, save._MultiDigRoomIndex) =
            (seat._MultiDigGUID, seat._MultiDigRoomID, seat._MultiDigRoomIndex);
        (save._MultiDigToolsNo, save._MultiDigPiggysNo, save._MultiDigCoinsNo, save._MultiDigBonesWon) =
            (seat._MultiDigToolsNo, seat._MultiDigPiggysNo, seat._MultiDigCoinsNo, [.. seat._MultiDigBonesWon]);
    }

    /// <summary>Before the seat is given up for one in another race.</summary>
    public static void KeepSeat()
    {
        var save = SaveGame.File;
        if (save._MultiDigRoomID == -1) return;
        save._MultiDigEarlier = new()
        {
            _MultiDigGUID = save._MultiDigGUID,
            _MultiDigRoomID = save._MultiDigRoomID,
            _MultiDigRoomIndex = save._MultiDigRoomIndex,
            _MultiDigToolsNo = save._MultiDigToolsNo,
            _MultiDigPiggysNo = save._MultiDigPiggysNo,
            _MultiDigCoinsNo = save._MultiDigCoinsNo,
            _MultiDigBonesWon = [.. save._MultiDigBonesWon],
        };
    }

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
        // A server that had to fall back on an old copy of its file may have lost the room, and gives one on another island.
        bool isOldIsland = save._MultiDigGUID == m_strRace && (save._MultiDigRoomID == -1 || save._MultiDigRoomID == room);
        (save._MultiDigRoomID, save._MultiDigRoomIndex) = (room, index);
        if (isOldIsland) return true;   // with what is still to be found there

        (save._MultiDigGUID, save._MultiDigCoinsNo, save._MultiDigPiggysNo) = (m_strRace, island._CoinsNo, island._PiggysNo);
        save._MultiDigBonesWon.Clear();
        return true;
    }
}
