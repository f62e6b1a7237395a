namespace Kroxy.Content;

/// <summary>The training camp.</summary>
public sealed class TrainingContent : RoomContent
{
    public static TrainingCampManagerSharedData Training => Economy.One<TrainingCampManagerSharedData>();

    public override Component Routes => new TrainingRoutes();

    public override void Register() => TrainingDialogs.Register();

    public override void AddToCommon(Scene common) => common.Add(nameof(TrainingCampManager))
        .Add(new TrainingCampManager { SharedData = Training, _Gameplay = Shared.Gameplay });

    public override void AddToPark(KroxyParkManager park) => park.Object.Add<Trainees>();

    public override void Furnish(SamplePark sample) => sample.Save._ArenaTrainingCampUnlocked = true;

    public static void House(KroxyParkCell cell, Vector2 plot) => TrainingGround.Build(cell, plot);
}
