namespace Kroxy.Content;

/// <summary>The result of a battle: a banner over a card with a scene, the arena's crowns and the reward.</summary>
static class ArenaSummaryLook
{
    const float SceneTop = 84, SceneHeight = 392, CrownsY = -540, RewardY = -698;

    public static void Register()
    {
        Dialogs.Register<DialogArenaSummary>(Build);
        Dialogs.Sample<DialogArenaSummary>(dialog => dialog.InitDialog(new(ArenaContent.Arenas[1]!, Wins: 3, Won: true)));
    }

    static void Build(DialogArenaSummary dialog)
    {
        var window = dialog.AddWindow(Dialogs.Width, Dialogs.MaxHeight);
        (dialog._DelayShowFanfares, dialog._DelayShowBattleStatus, dialog._DelayShowReward) = (0.1f, 0.7f, 1.4f);
        (dialog._DelayShowButtonsWon, dialog._DelayShowButtonsLost) = (1.9f, 1.3f);
        dialog._SfxReward = Sounds.Source(window, "Sound", "sfx/ui/star_1");

        var sunshine = window.Add("Sunshine").At(Anchor.Top, 0, -300);
        sunshine.AddRays(size: 1300, period: 40, Palette.Gold.WithAlpha(0.55f), unscaledTime: true);
        dialog._BackgroundBattleStatusWon = sunshine.AddInOut(0.6f).Fades(Curve.Linear);
        var gloom = window.AddPicture("Gloom", "effects;glow").Sized(1100).Tinted(Palette.Sky.WithAlpha(0.35f));
        dialog._BackgroundBattleStatusLost = gloom.At(Anchor.Top, 0, -300).Object.AddInOut(0.6f).Fades(Curve.Linear);

        var card = window.AddPanel("Card", "ui;card_wood").Across(250, 820, margin: 6);
        dialog._RootPlayerWon = AddOutcome(card, "Won", "arena;victory");
        dialog._RootPlayerWon.AddPicture("Tray", "ui;row_dark").Sized(520, 176).At(Anchor.Top, 0, RewardY - 2);
        dialog._RootPlayerLost = AddOutcome(card, "Lost", "arena;defeat");
        AddDrizzle(dialog._RootPlayerLost.Add("Rain").Across(SceneTop, SceneHeight - 30).Add<Mask>().Object);
        dialog._RootPlayerLost.AddParagraph("Comfort", "ID_ARENA_LOST_TEXT", Styles.Prose).Across(-RewardY - 70, 140, margin: 64);
        dialog._RootArenaCompleted = card.AddRibbon("Completed", "ID_ARENA_COMPLETED", Hue.Green, width: 600)
            .At(Anchor.Top, 0, 42 - SceneTop - SceneHeight);
        dialog._ArenaProgress = AddCrowns(card.AddRow("Crowns").At(Anchor.Top, 0, CrownsY));
        dialog._RewardCoins = AddReward(card, "Coins", "icons;coins");
        dialog._RewardGems = AddReward(card, "Gems", "icons;gems");

        dialog._FanfaresPlayerWon = AddBanner(window, "won", "ID_ARENA_WON", Hue.Red);
        dialog._FanfaresPlayerLost = AddBanner(window, "lost", "ID_ARENA_LOST", Hue.Grey);
        Effects.Burst(dialog._FanfaresPlayerWon.Object.Add("Confetti").Scaled(120), Particles.Confetti, 40, times: [0.2f, 0.5f]);

        Action leave = dialog.EvBtnBackToSaurvalePressed;
        var park = window.AddButton("ButtonPark", Hue.Blue, "ID_ARENA_TO_PARK", leave, width: 290);
        var again = window.AddBigButton("ButtonAgain", Hue.Orange, "ID_ARENA_AGAIN", dialog.EvBtnFightAgainPressed, width: 410);
        var collect = window.AddBigButton("ButtonCollect", Hue.Green, "ID_REWARD_DONE", leave, width: 480);
        dialog._FaderButtonReturnToPark = Enters(park, x: -205);
        dialog._FaderButtonFightAgain = Enters(again.OnEnter(), x: 145);
        dialog._FaderButtonCollect = Enters(collect.OnEnter(), x: 0);

        static ObjectInOutGroup Enters(Button button, float x) =>
            button.At(Anchor.Bottom, x, 100).Object.AddInOut().Grows(button.Object);
    }

    static SceneObject AddOutcome(SceneObject card, string name, Sprite scene)
    {
        var outcome = card.Add(name).Fill();
        outcome.AddIcon("Scene", scene, 0).Across(SceneTop, SceneHeight);
        return outcome;
    }

