/*
 * Builds the sign-in buttons for the cloud and friends accounts, and the dialog for picking or
 * creating a local account. Both buttons come from Build, which differs only in the social
 * component, icon, words and width it is given. Register makes the dialog known and sets it as the
 * picker of LocalAccounts, so it has to run before an account is asked for.
 */
namespace Kroxy.Content;

/// <summary>The buttons of the two accounts, and the dialog in which a player says who they are.</summary>
public static class SignIns
{
    public static void Register()
    {
        Dialogs.Register<DialogPickAccount>(BuildPicker);
        Dialogs.Sample<DialogPickAccount>(dialog => dialog.InitDialog(new(SocialType.GPGS, _ => { })));
        LocalAccounts.Picker = DialogPickAccount.Ask;
    }

    extension(SceneObject parent)
    {
        /// <summary>Signs in to the games account, which keeps the park in the cloud.</summary>
        public SceneObject AddCloudButton(string name, float width = 290) =>
            Build(parent, name, new SocialButtonGPGS(), "icons;cloud_save", "ID_SIGN_IN_CLOUD", width);

        /// <summary>Signs in to the social account, which brings friends.</summary>
        public SceneObject AddFriendsButton(string name, float width = 290) =>
            Build(parent, name, new SocialButtonFacebook(), "icons;friends", "ID_SIGN_IN_FRIENDS", width);
    }

    static SceneObject Build(SceneObject parent, string name, SocialButton social, Sprite icon, Words what, float width)
    {
        // The root must be set first, because Look adds its buttons to it. The component itself is
        // added last, once its fields are filled.
        social._BtnRoot = parent.Add(name).Sized(width, 120);
        // The three looks lie on top of each other and share one press handler; only Off is
        // visible at the start.
        social._OffBtn = Look("Off", Hue.Blue, "ID_SIGN_IN_OFF");
        social._ConnectingBtn = Look("Connecting", Hue.Grey, "ID_OPTIONS_FB_CONNECTING").Hidden();
        social._OnBtn = Look("On", Hue.Green, "ID_SIGN_IN_ON").Hidden();
        return social._BtnRoot.Add(social).Object;

        SceneObject Look(string look, Hue hue, Words state)
        {
            var button = social._BtnRoot.AddButton(look, hue, what, social.EvBtnPressed, width).WithIcon(icon);
            // Of the button's height of 120, the name takes 16 to 56 and the state 54 to 86. The
            // left margin of 96 leaves room for the icon.
            button.Label.Fill(96, 16, 24, 64).Style = Styles.On(hue, 26);
            button.Inside.AddLabel("State", state, Styles.On(hue, 22)).Fill(96, 54, 24, 34);
            return button.Object;
        }
    }

    static void BuildPicker(DialogPickAccount dialog)
    {
        var body = dialog.AddFrame("ID_ACCOUNT_TITLE", height: 960, dialog.CloseDialog, Hue.Blue);
        // Both explanations take the same place, so only one should be visible; the cloud's is the
        // one shown at first.
        dialog._AboutCloud = body.AddParagraph("AboutCloud", "ID_ACCOUNT_CLOUD", Styles.Prose).Across(4, 120, 8).Object;
        dialog._AboutFriends = body.AddParagraph("AboutFriends", "ID_ACCOUNT_FRIENDS", Styles.Prose)
            .Across(4, 120, 8).Hidden().Object;

        var well = body.AddPicture("Accounts", "ui;inset").Across(132, 400).Object;
        dialog._NoAccounts = well.Add("Nobody").Fill();
        // The picture ends 106 above the bottom of the well, at 294 of 400, just before the words
        // that start at 298.
        var park = dialog._NoAccounts.AddScenery("View").Fill(16, 14, 16, 106).AddPlace("park");
        park.AddThing("Egg", "title;egg", x: 0, size: 170).Object.Add(new Sway { Degrees = 4, Period = 2, UnscaledTime = true });
        park.AddDino(eDinoID.Dino2, level: 2, x: -175, height: 150);
        park.AddDino(eDinoID.Dino1, level: 1, x: 170, height: 105);
        dialog._NoAccounts.AddParagraph("Words", "ID_ACCOUNT_NONE", Styles.Note).Across(298, 84, margin: 30);
        var list = well.Add("Room").Fill(22).AddScrollList("List");
        // Starts hidden and without words, as the row has no account to show yet.
        dialog._Row = list.Items.AddButton("Account", Hue.White, Words.None, width: 490)
            .WithIcon("icons;professor_hat", seated: false).Hidden();
        dialog._Row.Label.Verbatim();

        dialog._Name = body.AddInput("Name", "ID_ACCOUNT_NAME", LocalAccounts.LongestName, width: Dialogs.BodyWidth)
            .At(Anchor.Top, 0, -594);
        dialog._Name._Changed.Add(dialog.OnNameChanged);
        // Submitting the field does the same as pressing the button; the submitted text is ignored
        // here.
        dialog._Name._Submitted.Add(_ => dialog.OnBtnCreatePressed());
        dialog._Create = body.AddButtonRow()
            .AddButton("ButtonCreate", Hue.Green, "ID_ACCOUNT_CREATE", dialog.OnBtnCreatePressed, 420).Disabled();
    }
}
