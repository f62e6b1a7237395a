/*
 * Gives scene objects the parts that the minigames share. AddStart writes its button, confetti and
 * prizes straight into the game's fields, while AddClock returns the clock and leaves it to the
 * caller to store. The start button and the clock both begin in their "out" state and appear only
 * when their transition is run.
 */
namespace Kroxy.Content;

/// <summary>What the quizzes and the puzzle have alike: the head, the start button and the clock.</summary>
static class MinigameLook
{
    /// <summary>Sparks and confetti fly before everything else on the screen.</summary>
    public static readonly Sorting InFront = new(SortingLayers.Screen, Order: 1);

    /// <summary>
    /// Distances from the clock's left edge. They are zipped with the medals, so a fourth medal
    /// would find no place and be dropped.
    /// </summary>
    static readonly float[] MedalPlaces = [190, 280, 370];

    extension(SceneObject parent)
    {
        public void AddHead(Place place, Hue hue) =>
            parent.AddPageHead(Screens.TitleOf(place), hue, () => KroxyParkFader.GoTo(Place.Park));

        /// <summary>Gives a game its start button, and what it needs to pay.</summary>
        public SceneObject AddStart(Minigame game, float width = 396)
        {
            var place = parent.Add("Start");
            // The pulse sits on the button and the transition on its parent, so the two animations
            // work on different objects.
            place.AddBigButton("ButtonStart", Hue.Orange, "ID_QUIZ_START", game.OnButtonStartPressed, width).OnEnter()
                .Object.Add(new Pulse { Amount = 0.025f, Period = 1.4f });
            game._ButtonStart = place.AddInOut().Grows(place).StartsOut();

            // Hangs on the game's own object, so the game must have been added to the scene before
            // AddStart is called.
            var cannon = game.Object.Add("Confetti").At(0, -60).Scaled(130);
            game._Confetti = Effects.Burst(cannon, Particles.Confetti, 55, ParticleShape.Box(3, 0.4f), times: [0, 0.2f]).OnCall();
            cannon.Sorting = InFront;
            (game._Prizes, game._SfxSuccess) = (PrizesContent.Rewards, "sfx/games/puzzle_done");
            return place;
        }

        /// <summary>A stopwatch that is hidden until it is set, with a medal for each tier: 1 is bronze, 3 is gold.</summary>
        public QuizClock AddClock(params int[] medals)
        {
            // With medals the clock is 440 wide and the watch keeps to the left, at 66. Without
            // them it is 152 wide and the watch, at 76, is exactly in the middle.
            var root = parent.Add("Clock").Sized(medals.Length > 0 ? 440 : 152, 160);
            if (medals.Length > 0) root.AddPicture("Board", "quiz;timer");
            var watch = root.Add("Chain").At(Anchor.Left, medals.Length > 0 ? 66 : 76, 0).Scaled(0.92f)
                .AddPicture("Watch", "quiz;watch").Object;
            var seconds = watch.AddLabel("Seconds", Words.None, Styles.Heading).Sized(0).At(0, 3).Sized(82, 50);
            var beat = new Clip("Beat").Scale(watch, (0, 1), (0.08f, 1.18f), (0.4f, 1))
                .Tint(seconds, (0, Palette.Bad), (0.6f, Palette.Bad), (0.9f, Palette.Ink));
            return root.Add(new QuizClock
            {
                Enabled = false,
                _Timer = seconds,
                _Rewards = [.. medals.Zip(MedalPlaces, (medal, x) => AddMedal(root, medal, x))],
                _InOut = root.AddInOut().Grows(root).StartsOut(),
                _Alarm = root.Add(new ClipPlayer().Add(beat)),
                _TickAudioSource = Sounds.Source(root, "Tick", "sfx/games/quiz_tick"),
                _SfxTimeOut = "sfx/games/quiz_timeout",
            });
        }
    }

    /// <summary>
    /// The number picks the picture and the object names, so medal 2 shows "quiz;tier2". The shine
    /// is added before the picture and so lies behind it. Glow, "Won" and "Lost" are all out of
    /// sight at first, which leaves the plain medal until the clock decides.
    /// </summary>
    static QuizClock.Reward AddMedal(SceneObject clock, int medal, float x)
    {
        var shine = clock.Add($"Shine{medal}").At(Anchor.TopLeft, x, -62);
        shine.AddIcon("Glow", "effects;glow", 150).Color = Palette.Ready;
        shine.AddIcon("Rays", "effects;rays", 150).Object.Add(new Spin { Period = -7 });
        var picture = clock.AddPicture($"Medal{medal}", $"quiz;tier{medal}").At(Anchor.TopLeft, x, -64).Object;
        return new(picture.AddLabel("Limit", Words.None, Styles.Caption with { Size = 24 }).At(0, -50).Sized(70, 32),
            _Shine: shine.AddInOut(0.35f).Grows(shine).StartsOut(),
            _StateCollected: picture.AddPicture("Won", "quiz;tier_won").Hidden().Object,
            _StateFailed: picture.AddPicture("Lost", "quiz;tier_lost").Hidden().Object);
    }
}
