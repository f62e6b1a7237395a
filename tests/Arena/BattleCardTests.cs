/*
 * Checks battle cards on two real fighters, and the player's card collection with its chooser.
 * `EnterArena` gives both fighters the same two containers, crosswise: one side's local cards are
 * the other's remote ones. `Play` then empties both containers, activates the cards named and
 * refreshes both fighters, whose figures the tests read through `BonusesOf` or as lost health.
 * Cards and fighters therefore mean nothing before `EnterArena` has run, except in the tests that
 * need only a container or the collection.
 */
namespace Kroxy.Tests.Arena;

/// <summary>Every card, played by the player's raptor against a triceratops in the real arena; and the collection.</summary>
public sealed class BattleCardTests : ParkTest
{
    /// <summary>
    /// Held by the test itself, so that it can activate cards without any dialog. They affect the
    /// fighters only once `EnterArena` has handed them over.
    /// </summary>
    readonly BattleCardsContainer m_pOurs = new(), m_pTheirs = new();

    static BattleCardsContainer Collection => Economy.One<BattleCardsContainer>();
    /// <summary>
    /// A side's fighters start at place 1 of `_Dinos`.
    /// </summary>
    static ArenaDino Raptor => ArenaManager.singleton._PlayerDinosManager._Dinos[1];
    static ArenaDino Horned => ArenaManager.singleton._EnemyAIDinosManager._Dinos[1];

    /// <summary>
    /// `Ours` tells who plays the card, the last two columns who profits. These may differ: the
    /// herbivore treat of the raptor's side strengthens the triceratops, and the carnivore treat
    /// helps the raptor whoever plays it. An empty text demands that the fighter gets no bonus at
    /// all.
    /// </summary>
    [WorldFact]
    public void A_bonus_raises_its_one_value_for_those_whom_it_names()
    {
        EnterArena();
        (string Card, bool Ours, string Raptor, string Horned)[] cases =
        [
            ("power_up", true, "power+60", ""), ("shield", true, "defence+30", ""), ("bubble_wrap", true, "health+120", ""),
            ("banana_peel", true, "speed+30", ""), ("thorns", true, "defence%10", ""), ("healing_tea", true, "health%18", ""),
            ("thunder_cloud", true, "power%15", ""), ("first_strike", false, "", "speed%60"),
            ("carnivore_treat", true, "power%12", ""), ("carnivore_treat", false, "power%12", ""),
            ("herbivore_treat", true, "", "health%12"), ("fog", false, "defence%15", ""), ("lucky_clover", true, "", ""),
        ];
        foreach (var (card, ours, raptor, horned) in cases)
        {
            Play(ours ? m_pOurs : m_pTheirs, card);
            // The card's name stands on both sides only so that a failure tells which case it was.
            Assert.Equal((card, raptor, horned), (card, BonusesOf(Raptor), BonusesOf(Horned)));
        }

        Host.Run(2);
        Play(m_pOurs, "shield", "fog", "thorns");
        Host.Run(0.2f);
        var signs = Raptor._SpriteRoot.Object.GetAllInChildren<BattleCardSign>();
        // Three cards need three signs at different places; signs on top of each other would count
        // as one.
        Assert.Equal(3, signs.DistinctBy(it => it.Transform.Position).Count());

        // Without cards this clears both sides, so the health read next is the bare one.
        Play(m_pOurs);
        int health = Raptor.BaseHealth;
        // The same card counts twice when played twice: 2 × 120 = 240.
        Play(m_pOurs, "bubble_wrap", "bubble_wrap");
        Assert.Equal(health + 240, Raptor.BaseHealth);
        Play(m_pOurs, "bubble_wrap");
        // Activated directly, because `Play` would first take the bubble wrap away. The refresh
        // has to follow by hand; after it the raptor is back at its bare health although its own
        // card is still there.
        m_pTheirs.ActivateCard(Card("sleep"));
        Raptor.RefreshDinoData();
        Assert.Equal(health, Raptor.BaseHealth);
        // `Play` also clears the other side, so the sleep ends and the 120 count again.
        Play(m_pOurs, "bubble_wrap");
        Assert.Equal(health + 120, Raptor.BaseHealth);
    }

