namespace Kroxy.Visitors;

/// <summary>A child. It knows nothing of the park's ways: it keeps to its grown-up, who also gives it its turn to move.</summary>
public abstract class KroxyHumanChild : KroxyPerson
{
    public KroxyHumanChildSettingsSO _Settings = null!;

    public KroxyHuman Parent { get; private set; } = null!;
    public int ChildIndex { get; private set; }
    public FSMChild FSM => field ??= new(this);

    /// <summary>While its grown-up dashes to a sight.</summary>
    public bool IsHurrying { get; set; }

    public float Speed => IsHurrying ? _Settings._SpeedNewDinoCombined : _Settings._Speed;
    public override float BounceSpeed => IsHurrying ? 0 : _Settings._BounceSpeedScale;
    public override float BounceDelta => _Settings._BounceDelta;

    /// <summary>Negative: it lies behind.</summary>
    public float DistanceFromParent => -_Settings._DistanceFromParent;

    /// <summary>The state in which it goes along.</summary>
    public virtual Type StateFollow => typeof(FSMChildStateFollow);

    protected override float IconActiveTime => _Settings._IconActiveTime;

    /// <summary>How many gaps behind its grown-up it begins.</summary>
    protected abstract int Place { get; }

    public void Init(KroxyHuman parent, int childIndex)
    {
        (Parent, ChildIndex) = (parent, childIndex);
        Position = parent.Position + new Vector2(0, DistanceFromParent * Place);
        InitSprites(_SpritesContainer.GetRandomGender());
        if (parent.ParkManager.InitCompleted) _Figure.FadeIn();
        SwitchToState(StateFollow);
    }

    public void UpdateChild(float deltaTime) => FSM.Update(deltaTime);
    public void DestroyChild() => Vanish();
    public void PlayMoodHappy() => PlayMood(_Settings._IconsHappy, GenderSettings._SfxHappy);

    public void SwitchToState(Type state)
    {
        _Figure.Pose(null);
        FSM.ChangeState(state, typeof(FSMChildStateIdle));
    }

    /// <summary>Brings it to its grown-up's side at once.</summary>
    public void UpdateMaxDistanceFromParent() =>
        Position = Rect.Around(Parent.Position, 2 * _Settings._MaxDistanceFromParent).Clamp(Position);
}

/// <summary>A child that walks in single file.</summary>
public sealed class KroxyHumanChild_Follow : KroxyHumanChild
{
    protected override int Place => ChildIndex + 1;
}

/// <summary>A child that runs rings around its grown-up.</summary>
public sealed class KroxyHumanChild_ADHD : KroxyHumanChild
{
    public override Type StateFollow => typeof(FSMChildStateFollowADHD);

    protected override int Place => 1;
}
