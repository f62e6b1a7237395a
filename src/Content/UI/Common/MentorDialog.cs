/*
 * Builds the mentor's dialog: a tap area over everything, her portrait in a window at the lower
 * right, and a speech bubble at the lower left. Taps, the OK button and the device's back button
 * all lead to OnButtonNextTextPressed. Once both pieces exist, a Stance component is added to the
 * scene that holds them. After each frame's updates it fits the bubble to the text and lifts the
 * whole scene if it hides the dialog's subject.
 */
namespace Kroxy.Content;

/// <summary>The park's director, who rises from the lower edge with a speech bubble beside her.</summary>
static class MentorDialog
{
    /// <summary>
    /// BubbleMargins is the page's top inset of 34 plus its bottom inset of 96 in AddBubble. Change
    /// them together, or the bubble's height no longer matches its text.
    /// </summary>
    const float Height = 470, BubbleMargins = 130;

    public static void Register()
    {
        Dialogs.Register<DialogMentor>(Build);
        Dialogs.Sample<DialogMentor>(mentor => mentor.InitDialog("ID_MENTOR_HELP"));
    }

    static void Build(DialogMentor dialog)
    {
        dialog._ActionOnHide = DialogOnDemand.EActionOnHide.NONE;
        dialog._SfxTyping = ["sfx/ui/typewriter_1", "sfx/ui/typewriter_2", "sfx/ui/typewriter_3"];
        dialog._OnDeviceButtonBack.Add(dialog.OnButtonNextTextPressed);
        // Added before the speech scene, so that the bubble and its OK button lie over the tap
        // area and still get their own taps.
        dialog.Object.AddTapArea("Anywhere", dialog.OnButtonNextTextPressed).Object.Add<WindowCover>();

        var scene = dialog.Object.Add("Speech").Sized(Screen.Width, Height).Pin(Anchor.Bottom);
        var window = AddPortrait(dialog, scene);
        var bubble = AddBubble(dialog, scene);
        dialog._OKButton = bubble.AddSmallButton("ButtonOK", Hue.Green, "ID_OK", dialog.OnButtonNextTextPressed, width: 190)
            .At(Anchor.BottomLeft, 126, 44);
        // Unscaled time keeps the button pulsing while game time stands still.
        dialog._OKButton.Object.Add(new Pulse { Amount = 0.03f, Period = 1.2f, UnscaledTime = true });
        dialog._ObjectsToShow = [dialog._OKButton.Object];
        scene.Add(new Stance { _Dialog = dialog, _Bubble = bubble.Transform, _Window = window });
    }

    /// <summary>Gives out the window from which she leans when she cannot stand on the lower edge.</summary>
    static SceneObject AddPortrait(DialogMentor dialog, SceneObject scene)
    {
        (dialog._FaceTalking, dialog._FacePleased) = ("portraits;mentor_explaining", "portraits;mentor_happy");
        (dialog._FacePuzzled, dialog._FaceProud) = ("portraits;mentor_surprised", "portraits;mentor_proud");
        var window = scene.AddPicture("Window", "ui;card_wood").Sized(360, 330).Pin(Anchor.BottomRight, 30, -36).Object;
        window.AddSheet("Sky", Palette.Sky).Fill(30);
        // The view masks her, so she is cut off at its edges while she slides up from 340 below.
        // Only the stand moves; the window around her stays put.
        var stand = scene.Add("View").Fill().Add<Mask>().Object.Add("Mentor").Sized(336, 392).Pin(Anchor.BottomRight, 14, -10);
        dialog._DialogInOut!.Slides(stand, 0, -340);
        dialog._Portrait = stand.AddPicture("Portrait", dialog._FaceTalking).Fill();
        dialog._Portrait.Spares.AddRange(dialog._FacePleased, dialog._FacePuzzled, dialog._FaceProud);
        dialog._Portrait.Object.Add(new Bob { Reach = new(0, 4), Period = 2.6f, UnscaledTime = true });
        return window;
    }

    static SceneObject AddBubble(DialogMentor dialog, SceneObject scene)
    {
        var bubble = scene.Add("Bubble").Sized(480, Height - 20).Pin(Anchor.BottomLeft, 4, 20);
        dialog._DialogInOut!.Pops(bubble);
        // The negative width mirrors the paper alone. Mirroring the bubble instead would turn the
        // words around as well.
        bubble.AddPicture("Paper", "ui;bubble").Fill().Transform.Scale = new(-1, 1);

        var page = bubble.Add("Page").Fill(36, 34, 56, 96);
        dialog._TextInOut = page.AddInOut(0.15f).Fades(Curve.Linear);
        var speech = Styles.Prose with { Size = 31, LineHeight = 1.2f, Emphasis = Palette.Bad };
        // The text may grow to 470 - 20 - 130 = 320 high, which is just what fits when Stance
        // gives the bubble its greatest height of 450.
        dialog._Text = page.AddParagraph("Text", Words.None, speech)
            .Fitted(limit: Height - 20 - BubbleMargins).Wide(page.Transform.Size.X);
        return bubble;
    }

    /// <summary>Keeps the bubble as high as its words, and both it and her away from what she speaks of.</summary>
    sealed class Stance : Component
    {
        const float LowestBubble = 220, Aloft = Screen.Height - 100 - Height, Tolerated = 0.1f;

        public DialogMentor _Dialog = null!;
        public Transform _Bubble = null!;
        public SceneObject _Window = null!;

        protected override void LateTick()
        {
            // Text 200 high gives a bubble of 330. Text 60 high would give 190 and is raised to
            // 220, and the height stops at 450. This comes before the test below, because Covered
            // reads the bubble's new size.
            float height = Math.Clamp(_Dialog._Text.PreferredSize.Y + BubbleMargins, LowestBubble, Height - 20);
            _Bubble.Size = _Bubble.Size with { Y = height };

            // She goes up only if the lower place hides more than a tenth of the subject and also
            // more than the upper place would. With 0.3 below and 0.05 above she rises; with 0.3
            // below and 0.4 above she stays. Without a subject she stays down.
            bool aloft = _Dialog.Subject is { } subject
                && Covered(subject, 0) > Math.Max(Covered(subject, Aloft), Tolerated);
            Transform.AnchoredPosition = new(0, aloft ? Aloft : 0);
            _Window.SetActive(aloft);
        }

        /// <summary>The share of the subject behind her and her bubble.</summary>
        float Covered(Rect subject, float bottom) =>
            (Area(new Rect(0, bottom, 460, _Bubble.AnchoredPosition.Y + _Bubble.Size.Y).Intersection(subject))
             + Area(new Rect(460, bottom, 290, 380).Intersection(subject))) / Math.Max(1, Area(subject));

        /// <summary>
        /// Each side is cut off at zero by itself, because two negative sides of an empty
        /// intersection would otherwise multiply into a positive area.
        /// </summary>
        static float Area(Rect rect) => Math.Max(0, rect.Width) * Math.Max(0, rect.Height);
    }
}
