/*
 * Checks the screen that asks a new player for age and agreement, and when the game lets a player
 * past it. Some tests answer the question through Pick and the continue button, others prepare the
 * preferences first and see whether it appears at all. Start opens the game and gives the screen
 * two seconds to settle. EnterPark plays the whole way to the park and runs a check at each step.
 */
namespace Kroxy.Tests.Startup;

/// <summary>The first screen: a new player's age and agreement.</summary>
public sealed class ConsentTests : GameTest
{
    const string Continue = "Card/ButtonContinue";

    static bool Asks => Scenes.Find("Consent/Question") is { IsActive: true };
    static bool CanContinue => Find(Continue).Get<Button>()!.Interactable;

    [WorldFact]
    public void A_new_player_goes_on_only_with_an_age_and_arrives_with_a_dino_id()
    {
        Start();
        // No age has been picked yet, so this tap must change nothing.
        Tap(Continue);
        Host.Run(1);
        Assert.True(Asks && !RodoUI.AgreementSigned);

        Pick("age 18");
        Assert.True(CanContinue);
        // Age 0 stands for no age and locks the button again, even after a valid choice.
        Pick("age 0");
        Assert.False(CanContinue);
        Pick("age 19");
        Tap(Continue);
        PressPlay();

        Until(() => HerokuSessionManager.HerokuId > 0);
        Assert.Equal((true, 19, false), (RodoUI.AgreementSigned, ParentalControl.PlayerAge, SaveUtils.CloudDisabled));
        // The exact list also shows that the scenes of the question and the title are gone.
        Assert.Equal(["System", "Common", "KroxyPark"], Scenes.Loaded.Select(scene => scene.Name));
        Assert.Equal(["title", "park"], Sounds.Started.Where(voice => voice.Source.Output == Kroxy.Content.Sounds.Music)
            .Select(voice => voice.Clip.Name));
    }

    [WorldFact]
    public void A_broad_window_is_full_from_the_question_to_the_park()
    {
        Screen.WindowSize = new(1920, 1080);
        EnterPark(() => Assert.Equal(Screen.Window, Screen.Shown));
    }

    [WorldFact]
    public void A_narrow_window_shows_its_frame_from_the_question_to_the_park()
    {
        Screen.WindowSize = new(500, 1000);
        // The point lies in the middle of the width and 5 percent of the height outside the game's
        // picture, where the frame has to be seen.
        var (frame, picture) = (Screen.Rect.At(new(0.5f, 1.05f)), new DrawList());
        EnterPark(() =>
        {
            Stage.Draw(picture);
            foreach (ref readonly var quad in picture.Quads) Assert.False(Hides(quad), $"{quad.Sprite} covers the frame");
        });

        // A quad covers the point if it is more than half opaque, its clip lets it draw there and
        // the box between its opposite corners A and C contains it.
        bool Hides(in DrawList.Quad quad) => quad.Color.A > 0.5f && quad.State.Clip.Contains(frame)
            && Rect.Between(Vector2.Min(quad.Points.A, quad.Points.C), Vector2.Max(quad.Points.A, quad.Points.C)).Contains(frame);
    }

    /// <summary>
    /// An agreement of version 3 or 4 passes with an age of 30. Version 2 is asked again, and so is
    /// version 3 with age 0.
    /// </summary>
    [WorldTheory]
    [InlineData(3, 30, false)]
    [InlineData(4, 30, false)]
    [InlineData(2, 30, true)]
    [InlineData(3, 0, true)]
    public void Only_the_current_agreement_with_an_age_lets_through(int version, int age, bool asks)
    {
        Preferences.SetInt("Agreement_Signed", version);
        Preferences.SetInt(ParentalControl.AgeKey, age);
        Opening.Game();
        Assert.Equal(asks, Asks);
        // RunUntil tells whether Play came up within three seconds. Where the question is asked,
        // it must not.
        Assert.Equal(!asks, Host.RunUntil(() => IsPlayUp, seconds: 3));
    }

    /// <summary>
    /// A drag to the left leads to higher ages: a fast one of 400 ends on 31, a slow one of 130 on
    /// 18. Patience is the wait before the drag; with 0.05 seconds the result is the same as with
    /// 2.
    /// </summary>
    [WorldTheory]
    [InlineData(2, -400, 0.05f, 31)]
    [InlineData(2, 400, 0.05f, 3)]
    [InlineData(2, -130, 4f, 18)]
    [InlineData(0.05f, -400, 0.05f, 31)]
    [InlineData(0.6f, 400, 0.05f, 3)]
    public void The_wheel_coasts_and_comes_to_rest_on_an_age(float patience, int way, float seconds, int age)
    {
        Opening.Game();
        Host.Run(patience);
        var middle = Screen.PointOf(Find("AgeWheel"));
        Host.Drag(middle, middle + new Vector2(way, 0), seconds);
        Host.Run(6);
        Assert.Equal(age, ParentalControl.PlayerAge);
        // The label of the chosen age has to stand in the middle of the wheel, to within one unit.
        Assert.Equal(middle.X, Screen.PointOf(Find($"Strip/age {age}")).X, tolerance: 1);
    }

    [WorldFact]
    public void Keys_turn_the_wheel_only_where_it_is_seen_and_Escape_closes_a_text_before_it_quits()
    {
        Start();
        var wheel = Only<RodoAgeSelector>();
        int first = wheel.SelectedAge;
        Host.Press(Key.Left);
        Assert.Equal(first - 1, wheel.SelectedAge);
        Tap("Card/ButtonChildren");
        Host.Run(0.5f);
        Host.Press(Key.Left);
        // The children's text now lies over the wheel, so the same key must leave the age as it
        // was.
        Assert.Equal(first - 1, wheel.SelectedAge);
        Host.Press(Key.Escape);
        Host.Run(0.5f);
        Assert.False(App.WantsToQuit || Find("Question/Children").IsActive);
        Host.Press(Key.Escape);
        Assert.True(App.WantsToQuit);
    }

    [WorldFact]
    public void A_long_pause_is_no_way_past_the_question()
    {
        Start();
        StayAway(TimeSpan.FromHours(2));
        Host.Run(3);
        Assert.True(Asks);

        Pick("age 18");
        Tap(Continue);
        PressPlay();
        Assert.False(SaveUtils.IsConflict);
    }

    [WorldFact]
    public void A_known_player_who_is_asked_anew_stays_unannounced_until_the_answer()
    {
        SampleSaves.New().Store();
        Server.BePlayer();
        // One version behind, so the known player is asked again. Until the answer there must not
        // even be a socket.
        Preferences.SetInt("Agreement_Signed", RodoUI.AgreementVersion - 1);
        Start();
        Assert.False(HerokuSocketClient.IsCreated);

        Pick("age 18");
        Tap(Continue);
        PressPlay();
        UntilHeard(() => HerokuFriends.IsOnline);
    }

    void Start()
    {
        Opening.Game();
        Host.Run(2);
    }

    /// <summary>Looks at every step from the question to the park.</summary>
    void EnterPark(Action look)
    {
        Start();
        Pick("age 19");
        Tap(Continue);
        UntilIn(() => IsPlayUp);
        Tap(PlayButton);
        UntilIn(() => IsInPark);

        // Looks before it tests for the arrival, so the last state of each stretch is checked as
        // well.
        void UntilIn(Func<bool> arrived) => Until(() =>
        {
            look();
            return arrived();
        });
    }

    /// <summary>
    /// The second gives the wheel time to turn to the tapped age.
    /// </summary>
    void Pick(string item)
    {
        Tap($"Strip/{item}");
        Host.Run(1);
    }
}
