/*
 * Assembles the park cell of a cage being built and registers it as a template. Build lays the
 * ground and the cell's component, then the works: scaffold, builders and crate. Their scales are
 * the targets of the Drop clip, so that is built after them. One clip serves three animator
 * states: played through it is the delivery, and its first and last moments are the empty and the
 * finished site. ScaffoldFalls is a separate effect that the cell receives as a template.
 */
using static Kroxy.Content.Cells;
using static Kroxy.Content.Particles;
using static Kroxy.Content.Scenery;
using static Kroxy.Engine.ParticleShape;

namespace Kroxy.Content;

/// <summary>A cage under construction: a crate comes down by parachute, and scaffold and builders spring up.</summary>
public static class BuildingSite
{
    /// <summary>
    /// Has to match the folder and the template name given in Register.
    /// </summary>
    public const string Path = "Park/BuildingSite";

    /// <summary>
    /// DropSeconds must outlast the last riser. With four of them it starts at 1.9 + 0.2 + 3 * 0.12
    /// = 2.46 and rests at 2.86; a sixth would run until 3.1, past the end.
    /// </summary>
    const float Touchdown = 1.9f, DropSeconds = 3, ScaffoldY = 2.2f, ScaffoldScale = 1.12f;

    static readonly Vector2 CratePlace = new(0.1f, 0.55f);

    /// <summary>Before the new cage, which comes in its dust: the old scaffold, which folds up like a page after that.</summary>
    static readonly Template<ParticleSystem> ScaffoldFalls = Effects.Effect("FXScaffoldFalls", top =>
    {
        AudioClip clatter = "sfx/park/booth_build", thud = "sfx/park/construction_drop";
        var cloud = Puffs with { Size = (2.4f, 3.8f), Life = (0.4f, 0.6f) };
        Effects.Burst(top, cloud, 70, Box(6, 4) with { Position = new(0, 2) });
        var dust = Puffs with { Size = (0.9f, 1.6f), Direction = (-10, 190), Speed = (1, 3) };
        Effects.Burst(top.Add("Dust"), dust, 24, Box(6, 0.2f) with { Position = new(0, ScaffoldY) }, times: [1.05f]);
        Effects.Burst(top.Add("Stars"), Stars with { Direction = (20, 160), Speed = (4, 8) }, 20, Box(4, 1), times: [1.05f]);
        // Same picture, place and scale as the scaffold in Build, so this one can take over from
        // it without a jump.
        var scaffold = Stand(top, "cage;scaffold", 0, ScaffoldY, ScaffoldScale);
        scaffold.Sorting = new(SortingLayers.Effects, 1);
        // Read after Stand has scaled it, because the clip's keys set the whole scale: plain
        // factors around 1 would lose the 1.12. The scaffold is flat at 1.05 seconds, which is
        // when dust, stars and thud are due.
        var size = scaffold.Transform.Scale;
        top.Plays(new Clip("Fall")
            .Stretch(scaffold, (0, size.X, size.Y), (0.6f, size.X, size.Y), (0.75f, size.X * 0.97f, size.Y * 1.07f),
                (1.05f, size.X * 1.1f, 0)).Eased(Curve.EaseIn)
            .At(0.6f, () => KroxySfxManager.PlayOnceSfx(clatter))
            .At(1.05f, () => KroxySfxManager.PlayOnceSfx(thud)));
    });

    /// <summary>
    /// Drop has no transition at its own end: the way back to Standing is Initialized turning on,
    /// which would also cut a running drop short. The state names must equal the clip names added
    /// in Build.
    /// </summary>
    static readonly AnimatorController Stages = new AnimatorController()
        .State("Standing").State("Bare").State("Drop")
        .Go("Standing", "Bare", When.Off("Initialized")).Go("Bare", "Drop", When.Trigger("Drop Cage"))
        .Go("Bare", "Standing", When.On("Initialized")).Go("Drop", "Standing", When.On("Initialized"));

    public static void Register() => Resources.Register("Park", new Template("BuildingSite", Build));

