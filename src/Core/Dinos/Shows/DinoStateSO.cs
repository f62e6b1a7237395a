namespace Kroxy.Dinos;

/// <summary>A dinosaur's part in the show of its cage. One asset serves many dinosaurs and remembers none.</summary>
public abstract class DinoStateSO : Asset
{
    public abstract Type SwitchToState { get; }
    public virtual Type SwitchToDefaultState => typeof(FSMDinoStateIdle);

    public virtual bool CanStartEvent(KroxyParkCageDino dino) => false;
    public virtual void ProcessEvent(KroxyParkCageDino dino) { }
    public virtual void OnEventCompleted(KroxyParkCageDino dino) { }

    /// <summary>For a show of several; the first is the one whose part this is.</summary>
    public virtual void ProcessEvent(KroxyParkCageDino[] dinos) { }
}

/// <summary>
/// Spare: in the game, all dinosaurs have a <see cref="KroxyParkCageDino._StateCageEventOnFocus"/>. Takes part in no show.
/// </summary>
public sealed class DinoStateIdleSO : DinoStateSO
{
    public override Type SwitchToState => typeof(FSMDinoStateIdle);
}

/// <summary>Runs up to the visitors and roars.</summary>
public sealed class DinoStateRunScareHumansSO : DinoStateSO
{
    /// <summary>Whoever watches the dinosaur's cage has reason to be frightened.</summary>
    public static QelEvent<KroxyParkCageDino> EventScaredHumans;

    public Template? _FxCompleted;

    public override Type SwitchToState => typeof(FSMDinoStateRunToScareHumans);

    public override bool CanStartEvent(KroxyParkCageDino dino) => dino.Cage.NumSpectators > 0;
    public override void ProcessEvent(KroxyParkCageDino dino) => dino.ChangeState(this);

    public override void OnEventCompleted(KroxyParkCageDino dino)
    {
        EventScaredHumans.FastInvoke(dino);
        dino._Animator.Perform("roar");
        _FxCompleted?.Instantiate(dino.Object.Parent, dino.Position);
    }
}

/// <summary>Charges at a cage-mate.</summary>
public sealed class DinoStateAttackDinoSO : DinoStateSO
{
    public float _Velocity = 5, _AnimSpeed = 5;

    /// <summary>How far from the middle the dinosaur stops, in halves of its length.</summary>
    public float _SizeModifier = 0.75f;

    public override Type SwitchToState => typeof(FSMDinoStateAttackDino);

    public override bool CanStartEvent(KroxyParkCageDino dino) => dino.Cage.NumDinosActive > 1;

    public override void ProcessEvent(KroxyParkCageDino[] dinos)
    {
        if (dinos.Length > 1) dinos[0].AttackDino(dinos[1], this);
    }
}