    /// <summary>
    /// Each card works on the rounded result of the one before, beginning with the last played.
    /// With a blow of 2, last stand (+60%) makes 3.2, so 3, and armour break (+20%) then 3.6, so 4.
    /// The other way round 2.4 becomes 2, and 3.2 becomes 3. Last stand needs less than 300 health:
    /// 299 has it, 300 does not.
    /// </summary>
    [WorldFact]
    public void Cards_of_attack_add_up_the_last_one_first()
    {
        EnterArena();
        (string[] Cards, int Health, int Blow, int Lands)[] cases =
        [
            (["armour_break"], 500, 100, 120), (["double_hit"], 500, 100, 100),
            (["last_stand"], 299, 100, 160), (["last_stand"], 300, 100, 100),
            (["armour_break", "last_stand"], 1, 2, 4), (["last_stand", "armour_break"], 1, 2, 3),
        ];
        foreach (var (cards, health, blow, lands) in cases)
        {
            Play(m_pOurs, cards);
            (Raptor.CurrentHealth, Horned.CurrentHealth) = (health, 1000);
            // The attack is a routine that lands its blow over time, hence the seconds that
            // follow. The target starts each case with 1000 health, so what is missing afterwards
            // is the blow.
            Raptor.StartRoutine(Raptor.Attack(Horned, new(blow, 0, 0, 0)));
            Host.Run(3);
            Assert.Equal((cards[0], lands), (cards[0], 1000 - Horned.CurrentHealth));
        }
    }

    /// <summary>
    /// The four blows share one mirror, so their order matters. A blow of 0 does not use it up, nor
    /// does one without luck; the third loses only 10 of 100 and spends the card; the fourth finds
    /// none and costs the full 100.
    /// </summary>
    [WorldFact]
    public void The_mirror_softens_one_real_hit_and_leaves_the_other_sides_mirror_alone()
    {
        EnterArena();
        var mirror = (BattleCardDefensePercentOneTimeSO)Card("mirror");
        Play(m_pOurs, "mirror");
        // Both sides hold the same card object, so the luck set below applies to both. Only the
        // container of the side that is hit may lose it.
        m_pTheirs.ActivateCard(mirror);
        foreach (var (luck, blow, lost, left) in ((float, int, int, int)[])
            [(1, 0, 0, 1), (-1, 100, 100, 1), (1, 100, 10, 0), (1, 100, 100, 0)])
        {
            (mirror._Probability, Raptor.CurrentHealth) = (luck, 1000);
            Raptor.TakeDamage(blow, Horned, 0, 0);
            Assert.Equal((lost, left), (1000 - Raptor.CurrentHealth, m_pOurs.NumActiveCards));
        }
        Assert.True(m_pTheirs.IsActive(mirror));
    }

    /// <summary>
    /// The clover adds half of the coins as an entry of its own and leaves the paid sum alone. 12.5
    /// becomes 12 and 17.5 becomes 18, each the even neighbour. A lost battle adds no entry.
    /// </summary>
    [WorldFact]
    public void Only_a_win_brings_extra_coins_and_halves_round_to_even()
    {
        m_pOurs.ActivateCard(Card("lucky_clover"));
        foreach (var (coins, won, extra) in ((int, bool, int[])[])[(25, true, [12]), (35, true, [18]), (100, false, [])])
        {
            var (paid, extras) = (coins, new List<int>());
            m_pOurs.EvArenaNetworkDlgSummaryInit(ref paid, won, ref extras);
            Assert.Equal([coins, .. extra], [paid, .. extras]);
        }
    }

