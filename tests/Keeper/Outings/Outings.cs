/*
 * Builds the list of visits the keeper can make. Each call creates new objects, so whatever an
 * outing remembers, such as a chosen area or a plan, belongs to that list alone. All takes in the
 * whole of Free, so a game added there turns up in both.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>All outings, in the order in which a player would come upon them.</summary>
static class Outings
{
    /// <summary>
    /// Only the front part of a path: LockedHouse adds "/Closed", so "DoorArena" is looked up as
    /// "DoorArena/Closed".
    /// </summary>
    static readonly string[] Houses = ["DoorArena", "DoorMultiplayer", "DoorTournament", "DoorMultidig"];
    static readonly string[] Counters = ["TopPanel/Coins", "TopPanel/Gems"];

    /// <summary>
    /// The order matters to whoever walks the list from front to back, as each visit starts from
    /// what the earlier ones left behind.
    /// </summary>
    public static IOuting[] All(Hands hands, Manners manners) =>
    [
        .. Houses.Select(house => new LockedHouse(hands, manners, house)),
        .. Counters.Select(counter => new CounterCheck(hands, manners, counter)),
        new GiftHunt(hands, manners), new Infirmary(hands, manners), new ArenaBattles(hands, manners),
        new ShopVisit(hands, manners), new SignPainting(hands, manners),
        .. Free(hands, manners),
        new PhotoSession(hands, manners), new DressingUp(hands, manners),
        new MapMine(hands, manners), new WheelSpin(hands, manners), new OnlineBattles(hands, manners),
        new RankingsVisit(hands, manners), new EmoticonChoice(hands, manners), new FriendVisit(hands, manners),
        new PortalIsland(hands, manners),
        new DiggingRace(hands, manners), new TeamChallenge(hands, manners), new Tournament(hands, manners),
    ];

    /// <summary>What can be played at any time and as often as one likes, and pays.</summary>
    public static IOuting[] Free(Hands hands, Manners manners) =>
    [
        new SpeciesQuiz(hands, manners), new ShadowQuiz(hands, manners), new AgeQuiz(hands, manners),
        new SlidingPuzzle(hands, manners),
        new FreeMine(hands, manners, Place.Superminer), new FreeMine(hands, manners, Place.Superdrill),
    ];
}
