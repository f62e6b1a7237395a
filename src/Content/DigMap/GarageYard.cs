/*
 * Adds two elements to a park cell, the garage and then the vehicle with its GO button. Each
 * method builds the scene objects, hands them to its component together with the shared variables,
 * and wires the click last, since the handler belongs to the finished component. Alert makes the
 * badge that both use.
 */
using static Kroxy.Mentor.KroxyTutorialSO;

namespace Kroxy.Content;

/// <summary>The garage, the place of the car before it, and the GO button.</summary>
static class GarageYard
{
    public static void Build(KroxyParkCell cell) => cell._CellElements.AddRange(Garage(cell), Vehicle(cell));

    static KroxyParkCellObject_Hangar Garage(KroxyParkCell cell)
    {
        var place = Cells.Spot(cell.Object, "Hangar", -1.16f, 0.16f);
        const float Scale = 0.72f;
        var house = Scenery.Put(place, "buildings;garage", 0, 0, Scale);
        var sign = Houses.Board(Cells.Spot(house, "Sign", 2.24f, -0.72f), "ID_SIGN_GARAGE", 0, 0);
        // The sign hangs under the house, which is drawn at 0.72; dividing by the same number
        // cancels that, so the board keeps its own size.
        sign.Add(new BoxCollider { Box = new(-98, -6, 196, 73) }).Transform.Scale /= Scale;   // beside the house, and part of it
        var hangar = place.Add(new KroxyParkCellObject_Hangar
        {
            _Gameplay = Shared.Gameplay,
            _XPNo = Shared.XP,
            _Button = Cells.Button(house, new(-2.45f, 0, 4.7f, 2.5f)),
            _ExclamationMark = Alert(Hints.Floating(place, "Mark", 0.62f, 1.62f)),
            _TutorialArrowOffset = new(-0.35f, 1.5f),
            _SfxClick = "sfx/park/door",
            _Seal = new("icons;truck", "ID_SIGN_GARAGE"),
        });
        hangar._Button._OnClick.Add(hangar.OnButtonPressed);
        return hangar;
    }

    static KroxyParkCellObject_Vehicle Vehicle(KroxyParkCell cell)
    {
        var root = cell.Object.Add("Vehicle");
        // At 0.008 the children are measured in pixels: the tap box of 396 by 138 comes to about
        // 3.2 by 1.1 units.
        var go = Cells.Layer(root, "Go", SortingLayers.Overlay).At(0, -1.63f).Scaled(0.008f);
        var face = go.Add("ButtonGo");
        face.AddPicture("Face", "ui;button_big_orange");
        face.AddIcon("Icon", "icons;map", 92).At(-98, 9);
        face.AddLabel("Label", "ID_GO", Styles.On(Hue.Orange, 64)).At(56, 8).Sized(180, 90);

        // The lessons are created inside the initializer, so they are on the root before the
        // vehicle component is. The pop effect works on the whole "Go" layer, while the tap box
        // belongs to the face within it.
        var vehicle = root.Add(new KroxyParkCellObject_Vehicle
        {
            _Gameplay = Shared.Gameplay, _LikesNo = Shared.Likes, _XPNo = Shared.XP,
            _Button = Cells.Button(face, new(-198, -69, 396, 138)),
            _ButtonInOut = Hints.Popping(go),
            _NewLocationMarker = Alert(face.Add("NewLocation").At(172, 48).Scaled(1.1f)),
            _SpawnPoint = Cells.Spot(root, "Bay", -1.38f, -1.02f).Add<SortingGroup>().Transform,
            _VehicleAbilityNo = DigMapContent.VehicleAbilityNo,
            _SfxArrive = "sfx/park/vehicle_drive",
            _SfxStartExpedition = "sfx/park/vehicle_start",
            _DelayShowButtonGO = 0.9f,
            _Seal = new("icons;map", "ID_HUD_NEW_SITE"),
            _Lessons = root.Add(new VehicleLessons
            {
                _TutorialAchievementButton = Shared.Tutorials[eTutorialID.AchievementButton],
                _TutorialSecondGO = Shared.Tutorials[eTutorialID.SecondGo],
                _TutorialArrowOffset = new(0, 0.5f),
            }),
        });
        vehicle._Button._OnClick.Add(vehicle.OnButtonClick);
        return vehicle;
    }

    /// <summary>
    /// Returns the place and not the picture, so the caller shows or hides the whole mark. The
    /// pulse sits on the picture alone and leaves the scale of the place, such as 1.1 on the GO
    /// button, untouched.
    /// </summary>
    static SceneObject Alert(SceneObject place)
    {
        place.AddPicture("Alert", "ui;badge_alert").Scaled(1.2f).Object.Add(new Pulse { Amount = 0.08f, Period = 1.2f });
        return place;
    }
}
