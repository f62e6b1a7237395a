/*
 * Builds the middle of the reward screen: rays and glow, the crate with its two clips, the
 * effects, the current reward and its words. AddTo creates the RewardStage first and passes it to
 * the helpers, which fill in its fields as they build. The finale object is made before the crate
 * because the crate's Finale clip switches it on, while its contents are added afterwards. The
 * marker for a full dinosaur goes back to the caller through the out parameter, since it belongs
 * to the dialog and not to the stage.
 */
namespace Kroxy.Content;

/// <summary>The crate of a reward reveal, and what rises from it.</summary>
static class RewardStageLook
{
    /// <summary>Below the middle of the stage.</summary>
    const float CrateY = -248, CaptionY = -355;

    /// <summary>
    /// Shared by the reward's caption and the finale's, which also have the same place and size, so
    /// one seems to turn into the other.
    /// </summary>
    static readonly TextStyle Caption =
        Styles.Shout with { Size = 54, Color = Palette.Gold, Outline = Palette.Deep(Hue.Purple) };

    public static RewardStage AddTo(SceneObject screen, out SceneObject fullDinoMarker)
    {
        var root = screen.Add("Stage").At(Anchor.Top, 0, -462);
        root.AddRays(size: 1150, period: 40, Palette.Gold.WithAlpha(0.4f), unscaledTime: true);
        root.AddPicture("Glow", "effects;glow").Sized(720).Tinted(Palette.Gold.WithAlpha(0.6f));

        var stage = root.Add(new RewardStage
        {
            _LIDCaptions = ["ID_REWARD_BONE", "ID_REWARD_ITEM", "ID_REWARD_COINS", "ID_REWARD_GEMS", "", "ID_REWARD_DECORATION"],
            _LIDCardCaptions = ["ID_REWARD_CARD", "ID_REWARD_CARD_RARE", "ID_REWARD_CARD_EPIC"],
            _LIDEpicBone = "ID_REWARD_BONE_EPIC",
            _CurrentRewardImageMaxSize = new(300),
            _SfxNewItem = Sounds.Source(root, "Sound", "sfx/digsite/find_item"),
        });
        // A sibling of the crate and not its child, so the crate's move and growth in the Finale
        // clip leave the caption, note and confetti where they are.
        var finale = root.Add("Finale").Hidden();
        stage._Crate = Crate(stage, root.Add("Crate").At(0, CrateY).Scaled(1.2f), finale);
        finale.AddLabel("Caption", "ID_REWARD_ALL_YOURS", Caption).At(0, CaptionY).Sized(700, 76);
        fullDinoMarker = FullDinoNote(finale.Add("FullDino").At(0, -244).Sized(600, 132));
        Effects.Burst(finale.Add("Confetti").Scaled(120), Particles.Confetti, 50, ParticleShape.Disc(0.3f));

        AddEffects(stage, root.Add("Effects").Scaled(130));
        AddReward(stage, root.Add("Current"));
        AddWords(stage, root.Add("Words"));
        return stage;
    }

    /// <summary>
    /// Returns the player that holds both clips; the lid and the chest go into the stage's fields
    /// on the way.
    /// </summary>
    static ClipPlayer Crate(RewardStage stage, SceneObject crate, SceneObject finale)
    {
        var body = crate.Add("Body");
        var lid = body.Add(new SpriteRenderer { Sprite = "dig;itembox_closed", PixelsPerUnit = 1 });
        (stage._CrateLook, stage._Chest) = (lid, body.AddIcon("Chest", null, size: 190).At(0, 40).Hidden());
        // The squash works on the body, so lid and chest deform together and the crate's own scale
        // of 1.2 is left alone. It starts wide and flat (1.15 by 0.8), springs tall (0.92 by 1.14)
        // and is back to normal after 0.34 seconds.
        var give = new Clip("Give").Frames(lid, (0, "dig;itembox_open"))
            .Stretch(body, (0, 1.15f, 0.8f), (0.14f, 0.92f, 1.14f), (0.34f, 1, 1))
            .At(0, () => KroxySfxManager.PlayOnceSfx("sfx/digsite/box_open"));
        // The first keys repeat the crate's resting place and scale from AddTo (CrateY and 1.2),
        // so it doesn't jump when the clip starts; change them together. It then rises from -248
        // to -52 while growing to 1.8.
        var rise = new Clip("Finale").Frames(lid, (0, "dig;itembox_open")).Active(finale, (0, true))
            .Move(crate, (0, 0, CrateY), (0.4f, 0, -52)).Scale(crate, (0, 1.2f), (0.4f, 1.8f)).Eased(Curve.Overshoot)
            .At(0, () => KroxySfxManager.PlayOnceSfx("sfx/jingles/reward"));
        // Runs on unscaled time, so the crate still opens while the game's time is slowed or
        // stopped.
        return crate.Add(new ClipPlayer { UnscaledTime = true }).Add(give).Add(rise);
    }

