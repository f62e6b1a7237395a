using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The training camp in the park: a trampoline under a gym's beam.</summary>
static class TrainingGround
{
    /// <summary>The height of the trampoline's mat.</summary>
    public const float Mat = 0.46f;

    const float Height = 2.9f;

    static readonly AudioClip Boing = "sfx/dinos/jump";

    public static void Build(KroxyParkCell cell, Vector2 plot)
    {
        var root = Cells.Spot(cell.Object, "TrainingCamp", plot.X, plot.Y);
        var closed = Put(root.Add("Closed"), "buildings;training-locked", 0, 0).Answering("ID_MENTOR_TRAINING_LOCKED");
        var open = root.Add("DoorTraining").Add<SortingGroup>().Object;
        Put(open, "buildings;training", 0, 0);

        var camp = new KroxyParkCellObject_TrainingCamp
        {
            _TrainingData = TrainingContent.Training,
            _Button = Cells.Button(open, new Rect(-2.5f, -0.5f, 5, Height + 0.5f)),
            _StateEmpty = open.AddParkSign("Free", "ui;round_green", "ui;sign_plus").At(0, 1.35f),
            _StateTrainingCompleted = Glory(open.Add("Completed").At(0, 1.4f)),
            _AnimTrainingBegin = "Bounce", _AnimTrainingReadyToComplete = "Proud", _AnimTrainingCompleted = "RunHome",
        };
        var mat = open.Add("Mat").At(0, Mat);
        var jumper = mat.Add("Jumper");
        var guest = camp._DinoRoot = AddTrainee(jumper);
        guest._FxEpickDino = Effects.SpecialAura;
        camp._TrainingAnimation = mat.Add<ClipPlayer>()
            .Add(Bounce(jumper, guest).At(0.28f, () => KroxySfxManager.PlayOnceSfx(cell.HasFocus ? Boing : null)))
            .Add(new Clip("Proud", 4).Looping().Move(jumper, (0, 0, 0)).At(0.3f, () => guest.Act("happy")))
            .Add(new Clip("RunHome").Cross(jumper, (0, 0, 0), (0.3f, 0.8f, 0.7f), (0.6f, 1.6f, -0.6f), (1.5f, 4.8f, -0.6f))
                .Eased(Curve.Linear).At(0, () => guest.Act("run")).At(1.5f, camp.EvAnimBoostActivatedCompleted));
        Houses.Board(open, "ID_TRAINING_CAMP", 0, -0.62f);

        camp._Button._OnClick.Add(camp.OnButtonClick);
        camp._Button._OnClick.Add(KroxySfxManager.PlayButtonActivePressed);
        cell._CellElements.Add(
            root.Add(TutorialsContent.Unlockable(camp, KroxyTutorialSO.eTutorialID.TrainingCamp, open, closed, Height)));
    }

    /// <summary>Faces right; in units of the park.</summary>
    public static DinoGuest AddTrainee(SceneObject jumper)
    {
        var guest = jumper.AddGuest("Trainee").Sized(2.5f, 1.7f).Pin(Anchor.Bottom);
        guest._Portrait._Shadow = null;
        guest.Transform.Scale = new(-1, 1);
        return guest;
    }

    public static Clip Bounce(SceneObject jumper, DinoGuest guest) => new Clip("Bounce").Looping()
        .Move(jumper, (0, 0, 0), (0.22f, 0, -0.09f), (0.6f, 0, 0.45f), (0.95f, 0, -0.07f), (1.2f, 0, 0))
        .At(0, () => guest.Act("jump"));

    static SceneObject Glory(SceneObject glory)
    {
        glory.Add("Rays").Add(new SpriteRenderer { Sprite = "effects;rays", Centered = true, Color = Palette.Gold })
            .Object.Add(new Spin { Period = -14 });
        Effects.Stream(glory.Add("Sparkles"), Particles.Sparkles, rate: 7, ParticleShape.Ring(1.2f));
        glory.AddParkSign("Marker", "ui;rosette_yellow", "icons;upgrade").At(0, 1.75f);
        return glory;
    }
}
