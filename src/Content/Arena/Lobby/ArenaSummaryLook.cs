/*
 * Adds what is particular to an arena battle to the shared result window: the crowns, the coins or
 * gems, and the buttons that leave or fight again. Build must call BattleSummaryLook.Build first,
 * since that fills _RootPlayerWon and _RootPlayerLost, to which this code then adds. The crown row
 * and the rewards hang on the card itself and not under either outcome, so the dialog has to show
 * and hide them through the fields filled here.
 */
namespace Kroxy.Content;

/// <summary>The result of a battle: a banner over a card with a scene, the arena's crowns and the reward.</summary>
static class ArenaSummaryLook
{
    /// <summary>
    /// Offsets from the card's top, negative going down; the tray, the rewards and the words of
    /// comfort all take their height from RewardY.
    /// </summary>
    const float CrownsY = -540, RewardY = -698;

    public static void Register()
    {
        Dialogs.Register<DialogArenaSummary>(Build);
        Dialogs.Sample<DialogArenaSummary>(dialog => dialog.InitDialog(new(ArenaContent.Arenas[1]!, Wins: 3, Won: true)));
    }

    static void Build(DialogArenaSummary dialog)
    {
        var (window, card) = BattleSummaryLook.Build(dialog);
        (dialog._DelayShowReward, dialog._DelayShowButtonsWon, dialog._DelayShowButtonsLost) = (1.4f, 1.9f, 1.3f);
        dialog._SfxReward = Sounds.Source(window, "Sound", "sfx/ui/star_1");

        dialog._RootPlayerWon.AddPicture("Tray", "ui;row_dark").Sized(520, 176).At(Anchor.Top, 0, RewardY - 2);
        var comfort = dialog._RootPlayerLost.AddParagraph("Comfort", "ID_ARENA_LOST_TEXT", Styles.Prose);
        // Across takes a positive distance from the top: 698 - 70 = 628, and with a height of 140
        // the text is centred on 698, just where the reward lies after a win.
        comfort.Across(-RewardY - 70, 140, margin: 64);
        // The scene's lower edge is at 84 + 392 = 476, so the ribbon sits at -434, which is 42
        // above that edge.
        dialog._RootArenaCompleted = card.AddRibbon("Completed", "ID_ARENA_COMPLETED", Hue.Green, width: 600)
            .At(Anchor.Top, 0, 42 - BattleSummaryLook.SceneTop - BattleSummaryLook.SceneHeight);
        dialog._ArenaProgress = AddCrowns(card.AddRow("Crowns").At(Anchor.Top, 0, CrownsY));
        dialog._RewardCoins = AddReward(card, "Coins", "icons;coins");
        dialog._RewardGems = AddReward(card, "Gems", "icons;gems");

        // Going back to the park and collecting the reward run the same handler, so a change to it
        // affects both buttons.
        Action leave = dialog.EvBtnBackToSaurvalePressed;
        var park = window.AddButton("ButtonPark", Hue.Blue, "ID_ARENA_TO_PARK", leave, width: 290);
        var again = window.AddBigButton("ButtonAgain", Hue.Orange, "ID_ARENA_AGAIN", dialog.EvBtnFightAgainPressed, width: 410);
        var collect = window.AddBigButton("ButtonCollect", Hue.Green, "ID_REWARD_DONE", leave, width: 480);
        // The park button reaches from -350 to -60 and the other from -60 to 350, side by side.
        // Collect takes the middle and would cover both, so it can't share the screen with them.
        dialog._FaderButtonReturnToPark = park.Enters(x: -205);
        dialog._FaderButtonFightAgain = again.OnEnter().Enters(x: 145);
        dialog._FaderButtonCollect = collect.OnEnter().Enters(x: 0);
    }

    public static ArenaReward AddReward(SceneObject card, string name, Sprite picture)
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
        // Unscaled time lets the reward pop up even while the game's time is slowed or stopped.
        root.Plays(new Clip("Pop").Scale(root, (0, 0), (0.35f, 1)).Eased(Curve.Overshoot), unscaledTime: true);
        return reward;
    }

    static ArenaDlgSummaryProgress AddCrowns(SceneObject row)
    {
        var arenas = ArenaContent.Arenas._Items;
        row.AddSpares(arenas.Select(arena => arena.LoadCrownCompleted()));
        // The row has places for the most demanding arena: if arenas need 3, 4 and 5 wins, 5
        // places are made. Max throws if there are no arenas.
        return row.Add(new ArenaDlgSummaryProgress
        {
            _Crowns = row.AddCrownPlaces(arenas.Max(arena => arena._NumWinsToComplete)),
        });
    }
}
