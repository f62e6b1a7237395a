/*
 * Takes the random player from the park to the attractions it haunts and plays there. Pastime maps
 * the current place to one move, which Move prefers three times in four when no dialog is open. In
 * the park that is GoOut, which finds a door with LeadsTo and taps it; elsewhere it is mostly a
 * short routine repeated by Keep. Keep stops as soon as a dialog opens or the place changes, so a
 * routine never carries on in the wrong screen. Taps go through TapOneOf, whose result tells
 * whether anything could be reached.
 */
namespace Kroxy.Tests.Park;

// The ways to the attractions of the street, and what it does inside them.
sealed partial class RandomPlayer
{
    /// <summary>
    /// Down is listed twice, so it comes up two times in five.
    /// </summary>
    static readonly Key[] Arrows = [Key.Left, Key.Right, Key.Down, Key.Down, Key.Up];

    /// <summary>Where it goes whenever it finds itself in the park; none for a player who only strolls.</summary>
    public Place[] Haunts { get; set; } = [];

    /// <summary>Null where any tap is as good as another.</summary>
    Action? Pastime => Places.Current switch
    {
        Place.Park when Haunts.Length > 0 => GoOut,
        Place.DigSiteSelector => Descend,
        Place.Arena or Place.Multiplayer => Fight,
        Place.Multidig or Place.MultidigLocal => Explore,
        Place.SpecialDigSite => Shovel,
        Place.Superminer or Place.Superdrill => Steer,
        Place.PhotoBooth => Compose,
        Place.DinoLair => TryOn,
        Place.Lottery => Spin,
        Place.MinigameCorrectDino or Place.MinigameCorrectDinoShadow => Guess,
        Place.MinigameCorrectLevel => SortByAge,
        Place.Puzzle => Slide,
        Place.Incubator when m_pLuck.Next(2) == 0 => Hatch,
        Place.Expeditions or Place.Incubator or Place.Factory or Place.Collectables or Place.DinoBestiary => Rummage,
        _ => null,
    };

    /// <summary>
    /// Pairs a place with the kind of component that opens it. One building may serve two places,
    /// as the multiplayer arena does for SpectatorPark. Whatever the table lacks is matched by a
    /// minigame's own destination.
    /// </summary>
    static bool LeadsTo(Component thing, Place place) => (place, thing) switch
    {
        (Place.Arena, KroxyParkCellObject_Arena) or (Place.PhotoBooth, KroxyParkCellObject_PhotoBooth) => true,
        (Place.Lottery, KroxyParkCellObject_Lottery) or (Place.DinoLair, KroxyParkCell_Cage) => true,
        (Place.Multiplayer, KroxyParkCellObject_ArenaMultiplayer or KroxyParkCellObject_ArenaTournament) => true,
        (Place.SpectatorPark, KroxyParkCellObject_ArenaMultiplayer) or (Place.Multidig, KroxyParkCellObject_Multidig) => true,
        (Place.Expeditions, KroxyParkCellObject_Expedition) or (Place.Factory, ParkFactoryButton) => true,
        (Place.Incubator, KroxyParkCellObject_Incubator) or (Place.Reconstruction, KroxyParkCellObject_Crate) => true,
        (Place.Collectables, KroxyParkCellObject_Collectables) or (Place.DinoBestiary, KroxyParkCellObject_DinoBestiary) => true,
        _ => thing is KroxyParkCellObject_Minigame game && game._Destination == place,
    };

    void GoOut()
    {
        var haunt = Pick(Haunts);
        // The player is in the park already, so this haunt means a challenge marker or, if none
        // can be tapped, a chase.
        if (haunt == Place.Park)
        {
            if (!TapOneOf(Scenes.Find("MarkerChallenge")?.GetAllInChildren<IPointerClick>() ?? [])) Chase();
            return;
        }
        var doors = Scenes.FindAll<Component>(includeInactive: true).FindAll(thing => LeadsTo(thing, haunt));
        // Some haunts have no door here, and the way to them starts with digging; Descend then
        // consults Haunts again on the map.
        if (doors.Count == 0)
        {
            GoDigging();
            return;
        }
        var chosen = Pick(doors);
        // A cage is entered by its dress room, so that a tap does not land on something else in
        // the cage.
        var house = chosen is KroxyParkCell_Cage cage ? cage._DressRoom : chosen.Object;
        WalkTo(Maths.Round(chosen.Transform.Position.X / KroxyCameraPark.CELL_SIZE_X));
        host.Run(0.5f);
        // Spectators need the rankings button that appears beside the building, not the building
        // itself.
        if (haunt == Place.SpectatorPark) TapOneOf(Scenes.Find("Open/Rankings")?.GetAllInChildren<IPointerClick>() ?? []);
        else if (house.IsAlive) TapOneOf(house.GetAllInChildren<IPointerClick>());
        // One time in three the next move comes after only 0.2 seconds, while the visit may still
        // be opening.
        host.Run(Pick([0.2f, 1.5f, 1.5f]));
    }

