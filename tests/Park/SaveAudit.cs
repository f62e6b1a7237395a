/*
 * Watches the stored save during play and records the first change that breaks the game's
 * bookkeeping. The constructor hooks Look to App.Settled; Look compares the stored texts with
 * those it saw last and, when they differ, checks the new save against the one before. Check keeps
 * the first failure in Fault. The previous save and clothes are replaced only after their checks,
 * and both are forgotten when a cloud save is consumed. Purchases are tallied separately, from the
 * store's open list and its success events.
 */
using System.Reflection;

namespace Kroxy.Tests.Park;

/// <summary>
/// Compares each stored save with the one before. The game may be killed after any of them, so in none may a dinosaur, an egg,
/// a bone or a piece of clothing have come from nowhere or gone nowhere. What a player has reached is never taken back.
/// </summary>
sealed class SaveAudit
{
    /// <summary>
    /// Found by reflection, so a new public bool whose name ends in Unlocked is audited without a
    /// change here.
    /// </summary>
    static readonly FieldInfo[] m_vDoors =
        [.. typeof(SaveFile).GetFields().Where(field => field.FieldType == typeof(bool) && field.Name.EndsWith("Unlocked"))];

    /// <summary>
    /// A set, since the same open purchase is read again each time the game settles.
    /// </summary>
    readonly HashSet<string> m_vPaid = [];
    string m_sText = "", m_sDressText = "";
    int m_nGrants;
    /// <summary>
    /// Null until a first save was seen, and again after a cloud save: there is nothing to compare
    /// with then.
    /// </summary>
    SaveFile? m_pBefore;
    List<string>? m_vClothes;

    public SaveAudit()
    {
        App.Settled += Look;
        StoreIAP.EventPrePurchaseSuccess += (_, _, _) => m_nGrants++;
        SaveUtils.EventCloudConsumed += () => (m_pBefore, m_vClothes) = (null, null);   // another park
    }

    /// <summary>The first that it has found.</summary>
    public string? Fault { get; private set; }

    /// <summary>Only a store that delivers late keeps a purchase long enough to be counted.</summary>
    public int UngrantedPurchases => ShopTrial.Has(ShopTrial.Switch.Late) ? m_vPaid.Count - m_nGrants : 0;

    /// <summary>
    /// A species without a cage counts as 0, so its first cage shows up as a plain gain.
    /// </summary>
    static int Arrivals(SaveFile save, string id) => save._Cages.GetValueOrDefault(id)?._TotalDinosNo ?? 0;
    static int Eggs(SaveFile save, string id) => save._Eggs._Eggs.Count(egg => egg._DinoID == id);
    static int Bones(SaveFile save, string id) => save._Chests.GetValueOrDefault(id)?.GetAllChestBonesIDs().Count ?? 0;

    /// <summary>The hatchlings that went into a cage's dinosaurs and totems: no merge or release changes their number.</summary>
    static int Worth(SaveFile save, string id) => save._Cages.GetValueOrDefault(id) is { } cage
        ? cage._Dinos.Sum(dino => 1 << dino._Level - 1) + (cage._GoldsNo << Shared.Gameplay.GetDino(id)!.NumLevels - 1) : 0;

    /// <summary>
    /// Turns progress into strings, so that a loss is whatever the older list has and the newer
    /// lacks. Levels are spelled out one by one: a bank falling from 3 to 2 loses "bank 3", while a
    /// rise loses nothing.
    /// </summary>
    static IEnumerable<string> Reached(SaveFile save) =>
    [
        .. m_vDoors.Where(door => (bool)door.GetValue(save)!).Select(door => door.Name),
        .. save._TutorialCompleted, .. save._DiscoveredIDs, .. save._UnlockedAchievementsIDs,
        .. save._Vehicles, .. save._Locations, .. save._BattleCards.Keys,
        .. save.m_vEmoticonsUnlocked.Select(id => $"emoticon {id}"),
        .. save._ObjectSelectableTypesPurchased.Where(look => look.Value).Select(look => look.Key),
        .. Enumerable.Range(1, save._BankLevel).Select(level => $"bank {level}"),
        .. Enumerable.Range(1, save._TicketBoothLevel).Select(level => $"booth {level}"),
        .. save._Cages.SelectMany(it => Enumerable.Range(0, it.Value._CurrentLevel).Select(level => $"{it.Key} {level}")),
        .. save._UpgradableTypesLevel.SelectMany(it => Enumerable.Range(0, it.Value).Select(level => $"{it.Key} {level}")),
    ];

