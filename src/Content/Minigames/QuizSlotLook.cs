/*
 * Builds the slots of a quiz stage. AddSlots works out a centred grid and calls Build for every
 * place in it; Build adds the shared parts from back to front, wires them into the slot, and last
 * of all hands the slot and its "Inside" object to the furnish action. ForLevel and ForShadow are
 * such actions for two kinds of slot: they rely on the button, the feet and the drapes being
 * there, and may override what Build has set. The curtain, marks and name plates are transitions
 * that the slot plays later.
 */
namespace Kroxy.Content;

/// <summary>The little theatres in which the dinosaurs of a quiz stand.</summary>
static class QuizSlotLook
{
    /// <summary>
    /// The pitches exceed the size of a slot, which leaves 10 between columns and 8 between rows at
    /// a scale of 1.
    /// </summary>
    const float Width = 230, Height = 272, ColumnPitch = 240, RowPitch = 280, VeilAlpha = 0.13f;

    static readonly Template<DinoSticker> Guest = new("QuizDino", root =>
        root.Add(new DinoSticker { _Gameplay = Shared.Gameplay, _Collider = root.Add(new BoxCollider { Enabled = false }) }));

    /// <summary>Balloons that are tied to a judged dinosaur, and lift it out of the picture.</summary>
    static readonly Template<DinoSellSequence> Balloons = new("Balloons", root =>
    {
        root.Sorting = MinigameLook.InFront;
        var flight = root.Add("Flight");
        var bunch = flight.Add("Bunch");
        bunch.AddPicture("Picture", "quiz;balloons").Pin(Anchor.Bottom);
        var sequence = root.Add(new DinoSellSequence { _DinoGrabber = flight.Add("Grabber").Transform });
        sequence._OnRun.Add(height => bunch.At(0, height * 0.4f));
        // The bunch swells past its final size, to 0.8, and settles at 0.7 by 0.6 s, when the
        // flight begins. GrabDino comes at 0.25 s, while the bunch still has no size, and Finish
        // at 2 s, together with the last key of the climb.
        root.Plays(new Clip("Flight")
            .Scale(bunch, (0, 0), (0.25f, 0), (0.5f, 0.8f), (0.6f, 0.7f))
            .Move(flight, (0.6f, 0, 0), (2, 40, 1250)).Eased(Curve.EaseIn)
            .Turn(flight, (0.6f, 0), (1.1f, -7), (1.7f, 6))
            .At(0.25f, sequence.GrabDino)
            .At(2, sequence.Finish));
    });

    /// <summary>Three in a row unless told otherwise, the last row centred.</summary>
    public static T[] AddSlots<T>(this SceneObject stage, int count, Action<T, SceneObject>? furnish = null, int across = 3,
        float scale = 1) where T : QuizStageSlot, new() =>
    [
        .. Enumerable.Range(0, count).Select(index =>
        {
            // With 5 slots and 3 across, index 3 gives row 1, column 0. A count of zero yields an
            // empty array, but across must not be zero, as it divides.
            var (row, column) = Math.DivRem(index, across);
            // Subtracts half the span of this row, which may be shorter than the others. Of 5
            // slots, the last row holds 2, so they stand at -0.5 and 0.5 under -1, 0 and 1.
            float x = column - (Math.Min(across, count - across * row) - 1) / 2f;
            // The inner division is a whole one and gives the index of the last row: 1 for 5 slots
            // as well as for 6. The rows then lie at 0.5 and -0.5, evenly about the middle.
            float y = ((count - 1) / across) / 2f - row;
            // The slot's own scale does not touch its place on the stage, so the pitches are
            // multiplied by it too.
            return Build(stage.Add($"Place{index + 1}").Sized(Width, Height).Scaled(scale)
                .At(x * ColumnPitch * scale, y * RowPitch * scale), furnish);
        }),
    ];

    public static void ForLevel(CorrectLevelStageSlot slot, SceneObject inside)
    {
        slot._Icon = slot.Object.AddPicture("Halo", "quiz;halo");
        // Added last, the halo would cover the slot, so it moves behind all its siblings.
        slot._Icon.Object.SiblingIndex = 0;
        (slot._ColorOffered, slot._ColorCorrect, slot._ColorFailed) = (Color.Rgb(0xf04fd8), Color.Rgb(0x4fd03a), Palette.Bad);
        slot._Empty = inside.AddIcon("Empty", "icons;question", 84).At(0, 4).Object;
        slot._Empty.Add(new Sway { Degrees = 7 });
        // The label is found by the name that AddPlate gives it; both must change together.
        slot._Level = AddPlate(slot.Object, height: 96, size: 46, margin: 7).Find("Name")!.Get<Text>()!;
        (slot._Youngest, slot._ReleaseDinoTemplate, slot._SfxDinoSelected) = (0.6f, Balloons, "sfx/games/sticker_place");
        // Build has already made this button, and a level slot does without it.
        slot._Button.Object.Hidden();
    }

