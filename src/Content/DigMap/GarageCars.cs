/*
 * Completes each vehicle from its table row and gives it a template for its body in the park.
 * Finish sets the pictures first, and Build reads them when the template is built. The clips in
 * Build bear the names of the states in Moves, so a rename must touch both.
 */
namespace Kroxy.Content;

/// <summary>The vehicles: their pictures, and how they come and go in the park.</summary>
static class GarageCars
{
    /// <summary>
    /// One controller serves all vehicles. No transition leads into Arrive, so no trigger starts
    /// it; once its clip ends it passes to Idle.
    /// </summary>
    static readonly AnimatorController Moves = new AnimatorController()
        .State("Idle").State("Start").State("Arrive")
        .Go(AnimatorController.Any, "Start", When.Trigger("Start"))
        .Go(AnimatorController.Any, "Idle", When.Trigger("Idle"))
        .Go("Arrive", "Idle", When.Ended);

    public static void Finish(VehicleSO vehicle, Row row)
    {
        vehicle._VehicleParkSprite = vehicle._VehicleUISprite = row.Note("picture");
        // Only the part before the first underscore counts: an ID such as "truck_2" gives
        // "map;car_truck", so vehicles with the same beginning share a map picture.
        vehicle._VehicleMapSprite = $"map;car_{vehicle._ID.Split('_')[0]}";
        vehicle._Description = $"{vehicle._Name}_TEXT";
        vehicle._NewItemBadge = vehicle._SpecialAbility switch
        {
            VehicleSO.eSpecialAbility.Dynamite => Pictures.Get("icons;dynamite"),
            VehicleSO.eSpecialAbility.Scanner => Pictures.Get("icons;radar"),
            _ => null,
        };
        vehicle._VehicleTemplate = new(vehicle._ID, root => Build(root, vehicle));
    }

    static void Build(SceneObject root, VehicleSO vehicle)
    {
        var chassis = root.Add("Chassis");
        var body = chassis.Add("Body").Scaled(0.85f);
        var puppet = body.Add(new Puppet { Figure = vehicle._VehicleParkSprite.Name, PixelsPerUnit = 100 });
        // The wheels sit on the chassis because the clips move that and not the root; 0.26 units
        // of travel turn them by one radian, about 57 degrees.
        chassis.Add(new GarageCarWheels { _Puppet = puppet, _Parts = ["wheel1", "wheel2"], _Radius = 0.26f });
        // Smoke starts switched off, and in world space the puffs stay behind as the chassis
        // drives on.
        var exhaust = Effects.Stream(chassis.Add("Exhaust").At(1.15f, 0.3f), Particles.Puffs with { Size = (0.4f, 0.65f) }, 14);
        (exhaust.Emission, exhaust.WorldSpace) = (false, true);
        if (vehicle._NewItemBadge is { } ability)
            chassis.Add("Charges").At(1.85f, 0.22f).Scaled(0.009f).AddPlate("Plate", ability, out _, width: 130);

        var clips = root.Add<ClipPlayer>()
            .Add(Fuming(new Clip("Idle", 1).Move(chassis, (0, 0, 0)).Turn(body, (0, 0)), until: 0))
            .Add(Fuming(new Clip("Start").Cross(chassis, (0, 0, 0), (2.2f, -12, 0)).Eased(Curve.EaseIn)
                .Turn(body, (0, 0), (0.25f, -3), (0.8f, 0)), until: 2.2f))
            .Add(Fuming(new Clip("Arrive").Cross(chassis, (0.5f, 6, 0), (1.7f, 0, 0)).Eased(Curve.EaseOut)
                .Turn(body, (1.2f, 0), (1.6f, 3), (1.9f, 0)), until: 1.4f));
        root.Add(new Animator { Controller = Moves, Player = clips });

        // Smoke is on from 0 to the given time. Idle passes 0, so both steps fall together and the
        // last one, off, stands.
        Clip Fuming(Clip clip, float until) => clip.Step(on => exhaust.Emission = on, (0, true), (until, false));
    }
}
