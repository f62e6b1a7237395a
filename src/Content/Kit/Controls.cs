namespace Kroxy.Content;

/// <summary>Builds what the player sets and types.</summary>
public static class Controls
{
    extension(SceneObject parent)
    {
        public Toggle AddSwitch(string name, Action<bool>? changed = null, bool on = false) =>
            BuildToggle(parent, name, "toggle", changed, on);

        public Toggle AddCheckBox(string name, Action<bool>? changed = null, bool on = false) =>
            BuildToggle(parent, name, "check", changed, on);

        /// <summary>Of the radio buttons and tabs with one parent, one is on.</summary>
        public Toggle AddRadio(string name, Action<bool>? changed = null, bool on = false) =>
            BuildToggle(parent, name, "radio", changed, on, radio: true);

        /// <summary>Shows its page while it is on. Add it after the card, 8 pixels over that one's upper edge.</summary>
        public Toggle AddTab(string name, Words words, SceneObject page, bool on = false, float width = 200)
        {
            page.SetActive(on);
            var tab = BuildToggle(parent, name, "tab", page.SetActive, on, radio: true).Wide(width);
            tab.Object.AddLabel("Label", words, Styles.Body with { Size = 26 }).Fill(24, 30, 24, 10);
            return tab;
        }

        /// <summary>A field for one line, with a hint while it is empty.</summary>
        public InputField AddInput(string name, Words hint, int limit = 24, bool digitsOnly = false, float width = 520)
        {
            var box = parent.AddPanel(name, "ui;input").Wide(width);
            var highlight = box.AddPicture("Highlight", "ui;input_on").Fill().Hidden();
            var line = box.Add("Line").Fill(34, 16, 34, 16).Add<Mask>().Object;
            var placeholder = line.AddLabel("Hint", hint, Styles.Note with { Size = 28 }, TextAlign.Left).Fill(4);
            var label = line.AddLabel("Value", Words.None, Styles.Body, TextAlign.Left).Fill(4).Verbatim();
            var caret = label.Object.Add("Caret").Sized(4, 40).Add(new Image { Color = Palette.Link, Enabled = false });
            (placeholder.Alpha, label.Narrows) = (0.7f, false);   // the caret counts in letters of their own width
            return box.Add(new InputField
            {
                Label = label, Placeholder = placeholder, Highlight = highlight.Object, Caret = caret,
                CharacterLimit = limit, DigitsOnly = digitsOnly,
            });
        }
    }

    static Toggle BuildToggle(SceneObject parent, string name, string family, Action<bool>? changed, bool on, bool radio = false)
    {
        Sprite onPicture = $"ui;{family}_on", offPicture = $"ui;{family}_off";
        var face = parent.AddPicture(name, offPicture).Solid();
        face.Spares.AddRange(onPicture, offPicture);

        var toggle = face.Object.Add(new Toggle { Face = face, OnSprite = onPicture, OffSprite = offPicture, IsRadio = radio });
        toggle.Show(on);
        AudioClip click = family == "tab" ? "sfx/ui/tab" : "sfx/ui/toggle";
        toggle._Clicked.Add(() => KroxySfxManager.PlayOnceSfx(click));
        if (changed is not null) toggle._Changed.Add(changed);
        return toggle;
    }
}