    [WorldFact]
    public void The_collection_is_that_of_the_live_save_and_offers_what_the_battle_allows()
    {
        var park = new SamplePark(xp: 0, coins: 0, gems: 0);
        park.Save._BattleCards[Collection.SaveKey] = """{"BC_shield": 3, "BC_lucky_clover": 1, "BC_lost": 9}""";
        // A count from before the park is loaded. It must not survive the load, or the total below
        // would be 9.
        Card("fog").NumAvailableCards = 5;
        EnterPark(park);
        // A text that cannot be read leaves the loaded counts as they are.
        Collection.Load("no counts");
        // 3 shields and 1 clover. The 9 of a card that the collection does not know are left out.
        Assert.Equal(4, Collection.TotalNumCards);
        // The first slot comes at 18 and the third at 90; beyond that it stays at three.
        Assert.Equal([0, 1, 2, 3, 3], ((int[])[17, 18, 89, 90, 99_999]).Select(Collection.GetNumSlots));

        List<(int, string?)> chosen = [];
        DialogSelectorBattleCards.EventCardSelected += (slot, card) => chosen.Add((slot, card?._ID));
        // In a friendly battle the clover is shown but locked, although the player owns one.
        Offer(inSlot: null);
        Assert.True(Find("BC_lucky_clover/Locked").IsActive && !Find("BC_lucky_clover/ButtonPick").IsActive);
        TapAndWait("BC_shield/ButtonPick");

        // With the collection emptied, the dialog has nothing to offer but taking the shield out
        // of its slot, which is reported as slot 2 with no card. When the slot is empty too, only
        // the hint is left.
        Collection.Reset();
        Offer(inSlot: Card("shield"));
        TapAndWait("NoCard/ButtonPick");
        Assert.Equal([(2, "BC_shield"), (2, null)], chosen);
        Offer(inSlot: null);
        Assert.True(Find("Body/Hint").IsActive && !Find("NoCard").IsActive);

        void Offer(BattleCardSO? inSlot)
        {
            ArenaRoutes.SelectorBattleCards.Open<DialogSelectorBattleCards>(it => it.InitDialog(2, inSlot, EBattleType.FRIENDLY));
            UntilDialog<DialogSelectorBattleCards>();
            Host.Run(1);
        }
    }

    static BattleCardSO Card(string name) => Economy.Named<BattleCardSO>($"BC_{name}");

    /// <summary>
    /// Lists the bonuses that are not 0, in a fixed order and without separators, such as
    /// "power+60". Unexpected bonuses thus show up in the comparison as well. The defence is read
    /// from the fighter, the rest from its data.
    /// </summary>
    static string BonusesOf(ArenaDino dino)
    {
        var data = dino.DinoData;
        (string Name, int Value)[] all =
        [
            ("health+", data._ExtraHP), ("health%", data._ExtraHPPercent), ("power+", data._ExtraPower),
            ("power%", data._ExtraPowerPercent), ("speed+", data._ExtraSpeed), ("speed%", data._ExtraSpeedPercent),
            ("defence+", dino.DefensePersistent), ("defence%", dino.DefensePercentPersistent),
        ];
        return string.Concat(all.Where(bonus => bonus.Value != 0).Select(bonus => bonus.Name + bonus.Value));
    }

    /// <summary>
    /// The containers are put in place before `Init`, so that both fighters start with them.
    /// </summary>
    void EnterArena()
    {
        EnterPark(new(xp: 0, coins: 0, gems: 0) { Save = { _ArenaTutorialShowed = true } });
        Travel(Place.Arena);
        Host.Run(5);
        (Raptor._LocalPlayerCardsContainer, Raptor._RemotePlayerCardsContainer) = (m_pOurs, m_pTheirs);
        (Horned._LocalPlayerCardsContainer, Horned._RemotePlayerCardsContainer) = (m_pTheirs, m_pOurs);
        Raptor.Init(new(Economy.Named<DinosaurSO>("Dino5"), level: 4, null, 0));
        Horned.Init(new(Economy.Named<DinosaurSO>("Dino1"), level: 4, null, 0));
    }

    /// <summary>Plays these cards, and no others on either side.</summary>
    void Play(BattleCardsContainer side, params string[] cards)
    {
        // Both sides are emptied whichever one plays, so no card of an earlier case can reach into
        // the next.
        m_pOurs.DeactivateAllCards();
        m_pTheirs.RemoveAllActiveCards();
        foreach (string card in cards) side.ActivateCard(Card(card));
        // Activating a card does not by itself bring a fighter's data up to date. Both are
        // refreshed, since a card can change the other side's fighter.
        Raptor.RefreshDinoData();
        Horned.RefreshDinoData();
    }
}
