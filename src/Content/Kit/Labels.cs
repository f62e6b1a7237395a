namespace Kroxy.Content;

/// <summary>What a label says. A string is a text id; <see cref="Plain"/> words are shown as they are.</summary>
public readonly record struct Words(string Value, bool IsId)
{
    /// <summary>For a label that code fills.</summary>
    public static readonly Words None = Plain("");

    public static Words Plain(string text) => new(text, IsId: false);

    public static implicit operator Words(string id) => new(id, IsId: true);
}

/// <summary>Builds texts. They shrink to fit their rectangle, but never below the size that can still be read.</summary>
public static class Labels
{
    /// <summary>In pixels of the screen: eleven on a small laptop.</summary>
    public const float SmallestSize = 22;

    /// <summary>The same for a label in the park, where a hundredth of a unit is a little more than a pixel.</summary>
    public const float SmallestInWorld = 18;

    extension(SceneObject parent)
    {
        /// <summary>One line. It fills its parent until it is given a place; one with a text id follows the language.</summary>
        public Text AddLabel(string name, Words words, TextStyle? style = null, TextAlign align = TextAlign.Center)
        {
            style ??= Styles.Body;
            var label = new Text { Style = style, MinSize = SmallestSize, Narrows = true, Align = align };
            parent.Add(name).Fill().Add(label);
            if (words.IsId) label.Object.Add(new LocalizationText { _TextID = words.Value });
            else label.Value = words.Value;
            return label;
        }

        /// <summary>A label that wraps.</summary>
        public Text AddParagraph(string name, Words words, TextStyle? style = null, TextAlign align = TextAlign.Center) =>
            parent.AddLabel(name, words, style, align).Wrapped();

        /// <summary>A label in the world, centred on its point. Its size and room count in hundredths of a unit.</summary>
        public Text AddWorldLabel(string name, Words words, TextStyle? style = null)
        {
            var label = parent.AddLabel(name, words, style ?? Styles.Outlined).At(0, 0).Sized(0).Scaled(0.01f);
            label.MinSize = SmallestInWorld;
            return label;
        }
    }

    extension(Text label)
    {
        public Text Wrapped()
        {
            label.Wrap = true;
            return label;
        }

        /// <summary>For names and whatever else players have typed: marks in it are not followed.</summary>
        public Text Verbatim()
        {
            label.Markup = false;
            return label;
        }

        /// <summary>Grows with its words, for rows and columns: in height if it wraps, otherwise in width.</summary>
        public Text Fitted(float limit = float.MaxValue)
        {
            label.At(0, 0).Object.Add(new FitToText { Limit = limit });
            return label;
        }
    }
}