    static SceneObject FullDinoNote(SceneObject note)
    {
        note.AddPicture("Card", "ui;row_light").Fill().Tinted(Palette.Ready);
        note.AddSlot("Skeleton", "bones;skeleton_horned", size: 156).At(Anchor.Left, 84, 4);
        note.AddParagraph("Label", "ID_REWARD_FULL_DINO", Styles.Body with { Size = 26 }).Fill(180, 16, 28, 22);
        note.AddAlert();
        return note;
    }

    static void AddReward(RewardStage stage, SceneObject current)
    {
        // Bob moves this inner object while the in-out below moves and scales its parent. On a
        // single object the two would overwrite each other's position.
        var floating = current.Add("Floating").Add(new Bob { Reach = new(0, 7), UnscaledTime = true }).Object;
        stage._CurrentRewardImage = floating.AddIcon("Picture", null, 0);

        var card = floating.AddPicture("Card", "cards;back").Sized(308, 420).Turned(-5).At(0, 8);
        (stage._Card, stage._CardFrame) = (card, card.Object.AddPicture("Frame", "cards;frame_common").Fill());
        // In the same order as _LIDCardCaptions above: plain, rare, epic. Keep both lists in step.
        stage._CardFrames = ["cards;frame_common", "cards;frame_rare", "cards;frame_epic"];
        stage._CardFrame.Spares.AddRange(stage._CardFrames);
        stage._CardName = card.Object.AddParagraph("Name", Words.None, Styles.Body with { Size = 28 })
            .Box(left: 40, top: 302, width: 228, height: 82);

        // The out position lies at CrateY, so the reward starts small inside the crate and rises
        // to the middle of the stage as it grows.
        stage._CurrentRewardScaleInOut = current.AddInOut(seconds: 0.35f).Grows(current).Slides(current, 0, CrateY).StartsOut();
    }

    static void AddWords(RewardStage stage, SceneObject words)
    {
        stage._Caption = words.AddLabel("Caption", Words.None, Caption).At(0, CaptionY).Sized(700, 76);
        var count = words.AddPicture("Count", "ui;rosette_yellow").Sized(176).At(175, -110).Object;
        stage._CurrentRewardNumItemsRoot = count;
        stage._CurrentRewardNumItems = count.AddLabel("Value", Words.None, Styles.Heading).Fill(28, 24, 28, 32);
        // One in-out drives both, but caption and count each grow on their own, not as one block
        // around the middle of the words.
        stage._CurrentRewardItemScaleInOut = words.AddInOut().Grows(stage._Caption.Object).Grows(count).StartsOut();
    }

    static void AddEffects(RewardStage stage, SceneObject effects)
    {
        stage._CurrentRewardFX = Effect("Plain", Particles.Stars, 12);
        stage._CurrentEpicRewardFX = Effect("Epic", Particles.Confetti with { Direction = (0, 360), Gravity = 1.5f }, 70);
        stage._CurrentDecorationRewardFX =
            Effect("Decoration", Particles.Hearts with { Speed = (1, 2), Direction = (0, 360) }, 18);

        // Nests a stream of sparkles below each burst and returns the burst. PlayOnShow is off for
        // both, or all three effects would go off as soon as the stage appears.
        ParticleSystem Effect(string name, ParticleLook look, int count)
        {
            var burst = Effects.Burst(effects.Add(name), look, count, ParticleShape.Disc(0.6f));
            var sparkles = Effects.Stream(burst.Object.Add("Sparkles"), Particles.Sparkles, rate: 8, ParticleShape.Ring(1.6f));
            burst.PlayOnShow = sparkles.PlayOnShow = false;
            return burst;
        }
    }
}
