namespace Kroxy.Content;

/// <summary>Builds prices. One stands on its button; several stand on plates above it.</summary>
public static class Prices
{
    /// <summary>The pale red of the dark plates would drown in a grey button.</summary>
    static readonly ConfigColors OnButtons = new() { _ActiveButton = Color.White, _DisabledButton = Color.Rgb(0xd92b3a) };

    extension(SceneObject parent)
    {
        /// <summary>A plate for coins and one for gems, joined by a plus; only those that a price needs are shown.</summary>
        public PriceTag AddPrice(string name, float coinsWidth = 220, float gemsWidth = 140)
        {
            var row = parent.AddRow(name);
            var tag = row.Add(new PriceTag { _Colors = Shared.Colors });
            tag._CoinsRoot = row.AddPlate("Coins", "icons;coin", out tag._Coins, coinsWidth);
            tag._Plus = row.AddLabel("Plus", Words.Plain("+"), Styles.Heading).At(0, 0).Sized(40, 50).Object;
            tag._GemsRoot = row.AddPlate("Gems", "icons;gem", out tag._Gems, gemsWidth);
            return tag;
        }
    }

    extension(Button button)
    {
        /// <summary>For a button whose label is the amount, in coins or in gems.</summary>
        public PriceTag Priced(bool inGems = false)
        {
            var tag = button.Object.Add(new PriceTag { _Colors = Shared.Colors });
            (tag._Coins, tag._Gems) = inGems ? (null, button.Label) : ((Text?)button.Label, (Text?)null);
            return tag.Dims(button);
        }
    }

    extension(PriceTag tag)
    {
        /// <summary>Turns a button grey while the price cannot be paid. It can still be pressed.</summary>
        public PriceTag Dims(Button button)
        {
            var own = button.Looks!;
            DimCaption(tag, button.Inside.Find("Label")?.Get<Text>());
            if ((tag._Coins ?? tag._Gems)?.Object.IsInside(button.Object) == true)
            {
                // The amount on it must stay red, so only the picture changes.
                var grey = new ButtonLooks("ui;button_grey", "ui;button_grey_pressed", own.Disabled);
                button.Face!.Spares.AddRange(grey.Normal, grey.Pressed!);
                tag._Dim += dimmed => button.Looks = dimmed ? grey : own;
                return tag;
            }
            var whole = button.Object.GetOrAdd<Group>();
            tag._Dim += dimmed => whole.Grey = dimmed ? 1 : 0;
            return tag;
        }

        /// <summary>The same for a button in the world, which is a picture with a caption.</summary>
        public PriceTag Dims(Image face, Text? label = null)
        {
            Sprite own = face.Sprite!, grey = "ui;button_grey";
            DimCaption(tag, label);
            face.Spares.AddRange(own, grey);
            tag._Dim += dimmed => face.Sprite = dimmed ? grey : own;
            return tag;
        }
    }

    static void DimCaption(PriceTag tag, Text? caption)
    {
        if (caption is null) return;
        TextStyle own = caption.Style, grey = own with { Outline = Palette.Deep(Hue.Grey) };
        if (caption == tag._Coins || caption == tag._Gems)
            (tag._Colors, grey) = (OnButtons, own with { Color = OnButtons._DisabledButton, Outline = Color.White });
        tag._Dim += dimmed => caption.Style = dimmed ? grey : own;
    }
}
