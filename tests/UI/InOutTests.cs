/*
 * Plays transitions of groups step by step and checks state, alpha and activity at chosen moments,
 * then does the same for neighbours that build on timing: a button's pressed look, a particle
 * burst and the centring of a scroll view. Fading builds the group that the first two tests share.
 * Steps are counted exactly where a number depends on them; elsewhere Until allows a little slack.
 */
using static Kroxy.UI.IObjectInOutGroupAction;
using static Kroxy.UI.ObjectInOutGroup;

namespace Kroxy.Tests.UI;

/// <summary>Groups that bring things in and take them out.</summary>
public sealed class InOutTests : WorldTest
{
    /// <summary>A group that fades its object, starts hidden and switches the object off when it is out.</summary>
    public static ObjectInOutGroup Fading(SceneObject target) => target.Add(new ObjectInOutGroup
    {
        _InOutComponents = [target.Add(new ObjectInOutCanvasGroup { _Renderers = [target.GetOrAdd<Group>()] })],
        _Actions =
        [
            target.Add<ObjectInOutGroupAction_SetOut>(),
            target.Add(new ObjectInOutGroupAction_Hide { _TriggerAction = ETriggerAction.TRANSITION_OUT }),
        ],
    });

    [WorldFact]
    public void A_reversal_goes_on_from_where_it_was_while_game_time_stands_still()
    {
        // With game time at zero the group can only move on real time.
        Time.Scale = 0;
        var panel = new SceneObject("panel");
        panel.Add<Group>().Alpha = 0.6f;
        var group = Fading(panel);
        Assert.False(panel.IsActive);

        group.StartTransitionIn();
        // A step moves the progress by 1/15, so nine steps give 0.6, and 0.6 of the designed alpha
        // of 0.6 is 0.36. Turning back keeps that value. Eight steps out leave 1/15, which still
        // counts as visible, and the ninth reaches zero and switches the panel off.
        Host.Step(9);
        group.StartTransitionOut();
        Assert.Equal(0.36f, panel.Get<Group>()!.Alpha, 1e-4f);
        Host.Step(8);
        Assert.True(panel.IsActive);
        Host.Step();
        Assert.False(panel.IsActive);
    }

    [WorldFact]
    public void A_group_that_was_never_active_can_jump_in()
    {
        // The panel is inactive from birth, so the jump has to switch it on itself, and the action
        // that starts a group hidden must not have the last word.
        var panel = new SceneObject("home").Add("panel", active: false);
        Fading(panel).SetStateIn();
        Assert.Equal((true, 1f), (panel.IsActive, panel.Get<Group>()!.Alpha));
    }

    [WorldFact]
    public void A_transition_of_no_time_ends_in_one_step_without_losing_its_object()
    {
        // A duration of zero must neither upset the progress nor finish inside the call: the scale
        // is untouched until the next step, which completes the hide. The box has no hide action
        // and so stays.
        var box = new SceneObject("box");
        var group = box.Add(new ObjectInOutGroup { _TimeInOut = 0, _InOutComponents = [box.Add<ObjectInOutScale>()] });
        group.StartTransitionOut();
        Assert.Equal(Vector2.One, box.Transform.Scale);
        Host.Step();
        Assert.True(group.IsInState(EState.OUT));
    }

    [WorldFact]
    public void A_short_tap_plays_the_whole_pressed_look_and_springs_back()
    {
        var face = Canvas.On(new SceneObject("canvas")).Add("face");
        face.Transform.Size = new(100);
        face.Add<HitArea>();
        // For a button's look, OUT is the pressed end and IN the released one. The finger is up
        // before the press has been played, so the group first has to finish going out and then
        // return by itself.
        var look = face.Add<ObjectInOutGroup>();
        int clicks = 0;
        face.Add(new UIButton { _ButtonAnimation = look }).onClick.Add(() => clicks++);

        Tap("face");
        Assert.Equal((1, true), (clicks, look.IsInState(EState.TRANSITION_OUT)));
        Until(() => look.IsInState(EState.IN), 0.6f);
    }

    [WorldFact]
    public void A_burst_destroys_its_emitter_with_the_last_particle()
    {
        var dust = new SceneObject("dust").Add(new SpriteParticleEmitter
        {
            _BurstParticlesNo = 5, _Sprites = [Sprite.White], _MinLife = 0.5f, _MaxLife = 1,
        });
        // Two idle seconds without particles must not count as a finished burst. Lives last from
        // 0.5 to 1 second, so at 0.4 all five are there, and by 1.1 the last one has gone.
        Host.Run(2);
        dust.EmitBurst(new(1, 1));
        Host.Run(0.4f);
        Assert.Equal((true, 5), (dust.IsAlive, dust.Object.Get<ParticleSystem>()!.Count));
        Until(() => !dust.IsAlive, 0.7f);
    }

    [WorldTheory]
    [InlineData(1000, -100, 0.375f)]
    [InlineData(1000, -490, 0)]
    [InlineData(150, -50, 1)]
    public void Centring_scrolls_as_far_as_the_content_allows(float contentHeight, float rowY, float position)
    {
        var window = new SceneObject("window");
        var content = window.Add("content").Transform;
        var row = content.Object.Add("row").Transform;
        (window.Transform.Size, content.Size, row.AnchoredPosition) = (new(200), new(200, contentHeight), new(0, rowY));
        var view = window.Add(new ScrollView { Content = content });
        // The row's Y is measured from the middle of the content. At -100 in a height of 1000 it
        // lies 600 below the top; less half the window that is 500 of 800 scrollable units, so 1 -
        // 0.625 = 0.375. At -490 the sum would be 890, which is held at the bottom, 0. Content
        // shorter than the window stays at the top, 1.
        view.ScrollCenterVerticalNormalizedPos(row);
        Assert.Equal(position, view.VerticalPosition, 1e-4f);
    }
}
