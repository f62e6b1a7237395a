namespace Kroxy.Visitors;

/// <summary>
/// A character with a place of its own in the street. While no visitors can come it runs to see each new dinosaur, and
/// walks back afterwards. In a large park that would take minutes, so it only walks where the player sees it.
/// </summary>
public abstract class KroxyHumanResident : KroxyHuman
{
    const float JustOutOfSight = 1.5f;

    public float _DelayNewDinoDiscovered = 4;

    /// <summary>Where it comes back into its cell.</summary>
    public KroxyNavPoint _EntryNavPoint = null!;

    bool m_bIsPostSeen;

    protected abstract KroxyNavPoint Home { get; }

    public override void Init(KroxyParkManager parkManager, KroxyHumanManager humanManager)
    {
        base.Init(parkManager, humanManager);
        StandAtHome();
        KroxyHumanManager.EventNewDinoDiscovered.Listen(this, (_, cage, dino) =>
        {
            if (!parkManager.IsIntroCompleted || !parkManager.IsParkOpen) EvNewDinoDiscovered(cage, dino);
        });
        KroxyParkManager.EventParkDisabled.Listen(this, _ => TakeUpPost());
    }

    public override void DropRandomItem(bool isEarned = false) { }

    public override void EvStateHappyNewDinoCompleted()
    {
        m_bIsPostSeen = Home.Cell.IsInView;
        Route.MoveTo(_EntryNavPoint);
        FSM.Change<FSMHumanStateWalkingToNavPoint>();
    }

    public override void EvStateWalkingToNavPointCompleted() => this.WalkTo(_EntryNavPoint, Home);

    protected void StandAtHome()
    {
        Route.StandAt(Home);
        Route.DestPosition = Position = Home.PositionForHuman;
        ShowHumanFront();
    }

    protected override void OnCreated() => KroxyHumanManager.EventInitCompleted.Listen(this, Init);

    protected override void LateTick()
    {
        base.LateTick();
        if (CurrentState is not FSMHumanStateWalkingToNavPoint) return;
        bool wasPostSeen = m_bIsPostSeen;   // a journey to the gate may take no longer than a step
        m_bIsPostSeen = Home.Cell.IsInView;
        if (IsInView) return;
        if (!wasPostSeen) TakeUpPost();
        else Position = Position with { X = ParkManager.MainCamera.View.Grown(JustOutOfSight).Clamp(Position).X };
    }

    void TakeUpPost()
    {
        if (!ParkManager.IsIntroCompleted) return;
        CancelCalls();
        StandAtHome();
        EvStateWalkingCompleted();
    }
}
