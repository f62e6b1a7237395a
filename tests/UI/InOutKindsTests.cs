/*
 * Puts show-hide components on one shared object and compares what they write to its position,
 * scale, rotation or colour with numbers worked out by hand. Most tests go through Halfway, which
 * sets a group's progress to 0.5 and samples it once, so no time has to pass. The test of actions
 * is the one that runs the host, because there the order of events over time is what counts.
 */
using static Kroxy.UI.IObjectInOutGroupAction;
using static Kroxy.UI.ObjectInOutGroup;

namespace Kroxy.Tests.UI;

/// <summary>What the show-hide components make of a progress, and what a group's actions do.</summary>
public sealed class InOutKindsTests : WorldTest
{
    /// <summary>
    /// A flat curve gives 1.4 at whatever progress, so a component that uses it raw lands 40
    /// percent beyond its end, and one that clamps stops at the end.
    /// </summary>
    static readonly Curve TooFar = Curve.Constant(1.4f);

    readonly SceneObject m_goThing = new("thing");

    Transform Place => m_goThing.Transform;

    [WorldFact]
    public void A_slide_may_overshoot_or_swing_but_a_scale_keeps_between_its_ends()
    {
        // From 0 to 100 at 1.4 gives 140: the slide does not clamp its curve.
        Halfway(new ObjectInOutTranslate { _PositionTo = new(0, 100), _Anim = TooFar });
        Assert.Equal(140, Place.Position.Y, 1e-3f);
        // Half of (100, 0) is (50, 0), and a turn of 90 degrees swings that to (0, 50).
        Halfway(new ObjectInOutTranslateAngle { _PositionTo = new(100, 0), _AngleZ = Curve.Constant(90) });
        Assert.Equal(0, Vector2.Distance(new(0, 50), Place.Position), 1e-3f);

        // Here 1.4 is clamped to 1, which leaves the scale at its end of 3. The scale by axis
        // below does take 1.4 on Y, while X, without a curve of its own, follows the progress of
        // 0.5.
        Halfway(new ObjectInOutScaleFromTo { _ToScale = new(3), _ScaleCurve = TooFar });
        Assert.Equal(new(3), Place.Scale);
        Halfway(new ObjectInOutScaleAxis { _ScaleCurveY = TooFar });
        Assert.Equal(new(0.5f, 1.4f), Place.Scale);
    }

    [WorldTheory]
    [InlineData(false, 135)]
    [InlineData(true, -45)]
    public void A_turn_takes_the_long_way_round_unless_told_otherwise(bool shortWay, float degrees)
    {
        // Half of 270 is 135. The short way to 270 degrees is -90, and half of that is -45.
        Halfway(new ObjectInOutRotate { _EulerRotationTo = 270, _UseSLerp = shortWay });
        Assert.Equal(degrees, Place.Rotation, 1e-3f);
    }

    [WorldFact]
    public void A_fade_stays_below_the_designed_opacity_and_only_sprites_lose_a_later_tint()
    {
        var green = new Color(0, 1, 0);
        Renderer sprite = m_goThing.Add(new SpriteRenderer { Alpha = 0.6f }), words = m_goThing.Add(new Text { Alpha = 0.6f });
        // The sprite's curve of 1.4 is held at the designed 0.6, while the text gets 0.6 * 0.5 =
        // 0.3. Sampling again writes the sprite's whole colour, so green turns back to white, but
        // of the text it changes the alpha alone.
        var ofSprites = new ObjectInOutSpriteRenderer { _Renderers = [sprite], _Anim = TooFar };
        var group = Halfway(ofSprites, new ObjectInOutRenderer { _Renderers = [words] });
        sprite.Color = words.Color = green;
        group.Sample();
        Assert.Equal((Color.White.WithAlpha(0.6f), green.WithAlpha(0.3f)), (sprite.Color, words.Color));

        ofSprites.SetMaxAlpha(sprite, 0.2f);
        ofSprites.SetMaxAlpha(words, 0.9f);   // not one of its own
        group.Sample();
        Assert.Equal((0.2f, 0.3f), (sprite.Alpha, words.Alpha));
    }

