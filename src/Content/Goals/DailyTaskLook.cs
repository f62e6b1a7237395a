/*
 * Sets up the look of the daily task's dialog and a sample of it. Build makes the frame, the
 * professor, the words and the buttons, and Card the row with progress and reward; both store the
 * parts in the dialog's fields, where its own code can reach them.
 */
namespace Kroxy.Content;

/// <summary>The professor peeps over the ribbon; below his words lies the card of the task.</summary>
static class DailyTaskLook
{
    static MiniAchievementsSO Tasks => Economy.One<MiniAchievementsSO>();

    public static void Register()
    {
        Dialogs.Register<DialogMiniAchievements>(Build);
        Dialogs.Sample<DialogMiniAchievements>(dialog =>
        {
            // Makes sure that there is a task before Init runs; one that is already active is left
            // as it is.
            if (Tasks.ActiveMiniAchievement is null) Tasks.SelectActiveMiniAchievement(Tasks.GetTask("stones"), 5);
            dialog.Init();
        });
    }

    static void Build(DialogMiniAchievements dialog)
    {
        (dialog._GemsNo, dialog._MiniAchievementsDatabase) = (Shared.Gems, Tasks);
        dialog._SfxTyping = ["sfx/ui/typewriter_1", "sfx/ui/typewriter_2", "sfx/ui/typewriter_3"];
        var body = dialog.AddFrame("ID_TASK_TITLE", height: 730, close: null, Hue.Green);
        // Lowers the window by 170, as much as the professor is raised at its top edge, to make
        // room for him.
        var window = body.Parent!.At(0, -170);
        var professor = window.AddPicture("Professor", "portraits;professor_happy").At(Anchor.Top, 0, 170).Object;
        professor.Add(new Bob { Reach = new(0, 4), Period = 2.6f, UnscaledTime = true });
        // First among its siblings, so that he is drawn behind the frame and its ribbon.
        professor.SiblingIndex = 0;

        // Added before the words, the card and the buttons, so it lies under them and the buttons
        // keep their clicks.
        body.AddTapArea("Anywhere", dialog.OnSpeedUpText);
        dialog._Description = body.AddParagraph("Words", Words.None, Styles.Prose with { Size = 30 }).Across(8, 210, margin: 12);
        Card(dialog, body.AddListRow("Task", width: 606, height: 190).Pin(Anchor.Top, 0, -222));

        var buttons = body.AddButtonRow();
        dialog._ExitButton = buttons.AddButton("ButtonOK", Hue.Blue, "ID_TASK_ON_IT", dialog.onBackButton, width: 340).OnEnter();
        dialog._CollectButton = buttons.AddBigButton("ButtonCollect", Hue.Green, "ID_GOALS_CLAIM", dialog.onCollectButton)
            .OnEnter();
    }

    static void Card(DialogMiniAchievements dialog, SceneObject card)
    {
        // AddSlot must make a child named Icon that holds an Image, or this line fails.
        dialog._IconImage = card.AddSlot("Slot", null, size: 144).At(Anchor.Left, 100, 0).Find("Icon")!.Get<Image>()!;
        var bar = card.AddBar("Progress", Hue.Green, out dialog._ProgressBar, width: 280).At(Anchor.Left, 314, 0);
        dialog._Progress = bar.AddLabel("Value", Words.None, Styles.Outlined).Fill(22, 14, 22, 18);
        card.AddIcon("Gem", "icons;gem", 64).At(Anchor.Right, -112, 0);
        dialog._Reward = card.AddLabel("Reward", Words.None, Styles.Heading).At(Anchor.Right, -56, 2).Sized(56, 50);
    }
}