    public static void ForShadow(CorrectDinoShadowStageSlot slot, SceneObject inside)
    {
        var screen = inside.AddPicture("Screen", "quiz;screen").Object;
        screen.SiblingIndex = 0;
        slot._Screen = screen.AddInOut().Fades(Curve.Linear).StartsOut();

        // The same paper once more, nearly clear, between the shadow and the curtain.
        var veil = slot.Object.AddPicture("Veil", "quiz;screen");
        (veil.Alpha, veil.Object.SiblingIndex) = (VeilAlpha, slot._DinoRoot.Object.SiblingIndex + 1);
        // The veil follows the screen's fade through a canvas group of its own, so the fade and
        // the faint VeilAlpha of the picture multiply instead of overwriting each other.
        slot._Screen.Drives(veil.Object.Add(new ObjectInOutCanvasGroup { _Renderers = [veil.Object.Add<Group>()] }));

        var plate = AddPlate(slot.Object);
        (slot._DinoName, slot._DinoNameInOut) = (plate.Find("Name")!.Get<Text>()!, plate.AddInOut().Grows(plate).StartsOut());
    }

    static T Build<T>(SceneObject root, Action<T, SceneObject>? furnish) where T : QuizStageSlot, new()
    {
        var slot = root.Add(new T
        {
            _DinoItemTemplate = Guest, _Youngest = 0.85f,
            _SfxCorrectSlot = "sfx/games/quiz_right", _SfxNotCorrectSlot = "sfx/games/quiz_wrong",
        });
        // From here on the order of adding is the order of drawing: what is inside and the
        // dinosaur's feet lie under the drapes, and the frame hides the drapes' outer edges.
        root.AddPicture("Back", "quiz;slot");
        var inside = root.Add("Inside");
        slot._DinoRoot = root.Add("Feet").At(0, -82).Sized(176, 158).Transform;

        var curtain = root.Add("Drapes").Sized(Width, Height);
        slot._FrontInOut = curtain.AddInOut().Drives(AddDrape(curtain, side: 1)).Drives(AddDrape(curtain, side: -1));
        root.AddPicture("Frame", "quiz;frame");
        (slot._StateCorrect, slot._StateFailed) = (AddMark(root, "right"), AddMark(root, "wrong"));

        slot._Cheer = Effects.Burst(root.Add("Cheer").Scaled(110), Particles.Stars, 14, ParticleShape.Disc(0.4f)).OnCall();
        slot._Cheer.Object.Sorting = MinigameLook.InFront;
        slot._Button = root.AddTapArea("Answer", slot.OnPressed).Disabled();
        // Comes last, so that the action finds every shared part and its own values win, as
        // _Youngest does in ForLevel.
        furnish?.Invoke(slot, inside);
        return slot;
    }

    static Drape AddDrape(SceneObject curtain, int side)
    {
        var half = curtain.Add("Half");
        // A side of -1 mirrors the half, so one picture and one set of offsets serve both.
        half.Transform.Scale = new(side, 1);
        // The cloth's origin is the point at which it gathers: 20 - 115 = -95. The picture is
        // moved back by 95 and so stays centred, while scaling the cloth draws it towards that
        // point.
        var cloth = half.Add("Cloth").At(20 - Width / 2, 0);
        cloth.AddPicture("Picture", "quiz;drape").At(Width / 2 - 20, 0);
        return cloth.Add<Drape>();
    }

    static ObjectInOutGroup AddMark(SceneObject slot, string answer)
    {
        var mark = slot.AddIcon($"Mark_{answer}", $"quiz;{answer}", 104).At(Anchor.TopRight, -44, -44).Object;
        return mark.AddInOut().Grows(mark).StartsOut();
    }

    static SceneObject AddPlate(SceneObject slot, float height = 62, float size = 26, float margin = 16)
    {
        // Half the height less 9 keeps the plate's lower edge 9 below the slot at any height: the
        // centre is at 22 for 62, and at 39 for 96.
        var plate = slot.AddPicture("Plate", "ui;plate").Sized(Width + 10, height).At(Anchor.Bottom, 0, height / 2 - 9);
        plate.SliceScale = 0.88f;
        plate.Object.AddLabel("Name", Words.None, Styles.Outlined with { Size = size }).Fill(margin, 10, margin, 12);
        return plate.Object;
    }

    /// <summary>Half a curtain, which is gathered towards its point.</summary>
    sealed class Drape : ObjectInOut
    {
        /// <summary>
        /// A progress of 1 spreads the cloth to its full width, and 0 folds it to nothing; the
        /// height stays.
        /// </summary>
        public override void SetTransition(float progress) => Transform.Scale = new(Maths.SmoothStep(progress), 1);
    }
}
