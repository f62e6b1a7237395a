/*
 * Builds the template of the gift that lies in a park and is opened by a press. Box, glitter and
 * press area hang under one child, which is what pops in and out, while the "Collecting" hint
 * floats beside it under the root. The parts are built first and then handed to the ParkGift,
 * whose OnPressed the box's button calls.
 */
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>A friend's gift in the park. Each friend has a wrapping paper of their own.</summary>
static class GiftBox
{
    /// <summary>
    /// Index 0 holds gift1 and index 4 holds gift5: a paper's number is its index plus one.
    /// </summary>
    static readonly Sprite[] Papers = [.. Enumerable.Range(1, 5).Select(paper => (Sprite)$"buildings;gift{paper}")];

    static readonly Template<ParticleSystem> Opened = Effects.Effect("FXParkGift", top =>
    {
        Effects.Burst(top.At(0, 0.45f), Particles.Confetti, 30, ParticleShape.Disc(0.2f));
        Effects.Burst(top.Add("Stars"), Particles.Stars, 12);
    });

    /// <summary>Lies in front of the visitors, as all that the player picks up.</summary>
    public static readonly Template<ParkGift> Template = new("ParkGift", root =>
    {
        root.Sorting = new(SortingLayers.Drops);
        var box = root.Add("Box");
        Effects.Stream(box.Add("Glitter"), Particles.Sparkles, 4, ParticleShape.Disc(0.5f) with { Position = new(0, 0.45f) });
        var present = Put(box, Papers[0].Name, 0, 0, scale: 0.8f);
        present.Add(new Sway { Degrees = 4, Period = 1.7f });
        var asking = Hints.Floating(root, "Collecting", 0, 1.15f).Hidden();
        asking.AddSpinner();

        var gift = root.Add(new ParkGift
        {
            _Paper = present.Get<SpriteRenderer>()!, _Papers = Papers, _StateCollecting = asking, _Fx = Opened,
            _SfxOpen = "sfx/park/gift_open", _Rewards = Economy.All<ParkGiftRewardSO>(),
            _InOut = Hints.Popping(box),
        });
        // Comes last because the button takes its handler from the gift made just above.
        Cells.Button(box, new(-0.6f, -0.1f, 1.2f, 1.25f))._OnClick.Add(gift.OnPressed);
    });
}