    /// <summary>Picks one of the map's places that suits its plans, or looks for it further along.</summary>
    void Descend()
    {
        // The special dig site outranks the local multidig if both are haunts; with neither, only
        // normal locations count.
        var places = Scenes.FindAll<Component>().Where(it =>
            Haunts.Contains(Place.SpecialDigSite) ? it.Object.Name == "Mine"
            : Haunts.Contains(Place.MultidigLocal) ? it is KroxyDigSiteSelector_LocationPortal
            : it is KroxyDigSiteSelector_LocationNormal);
        // Drawn once, so that one descent keeps to one direction instead of going back and forth.
        var way = Pick([Key.Up, Key.Up, Key.Down]);
        Keep(times: 12, pause: 0.3f, () =>
        {
            if (!TapOneOf(places.SelectMany(Clickable))) host.Press(way);
        });
    }

    void Hatch()
    {
        var eggs = Scenes.FindAll<IncubatorNest>().FindAll(nest => nest.CanBeCarried);
        var free = Scenes.FindAll<IncubatorDevice>().FindAll(device => !device.IsOccupied);
        // An egg needs both a nest to leave and a free device to go to; if either is missing, any
        // tap will do.
        if (eggs.Count == 0 || free.Count == 0) TapSomething();
        else if (Reach(eggs) is { } from) Stroke(from, Pick(free)._DropPoint.Position - from, 0.6f);
    }

    /// <summary>
    /// The action is picked once, before Keep starts, so one visit either only taps or only
    /// carries.
    /// </summary>
    void Rummage() => Keep(times: 10, pause: 1, Pick<Action>([TapSomething, TapSomething, Carry]));

    /// <summary>Digs on an island, and looks around.</summary>
    void Explore()
    {
        Keep(times: 20, pause: 0.6f, () => Stroke(Anywhere, default, 0));
        host.Press(Pick(Arrows));
    }

    void Fight()
    {
        // A tap that lands ends the move; blows are struck only when the chosen buttons are out of
        // reach.
        if (m_pLuck.Next(3) == 0 ? TapNamed("Card", "Pad") : TapNamed("ButtonStart")) return;
        // Settled for the whole bout: the player aims at every blow or at none.
        bool aims = m_pLuck.Next(2) == 0;
        Keep(times: 100, pause: 0.8f, () => Strike(aims));
    }

    void Strike(bool aims)
    {
        var markers = Scenes.FindAll<ArenaAttackUIMarker>();
        // Waits up to 2 seconds until no moving marker is short of 0.85 of its path. With markers
        // at 0.5 and 0.9 it waits for the first; with none it strikes at once.
        if (aims) host.RunUntil(() => !markers.Exists(it => it is { IsMoving: true, CurrentPathPos: < 0.85f }), seconds: 2);
        host.Press(Pick([Key.Left, Key.Left, Key.Left, Key.Right]));
    }

    void Shovel()
    {
        Keep(times: 40, pause: 0.4f, () => TapOneOf(Scenes.FindAll<MineCell_Sand>()));
        // Comes after the digging, so that finds just laid bare can be collected.
        Gather();
    }

    void Steer()
    {
        Keep(times: 60, pause: 0.4f, () => host.Press(Pick(Arrows)));
        Gather();
    }

    void Gather()
    {
        // At most one tap: buying more is tried only when no find can be collected.
        if (TapOneOf(Scenes.FindAll<HiddenFind>().Where(find => find.CanBeCollected))) return;
        TapOneOf(Scenes.FindAll<MineButtonBuyMore>().SelectMany(Clickable));
    }

