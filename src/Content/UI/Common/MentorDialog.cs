namespace Kroxy.Content;

/// <summary>The park's director, who rises from the lower edge with a speech bubble over her.</summary>
static class MentorDialog
{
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
        dialog.Object.AddTapArea("Anywhere", dialog.OnButtonNextTextPressed);
        AddPortrait(dialog);
        AddBubble(dialog);

        dialog._OKButton = dialog.Object.AddButton("ButtonOK", Hue.Green, "ID_OK", dialog.OnButtonNextTextPressed, width: 240)
            .At(Anchor.Bottom, -170, 470);
        dialog._OKButton.Object.Add(new Pulse { Amount = 0.03f, Period = 1.2f, UnscaledTime = true });
        dialog._ObjectsToShow = [dialog._OKButton.Object];
    }

    static void AddPortrait(DialogMentor dialog)
    {
        (dialog._FaceTalking, dialog._FaceWaiting) = ("portraits;mentor_explaining", "portraits;mentor_happy");
        var stand = dialog.Object.Add("Mentor").Sized(432, 504).Pin(Anchor.BottomRight, 4, -12);
        dialog._DialogInOut!.Slides(stand, 0, -420);
        dialog._Portrait = stand.AddPicture("Portrait", dialog._FaceTalking).Fill();
        dialog._Portrait.Spares.Add(dialog._FaceWaiting);
        dialog._Portrait.Object.Add(new Bob { Reach = new(0, 4), Period = 2.6f, UnscaledTime = true });
    }

    static void AddBubble(DialogMentor dialog)
    {
        var bubble = dialog.Object.Add("Bubble").Sized(590, 400).At(Anchor.Bottom, -66, 660);
        dialog._DialogInOut!.Pops(bubble);
        bubble.AddPicture("Paper", "ui;bubble").Fill().Transform.Scale = new(-1, 1);

        var page = bubble.Add("Page").Fill(44, 40, 72, 84);
        dialog._TextInOut = page.AddInOut(0.15f).Fades(Curve.Linear);
        dialog._Text = page.AddParagraph("Text", Words.None, Styles.Prose with { Size = 33 });
    }
}
