/*
 * Plays visits to one cage. Visit builds a save, enters the park and waits until the cage has
 * focus and input is on; the tests then open dialogs by tapping signs in the world. They compare
 * dialogs, board and purse and, for the upgrade, the serialized save. Visit must come first, since
 * it sets m_pCage, on which Board and the taps depend.
 */
namespace Kroxy.Tests.Dinos;

/// <summary>Board, totem stand and dialogs at a full Triceratops cage whose upgrade costs 2000 coins and a gem.</summary>
public sealed class CageDialogTests : ParkTest
{
    KroxyParkCell_Cage m_pCage = null!;

    KroxyParkCellObject_CageInfoBoard Board => m_pCage._InfoBoard;

    static DinosaurSO Triceratops => Shared.Gameplay.GetDino(eDinoID.Dino1)!;

    /// <summary>
    /// The default purse meets the upgrade's price exactly, and the four default dinosaurs fill the
    /// cage. The arrange step runs before the park is entered, so its changes are part of what gets
    /// loaded.
    /// </summary>
    void Visit(int coins = 2000, int gems = 1, int[]? levels = null, Action<SamplePark, SaveFile.cDinoCage>? arrange = null)
    {
        var sample = new SamplePark(xp: 22, coins, gems) { Save = { _BankLevel = 4 } };
        var record = sample.Cage(eDinoID.Dino1, levels ?? [1, 1, 2, 4]);
        arrange?.Invoke(sample, record);
        EnterPark(sample);
        m_pCage = Park.GetCage(Triceratops)!;
        Eye.MoveToParkCellNow(m_pCage.ParkPosition);
        Until(() => m_pCage.HasFocus && KroxyGameInput.IsActive);
    }

    T Open<T>(SceneObject sign, float height) where T : TDialog
    {
        // The height is added in world units, before the camera turns the point into screen
        // pixels.
        Host.Tap(Camera.Main!.WorldToScreen(sign.Transform.Position + new Vector2(0, height)));
        return UntilDialog<T>(seconds: 5);
    }

    DialogCageStats OpenStats() => Open<DialogCageStats>(Board.Object, 1.2f);

    [WorldFact]
    public void An_upgrade_is_paid_once_and_saved_with_its_payment_before_the_walls_change()
    {
        Visit(coins: 20_000, gems: 10);
        var dialog = OpenStats();
        var oldWall = m_pCage._Look._CageRenderer.Sprite;
        Tap("ButtonUpgrade");
        // Presses again without the pointer, so that a dialog already closing to taps cannot hide
        // a double payment. One payment leaves 20,000 - 2,000 = 18,000 coins and 10 - 1 = 9 gems.
        dialog.EvBtnUpgradePressed();

        var stored = Json.Read<SaveFile>(SaveGame.GetSaveData())!;
        Assert.Equal((1, 18_000, 9), (stored.getCage("Dino1")!._CurrentLevel, stored._CoinsNo, stored._BillsNo));
        Assert.Same(oldWall, m_pCage._Look._CageRenderer.Sprite);
        // Four dinosaurs no longer fill a cage that now holds 5, so both marks must go, even while
        // the old wall still stands.
        Assert.False(Board._MaxFullCapacityRoot.IsActiveSelf || Board._UpgradeNotification.IsActiveSelf);
        Until(() => m_pCage._Look._CageRenderer.Sprite != oldWall, 3);
        Assert.Equal("4/5", OpenStats()._ProgressBar._ValueText!.Value);
    }

    [WorldTheory]
    [InlineData(1999, 1, "coins")]
    [InlineData(2000, 0, "gems")]
    [InlineData(0, 0, "coins")]
    public void A_price_that_cannot_be_paid_is_marked_and_takes_nothing(int coins, int gems, string wanted)
    {
        Visit(coins, gems);
        var dialog = OpenStats();
        // Both events go into one list: with 0 coins and 0 gems only the coins may be reported,
        // though both prices are marked.
        var lacking = new List<string>();
        Price.EventNoCoins.Listen(dialog, () => lacking.Add("coins"));
        Price.EventNoGems.Listen(dialog, () => lacking.Add("gems"));
        Tap("ButtonUpgrade");

        Assert.Equal([wanted], lacking);
        Assert.Equal((0, coins, gems), (m_pCage.UpgradeLevel, Shared.Coins.RealValue, Shared.Gems.RealValue));
        Assert.Equal(coins < 2000, dialog._Price._Coins!.Color == Shared.Colors._DisabledButton);
        Assert.Equal(gems < 1, dialog._Price._Gems!.Color == Shared.Colors._DisabledButton);
        // The open dialog must recolour its price as soon as the coins arrive.
        Shared.Coins.Add(2000, 0);
        Assert.Equal(Shared.Colors._ActiveButton, dialog._Price._Coins!.Color);
    }

