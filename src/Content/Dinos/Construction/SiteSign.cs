/*
 * Builds what floats over a building site: a card with sticker, progress and time, and below it a
 * button to finish for gems. Both halves store their pieces in one ConstructionSign, which Build
 * also gives to the site. Presses go from the sign's button to the site, and the lesson about
 * speeding up points at the same button.
 */
namespace Kroxy.Content;

/// <summary>The card in the sky over a building site, and its button.</summary>
static class SiteSign
{
    const float CardHeight = 6.45f, ButtonHeight = 5.2f;

    public static void Build(SceneObject root, KroxyParkCell_CageUnderConstruction site)
    {
        var sign = site._Sign = root.Add<ConstructionSign>();
        Card(Hints.Floating(root, "Timer", 0, CardHeight), sign);
        var button = Hints.Floating(root, "ButtonRoot", 0, ButtonHeight);
        Button(button, sign);
        // Has to follow Button, which is what sets sign._Button.
        sign._Button._OnClick.Add(site.OnButtonSpeedUpPressed);
        site._Lesson = root.Add(new SpeedUpLesson
        {
            _LIDTutorialFirstSpeedUp = "ID_MENTOR_FIRST_SPEED_UP",
            _Button = button,
        });
    }

    static void Card(SceneObject root, ConstructionSign sign)
    {
        var card = root.AddPicture("Card", "ui;card").Sized(520, 184).Object;
        sign._Sticker = card.AddIcon("Sticker", null, 120).At(Anchor.Left, 96, 4);
        sign._Sticker.Object.Add(new Sway { Degrees = 4 });
        card.AddLabel("Title", "ID_SITE_TITLE", Styles.Body with { Size = 28 }).Box(172, 32, 308, 42);
        var bar = card.AddBar("Progress", Hue.Green, out sign._Progress).Box(160, 76, 332, 72);
        sign._Timer = bar.AddLabel("Time", Words.None, Styles.Outlined).Fill(24, 12, 24, 14);
        sign._TimerRoot = Hints.Popping(root);

        // The glitter is a sibling of the card, so the card's popping does not scale it. Its place
        // is copied once and would not follow a later move.
        var glitter = Cells.Layer(root.Parent!, "TimerFx", SortingLayers.Overlay, order: 1);
        glitter.Transform.LocalPosition = root.Transform.LocalPosition;
        sign._TimerFx = Effects.Stream(glitter, Particles.Sparkles, 30, ParticleShape.Box(4.4f, 1.6f), 0.6f).OnCall();
    }

    static void Button(SceneObject root, ConstructionSign sign)
    {
        var picture = root.AddPicture("ButtonSpeedUp", Palette.Picture("button", Hue.Blue)).Wide(400);
        // Of the 400, the label takes 36 to 240, the gem 244 to 300 and the price 300 to 370; a
        // longer label has to shrink or push the others.
        var face = picture.Object;
        var label = face.AddLabel("Label", "ID_SITE_FINISH", Styles.Button(Hue.Blue, 32)).Fill(36, 16, 160, 32);
        face.AddIcon("Gem", "icons;gem", 56).At(Anchor.Right, -128, 8);
        var amount = face.AddLabel("Price", Words.None, Styles.On(Hue.Blue, 38)).Fill(300, 16, 30, 32);
        sign._Price = face.Add(new PriceTag { _Colors = Shared.Colors, _Gems = amount }).Dims(picture, label);
        // The area to press is taken from the face's size, so the width must be set before.
        sign._Button = Cells.Button(face, Rect.Around(default, face.Transform.Size));
        sign._ButtonRoot = Hints.Popping(root);
    }
}
