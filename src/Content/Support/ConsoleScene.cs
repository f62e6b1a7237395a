/*
 * Builds the console's menu and, behind it, one page for each task of support. Open makes a page,
 * has its builder fill it and adds a button for it to the menu; from then on the page is only
 * shown or hidden. Each builder adds the page's component, stores the form's controls in its
 * fields and ties the buttons to its methods. It returns an action that runs when the page is
 * left, or Nothing if there is nothing to do.
 */
using Kroxy.Support;
using Console = Kroxy.Support.Console;

namespace Kroxy.Content;

/// <summary>The support console (<c>--scene Console</c>): a menu, and a form for each way to help a player.</summary>
static class ConsoleScene
{
    const string Hint = "such as 15-3fa2-09bc";

    public static void Register() => Scenes.Register(Console.SceneName, Build);

    static void Build(Scene scene)
    {
        scene.Add("Console").Add<Console>();
        var menu = scene.AddFormPage("Menu", "Support console", App.Quit);
        var list = menu.AddForm();
        Open("Find a player", Search);
        Open("Give back a lost park", Rescue);
        Open("Send gifts", Parcel);
        Open("Name and Dino ID", PlayerInfo);
        Open("Trophies and crowns", Trophies);
        Open("Friends' gifts", FriendGifts);
        Open("Make up a park", TemplateLook.Build);
        // These come after the pages' buttons because the list keeps the order in which rows are
        // added. AfterAsking only opens the question here, and Console.Clear waits for a Yes.
        list.AddFormButtons(
            ("Start the game", Hue.Green, Console.NormalStart),
            ("Start over", Hue.Blue, Console.OnRestart),
            ("Clear", Hue.Red, menu.AfterAsking(
                "This forgets everything that this profile has stored, its own park too. Go on?", Console.Clear)));

        void Open(string title, Func<SceneObject, Action> build)
        {
            // Both variables need a value before the lambda for the back button can capture them.
            // That lambda runs on a press, when the real page and its leave action have long been
            // set.
            SceneObject page = null!;
            Action leave = () => { };
            // The title also gives the object its name, without spaces and apostrophes: "Friends'
            // gifts" becomes "Friendsgifts".
            page = scene.AddFormPage(title.Replace(" ", "").Replace("'", ""), title, () => Show(false));
            leave = build(page);
            // AddFormPage returns the inner part of a page, and its parent is the whole canvas.
            // Hiding only the inner part would leave the background over the menu.
            page.Parent!.SetActive(false);
            list.AddFormButtons((title, Hue.White, () => Show(true)));

            // Page and menu always get opposite states, so one of them is visible. The leave
            // action runs while the page is still active.
            void Show(bool shown)
            {
                if (!shown) leave();
                page.Parent!.SetActive(shown);
                menu.Parent!.SetActive(!shown);
            }
        }
    }

    /// <summary>
    /// The leave action for pages that have nothing to tidy up. Show calls the action without a
    /// check for null, so a builder must return something.
    /// </summary>
    static void Nothing() { }

    static Action Search(SceneObject page)
    {
        var it = page.Add<SearchPage>();
        var form = page.AddForm();
        it._Alias = form.AddField("Alias", "Name or #Dino ID", "Robin");
        it._Part = form.AddFormSwitch("Part", "Part of the name");
        it._Region = form.AddField("Region", "Region", "such as DE");
        it._XP = form.AddField("XP", "XP at least");
        it._Likes = form.AddField("Likes", "Likes at least");
        // An untouched form thus asks for at least 0 of each, rather than handing over empty
        // fields.
        it._XP.Value = it._Likes.Value = "0";
        form.AddFormButtons(("Find", Hue.Orange, it.FindPlayersInBackup));
        it._Info = form.AddFormNote(height: 96);
        it._DinoId = form.AddField("DinoId", "Dino ID (copy it)");
        it._PlayerNo = Pager(form, "Player", it.ShowPrevPlayer, it.ShowNextPlayer);
        it._BackupNo = Pager(form, "Backup", it.PrevBackup, it.NextBackup);
        var known = form.AddPicture("Known", "ui;inset").Sized(690, 340).Object;
        // The two halves overlap by 20, from 330 to 350, but the margin of 28 in AddFormText keeps
        // the words apart: the left text ends at 322 and the right one starts at 358.
        it._Park = known.Add("Left").Fill(0, 0, 340, 0).AddFormText("Park");
        it._Computer = known.Add("Right").Fill(330, 0, 0, 0).AddFormText("Computer");
        return Nothing;
    }

    /// <summary>
    /// The name serves as object name and as caption. The number's box runs from 300 to 380, so its
    /// middle, 340, lies halfway between the arrows at 260 and 420. The page writes the number into
    /// the returned text.
    /// </summary>
    static Text Pager(SceneObject form, string name, Action back, Action on)
    {
        var row = form.AddFormRow(name, name);
        row.AddPictureButton("ButtonBack", "ui;arrow_left", back).Scaled(0.8f).At(Anchor.Left, 260, 0);
        row.AddPictureButton("ButtonOn", "ui;arrow_right", on).Scaled(0.8f).At(Anchor.Left, 420, 0);
        return row.AddLabel("Number", Words.None).Box(300, 0, 80, 78);
    }

