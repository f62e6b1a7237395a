/*
 * Runs four separate checks, each of which builds a small scene of its own, attaches the component
 * under test and moves the world on through Host. Reactions are collected in a list where their
 * order matters, or read from the objects afterwards. A step runs between setting a scene up and
 * judging it, so that the components have had frames in which to react.
 */
namespace Kroxy.Tests.UI;

/// <summary>The small components of the interface that need no scene of their own.</summary>
public sealed class SmallComponentTests : WorldTest
{
    [WorldFact]
    public void Escape_presses_every_back_button_that_a_player_could_press()
    {
        List<string> pressed = [];
        var screen = Canvas.On(new SceneObject("screen"));
        screen.Add<DialogManager>();
        var plain = screen.Add("plain").Add<Button>();
        var inPark = screen.Add("in park").Add<KroxyParkButton>();
        var springy = screen.Add("springy").Add<UIButton>();
        plain._Pressed.Add(() => pressed.Add("plain"));
        inPark.onClick.Add(() => pressed.Add("in park"));
        springy.onClick.Add(() => pressed.Add("springy"));
        screen.Add(new DeviceButtonBackHandler { _ButtonUI = plain, _ButtonPark = inPark, _ButtonCustomUI = springy });
        Host.Step();
        Host.Press(Key.Escape);

        // The first press must reach all three buttons in the order of the list below. The second
        // finds two not interactable and one inactive, so the single comparison at the end also
        // proves that it added nothing.
        plain.Interactable = springy.Interactable = false;
        inPark.Object.SetActive(false);
        Host.Press(Key.Escape);
        Assert.Equal(["plain", "in park", "springy"], pressed);
    }

    [WorldFact]
    public void A_camera_and_a_rectangle_are_fitted_to_the_screen()
    {
        var camera = new SceneObject("eye").Add(new Camera { ViewWidth = 1 });
        camera.Object.Add<FixedWidthAspect>();
        var page = Canvas.On(new SceneObject("canvas")).Add("page").Add<SetCanvasBounds>().Transform;
        Host.Step();
        Assert.Equal(5.479f, camera.HalfHeight, 1e-3f);
        Assert.Equal(0, Vector2.Distance(new(750, 1324), page.Size), 0.01f);
    }

    [WorldFact]
    public void An_object_tells_when_it_comes_into_view_and_when_it_goes()
    {
        List<string> told = [];
        new SceneObject("eye").Add<Camera>();
        var bird = new SceneObject("bird");
        bird.Transform.Position = new(50, 0);
        bird.Add(new SpriteRenderer { Sprite = Sprite.White });
        var news = bird.Add<ObjectInspectorEvents>();
        news.EventOnBecameVisible += () => told.Add("seen");
        news.EventOnBecameInvisible += () => told.Add("unseen");
        news.EventOnDestroy += () => told.Add("gone");
        Host.Step(2);
        Assert.Empty(told);
        bird.Transform.Position = default;
        Host.Step(2);
        // The bird is destroyed while in view, so "unseen" has to be told before "gone", without
        // its ever having moved out of sight.
        bird.Destroy();
        Host.Step();
        Assert.Equal(["seen", "unseen", "gone"], told);
    }

    [WorldFact]
    public void A_sound_can_ring_out_across_a_change_of_scenes_and_then_removes_itself()
    {
        Scenes.Register("Empty", _ => { });
        Scenes.Load("Empty");
        var chime = new SceneObject("chime").Add(new AudioSource { Clip = "sfx/ui/unlock" });
        chime.Object.Add(new DestroyAudioOnStopPlaying { SfxDontDestroyOnLoad = true });
        Host.Step();
        Scenes.Replace("Empty");
        Host.Step(2);
        // The scene that held the chime has been replaced by now, so a sound still playing here
        // has outlived it. The object must then vanish without further help.
        Assert.True(chime.IsPlaying);
        Until(() => !chime.IsAlive, seconds: 5);
    }
}
