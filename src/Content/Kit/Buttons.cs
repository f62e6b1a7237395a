namespace Kroxy.Content;

/// <summary>Builds buttons with their states and their click, in green, orange, blue, red, yellow, grey and white.</summary>
public static class Buttons
{
    const float LabelMargin = 32, IconRoom = 90, SmallScale = 0.8f;

    extension(SceneObject parent)
    {
        /// <summary>Green goes on, orange is the main thing, blue is neutral, red is danger, yellow buys.</summary>
        public Button AddButton(string name, Hue hue, Words words, Action? pressed = null, float width = 270)
        {
            var button = parent.AddPictureButton(name, Palette.Picture("button", hue), pressed).Wide(width);
            button.Inside.AddParagraph("Label", words, Styles.Button(hue)).Fill(LabelMargin, 16, LabelMargin, 32);
            return button;
        }

        /// <summary>The one main button of a screen, in orange or green.</summary>
        public Button AddBigButton(string name, Hue hue, Words words, Action? pressed = null, float width = 396)
        {
            var button = parent.AddPictureButton(name, Palette.Picture("button_big", hue), pressed).Wide(width);
            button.PressShift = 8;
            button.Inside.AddLabel("Label", words, Styles.Button(hue, 48)).Fill(LabelMargin + 8, 16, LabelMargin + 8, 32);
            return button;
        }

        /// <summary>The button of an entry in a list.</summary>
        public Button AddSmallButton(string name, Hue hue, Words words, Action? pressed = null, float width = 230)
        {
            var button = parent.AddButton(name, hue, words, pressed);
            button.Sized(width, button.Transform.Size.Y * SmallScale).Face!.SliceScale = SmallScale;
            button.PressShift *= SmallScale;
            button.Label.Fill(24, 13, 24, 26).Style = Styles.Button(hue, 30);
            return button;
        }

        /// <summary>A yellow button with a currency on it; code writes the price into its <c>Label</c>.</summary>
        public Button AddPriceButton(string name, Sprite currency, Action? pressed = null, float width = 220) =>
            parent.AddButton(name, Hue.Yellow, Words.None, pressed, width).WithIcon(currency);

        /// <summary>With a white sign ("ui;sign_plus") or an icon on it.</summary>
        public Button AddRoundButton(string name, Hue hue, Sprite icon, Action? pressed = null)
        {
            var button = parent.AddPictureButton(name, Palette.Picture("round", hue), pressed);
            button.Inside.AddIcon("Icon", icon, 0).Fill(20, 17, 20, 31);
            return button;
        }

        /// <summary>For events and albums: in coral, purple, teal, blue, yellow, green or grey.</summary>
        public Button AddRosette(string name, Hue hue, Sprite icon, Action? pressed = null)
        {
            var button = parent.AddPictureButton(name, Palette.Picture("rosette", hue), pressed);
            button.Inside.AddIcon("Icon", icon, 0).Fill(23, 19, 23, 29);
            return button;
        }

        public Button AddCloseButton(Action? pressed, string name = "ButtonClose") =>
            Build(parent, name, "ui;close", PlayCloseSound, pressed);

        public Button AddBackButton(Action? pressed, string name = "ButtonBack") =>
            Build(parent, name, "ui;back", PlayCloseSound, pressed).Says("ID_ARENA_TO_PARK");

        /// <summary>Any picture as a button. If the picture has "_pressed" and "_disabled" siblings, they are used too.</summary>
        public Button AddPictureButton(string name, Sprite picture, Action? pressed = null) =>
            Build(parent, name, picture, KroxySfxManager.PlayButtonActivePressed, pressed);

        /// <summary>An unseen button over the whole parent.</summary>
        public Button AddTapArea(string name, Action? pressed = null) =>
            parent.Add(name).Fill().Add<HitArea>().Object.Add<Button>().Calls(pressed);
    }

    extension(SceneObject icon)
    {
        /// <summary>What an icon that is no button means, for as long as the pointer rests on it.</summary>
        public SceneObject Says(string textId)
        {
            icon.Add<HitArea>();
            icon.Add(new IconLabel { _TextID = textId });
            return icon;
        }
    }

    extension(Button button)
    {
        /// <summary>The parent for whatever should sink with the button's face.</summary>
        public SceneObject Inside => button.Content!.Object;

        public Text Label => button.Inside.Find("Label")!.Get<Text>()!;
        public Image Icon => button.Inside.Find("Icon")!.Get<Image>()!;

        /// <summary>Puts an icon left of the label: on a white seat, or larger and bare.</summary>
        public Button WithIcon(Sprite icon, bool seated = true)
        {
            float scale = button.Face!.SliceScale;
            float size = seated ? 54 * scale : button.Transform.Size.Y * 0.66f, x = seated ? 56 * scale : size / 2 + 36 * scale;
            if (seated)
            {
                // A gold coin shows best on blue, as on all plates.
                button.Inside.AddPicture("Seat", "ui;seat").At(Anchor.Left, x, 7 * scale).Sized(76 * scale)
                    .Tinted(icon.Name == "icons;coin" ? Palette.Link : Color.White);
            }
            button.Inside.AddIcon("Icon", icon, size).At(Anchor.Left, x, 9 * scale);
            button.Label.Fill(seated ? IconRoom * scale : x + size / 2, 16 * scale, (LabelMargin - 6) * scale, 32 * scale);
            return button;
        }

        /// <summary>What an icon means, for as long as the pointer rests on it.</summary>
        public Button Says(string textId)
        {
            button.Object.Add(new IconLabel { _TextID = textId });
            return button;
        }

        /// <summary>Lets Enter press it: for the main button of a screen or dialog, unless that spends or destroys.</summary>
        public Button OnEnter()
        {
            button.Object.Add<EnterKey>();
            return button;
        }

        /// <summary>Lets Escape press it while no dialog is open: for the way out of a screen.</summary>
        public Button OnEscape()
        {
            button.Object.Add(new DeviceButtonBackHandler { _ButtonUI = button });
            return button;
        }

        public Button Calls(Action? pressed)
        {
            if (pressed is not null) button._Pressed.Add(pressed);
            return button;
        }

        public Button Disabled()
        {
            button.Interactable = false;
            return button;
        }
    }

    static Button Build(SceneObject parent, string name, Sprite picture, Action click, Action? pressed)
    {
        var looks = new ButtonLooks(picture, Pictures.Find($"{picture.Name}_pressed"), Pictures.Find($"{picture.Name}_disabled"));
        var root = parent.Add(name).Sized(picture.Size.X, picture.Size.Y);
        root.Add(new HitArea { Margin = picture.Size.Y >= 100 ? -6 : 6 });   // large pictures bring their own air

        var face = root.AddPicture("Face", picture).Fill();
        face.Spares.AddRange(new[] { looks.Pressed, looks.Disabled }.OfType<Sprite>());
        if (looks.Disabled is null) face.Object.Add<Group>();

        return root.Add(new Button { Face = face, Looks = looks, Content = face.Object.Add("Inside").Fill().Add<Group>() })
            .Calls(click).Calls(pressed);
    }

    static void PlayCloseSound() => KroxySfxManagerController.EventPlayButtonCloseDialogPressed.FastInvoke();
}