    [WorldFact]
    public void The_badge_needs_a_full_cage_and_both_prices()
    {
        Visit(levels: [1, 2, 3]);
        Assert.False(Board._UpgradeNotification.IsActiveSelf || Board._MaxFullCapacityRoot.IsActiveSelf);
        // The fourth dinosaur fills the cage, and the purse already covers the price. Taking one
        // coin later leaves 1999, which must remove the badge.
        m_pCage.AddNewDinoFromEgg(m_pCage.SaveData.CreateDino("Dino1", 1));
        Assert.True(Board._UpgradeNotification.IsActiveSelf && Board._MaxFullCapacityRoot.IsActiveSelf);
        Assert.Equal("+62", Board._LikesValue.Value);
        Shared.Coins.Dec(1, 1);
        Assert.False(Board._UpgradeNotification.IsActiveSelf);
    }

    [WorldFact]
    public void Cards_tell_present_absent_and_undiscovered_levels_apart_and_each_opens()
    {
        Visit();
        var cards = OpenStats()._Cards.Object.Children.Select(card => card.Name);
        // The two dinosaurs of level 1 share a card, so four dinosaurs make three present cards.
        Assert.Equal(["Card1", "Card2", "AbsentCard3", "Card4", "LockedCard5", "LockedCard6"], cards);
        Tap("LockedCard5");
        Assert.Equal("Level 5", UntilDialog<DialogDinoCard>(seconds: 5)._Level.Value);
    }

    [WorldTheory]
    [InlineData(0.6f, true)]
    [InlineData(1.2f, false)]
    public void Whoever_has_held_the_board_to_see_the_skeleton_is_not_shown_the_cage_as_well(float seconds, bool isClick)
    {
        Visit();
        var sign = Camera.Main!.WorldToScreen(Board.Transform.Position + new Vector2(0, 1.2f));
        Input.Press(sign);
        // The skeleton shows during both holds, but 0.6 s still counts as a tap on release and
        // opens the dialog, while 1.2 s does not.
        Host.Run(seconds);
        Assert.Equal(Triceratops, Only<KroxyPark_ReconstructionInfo>().DinoData);
        Input.Release(sign);
        Host.Run(1);
        Assert.Null(Only<KroxyPark_ReconstructionInfo>().DinoData);
        Assert.Equal(isClick, DialogManager.IsAnyOpen);

        // A long hold must not swallow the tap that follows it.
        if (!isClick) OpenStats();
    }

    [WorldFact]
    public void Totems_of_the_cage_and_of_the_park_are_counted_apart()
    {
        Visit(arrange: (sample, record) => (record._GoldsNo, sample.Cage(eDinoID.Dino2, 1)._GoldsNo) = (2, 3));
        var dialog = Open<DialogGoldTotems>(m_pCage.Object.GetInChildren<KroxyParkCellObject_CageTotems>()!.Object, 0.6f);
        Assert.Equal([true, true, false], dialog._Totems.Select(totem => totem.IsActiveSelf));
        // The cage's own 2 totems give 20%, while all 2 + 3 = 5 in the park give 5 * 5 = 25.
        Assert.Equal(("+20%", "+25"), (dialog._LifeBonus.Value, dialog._LifeBonusAllDinos.Value));
        Assert.Equal("5", dialog._NumTotalTotems.Value);

        // Two totems of its own, the health perk, and 5 for each totem of the park.
        var card = DialogManager.singleton.ShowDialog<DialogDinoCard>(it => it.InitDialog(Triceratops, 0))!;
        int health = Triceratops.GetTotalHP(0, false, 0, 0, 0, 0);
        // With a base of 100 the bonus would read +55: 30% makes 30, and the park's totems add 25.
        Assert.Equal($"{health}<color=#00FF17> +{Maths.Round(health * 0.3f) + 25}</color>", card._HP.Value);
    }

    [WorldFact]
    public void Every_level_of_every_species_fits_its_cards_even_without_a_cage()
    {
        Visit();
        var stats = OpenStats();
        var card = DialogManager.singleton.ShowDialog<DialogDinoCard>(it => it.InitDialog(Triceratops, 0))!;
        foreach (var species in Shared.Gameplay._Dinozaury)
        {
            // The same two dialogs are filled again for each species, so nothing left from one may
            // spoil the next.
            stats.Describe(SaveGame.File, new(), species);
            foreach (var portrait in stats.Object.GetAllInChildren<DinoPortrait>(true)) AssertFits(portrait);
            for (int levelIndex = 0; levelIndex < species.NumLevels; levelIndex++)
            {
                card.InitDialog(species, levelIndex);
                AssertFits(card._DinoIcon);
                // This visit arranges no totems, so no bonus may follow the health.
                Assert.DoesNotContain('+', card._HP.Value);
            }
        }

        // Brings card and figure into the same space before comparing them. One unit of slack is
        // allowed at the edges, and the figure's longer side must exceed a quarter of the card's
        // width, so that one shrunk to almost nothing fails too.
        static void AssertFits(DinoPortrait portrait)
        {
            var figure = portrait.Figure!;
            var room = portrait.Transform.Rect.Transformed(portrait.Transform.Matrix).Grown(1);
            var body = figure.Bounds.Transformed(figure.Transform.Matrix);
            Assert.True(room.Contains(body.Min) && room.Contains(body.Max), $"{figure} leaves its card");
            Assert.True(MathF.Max(body.Width, body.Height) > room.Width / 4, $"{figure} is a speck");
        }
    }
}
