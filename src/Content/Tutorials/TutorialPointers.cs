namespace Kroxy.Content;

/// <summary>The arrow and the hands with which tutorials show what words could only tell. Their origin is their tip.</summary>
public static class TutorialPointers
{
    const float HandSpeed = 420, SecondsToPress = 0.35f;

    /// <summary>In the world: bounces over a point.</summary>
    public static readonly Template<KroxyTutorialArrow> Arrow = new("TutorialArrow", root =>
    {
        root.Sorting = new(SortingLayers.Spotlight, 2);
        var pixels = root.Add("Pixels").Scaled(Cells.Width / 790);
        pixels.AddPicture("Picture", "ui;arrow_bounce").At(0, 70).Object
            .Add(new Bob { Reach = new(0, 14), Period = 0.8f, UnscaledTime = true });
        Appearing(root);
    });

    /// <summary>On a canvas: taps, again and again.</summary>
    public static readonly Template<KroxyTutorialArrow> Finger = new("TutorialFinger", root =>
    {
        var ripple = root.AddPicture("Ripple", "effects;ring").Sized(150);
        var hand = AddHand(root);
        Loop(root, new Clip("Tap", 1.2f)
            .Scale(hand, (0, 1.12f), (0.3f, 0.9f), (0.45f, 0.9f), (0.8f, 1.12f))
            .Scale(ripple.Object, (0.3f, 0.1f), (0.9f, 1)).Fade(ripple, (0.29f, 0), (0.3f, 1), (0.9f, 0)));
        Appearing(root);
    });

    /// <summary>In the world: the hand that goes from one dinosaur to its twin.</summary>
    public static readonly Template<KroxyTutorialFinger_ConnectDinos> MergeFinger = new("TutorialMergeFinger", root =>
    {
        root.Sorting = new(SortingLayers.Spotlight, 2);
        AddHand(root.Add("Pixels").Scaled(Cells.Width / 790));
        root.Add(new KroxyTutorialFinger_ConnectDinos
        {
            _Speed = 2.4f, _DelayShowAgain = 0.5f, _Offset = new(0, 0.7f), _Fader = Fader(root),
        });
    });

    public static readonly Template<KroxyTutorial_HandSwipeRight> Swipe = new("TutorialSwipe", root =>
    {
        var shown = root.Add("Root").At(Anchor.Center, 0, -520);
        var trail = shown.AddPicture("Trail", "ui;swipe_trail").Sized(480, 96).Tinted(Color.Rgb(0xff8a2b));
        Drags(shown, [new(-200, 0), new(200, 0)], out var clip);
        clip.Fade(trail, (0, 0.5f), (0.7f, 1), (clip.Length - 0.5f, 1), (clip.Length, 0.5f));
        root.Fill().Add(new KroxyTutorial_HandSwipeRight { _Root = shown });
    });

    /// <summary>On a canvas: presses, follows a path of pixels from its own place, and lets go, again and again.</summary>
    public static Template<KroxyTutorialArrow> Hand(string name, Vector2[] path) => new(name, root =>
    {
        Drags(root, path, out _);
        Appearing(root);
    });

    /// <summary>The pointing hand, with its finger tip on the parent's middle.</summary>
    public static SceneObject AddHand(SceneObject parent)
    {
        var hand = parent.Add("Hand");
        hand.AddPicture("Picture", "ui;hand_point").At(38, -58);
        return hand;
    }

    /// <summary>Adds a hand that presses, follows a path and lets go, again and again.</summary>
    public static void Drags(SceneObject root, Vector2[] path, out Clip clip)
    {
        var hand = AddHand(root);
        float time = SecondsToPress;
        var keys = path.Select((point, i) =>
            (time += Vector2.Distance(point, path[Math.Max(0, i - 1)]) / HandSpeed, point.X, point.Y)).ToArray();
        float end = time + SecondsToPress;
        clip = new Clip("Drag", end + 0.3f).Move(hand, keys)
            .Scale(hand, (0, 1.2f), (SecondsToPress, 1), (time, 1), (end, 1.2f))
            .Fade(hand.Add<Group>(), (0, 0), (0.2f, 1), (time + 0.1f, 1), (end, 0));
        Loop(root, clip);
    }

    static void Loop(SceneObject root, Clip clip) =>
        root.Plays(clip.Looping(), unscaledTime: true);

    static void Appearing(SceneObject root) => root.Add(new KroxyTutorialArrow { _Fader = Fader(root) });

    static ObjectInOutGroup Fader(SceneObject root) => root.Add(new ObjectInOutGroup { _TimeInOut = 0.3f }).Fades(Curve.Linear);
}