    void Compose()
    {
        if (m_pLuck.Next(3) == 0) TapOneOf(Scenes.FindAll<CategoryButton>().SelectMany(Clickable));
        host.Run(0.3f);
        // Both kinds are joined into one list, so that Reach ranks strip and placed items together
        // by how little they were touched.
        if (Reach(Scenes.FindAll<StripSlot>().Union<object>(Scenes.FindAll<PhotoBoothItem>())) is { } from)
            Stroke(from, Anywhere - from, 0.3f);
        Input.Wheel(Between(-9, 9), twist: m_pLuck.Next(2) == 0);
        // The last text holds a format placeholder, a tag, a quote, a backslash and non-Latin
        // letters, which careless text handling would trip over.
        Input.Type(Pick(["", "Rawr", "\"{0}\" <b>\\ 恐竜"]));
        host.Step();
    }

    void TryOn()
    {
        if (m_pLuck.Next(3) == 0) TapOneOf(Scenes.FindAll<CategoryButton>().SelectMany(Clickable));
        Keep(times: 4, pause: 0.6f, () => TapOneOf(Scenes.FindAll<StripSlot>()));
        // Buying follows the trying on; SaveAudit lets the lair yield one piece per save, and only
        // if money went down.
        if (m_pLuck.Next(2) == 0) TapNamed("ButtonBuy");
    }

    /// <summary>
    /// Whichever of these buttons can be reached is tapped, the least touched one being favoured,
    /// not the first named.
    /// </summary>
    void Spin() => Keep(times: 8, pause: 2, () => TapNamed("ButtonFree", "ButtonGems", "ButtonAd", "ButtonStop"));

    void Guess() => Keep(times: 8, pause: 1.5f, () =>
    {
        var wanted = Scenes.FindAll<CorrectDinoManager>().FirstOrDefault()?.SelectedDino
            ?? Scenes.FindAll<CorrectDinoShadowManager>().FirstOrDefault()?.SelectedDino;
        // Each wrong slot still has one chance in 30 to count, so mistakes are made too. The
        // filter runs only when the slots are enumerated, that is, when no start button was
        // tapped.
        var slots = Scenes.FindAll<QuizStageSlot>().Where(slot => slot.SelectedDinoData == wanted || m_pLuck.Next(30) == 0);
        if (!TapNamed("ButtonStart")) TapOneOf(slots.SelectMany(Clickable));
    });

    void SortByAge() => Keep(times: 12, pause: 0.5f, () =>
    {
        // This return ends one round only; Keep goes on with the next.
        if (TapNamed("ButtonStart") || Reach(Scenes.FindAll<StripSlot>()) is not { } from) return;
        // The stage slot is random, so right and wrong orders both occur.
        Stroke(from, Screen.PointOf(Pick(Scenes.FindAll<CorrectLevelStageSlot>()).Object) - from, 0.2f);
    });

    void Slide() => Keep(times: 20, pause: 0.3f, () =>
    {
        // The start button comes first; pieces are tapped only once it is out of reach.
        if (!TapNamed("ButtonStart")) TapOneOf(Scenes.FindAll<PuzzleElement>());
    });

    /// <summary>Does it again and again, at most so often and so far apart, until something comes between.</summary>
    void Keep(int times, float pause, Action act)
    {
        var place = Places.Current;
        // The upper bound is exclusive: times 12 gives 1 to 11 rounds. Dialog and place are
        // checked before each round, as the last one may have changed them.
        for (int left = m_pLuck.Next(1, times); left > 0 && Dialog is null && Places.Current == place; left--)
        {
            act();
            host.Run(Between(0, pause));
        }
    }

    static IEnumerable<IPointerClick> Clickable(Component thing) => thing.Object.GetAllInChildren<IPointerClick>();

    bool TapNamed(params string[] names) => TapOneOf(Scenes.FindAll<Button>().Where(it => names.Contains(it.Object.Name)));

    /// <summary>
    /// True means that a point was reachable. Stroke still holds back on the button that ends the
    /// game.
    /// </summary>
    bool TapOneOf(IEnumerable<object> things)
    {
        if (Reach(things) is not { } point) return false;
        Stroke(point, default, 0);
        return true;
    }
}
