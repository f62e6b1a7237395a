/*
 * Keeps the park in order: Tidy brings the game to rest, takes the first due chore in the order of
 * All, tries it a few times and starts again from the top until nothing is due. The list order is
 * therefore the priority. Chores for buildings only go in, through Enter; the work inside is in
 * the public methods Rebuild, SendTrips, Hatch and TradeFinds, which the chores do not call. The
 * count of fruitless rounds outlives a call of Tidy, so that a chore which never succeeds is
 * reported in the end.
 */
using EState = Kroxy.Expeditions.Expedition.EState;
using EStatus = Kroxy.Visitors.ProfessorTasks.EMiniAchievementStatus;

namespace Kroxy.Tests.Keeper;

/// <summary>What a keeper sees to in the park: whatever there is to collect, to build, to merge and to buy.</summary>
sealed partial class Chores(Hands hands, Manners manners)
{
    /// <param name="IsDue">Asked in the calm park, where it also begins.</param>
    /// <param name="Seconds">What a person takes for it, the way there included.</param>
    sealed record Chore(string Name, float Seconds, Func<bool> IsDue, Action Do);

    /// <summary>
    /// Gate and Depot are positions in the park, passed to GetCell. The others are limits that keep
    /// the loops finite: tries for one chore in a round, fruitless rounds before Tidy gives up, and
    /// bones fitted in one visit.
    /// </summary>
    const int Gate = 0, Depot = -1, MostTries = 5, MostLeftUndone = 30, MostBones = 20;

    /// <summary>How many rounds in a row have ended without a chore getting done.</summary>
    readonly Dictionary<Chore, int> m_vLeftUndone = [];

    static SaveFile Save => SaveGame.File;
    static KroxyParkManager Park => Hands.Park!;
    static List<KroxyParkCell_Cage> Cages => Park.GetAllCages();

    /// <summary>
    /// Built at first use and then kept. Purchases stands last, so that a purchase is considered
    /// only when no chore above it is due.
    /// </summary>
    Chore[] All => field ??=
    [
        new("empties the till", 3, () => Booth is { } booth && (booth.Collectable > 0 || !booth.ParkIsOpen),
            () => _ = hands.TapIn(Booth!.Cell, Booth._IncomeButton) && hands.Until(() => Booth.ParkIsOpen, 3)),
        new("goes to see a new cage", 3, () => FinishedSite is not null, () => hands.WalkTo(FinishedSite!.ParkPosition.X)),
        new("opens a box", 3, () => Boxed is not null, () => hands.TapIn(Boxed!, Only<KroxyParkCellObject_CageDinoBox>(Boxed!))),
        new("rebuilds a dinosaur", 14, () => FullCrate is not null, () => hands.TapIn(FullCrate!.Cell, FullCrate)),
        new("merges", 4, () => CageWithTwins is not null, () =>
        {
            // CageWithTwins is searched anew at each call, so the local makes sure that the walk
            // and the merge concern the same cage.
            var cage = CageWithTwins!;
            if (hands.WalkTo(cage.ParkPosition.X)) hands.Merge(cage);
        }),
        new("claims a goal", 8, () => Save.isAnyAchievementReadyToConsume(),
            () => _ = hands.Tap("TopPanel/XP") && hands.Sees<DialogAchievements>()),
        new("talks to the professor", 8, () => ProfessorWaits,
            () => hands.TapIn(Park.GetCell(Gate)!, Hands.The<KroxyHumanProfessor>())),
        new("sees to the helicopters", 8, () => TripsDue.Any(), Enter<KroxyParkCellObject_Expedition>),
        new("sees to the eggs", 8, () => IsEggDue, Enter<KroxyParkCellObject_Incubator>),
        new("trades finds", 8, () => Save._TrashBestiaryUnlocked && Shared.Gameplay._Trash.IsAnyLineComplete,
            Enter<KroxyParkCellObject_Collectables>),
        new("picks the flower", 4, () => IsRipe<KroxyParkCellObject_FlowerCoin>(it => it._Root.IsActiveSelf),
            Harvest<KroxyParkCellObject_FlowerCoin>),
        new("shakes the tree", 4, () => IsRipe<KroxyParkCellObject_TreeCoin>(it => it._Button.Interactable),
            Harvest<KroxyParkCellObject_TreeCoin>),
        new("empties a food booth", 3, () => FullBooth is not null,
            () => hands.TapIn(FullBooth!, FullBooth!._FoodBooth._BankFaderGroup)),
        .. Purchases,
    ];

