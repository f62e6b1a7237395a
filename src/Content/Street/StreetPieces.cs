namespace Kroxy.Content;

/// <summary>What the street's buildings have in common.</summary>
static class StreetPieces
{
    extension(SceneObject parent)
    {
        /// <summary>A child for whatever should shrink away and spring up again when the building changes.</summary>
        public BuildingSwap AddSwap(Template effect, AudioClip sound, float effectHeight = 0)
        {
            var node = parent.Add("Swap");
            return node.Add(new BuildingSwap
            {
                _InOut = node.Add(new ObjectInOutGroup { _TimeInOut = 0.35f }).Grows(node),
                _FX = effect, _Sfx = sound, _FXOffset = new(0, effectHeight),
            });
        }

        /// <summary>A speech bubble with coins in it; its tail ends on the point.</summary>
        public KroxyParkButton AddTill(float x, float y, Action collect, out ObjectInOutGroup inOut, out Text amount)
        {
            var root = Hints.Floating(parent, "Till", x, y);
            inOut = Hints.Popping(root);
            var bubble = root.AddPicture("Bubble", "ui;bubble").Sized(176, 186).At(42, 84);
            bubble.SliceScale = 0.62f;
            bubble.Object.Add(new Bob { Reach = new(0, 5), Period = 1.8f });
            bubble.Object.AddIcon("Coins", "icons;coins", 84).At(Anchor.Top, 0, -58);
            amount = bubble.Object.AddLabel("Amount", Words.None, Styles.Heading with { Size = 32 }).Across(94, 42, margin: 26);
            var button = Cells.Button(bubble.Object, Rect.Around(default, bubble.Transform.Size));
            button._OnClick.Add(collect);
            return button;
        }

        /// <summary>The red mark that hops over a house with news.</summary>
        public SceneObject AddHouseAlert(float x, float y)
        {
            var root = Hints.Floating(parent, "Marker", x, y);
            root.AddPicture("Badge", "ui;badge_alert").Sized(76).At(0, 40).Object.Add(new Bob { Reach = new(0, 7), Period = 1 });
            return root;
        }
    }

    extension(KroxyParkButton button)
    {
        public KroxyParkButton Calls(Action pressed)
        {
            button._OnClick.Add(KroxySfxManager.PlayButtonActivePressed);
            button._OnClick.Add(pressed);
            return button;
        }
    }
}
