/*
 * Puts up the pier on a plot of the park, as a locked house and an open one, and ties both to the
 * race's park object. The signs and the goal marker hang on the open house and start hidden.
 */
namespace Kroxy.Content;

/// <summary>The pier from which the explorers set off for the digging race.</summary>
static class RaceHouse
{
    public static void Build(KroxyParkCell cell, Vector2 plot)
    {
        var house = new LockedHouse(cell, plot, Place.Multidig, "buildings;multidig", scale: 0.64f, mentorLine: null);
        var pier = new KroxyParkCellObject_Multidig
        {
            _Gameplay = Shared.Gameplay,
            _StateWaiting = AddSign("Waiting", "icons;clock"), _StateReady = AddSign("Ready", "icons;pickaxe"),
            _StateActiveAchiementIcon = Hints.GoalMarker(house.Open, 1.1f, house.Roof + 0.2f).Hidden(),
        };
        // The locked house's own button reports to the pier too, so the pier has to exist before
        // this line.
        house.Closed.Get<KroxyParkButton>()!._OnClick.Add(pier.OnButtonClick);
        house.OpensWith(KroxyTutorialSO.eTutorialID.MultiDig, pier);

        // Both signs stand at the same spot, so only one can be read at a time.
        SceneObject AddSign(string name, Sprite icon) =>
            house.Open.AddParkSign(name, "ui;round_white", icon, size: 0.75f).At(-0.9f, house.Roof).Hidden();
    }
}