    static KroxyParkCellObject_TicketBooth? Booth => Park.GetCell<KroxyParkCell_Entrance>(new(Gate))?._TicketBooth;
    static KroxyParkCell_Cage? Boxed => Cages.Find(cage => cage.HasDinoBox);
    static KroxyParkCell_Cage? CageWithTwins => Cages.Find(cage => cage.GetCanMergeDinos());

    static KroxyParkCell_CageUnderConstruction? FinishedSite =>
        Park.GetCagesUnderConstruction().Find(site => site.SaveData._Ready);

    /// <summary>
    /// A booth at upgrade index 0 is passed over. Where the most it holds is 100 coins, 50 are not
    /// yet worth the way, but 51 are.
    /// </summary>
    static KroxyParkCell_FoodBooth? FullBooth => Park.GetAllCells().OfType<KroxyParkCell_FoodBooth>()
        .FirstOrDefault(cell => cell._FoodBooth is { UpgradeIndex: > 0 and var level } booth
            && booth.CollectableIncome > booth.GetMaxCoins(level) / 2);

    /// <summary>
    /// The comparison with false lets a species without a cage through, since the lookup then gives
    /// null. A crate is held back only where the cage exists and is full.
    /// </summary>
    static KroxyParkCellObject_Crate? FullCrate => Park.GetCell<KroxyParkCell_Reconstruction>(new(Depot))!._Crates
        .FirstOrDefault(crate => crate.IsFullDinoReady && Save.getCage($"{crate._Dino._ID}")?.isCapacityAvailable() != false);

    static bool ProfessorWaits => Hands.The<KroxyHumanProfessor>()?.Tasks is { ActiveTask: not null } tasks
        && tasks.MiniAchievementStatus is EStatus.ACTIVE_NOT_PRESSED or EStatus.COMPLETED;

    /// <summary>
    /// A trip to collect is due whatever it cost; one to start must be unlocked and within
    /// SpareGems, so that it does not use up gems a cage needs.
    /// </summary>
    static IEnumerable<Expedition> TripsDue => Save._ExpeditionUnlocked && ExpeditionManager.IsSingletonCreated
        ? ExpeditionManager.singleton._Expeditions.Where(trip => trip.CurrentState == EState.READY_TO_COLLECT
            || trip is { CurrentState: EState.READY_TO_START, IsUnlocked: true } && trip.Price <= SpareGems) : [];

    /// <summary>A hatchling finds room in its cage, or an egg waits while the machine is idle.</summary>
    static bool IsEggDue => Save._IncubatorUnlocked && KroxyEggsManager.NeedsAttention
        && Save._Eggs.GetIncubatorEggs().All(egg => egg._Special || Save.getCage(egg._DinoID!)?.isCapacityAvailable() != false);

    /// <summary>Does all that is due. Returns why the keeper cannot go on, if so.</summary>
    public string? Tidy()
    {
        // Chores still due after their tries are put aside for the rest of this call. Without this
        // the search would pick the same one again and never reach those below it.
        HashSet<Chore> left = [];
        while (true)
        {
            if (!manners.GoHome()) return "the park does not come to rest";
            if (Array.Find(All, chore => !left.Contains(chore) && chore.IsDue()) is not { } due) return null;
            // The condition is asked before each try, so a chore that succeeds at once is done
            // once, and five tries are the limit.
            for (int tries = 0; tries < MostTries && due.IsDue(); tries++)
                if (!Do(due)) return $"no way home after this: {due.Name}";
            if (due.IsDue()) left.Add(due);
            // A call adds at most one to a chore's count, as the chore is then put aside. With a
            // limit of 30, the thirty-first fruitless round makes Tidy return the reason.
            m_vLeftUndone[due] = due.IsDue() ? m_vLeftUndone.GetValueOrDefault(due) + 1 : 0;
            if (m_vLeftUndone[due] > MostLeftUndone) return $"however often it is tried, this is still due: {due.Name}";
        }
    }

