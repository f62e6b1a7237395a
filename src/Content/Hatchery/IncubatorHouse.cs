using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>A glass egg on the street; what lies on its cushion tells how far things are inside.</summary>
static class IncubatorHouse
{
    const float Size = 0.76f, EggSize = 0.36f, Cushion = 1.05f;

    public static void Build(KroxyParkCell cell, Vector2 plot)
    {
        var spot = Cells.Spot(cell.Object, "DoorIncubator", plot.X, plot.Y);
        spot.Add<SortingGroup>();
        var closed = Put(spot, "buildings;incubator-locked", 0, 0, Size).Answering("ID_MENTOR_INCUBATOR_LOCKED");
        var open = spot.Add("Open");
        var bounds = Put(open, "buildings;incubator", 0, 0, Size).Get<SpriteRenderer>()!.Bounds * Size;
        Houses.Board(spot, Screens.TitleOf(Place.Incubator), 0, -0.32f);

        var house = spot.Add(new KroxyParkCellObject_Incubator
        {
            _TutorialFirstEggIncubator = HatcheryContent.TutorialFirstEggIncubator,
            _StateActiveIdle = open.Add("Idle"),
            _StateActiveWorking = Egg(open.Add("Working"), new Sway { Degrees = 4, Period = 2.4f }, out var warmed),
            _StateActiveEggReady = Egg(open.Add("Ready"), new Sway { Degrees = 11, Period = 0.6f }, out var cracked),
            _Notification = Hints.Floating(open, "Notification", 0.95f, bounds.Top - 0.55f),
        });
        (house._CloseEgg, house._OpenEgg) = (warmed, cracked);
        house._Notification.AddPicture("Alert", "ui;badge_alert").Object.Add(new Pulse { Amount = 0.1f, Period = 1 });
        cell._CellElements.Add(
            TutorialsContent.Unlockable(house, KroxyTutorialSO.eTutorialID.FirstEgg, open, closed, bounds.Top));

        var button = Cells.Button(open, bounds with { Min = bounds.Min - new Vector2(0, 0.3f) });
        button._OnClick.Add(() => KroxySfxManager.PlayOnceSfx("sfx/park/door"));
        button._OnClick.Add(house.OnButtonClick);
    }

    static SceneObject Egg(SceneObject state, Sway sway, out SpriteRenderer picture)
    {
        Put(state, "effects;glow", 0, Cushion, scale: 0.9f).Get<SpriteRenderer>()!.Color = Palette.Gold;
        picture = Put(state, "eggs;spotted", 0, Cushion, EggSize).Get<SpriteRenderer>()!;
        picture.Object.Add(sway);
        return state;
    }
}
