/*
 * Runs one dinosaur of the diorama as a single routine that is swapped whenever something happens
 * to it. Shown or tapped, it lives in its patch, switching between pastimes and walks; a drag
 * makes it dangle from the pointer, and letting go makes it drop back and live on. Begin is the
 * one way to change the plan. Sound and effect of a roar come from the puppet's own event, not
 * from the routines.
 */
namespace Kroxy.Content;

/// <summary>A dinosaur of the diorama: it strolls about its patch, roars when it is tapped, and can be carried around.</summary>
public sealed class GalleryDino : Component, IPointerClick, IPointerDrag
{
    const float Gravity = 22;

    /// <summary>
    /// Picked from with equal chances, so "idle", listed twice, comes up one time in three.
    /// </summary>
    static readonly string[] Pastimes = ["idle", "idle", "eat", "happy", "roar", "dance_1"];

    /// <summary>
    /// Must be set before the component is added to its object, since OnCreated already listens to
    /// the figure's puppet.
    /// </summary>
    public DinoFigure _Figure = null!;
    public SceneObject _Shadow = null!;

    /// <summary>Where its feet may be.</summary>
    public Rect _Patch;

    /// <summary>How far below the surface a swimmer's feet are; 0 on land.</summary>
    public float _Draught;

    Puppet Puppet => _Figure._Puppet;

    public void OnPointerClick(Pointer pointer)
    {
        // Outside its patch the dinosaur is being carried or is falling back, and a tap must not
        // cut that short.
        if (_Patch.Contains(Transform.LocalPosition)) Begin(Live(first: "roar"));
    }

    public void OnDragBegin(Pointer pointer) => Begin(Dangle(pointer));
    public void OnDragEnd(Pointer pointer) => Begin(DropBack());

    protected override void OnCreated() => Puppet.Happened += EvHappened;

    protected override void OnShown()
    {
        Begin(Live(first: "idle"));
        Puppet.NormalizedTime = Dice.Value;   // or all nine would blink as one
    }

    void Begin(IEnumerator<Wait> plan)
    {
        // Two plans at once would both move the dinosaur, so the old one goes first. This is also
        // what ends Dangle, which has no end of its own.
        StopAllRoutines();
        StartRoutine(plan);
    }

    /// <summary>
    /// Sets all that differs between carried and put down. A swimmer casts no shadow, and its water
    /// line is worked out only here, from where it stands; its patch therefore needs a height of 0,
    /// or the line would be wrong after a walk.
    /// </summary>
    void Lift(bool lifted)
    {
        Object.Get<SortingGroup>()!.Override = lifted ? new(SortingLayers.Dragged) : null;
        _Shadow.SetActive(!lifted && _Draught == 0);
        _Figure.WaterLine = lifted || _Draught == 0 ? null : Transform.Position.Y + _Draught;
    }

    IEnumerator<Wait> Live(string first)
    {
        // It may have been let go or tapped anywhere, so it is first brought inside the patch,
        // where the walks start and end.
        Transform.LocalPosition = _Patch.Clamp(Transform.LocalPosition);
        Lift(false);
        for (string pastime = first; ; pastime = Dice.Pick(Pastimes))
        {
            Puppet.PlayOnce(pastime);
            yield return Wait.Seconds(Puppet.Motion!.LengthOf(pastime) + Dice.Range(0f, 1.5f));
            yield return Wait.For(WalkTo(Dice.In(_Patch)));
        }
    }

    IEnumerator<Wait> WalkTo(Vector2 goal)
    {
        _Figure.FacesRight = goal.X > Transform.LocalPosition.X;
        Puppet.Play("walk");
        // Scaled with the figure, so that a small dinosaur's steps still fit the ground it covers.
        float speed = _Figure.Measures._WalkSpeed * _Figure.Transform.Scale.Y;
        // Ends only if MoveTowards lands exactly on the goal in its last step.
        while (Transform.LocalPosition != goal)
        {
            Transform.LocalPosition = Maths.MoveTowards(Transform.LocalPosition, goal, speed * Time.Delta);
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> Dangle(Pointer pointer)
    {
        Puppet.Play("grabbed");
        Lift(true);
        KroxySfxManager.PlayOnceSfx("sfx/dinos/grab");
        while (true)
        {
            // Movements of up to 3 are ignored, or a trembling hand would keep turning it round.
            if (MathF.Abs(pointer.Delta.X) > 3) _Figure.FacesRight = pointer.Delta.X > 0;
            // Each frame closes 40% of the gap between pointer and grip, so a gap of 1 shrinks to
            // 0.6 and then 0.36, and the body trails softly.
            Transform.Position += (pointer.WorldPosition - _Figure.GripPosition) * 0.4f;
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> DropBack()
    {
        var home = _Patch.Clamp(Transform.LocalPosition);
        Puppet.Play("thrown");
        // The speed starts at 1 and grows by 22 a second. Dropped inside its patch, the dinosaur
        // is already home, and the loop is skipped.
        for (float speed = 1; Transform.LocalPosition != home; speed += Gravity * Time.Delta)
        {
            Transform.LocalPosition = Maths.MoveTowards(Transform.LocalPosition, home, speed * Time.Delta);
            yield return Wait.NextFrame;
        }
        (_Draught > 0 ? Effects.Splash : Effects.Dust).Instantiate(Object.Parent, Transform.Position + new Vector2(0, _Draught));
        KroxySfxManager.PlayOnceSfx("sfx/dinos/put_down");
        yield return Wait.For(Live(first: "land"));
    }

    void EvHappened(string what)
    {
        if (what != "roar") return;
        // Levels count from 1, the roars from 0.
        _Figure._Species._SfxSettings.PlayRoar(_Figure._Level - 1);
        Effects.Roar.Instantiate(Object.Parent, _Figure.MouthPosition).Transform.Scale = _Figure.Transform.Scale;
    }
}