    static Action Rescue(SceneObject page)
    {
        var it = page.Add<RescuePage>();
        var form = page.AddForm();
        // From and To are keys as well as row names: AddTextFor puts an input with that key on the
        // field, and the page holds on to it.
        it._From = form.AddTextFor(RescuePage.From, "Park of Dino ID", Hint);
        form.AddFormButtons(("Look for backups", Hue.Blue, it.DownloadSave));
        it._BackupNo = Pager(form, "Backup", it.PrevRestoreItem, it.NextRestoreItem);
        it._Park = form.AddPicture("Known", "ui;inset").Sized(690, 300).Object.AddFormText("Park");
        it._To = form.AddTextFor(RescuePage.To, "Send it to Dino ID", Hint);
        it._RescueButton = form.AddFormButtons(("Send this park", Hue.Orange, it.RescueSave))[0];
        it._Info = form.AddFormNote(height: 120);
        return Nothing;
    }

    static Action Parcel(SceneObject page)
    {
        var it = page.Add(new ParcelPage { _Wardrobe = Shared.Gameplay._DinosaursDecorations });
        var form = page.AddForm();
        it._Receiver = form.AddTextFor(ParcelPage.Receiver, "To Dino ID", Hint);
        // The results of these calls are dropped, since each input carries its key. Only the
        // receiver is also held by the page.
        form.AddNumberFor(ParcelPage.Coins, "Coins, + or -");
        form.AddNumberFor(ParcelPage.Gems, "Gems, + or -");
        form.AddTextFor(ParcelPage.HomeItems, "A piece to wear", "such as hat_top_hat");
        form.AddTextFor(ParcelPage.Alias, "A new name");
        form.AddNumberFor(ParcelPage.RecoverId, "Turn into player no.");
        form.AddSwitchFor(ParcelPage.OverrideArenaRank, "Set the arena rank");
        form.AddNumberFor(ParcelPage.ArenaRank, "Arena rank");
        var buttons = form.AddFormButtons(("Prepare", Hue.Blue, it.PrepareSave), ("Send", Hue.Orange, it.SendSave));
        // The buttons come back in the order in which they were passed, so 1 is Send. A button put
        // in before it would shift the index.
        it._SendButton = buttons[1];
        it._Info = form.AddFormNote(height: 230);
        return Nothing;
    }

    static Action PlayerInfo(SceneObject page)
    {
        var it = page.Add<PlayerInfoPage>();
        var form = page.AddForm();
        it._Find = form.AddField("Find", "Dino ID", Hint);
        form.AddFormButtons(("Find", Hue.Blue, it.EvPlayerInfoFindButtonPressed));
        it._Alias = form.AddField("Alias", "Name");
        it._DinoId = form.AddField("DinoId", "Dino ID");
        it._SetButton = form.AddFormButtons(("Send the change", Hue.Orange, it.EvPlayerInfoSetButtonPressed))[0];
        it._Info = form.AddFormNote();
        // Leaving the page runs this handler, through the action that Open keeps. The trophies and
        // gifts pages do the same with theirs.
        return it.EvPlayerInfoBackButtonPressed;
    }

    static Action Trophies(SceneObject page)
    {
        var it = page.Add<TrophiesPage>();
        var form = page.AddForm();
        it._DinoId = form.AddField("DinoId", "Dino ID", Hint);
        form.AddFormButtons(("Find", Hue.Blue, it.EvTrophiesFindButtonPressed));
        it._Score = form.AddField("Score", "Trophies");
        it._Crowns = form.AddField("Crowns", "Crowns");
        var buttons = form.AddFormButtons(
            ("Set trophies", Hue.Orange, it.EvTrophiesSetButtonPressed),
            ("Set crowns", Hue.Orange, it.EvCrownsSetButtonPressed));
        (it._SetScoreButton, it._SetCrownsButton) = (buttons[0], buttons[1]);
        it._Info = form.AddFormNote();
        return it.EvTrophiesBackButtonPressed;
    }

    static Action FriendGifts(SceneObject page)
    {
        var it = page.Add<GiftsPage>();
        var form = page.AddForm();
        it._DinoId = form.AddField("DinoId", "Dino ID", Hint);
        form.AddFormButtons(("Look", Hue.Blue, it.EvGiftsGetButtonPressed));
        // The brackets run the query at once, which is what adds the fields to the form. Each slot
        // makes its three rows in the order of the arguments: Friend1, Name1, Place1, then
        // Friend2.
        it._GiftSlots = [.. Enumerable.Range(1, 3).Select(number => new GiftsPage.GiftSlot(
            form.AddField($"Friend{number}", $"Gift {number} from"), form.AddField($"Name{number}", "called"),
            form.AddField($"Place{number}", "on the place")))];
        it._Info = form.AddFormNote(height: 120);
        return it.EvPlayerGiftBackButtonPressed;
    }
}