    [WorldFact]
    public void Red_on_its_way_to_white_is_pink()
    {
        var sprite = m_goThing.Add<SpriteRenderer>();
        Halfway(new ObjectInOutSpriteRendererColorFromTo { _Renderers = [sprite], _ColorFrom = new(1, 0, 0) });
        Assert.Equal(new(1, 0.5f, 0.5f), sprite.Color);
    }

    [WorldFact]
    public void A_hide_can_have_a_clip_of_its_own()
    {
        // Halfway through two seconds the show clip is at 20 degrees. Starting to hide keeps the
        // progress but switches clips at once: the middle between -100 and 40 is -30.
        var group = Halfway(new ObjectInOutAnimationSeparate
        {
            _Animation = m_goThing.Add<ClipPlayer>(),
            _ClipShow = new Clip("Show").Turn(m_goThing, (0, 0), (2, 40)),
            _ClipHide = new Clip("Hide").Turn(m_goThing, (0, -100), (1, 40)),
        });
        Assert.Equal(20, Place.Rotation, 1e-3f);
        group.StartTransitionOut();
        Assert.Equal(-30, Place.Rotation, 1e-3f);
    }

    [WorldFact]
    public void A_latecomer_shows_the_present_progress_and_keeps_it_when_it_leaves()
    {
        // The group has no components when it reaches 0.5, so the value can only come from
        // joining. After it has left, the jump to the end must not reach it.
        var (group, late) = (Halfway(), m_goThing.Add<ObjectInOutValue>());
        group.AddInOutComponent(late);
        group.RemoveInOutComponent(late);
        group.SetStateIn();
        Assert.Equal(0.5f, late.Value, 1e-4f);
    }

    [WorldFact]
    public void Actions_make_a_notice_that_shows_lingers_leaves_slowly_and_is_gone()
    {
        var pin = new SceneObject("pin");
        // The group disables itself once it is in, yet the delayed hide still has to start. With
        // an animation time of 1, a progress of 0.5 after 2.75 seconds means that hiding began at
        // about 2.25.
        var group = m_goThing.Add(new ObjectInOutGroup
        {
            _Actions =
            [
                At(ETriggerAction.AWAKE, new ObjectInOutGroupAction_SetOut()),
                At(ETriggerAction.START, new ObjectInOutGroupAction_StartIn()),
                At(ETriggerAction.TRANSITION_IN, new ObjectInOutGroupAction_Disable()),
                At(ETriggerAction.TRANSITION_IN, new ObjectInOutGroupAction_SetInOutTime { _NewAnimationTime = 1 }),
                At(ETriggerAction.TRANSITION_IN, new ObjectInOutGroupAction_StartOutDelay()),
            ],
        });
        // Both are added when the group is already on its object, so the list has to be read when
        // the moment comes and not once at the start.
        group._Actions.Add(At(ETriggerAction.TRANSITION_OUT, new ObjectInOutGroupAction_DestroyObjects { _Objects = [pin] }));
        group._Actions.Add(At(ETriggerAction.TRANSITION_OUT, new ObjectInOutGroupAction_Destroy()));

        Host.Run(2);
        Assert.Equal((true, false), (group.IsInState(EState.IN), group.Enabled));
        Host.Run(0.75f);
        Assert.Equal(0.5f, group.NormalizedTime, 0.05f);
        Host.Run(0.75f);
        Assert.False(m_goThing.IsAlive || pin.IsAlive);
    }

    IObjectInOutGroupAction At(ETriggerAction moment, IObjectInOutGroupAction action)
    {
        action._TriggerAction = moment;
        return m_goThing.Add(action);
    }

    /// <summary>
    /// The components go onto the object before the group that lists them. A second call in the
    /// same test adds a second group beside the first, which does no harm as long as the host does
    /// not step in between.
    /// </summary>
    ObjectInOutGroup Halfway(params ObjectInOut[] kinds)
    {
        var group = m_goThing.Add(new ObjectInOutGroup { _InOutComponents = [.. kinds.Select(m_goThing.Add)] });
        group.NormalizedTime = 0.5f;
        group.Sample();
        return group;
    }
}