    void Look()
    {
        // Read before the early return below, so that a purchase is noticed even if the save has
        // not changed.
        m_vPaid.UnionWith(Preferences.GetString("StoreOpenPurchases").Split('\n', StringSplitOptions.RemoveEmptyEntries));
        var (text, dressText) = (Preferences.GetString(LocalSave.SaveKey), Preferences.GetString(LocalSave.DressKey));
        // Without a loaded save the texts are not remembered, so the same save is still examined
        // at a later call.
        if ((text, dressText) == (m_sText, m_sDressText) || SaveUtils.CoLocalSave is not { } now) return;
        (m_sText, m_sDressText) = (text, dressText);
        Check(now is { _CoinsNo: >= 0, _BillsNo: >= 0, _PiggyBank: >= 0, _XMasCounter2020: >= 0 }, "the purse is in debt");
        if (m_pBefore.HasBegun())
            foreach (var species in Shared.Gameplay._Dinozaury) Compare(m_pBefore!, now, species);
        if (m_pBefore.HasBegun()) CompareArena(m_pBefore!, now);
        if (m_pBefore.HasBegun())
            foreach (string thing in Reached(m_pBefore!).Except(Reached(now))) Check(false, $"{thing} had been reached");
        CompareClothes(now, Json.Read<DressRoomSaveFile>(SaveGame.GetDressData()) ?? new());
        // Has to come last: CompareClothes still needs the older purse to see whether money was
        // spent.
        m_pBefore = now;
    }

    void CompareArena(SaveFile before, SaveFile now)
    {
        int wins = now._ArenaPlayerRank - before._ArenaPlayerRank;
        int promised = now._ArenaPendingCoins + now._ArenaPendingGems - before._ArenaPendingCoins - before._ArenaPendingGems;
        // A higher rank and a larger pending reward must come together. One win with nothing
        // promised fails, and so does a promise without a win; collecting makes the sum fall and
        // passes.
        bool isFair = wins > 0 == promised > 0 || Places.Current == Place.Multiplayer;   // which has a rating instead of ranks
        // A lost rank fails as well, as does a gain of two within one save.
        Check(wins is 0 or 1 && isFair, $"{wins} wins promised {promised}");
        int collected = before._ArenaPendingGems - now._ArenaPendingGems;
        // If pending gems fall from 5 to 0, the bills must grow by at least 5 in the same save.
        Check(collected <= 0 || now._BillsNo - before._BillsNo >= collected, "an arena's gems were not paid");
    }

    /// <summary>Clothes are never lost, and in the lair they come only for money.</summary>
    void CompareClothes(SaveFile now, DressRoomSaveFile dress)
    {
        // One entry per piece, repeats included. Stock below zero counts as none, since Repeat
        // throws on a negative count. Clothes of a dinosaur no longer in the zoo are left out, so
        // they must be back in stock or they are reported gone.
        List<string> clothes =
        [
            .. dress.m_vAvailableDecorations.SelectMany(stock => Enumerable.Repeat(stock.Key, Math.Max(stock.Value, 0))),
            .. dress.m_vDinoDecorations.Where(worn => now.FindZooDino(worn.Key) is not null)
                .SelectMany(worn => worn.Value._Decorations.Values),
        ];
        List<string> gained = [.. clothes];
        // Remove takes out one match and returns false if there is none. From two hats to a hat
        // and a scarf, the second hat is reported and the scarf remains as gained. On the first
        // look the list is compared with itself.
        foreach (string piece in m_vClothes ?? clothes) Check(gained.Remove(piece), $"a {piece} is gone");
        // Comparing with null gives false, so without an older save nothing counts as paid.
        bool paid = now._CoinsNo < m_pBefore?._CoinsNo || now._BillsNo < m_pBefore?._BillsNo;
        Check(Places.Current != Place.DinoLair || gained.Count <= (paid ? 1 : 0), "clothes came for nothing");
        m_vClothes = clothes;
    }

    void Compare(SaveFile before, SaveFile now, DinosaurSO species)
    {
        string id = $"{species._ID}";
        int Gain(Func<SaveFile, string, int> count) => count(now, id) - count(before, id);
        var (dinos, worth, eggs, bones) = (Gain(Arrivals), Gain(Worth), Gain(Eggs), Gain(Bones));
        bool inWorkshop = Places.Current == Place.Reconstruction;
        // Worth must grow as arrivals do: a level 3 dinosaur is worth 4, and merging two of level
        // 1 into one of level 2 leaves 2. Outside the workshop, an egg that goes must become a
        // dinosaur and no bones may vanish: from 2 eggs to 1, exactly one arrives. In the workshop
        // no egg may go, and a new dinosaur must use up at least a full set of bones.
        Check(worth == dinos && eggs <= 1
            && (inWorkshop ? eggs >= 0 && (dinos == 0 || dinos == 1 && bones <= -species.GetAllBonesIDs().Count())
                : bones >= 0 && dinos == Math.Max(-eggs, 0)),
            $"{id} gained {dinos} dinosaurs worth {worth}, {eggs} eggs and {bones} bones");
    }

    void Check(bool holds, string fault)
    {
        // Later failures are dropped, as they may only follow from the first.
        if (!holds) Fault ??= $"In {Places.Current} at frame {Time.Frame}, {fault}.";
    }
}
