/*
 * Builds the park house for the trips, in a closed and an open version under one root. Build gives
 * the open one its signs and, through Explorer, three state objects for each trip, while Signal
 * animates the aerial. The resulting component takes the doorway's clicks and goes with both
 * versions to TutorialsContent.Unlockable, which ties them to the MapItem1 tutorial.
 */
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The expeditions' house: a tower with a landing pad for each helicopter, and the explorers at its foot.</summary>
static class ExpeditionTower
{
    const float Size = 0.85f, Height = 3.5f;

    /// <summary>By trip: where its helicopter lands, how large it is there, and where its explorer stands.</summary>
    static readonly (Vector2 Pad, float Scale, float ExplorerX)[] Places =
    [
        (new(-1.58f, 1.66f), 0.0052f, -1.05f), (new(1.58f, 2.06f), 0.005f, 0.95f), (new(0, 3.52f), 0.0052f, -1.65f),
    ];

    public static void Build(KroxyParkCell cell, Vector2 plot)
    {
        var root = Cells.Spot(cell.Object, "ExpeditionTower", plot.X, plot.Y);
        var closed = Put(root.Add("Closed"), "buildings;expeditions-locked", 0, 0, Size).Answering("ID_MENTOR_EXPEDITION_LOCKED");
        var open = root.Add("DoorExpeditions").Add<SortingGroup>().Object;
        Put(open, "buildings;expeditions", 0, 0, Size);

        var ready = open.Add("Ready");
        var tower = new KroxyParkCellObject_Expedition
        {
            _StateActiveReady = ready,
            _StateActiveNotReady = open.AddParkSign("NotReady", "ui;rosette_grey", "ui;offline").At(0, 1.45f),
            _Explorers = [.. ExpeditionLook.All.Select(look => Explorer(ready.Add(look.Name), look))],
            _AnimUpdating = Signal(ready.Add("Signal").At(0.72f, 3.4f)),
            _MarkerRoot = ready.AddParkSign("Marker", "ui;rosette_yellow", "dig;itembox_closed").At(0, 1.45f),
        };
        Houses.Board(open, Screens.TitleOf(Place.Expeditions), 0, -0.42f);

        // The doorway reaches from -0.45 up to 3.65, a little above Height.
        Cells.Doorway(open, new Rect(-1.9f, -0.45f, 3.8f, Height + 0.6f), tower.OnButtonClick);
        cell._CellElements.Add(
            root.Add(TutorialsContent.Unlockable(tower, KroxyTutorialSO.eTutorialID.MapItem1, open, closed, Height)));
    }

    /// <summary>
    /// Waiting and back differ in the explorer's clip alone; while away, the pad has no helicopter
    /// but a swaying hourglass above it.
    /// </summary>
    static KroxyParkCellObject_Expedition.Explorer Explorer(SceneObject root, ExpeditionLook look)
    {
        // The trip's type is the index, so Places needs one entry for each type, in type order.
        var (pad, scale, x) = Places[(int)look.Type];
        // Pads are given for the house at full size and shrink with its picture: (-1.58, 1.66)
        // becomes (-1.343, 1.411). The explorer's x is used as it stands.
        pad *= Size;
        var (waiting, away, back) = (root.Add("ReadyToStart"), root.Add("Updating"), root.Add("ReadyToCollect"));
        foreach (var (state, clip) in (ReadOnlySpan<(SceneObject, string)>)[(waiting, "idle"), (back, "cheer")])
        {
            look.AddHelicopter(state, scale, flying: false).At(pad.X, pad.Y);
            look.AddExplorer(state, 0.0034f, clip).At(x, -0.05f);
        }
        away.Add("Clock").At(pad.X, pad.Y + 0.28f).Scaled(0.01f).AddIcon("Icon", "icons;hourglass", 50)
            .Object.Add(new Sway { Degrees = 12, Period = 2 });
        return new(waiting, away, back);
    }

    /// <summary>The aerial calls while somebody is away.</summary>
    static Animator Signal(SceneObject aerial)
    {
        var waves = aerial.Add("Waves");
        Effects.Stream(waves, Particles.Wave with { Size = 0.9f, Life = 1.2f }, rate: 1.6f);
        // The clip names must match the controller's states below: the Updating parameter switches
        // between the states, and the clips turn the waves off and on.
        aerial.Add<ClipPlayer>()
            .Add(new Clip("Quiet").Active(waves, (0, false))).Add(new Clip("Calling").Active(waves, (0, true)));
        return aerial.Add(new Animator
        {
            Controller = new AnimatorController().State("Quiet").State("Calling").Switch("Quiet", "Calling", "Updating"),
        });
    }
}
