/*
 * Builds the sign-in dialog and hands its parts to the dialog's fields. Register gives Build to
 * Dialogs; Build lays out the frame and banner, then two layers that fill the same space below it,
 * the offer and the question, and last the notices. The layers' roots go into the dialog's fields,
 * and the buttons call the dialog's own methods.
 */
namespace Kroxy.Content;

/// <summary>The new challenge on its banner, what it offers, and below it the name of the team.</summary>
static class ChallengeSignInLook
{
    /// <summary>
    /// These bands stack from the top, and Build adds them up for the frame's height: 596 together,
    /// before the room for the foot.
    /// </summary>
    const float BannerHeight = 244, WordsHeight = 132, FactsHeight = 92, NameHeight = 128;

    public static void Register()
    {
        Dialogs.Register<DialogChallengeSignIn>(Build);
        // A challenge that is already set is kept; otherwise the second in the list is taken, so
        // the list then needs at least two.
        Dialogs.Sample<DialogChallengeSignIn>(_ => Shared.CurrentChallenge.Value ??= Shared.Gameplay._Challenge[1]);
    }

    static void Build(DialogChallengeSignIn dialog)
    {
        (dialog._StonesNo, dialog._CurrentChallenge) = (Shared.StonesNo, Shared.CurrentChallenge);
        dialog._Names = Economy.One<RaceNames>();
        float height = BannerHeight + WordsHeight + FactsHeight + NameHeight + Dialogs.FootRoom;
        // The frame gets no words of its own, because its title label becomes the contract name on
        // the next line.
        var body = dialog.AddFrame(Words.None, height + 174, dialog.Close);
        dialog._ContractNameText = dialog.Title;

        body.AddCard("Banner", Cards.Width(), BannerHeight + 12).At(Anchor.Top, 0, -BannerHeight / 2)
            .AddScenery("View", "events;banner_coop_stones");
        // The assignment runs before the call, so the dialog already holds the root while Offer
        // fills it.
        Offer(dialog, dialog._OfferRoot = body.Add("Offer").Fill(0, BannerHeight, 0, 0));
        Question(dialog, dialog._JCRoomRoot = body.Add("Question").Fill(0, BannerHeight, 0, 0));
        Notices(dialog, body);
    }

    static void Offer(DialogChallengeSignIn dialog, SceneObject offer)
    {
        offer.AddParagraph("Message", "ID_COOP_INTRO", Styles.Prose).Across(0, WordsHeight, margin: 12);
        // The row is placed by its middle: 132 + 92 / 2 puts it 178 below the top of the offer.
        Facts(dialog, offer.AddRow("Facts", Cards.Spacing).At(Anchor.Top, 0, -WordsHeight - FactsHeight / 2));
        dialog._InputField = offer.AddInput("TeamName", "ID_COOP_TEAM_HINT", limit: 16, width: 560)
            .At(Anchor.Bottom, 0, Dialogs.FootRoom + NameHeight / 2 - 8);
        // Submitting the name takes the same path as the button below; the submitted value itself
        // is dropped.
        dialog._InputField._Submitted.Add(_ => dialog.OnTestRoomButton());
        offer.AddFootButton("ButtonTeam", Hue.Orange, "ID_COOP_NEXT", dialog.OnTestRoomButton).OnEnter();
    }

    static void Facts(DialogChallengeSignIn dialog, SceneObject row)
    {
        Fact("Time", "icons;clock", out dialog._TimeToCompleteText);
        Fact("Members", "icons;friends", out dialog._MaxCoopText);
        Fact("Prize", "icons;gems", out dialog._ChallengeFullPrize);

        // Each call writes the new text straight into the dialog's field through the out
        // parameter.
        void Fact(string name, Sprite icon, out Text value) =>
            row.AddCard(name, Cards.Width(3), FactsHeight).AddAmount("Amount", icon, out value, size: 36).At(0, 2);
    }

    /// <summary>Takes the offer's place.</summary>
    static void Question(DialogChallengeSignIn dialog, SceneObject question)
    {
        dialog._JoinRoot = Answer("Join", "ID_COOP_JOIN");
        dialog._CreateRoot = Answer("Create", "ID_COOP_CREATE");
        // In both arrays join is at 0 and create at 1, so one index picks a label and its words;
        // keep the orders alike.
        dialog._TeamName = [Label(dialog._JoinRoot), Label(dialog._CreateRoot)];
        dialog._LIDTeamName = ["ID_COOP_JOIN_TEXT", "ID_COOP_CREATE_TEXT"];

        SceneObject Answer(string name, string word)
        {
            var answer = question.Add(name).Fill();
            answer.AddParagraph("Text", Words.None, Styles.Body with { Size = 34 }).Fill(24, 10, 24, 150).Verbatim();
            var buttons = answer.AddButtonRow();
            buttons.AddButton("ButtonBack", Hue.Blue, "ID_COOP_BACK", dialog.OnJCBack, width: 240);
            buttons.AddButton($"Button{name}", Hue.Green, word, dialog.OnTakeChallengeButton, width: 300).OnEnter();
            return answer;
        }

        // Finds the paragraph by the name that Answer gives it; a rename there would leave null
        // here and throw.
        static Text Label(SceneObject answer) => answer.Find("Text")!.Get<Text>()!;
    }

    static void Notices(DialogChallengeSignIn dialog, SceneObject body)
    {
        // Added after the offer and the question; with alpha 0 the sheet itself shows nothing,
        // only the spinner and notices in it.
        var block = dialog._Block2 = body.AddSheet("Block", Palette.Night.WithAlpha(0)).Solid().Object;
        dialog._Spinner = block.AddSpinner().At(Anchor.Bottom, 0, 260);
        dialog._RoomFull = Notice("Full", "ID_COOP_FULL");
        dialog._TimeOut = Notice("TimeOut", "ID_COOP_TIME_OUT");

        SceneObject Notice(string name, Words words)
        {
            var notice = block.AddPanel(name, "ui;tooltip").Sized(570, 210).At(Anchor.Bottom, 0, 322);   // over the question
            notice.AddParagraph("Text", words, Styles.Light with { Size = 30 }).Fill(36);
            return notice;
        }
    }
}
