/*
 * Builds the incubator's house in the park, with one object each for idle, working and egg ready,
 * all under the open part of a LockedHouse. The KroxyParkCellObject_Incubator receives these
 * states, both egg pictures and the notification, and is then given to the building together with
 * the tutorial that opens it.
 */
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>A glass egg on the street; what lies on its cushion tells how far things are inside.</summary>
static class IncubatorHouse
{
    const float Size = 0.76f, EggSize = 0.36f, Cushion = 1.05f;

    public static void Build(KroxyParkCell cell, Vector2 plot)
    {
        var building = new LockedHouse(cell, plot, Place.Incubator, "buildings;incubator", Size, "ID_MENTOR_INCUBATOR_LOCKED");
        var open = building.Open;

        var house = new KroxyParkCellObject_Incubator
        {
            _StateActiveIdle = open.Add("Idle"),
            _StateActiveWorking = Egg(open.Add("Working"), new Sway { Degrees = 4, Period = 2.4f }, out var warmed),
            _StateActiveEggReady = Egg(open.Add("Ready"), new Sway { Degrees = 11, Period = 0.6f }, out var cracked),
            _Notification = Hints.Floating(open, "Notification", 0.95f, building.Roof - 0.55f),
        };
        (house._CloseEgg, house._OpenEgg) = (warmed, cracked);
        house._Notification.AddPicture("Alert", "ui;badge_alert").Object.Add(new Pulse { Amount = 0.1f, Period = 1 });
        building.OpensWith(KroxyTutorialSO.eTutorialID.FirstEgg, house);
    }

    /// <summary>
    /// The glow goes in before the egg and so lies behind it. The renderer is handed out because
    /// the house keeps it; "spotted" is just the picture it starts with. The callers' sways tell
    /// the states apart: 4 degrees in 2.4 s for warming, 11 in 0.6 s for ready.
    /// </summary>
    static SceneObject Egg(SceneObject state, Sway sway, out SpriteRenderer picture)
    {
        Put(state, "effects;glow", 0, Cushion, scale: 0.9f).Get<SpriteRenderer>()!.Color = Palette.Gold;
        picture = Put(state, "eggs;spotted", 0, Cushion, EggSize).Get<SpriteRenderer>()!;
        picture.Object.Add(sway);
        return state;
    }
}