    // On either side of the umbrella.
    static void AddDrizzle(SceneObject sky)
    {
        var drops = Particles.Drops with { Life = 1.1f, Speed = 1.5f, Direction = -90, Gravity = 3, Size = (0.45f, 0.7f) };
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Effects.Stream(sky.Add("Drops").At(Anchor.Top, side * 232, -30).Scaled(100), drops, 6, ParticleShape.Box(0.6f, 0));
    }

    static ObjectInOutGroup AddBanner(SceneObject window, string outcome, Words words, Hue hue)
    {
        var banner = window.AddPicture($"Banner_{outcome}", $"ui;banner_{outcome}").At(Anchor.Top, 0, -206).Object;
        banner.AddLabel("Label", words, Styles.On(hue, 62) with { Capitals = true }).Across(232, 92, margin: 110);
        return banner.AddInOut(0.45f).Grows(banner);
    }

    static ArenaReward AddReward(SceneObject card, string name, Sprite picture)
    {
        var root = card.AddRow(name, spacing: 12).At(Anchor.Top, 0, RewardY);
        var reward = root.Add(new ArenaReward { _Image = root.AddIcon("Picture", picture, 128), _MaxSize = new(128) });
        var heap = reward._Image.Object;
        Effects.Burst(heap.Add("Stars").Scaled(70), Particles.Stars, 12, times: [0.15f]);
        Effects.Stream(heap.Add("Glitter").Scaled(70), Particles.Sparkles, 5, ParticleShape.Disc(0.9f));
        var count = reward._SlotCountRoot = root.AddRow("Count");
        var style = Styles.Gain with { Size = 64 };
        count.AddLabel("Plus", Words.Plain("+"), style).Fitted().Sized(40, 90);
        reward._SlotCount = count.AddLabel("Value", Words.None, style).Fitted().Sized(40, 90);
        root.Plays(new Clip("Pop").Scale(root, (0, 0), (0.35f, 1)).Eased(Curve.Overshoot), unscaledTime: true);
        return reward;
    }

    static ArenaDlgSummaryProgress AddCrowns(SceneObject row)
    {
        int most = ArenaContent.Arenas._Items.Max(arena => arena._NumWinsToComplete);
        return row.Add(new ArenaDlgSummaryProgress
        {
            _Crowns = [.. Enumerable.Range(1, most).Select(number => AddCrown(row.Add($"Crown{number}").Sized(120, 118)))],
        });
    }

    static ArenaDlgSummaryProgressCrown AddCrown(SceneObject root)
    {
        var crown = root.Add(new ArenaDlgSummaryProgressCrown());
        crown._StateNotCompleted = AddCushion("Open", grey: true, out crown._StateNotCompletedCrown);
        crown._StateCompleted = AddCushion("Won", grey: false, out crown._StateCompletedCrown);
        crown._StateLastChance = root.AddPicture("LastChance", "league;crown_place_now").Object;

        var won = crown._StateJustCompleted = AddCushion("JustWon", grey: false, out crown._StateJustCompletedCrown);
        var gold = crown._StateJustCompletedCrown.Object;
        Effects.Burst(won.Add("Stars").At(0, 20).Scaled(60), Particles.Stars, 14, times: [0.3f]);
        won.Plays(new Clip("Land").Move(gold, (0, 0, 150), (0.3f, 0, 14), (0.42f, 0, 34), (0.55f, 0, 20))
            .Scale(gold, (0, 2.2f), (0.3f, 1)).At(0, () => KroxySfxManager.PlayOnceSfx("sfx/arena/crown")), unscaledTime: true);

        var lost = crown._StateJustLost = AddCushion("JustLost", grey: true, out crown._StateJustLostCrown);
        var cross = lost.AddIcon("Cross", "ui;cross", 62).At(0, 16).Object;
        lost.Plays(new Clip("Cross").Scale(cross, (0, 0), (0.3f, 1)).Eased(Curve.Overshoot)
            .At(0, () => KroxySfxManager.PlayOnceSfx("sfx/arena/hit_weak")), unscaledTime: true);
        return crown;

        SceneObject AddCushion(string name, bool grey, out Image picture)
        {
            var state = root.Add(name).Hidden();
            state.AddPicture("Cushion", "league;crown_place_won").Object.Add(new Group { Grey = grey ? 1 : 0 });
            picture = state.AddIcon("Crown", "icons;crown_gold", 92).At(0, 20);
            picture.Spares.AddRange(ArenaContent.Arenas._Items.Select(arena => arena.LoadCrownCompleted()));
            return state;
        }
    }
}
