/*
 * Builds the depot in its park cell: the house with storeys, doors and roof, the dock before it,
 * and a crate for each species. Build hands the places to DepotShelves and the crates to the cell,
 * and putting crates on shelves is left to those. Bay and Crate make the single pieces, and all
 * crates share the Lid controller.
 */
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The house of the crates: five storeys of eight bays, and a dock before it for the very first.</summary>
static class WorkshopDepot
{
    const int Storeys = 5;
    const float GroundFloor = 2.62f, StoreyHeight = 0.78f, BayWidth = 0.72f;

    /// <summary>A storey fills from its middle outward.</summary>
    static readonly int[] BayOrder = [3, 4, 2, 5, 1, 6, 0, 7];

    /// <summary>
    /// Opening has no way straight back to Closed: if Open is switched off meanwhile, the lid first
    /// finishes opening and then shuts.
    /// </summary>
    static readonly AnimatorController Lid = new AnimatorController()
        .State("Closed", "crate_shut").State("Opening", "crate_opening").State("Opened", "crate_open")
        .Go("Closed", "Opening", When.On("Open")).Go("Opening", "Opened", When.Ended).Go("Opened", "Closed", When.Off("Open"));

    public static void Build(KroxyParkCell_Reconstruction cell)
    {
        var house = Cells.Spot(cell.Object, "Depot", 0, 2.16f);
        Put(house, "workshop;depot-base", 0, 0);
        // The house already stands at 2.16, so that is taken off to bring the ground floor to 2.62
        // in the cell.
        var floors = house.Add("Floors").At(0, GroundFloor - 2.16f);
        var dock = cell.Thing("workshop;depot-dock", 1.96f, 0.34f).Add("Place").At(0, 0.25f);
        SceneObject[] storeys = [.. Enumerable.Range(0, Storeys)
            .Select(level => Put(floors, $"workshop;depot-storey{level + 1}", 0, level * StoreyHeight))];
        // This query is lazy: doors and places are created when _Bays is filled below. Going
        // through it a second time would create them all again.
        var bays = storeys.SelectMany((storey, level) => BayOrder.Select(bay => Bay(storey, level, bay)));
        var roof = floors.Add("Roof");
        Put(roof, "workshop;depot-roof", 0, -0.06f);
        roof.AddWorldLabel("Name", "ID_SCREEN_RECONSTRUCTION", Styles.Body with { Size = 25 }).At(0, 0.26f).Sized(224, 38);

        // Hung on the roof, so the tap area goes where the roof goes. It starts one storey below
        // it and is 5.8 wide, just over eight bays of 0.72.
        Cells.Button(roof, new(-2.9f, -StoreyHeight, 5.8f, 1.7f))._OnClick.Add(cell.OnHousePressed);

        cell._Gameplay = Shared.Gameplay;
        cell._Shelves = house.Add(new DepotShelves
        {
            _Bays = [new(dock.Transform, _Door: null), .. bays],
            _Storeys = storeys, _Roof = roof.Transform, _StoreyHeight = StoreyHeight,
        });
        var crates = Cells.Spot(cell.Object, "Crates", 0, 0.3f);
        cell._Crates = [.. Shared.Gameplay._Dinozaury.Select(species => Crate(crates.Add($"Crate{species._ID}"), species))];
        // Single throws unless exactly one crate holds the tutorial's species.
        cell._VelociraptorCrate = cell._Crates.Single(crate => crate._Dino == Shared.Gameplay._TutorialDino);
        cell._DelayShowArrowVelociratorp = 2;   // with the spotlight, when the mentor has had her say
        cell._CellElements.AddRange(cell._Crates);
    }

    static DepotShelves.Bay Bay(SceneObject storey, int level, int bay)
    {
        float x = (bay - 3.5f) * BayWidth;
        // Six door pictures take turns, shifted by two per storey: bay 0 has door 1 on level 0 and
        // door 3 on level 1, and bay 6 starts again at door 1.
        return new(storey.Add("Place").At(x, 0).Scaled(0.5f).Transform,
            Put(storey, $"workshop;depot-door{(bay + 2 * level) % 6 + 1}", x, 0));
    }

    static KroxyParkCellObject_Crate Crate(SceneObject root, DinosaurSO species)
    {
        // Three levels with separate jobs: the root keeps the crate's place, this one falls and is
        // squashed, and the box holds what is seen and tapped.
        var falling = root.Add("Crate");
        var box = falling.Add("Box");
        var puppet = box.Add(new Puppet { Figure = "workshop;crate", Motion = "workshop", PixelsPerUnit = 100 });
        var crate = root.Add(new KroxyParkCellObject_Crate
        {
            _Dino = species,
            _StateActive = falling,
            _CrateAnimator = box.Add(new Animator { Controller = Lid, Player = puppet }),
            _DinoIcon = box.Add("Head").At(0, 0.66f)
                .Add(new SpriteRenderer { Sprite = "workshop;crate-unknown", Centered = true, PixelsPerUnit = 138 }),
            _ProgressBarWaiting = Put(box, "workshop;crate-waiting", -0.51f, 0.145f).Transform,
            _ProgressBarInserted = Put(box, "workshop;crate-placed", -0.51f, 0.145f).Transform,
            _FullDinoMarker = Put(box, "workshop;crate-ready", -0.48f, 1.04f)
                .Add(new Pulse { Amount = 0.08f, Period = 1.2f }).Object,
            _TutorialArrowCrateOffset = new(0, 1.3f),
            _SfxClick = "sfx/digsite/box_open",
        });
        crate._FullDinoMarker.Sorting = new(SortingLayers.Zoo, 1);
        crate._FullDinoMarker.Add<OwnersSign>();
        Cells.Button(box, new(-0.72f, -0.15f, 1.44f, 1.56f))._OnClick.Add(crate.OnPointerClick);
        // Falls from 14 above and lands at 0.55, when dust and sound are set off. The stretch goes
        // long and thin before landing, flat and wide after it, and ends at (1, 1) so the crate
        // keeps its true shape. The dust takes the root's position, which does not move in the
        // fall.
        crate._AnimDrop = root.Add<ClipPlayer>().Add(new Clip("Drop", 0.95f)
            .Move(falling, (0, 0, 14), (0.55f, 0, 0)).Eased(Curve.EaseIn)
            .Stretch(falling, (0.5f, 0.9f, 1.12f), (0.62f, 1.2f, 0.78f), (0.78f, 0.95f, 1.07f), (0.92f, 1, 1))
            .At(0.55f, () =>
            {
                Effects.Dust.Instantiate(position: root.Transform.Position);
                KroxySfxManager.PlayOnceSfx("sfx/park/construction_drop");
            }));
        return crate;
    }
}