    public void Rebuild()
    {
        // Loose is looked up again for each bone, since fitting one changes what is left. The loop
        // ends when no loose bone turns up in time.
        for (int bones = 0; bones < MostBones && hands.Until(() => Loose is not null, 1); bones++) hands.Fit(Loose!);
        hands.Until(() => Places.Current == Place.Park && KroxyParkFader.Underway is null, 15);
    }

    public void SendTrips()
    {
        // Collecting a trip and starting one each take a turn of the six. Collecting is tried
        // first, and the loop breaks when neither button can be tapped.
        for (int trips = 0; trips < 6 && Hands.IsFree; trips++)
        {
            if (hands.Tap("ReadyToCollect/ButtonCollect"))
            {
                hands.Until(() => Hands.Dialog is DialogExpeditionSummary, 5);
                manners.ObeyUntil(() => Hands.Dialog is null && KroxyGameInput.IsActive);
            }
            else if (TripsDue.Any() && hands.Tap("ButtonChoose") && hands.Until(() => hands.Tap("ButtonStart"), 2)) hands.Wait(1);
            else break;
        }
    }

    public void Hatch()
    {
        // A visit does one of two things: it opens and collects a finished egg, which leads back
        // to the park, or it carries an egg into the machine and leaves by the back button.
        if (KroxyEggsManager.IsEggReady)
        {
            // The egg may be open already, so a visible collect button ends the wait as well.
            hands.Until(() => hands.Tap("ButtonOpen") || Hands.Seen("Hatched/ButtonCollect") is not null, 5);
            hands.Until(() => hands.Tap("Hatched/ButtonCollect"), 8);
            hands.Until(() => Places.Current == Place.Park, 8);
            return;
        }
        var machine = Hands.The<IncubatorDevice>()!;
        if (Scenes.FindAll<IncubatorNest>().Find(nest => nest.CanBeCarried) is { } egg)
            hands.Carry(Screen.PointOf(egg._EggImage.Object), () => machine._DropPoint.Position, 0.8f);
        hands.Until(() => hands.Tap("ButtonBack"), 5);
    }

    public void TradeFinds()
    {
        foreach (var trade in Scenes.FindAll<TrashBestiaryGroup>().Where(it => it._UnlockedRoot.IsActive))
            if (hands.ScrollTo(trade.Object)) hands.Tap(trade._UnlockedRoot);
    }

    static T? Only<T>(KroxyParkCell cell) where T : Component => cell.Object.GetInChildren<T>();
    /// <summary>
    /// Fills up the time a person would take, the way home included: a chore of 8 seconds that took
    /// 5 is followed by 3 of dawdling, one that took 12 by none. The result tells only whether the
    /// way home worked; whether the chore succeeded shows in its condition.
    /// </summary>
    bool Do(Chore chore)
    {
        hands.Note(chore.Name);
        var began = Time.Device.GetUtcNow();
        chore.Do();
        bool isHome = manners.GoHome();
        hands.Dawdle(Math.Max(0, chore.Seconds - (float)(Time.Device.GetUtcNow() - began).TotalSeconds));
        return isHome;
    }

    static BoneInventoryElement? Loose => Scenes.FindAll<BoneInventoryElement>().Find(Hands.Fits);

    static bool IsRipe<T>(Func<T, bool> ripe) where T : Component => Hands.The<T>() is { } plant && ripe(plant);

    /// <summary>What to do inside is learned.</summary>
    void Enter<T>() where T : KroxyParkCellObject
    {
        // Ends inside the building, and it is the GoHome in Do that follows.
        if (hands.TapIn(Hands.The<T>())) hands.Until(() => Places.Current != Place.Park && Hands.IsFree);
    }

    void Harvest<T>() where T : KroxyParkCellObject
    {
        if (!hands.TapIn(Hands.The<T>())) return;
        hands.Wait(2.5f);
        // Looked up only after the wait, so that coins which fall in the meantime are found too.
        foreach (var coin in Scenes.FindAll<KroxyParkDropItem>()) hands.Tap([coin]);
    }

}
