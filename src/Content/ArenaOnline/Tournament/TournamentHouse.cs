/*
 * Builds the tournament's place in the park: a locked and an open form under one root, a doorway
 * for each, signs for its states and a podium with the crowns won. Build fills a
 * KroxyParkCellObject_ArenaTournament with these objects, adds it to the root and enters it in the
 * cell's elements. The component and the unlocking made by TutorialsContent decide later which
 * form and which state are seen.
 */
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The tournament's tent with the podium before it, on which the player's crowns lie.</summary>
static class TournamentHouse
{
    const float Scale = 0.7f, Roof = 2.2f, AboveRoof = 1.1f, ClosedRoof = 1.1f, PodiumScale = 0.3f;

    /// <summary>
    /// Looked up afresh at each use. The entry for this tutorial must be of this type, or the cast
    /// throws.
    /// </summary>
    public static KroxyTutorial_UnlockArenaPlace Lesson =>
        (KroxyTutorial_UnlockArenaPlace)Shared.Tutorials[KroxyTutorialSO.eTutorialID.ArenaTournament];

    public static void Build(KroxyParkCell cell, Vector2 plot)
    {
        // The sorting group makes the whole tent sort as one against its surroundings, so its
        // layers do not mix with those of neighbours.
        var root = Cells.Spot(cell.Object, "DoorTournament", plot.X, plot.Y).Add<SortingGroup>().Object;
        var (closed, open) = (root.Add("Closed"), root.Add("Open"));
        var place = TutorialsContent.Unlockable(new KroxyParkCellObject_ArenaTournament(), Lesson._ID, open, closed, Roof);
        (place._DelayUnlockObject, place._DelayShowMentor) = (0.25f, 2);
        (place._VariableUnlocked, place._ParkFaderCircleScreenPos) =
            (TournamentsContent.TournamentUnlocked, Shared.CircleScreenPos);
        place._Seal = new("icons;tournament", "ID_SIGN_TOURNAMENT");

        Put(closed, "buildings;tournament-locked", 0, 0, Scale);
        // Plates and icons are measured in pixels of the interface, the park in its own units;
        // 0.01 turns the plate's width of 130 into 1.3.
        var sign = closed.Add("Needs").At(0, ClosedRoof + 0.1f).Scaled(0.01f);
        sign.AddPlate("Plate", "icons;xp", out place._UnlockValue, width: 130);
        // Each form has its own doorway with its own handler, as a child of that form, so the tap
        // area goes when the form is hidden.
        Cells.Doorway(closed, new(-1.4f, -0.4f, 2.8f, ClosedRoof + 0.8f), place.OnPointerDownLocked);

        var house = open.Add("House");
        // What is inside Ready counts from the roof at 2.2, so its sign at 1.1 hangs at 3.3. The
        // waiting sign belongs to the house itself and must add the roof to reach the same height.
        place._StateReady = house.Add("Ready").At(0, Roof);
        place._StateReady.Add("Light").Scaled(0.01f).AddRays(size: 330, period: 20, Palette.Gold);
        var walls = house.Add("Walls");
        Put(walls, "buildings;tournament", 0, 0, Scale);
        // Only the walls spring. The signs and the doorway are outside them and keep still.
        place._Rise = ArenaHouse.Springs(walls);
        Cells.Doorway(house, new(-1.65f, -0.4f, 3.3f, Roof + 0.6f), place.OnPointerDownActive);

        Effects.Stream(place._StateReady.Add("Confetti"), Particles.Confetti, 3, ParticleShape.Box(2.4f, 0));
        place._StateReady.AddParkSign("Sign", "ui;rosette_coral", "icons;tournament").At(0, AboveRoof);
        place._StateWaiting = house.AddParkSign("Waiting", "ui;rosette_yellow", "icons;hourglass").At(0, Roof + AboveRoof);

        AddPodium(place, open.Add("Podium").At(-2.25f, -0.2f));
        Houses.Board(root, "ID_SIGN_TOURNAMENT", 0, -0.32f);
        cell._CellElements.Add(root.Add(place));
    }

    /// <summary>
    /// There are two podiums at the same place and scale: an empty one, and one inside Won with the
    /// crown and the count. The dialog between them is a plain swap, so both must keep the same
    /// position. The count is not a child of the crown and therefore does not bob with it.
    /// </summary>
    static void AddPodium(KroxyParkCellObject_ArenaTournament place, SceneObject podium)
    {
        place._StateActivePodium = Put(podium, "league;podium", 0, 0, PodiumScale).Named("Empty");
        var won = place._TournamentCrownRoot = podium.Add("Won");
        Put(won, "league;podium", 0, 0, PodiumScale);
        var crown = won.Add("Crown").At(0, 0.8f).Scaled(0.01f).Add(new Bob { Reach = new(0, 0.04f) }).Object;
        crown.AddIcon("Picture", "icons;crown_gold", 80);
        place._TextNumTournamentWins = won.AddWorldLabel("Count", Words.None).At(0, 0.78f);
    }
}
