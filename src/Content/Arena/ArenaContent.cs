/*
 * Ties the arena into its room: Register sets up lobby and scene and has each battle row take its
 * two pictures from its notes, while Furnish and House pass straight on to the lobby and the
 * house.
 */
namespace Kroxy.Content;

/// <summary>Battles against the computer.</summary>
public sealed class ArenaContent : RoomContent
{
    /// <summary>
    /// Built at the first read and then kept.
    /// </summary>
    public static ArenaBattleSettingsContainer Arenas => field ??= new() { _Items = Economy.All<ArenaBattleSettings>() };
    public static BoolVariable ArenaUnlocked => Named<BoolVariable>();

    public override Component Routes => new ArenaRoutes();

    public override void Register()
    {
        ArenaLobby.Register();
        ArenaScene.Register();
        Economy.Finish<ArenaBattleSettings>((arena, row) =>
            (arena._ResourceMiniature, arena._ResourceCrownCompleted) = (row.Note("background"), row.Note("crown")));
    }

    public override void Furnish(SamplePark sample) => ArenaLobby.Furnish(sample);

    public static void House(KroxyParkCell cell, Vector2 plot) => ArenaHouse.Build(cell, plot);
}