    static void Build(SceneObject root)
    {
        Ground(root);
        var site = Cell(root, new KroxyParkCell_CageUnderConstruction
        {
            _Gameplay = Shared.Gameplay,
            _SfxSpeedUp = "sfx/park/construction_done",
            _FXScaffoldFalls = ScaffoldFalls,
        });

        var works = root.Add("Works");
        var scaffold = Stand(works, "cage;scaffold", 0, ScaffoldY, ScaffoldScale);
        site._Workers = SiteWorkers.Build(works.Add("Workers"), site, out var crew);
        // This parent carries the scale of 0.9 that the drop springs to, so crate and tank, which
        // share one spot, grow together with their hints.
        var crate = works.Add("Newcomers").At(CratePlace.X, CratePlace.Y).Scaled(0.9f);
        site._Crate = Stand(crate, "cage;crate", 0, 0).Answering();
        site._Tank = Stand(crate, "cage;tank", 0, 0).Answering();
        crate.Add(new Sway { Degrees = 1.5f, Period = 1.3f });
        site._DinosNoRoot = Hints.Count(crate, 0.72f, 1.15f, out site._DinosNo);
        site._AchievementMarker = Hints.GoalMarker(crate, -0.72f, 1.15f);

        // Risers come up in list order: scaffold at 2.1 seconds, then hut, hammerer and planner
        // 0.12 apart. The site is told at 3 seconds, when all of them rest.
        var drop = Drop(works, crate, [scaffold, .. crew]).At(DropSeconds, site.OnAnimDropCageCompleted);
        works.Add<ClipPlayer>().Add(drop).Add(Held("Bare", drop, 0)).Add(Held("Standing", drop, DropSeconds));
        site._Cage = works.Add(new Animator { Controller = Stages });
        SiteSign.Build(root, site);
    }

    static void Ground(SceneObject root)
    {
        Lawn(root, SiteGround);
        Edge(root, side: -1);
        Edge(root, side: 1);
        Stand(root, "cage;decor3", -2.75f, 4.1f);
        Stand(root, "cage;decor1", 2.8f, 4.05f);
    }

    /// <summary>
    /// The parachute hangs 3.6 below its pivot, so turning the hanger swings it like a pendulum.
    /// The pivot ends 3.6 above the crate's place, which brings the picture down exactly there. The
    /// hanger is off at time 0, which also keeps it out of the "Bare" pose.
    /// </summary>
    static Clip Drop(SceneObject works, SceneObject crate, SceneObject[] risers)
    {
        var (x, y) = (CratePlace.X, CratePlace.Y);
        var hanger = Layer(works, "Parachute", SortingLayers.Effects);
        Put(hanger, "cage;parachute", 0, -3.6f, 1.3f);
        var dust = Dust(Layer(works, "Dust", SortingLayers.Effects, order: 1));
        AudioClip thud = "sfx/park/construction_drop", clatter = "sfx/park/booth_build";

        var drop = new Clip("Drop")
            .Active(hanger, (0, false), (0.05f, true), (Touchdown + 0.1f, false))
            .Move(hanger, (0, x - 0.8f, 12.6f), (Touchdown, x, y + 3.6f)).Eased(Curve.Linear)
            .Turn(hanger, (0, 14), (0.7f, -11), (1.4f, 7), (Touchdown, 0))
            .At(Touchdown, dust.Play)
            .At(Touchdown, () => KroxySfxManager.PlayOnceSfx(thud))
            .At(Touchdown + 0.2f, () => KroxySfxManager.PlayOnceSfx(clatter));
        Spring(drop, crate, Touchdown);
        foreach (var (index, riser) in risers.Index()) Spring(drop, riser, Touchdown + 0.2f + index * 0.12f);
        return drop;
    }

    /// <summary>
    /// Grows a thing from nothing to the scale it has now, overshooting tall and then wide. The
    /// crate at 0.9 is 0.83 by 1.06 after 0.16 seconds and rests after 0.4. A scale changed after
    /// this call is overwritten by the clip.
    /// </summary>
    static void Spring(Clip clip, SceneObject thing, float time)
    {
        var (x, y) = (thing.Transform.Scale.X, thing.Transform.Scale.Y);
        clip.Stretch(thing, (time, 0, 0), (time + 0.16f, x * 0.92f, y * 1.18f),
            (time + 0.28f, x * 1.05f, y * 0.93f), (time + 0.4f, x, y));
    }

    /// <summary>One moment of a clip, to stand still in.</summary>
    static Clip Held(string name, Clip clip, float time) => new Clip(name, 0.1f).Step(clip.Sample, (0, time));

    /// <summary>
    /// Both bursts wait to be called. The stars hang below the cloud's object, and the cloud's
    /// system is the handle that Drop plays at touchdown.
    /// </summary>
    static ParticleSystem Dust(SceneObject at)
    {
        at.Transform.LocalPosition = CratePlace + new Vector2(0, 0.5f);
        var cloud = Puffs with { Size = (1.4f, 2.2f), Life = (0.6f, 0.95f), Speed = (2, 6), Direction = (-10, 190) };
        Effects.Burst(at.Add("Stars"), Stars with { Direction = (20, 160) }, 12).OnCall();
        var dust = Effects.Burst(at, cloud, 26, Box(1.6f, 1)).OnCall();
        return dust;
    }
}
