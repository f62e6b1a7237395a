/*
 * Offers the optional outings of the park, each an Errand with a name, a pull, a condition and an
 * action. The conditions read static properties that search the live park, and the actions use the
 * same properties without a null check, so an action may be run only while its condition holds.
 * Catch serves the outings that follow somebody, Visit those that lead into a building. An action
 * returns false when a step it needs has failed.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>What else there is to try in the park itself, and whom to help there.</summary>
sealed class Errands(Hands hands)
{
    public IOuting[] All =>
    [
        new Errand("somebody to find", 6, () => Sought is not null, FindSomebody),
        new Errand("the hidden explorer", 6, () => Explorer is not null, () => hands.TapIn(Explorer)),
        new Errand("the policeman", 0, () => SaveGame.File._PoliceOfficerStatus is KroxyHumanPoliceman.STATUS_NEW_TASK
            or KroxyHumanPoliceman.STATUS_COLLECT_REWARD, () => Catch(Hands.The<KroxyHumanPoliceman>()!)),
        new Errand("Santa's present", 6, () => Hands.The<XMasGift>() is not null, () => Catch(Hands.The<XMasGift>()!)),
        new Errand("Santa", 0.2f, () => Hands.The<KroxyHumanSanta>() is { Object.IsActiveSelf: true },
            () => Catch(Hands.The<KroxyHumanSanta>()!)),
        new Errand("rocks on the free plot", 0.3f, () => Plot is { HasVisibleRock: true }, BreakRocks),
        new Errand("the bestiary", 0.05f, () => true, ReadBestiary),
        new Errand("the factory", 0.5f, () => Economy.All<FactoryItem>().Any(item => item.IsAvailable), MakeSomething),
        new Errand("the training camp", 0.3f, () => Camp is { IsUnlocked: true } camp
            && (!camp._TrainingData.IsDinoTraining || camp._TrainingData.IsTrainingCompleted), Train),
        new Errand("a party", 0.3f, () => Party is { _DjBrunsel.IsActive: true } && Shared.Gems.RealValue > 1, Dance),
        new Errand("another car", 0.1f, () => NextCar is not null,
            () => Open<DialogHangar>(Hands.The<KroxyParkCellObject_Hangar>()) && hands.Tap($"{NextCar!._ID}/ButtonBuy")),
        new Errand("new decorations", 0.2f, () => Shared.XP.RealValue > 4, Decorate),
    ];

    static KroxyParkManager Park => Hands.Park!;
    /// <summary>
    /// Only the first empty plot counts, and there may be none; rocks on a later one are not
    /// noticed until it comes first.
    /// </summary>
    static KroxyParkCell_Empty? Plot => Park.GetAllCells().OfType<KroxyParkCell_Empty>().FirstOrDefault();
    static KroxyParkCell_RaveParty? Party => Park.GetAllCells().OfType<KroxyParkCell_RaveParty>().FirstOrDefault();
    static KroxyParkCellObject_TrainingCamp? Camp => Hands.The<KroxyParkCellObject_TrainingCamp>();

    /// <summary>
    /// Inactive slots are searched as well, so the explorer is found even where the object is
    /// switched off.
    /// </summary>
    static KroxyParkCellObject_TobbelSlot? Explorer =>
        Scenes.FindAll<KroxyParkCellObject_TobbelSlot>(includeInactive: true).Find(slot => slot.HasTobbel);

    /// <summary>
    /// With 900 coins a car may cost up to 300. The first match in the order of _Vehicles is taken,
    /// not the cheapest.
    /// </summary>
    static VehicleSO? NextCar => Array.Find(Shared.Gameplay._Vehicles, car => !car.IsOwned
        && Shared.XP.RealValue >= car._UnlockLevel && car.Price <= Shared.Coins.RealValue / 3);

    /// <summary>
    /// Events with a minigame are left out, and without a manager or a selected event the answer is
    /// false.
    /// </summary>
    static bool IsSomebodyLoose => Hands.The<KroxyParkSpecialEventsManager>()?.SelectedEvent is { HasMinigame: false };

    /// <summary>Whom a zoo event has set loose.</summary>
    static Component? Sought => !IsSomebodyLoose ? null : Scenes.FindAll<Component>(includeInactive: true).Find(thing =>
        thing is KroxyHumanVip { IsEventActor: true } or KroxyHumanDino or KroxyHumanInCage
            or KroxyParkCellObject_HidingDino { SelectedDino: not null }
            or KroxyParkCageDino { FSM.State: FSMDinoStateSwitchedCage });

    bool Open<T>(KroxyParkCellObject? thing) where T : TDialog => hands.TapIn(thing) && hands.Sees<T>();

    /// <summary>Follows somebody who walks about, and taps them.</summary>
    bool Catch(Component somebody)
    {
        hands.Note($"looks for {somebody.GetType().Name}");
        // Whoever is followed keeps moving, so each try walks to the present position before
        // tapping. The loop also ends when the object is gone.
        for (int tries = 0; tries < 20 && somebody.IsAlive; tries++)
        {
            // A failed walk with a dialog open counts as success, any other failed walk does not.
            if (!hands.WalkTo(somebody)) return Hands.Dialog is not null;
            if (hands.Tap(somebody)) return true;
            hands.Wait(0.5f);
        }
        return false;
    }

    /// <summary>
    /// The tap alone is not enough: the event must also stop having somebody loose within the time
    /// given.
    /// </summary>
    bool FindSomebody() => Catch(Sought!) && hands.Until(() => !IsSomebodyLoose, 8);

    bool BreakRocks()
    {
        // Held in a local, because Plot searches the park again at each use.
        var plot = Plot!;
        if (!hands.WalkTo(plot.ParkPosition.X)) return false;
        foreach (var rock in plot._DestructableRocks.Where(rock => rock.Visible)) hands.Tap(rock);
        hands.Wait(3.5f);
        // A gold mine is tapped once for each of its coins, five times for five; other finds take
        // one tap. This must follow the wait, as the finds are looked up only once.
        foreach (var find in Scenes.FindAll<ParkCollectableObject>())
            for (int taps = find is ParkCollectableGoldMine mine ? mine._NumCoins : 1; taps > 0; taps--) hands.Tap(find);
        hands.Wait(2);
        // Comes last, so that it picks up coins dropped by the rocks and by the finds alike.
        foreach (var coin in Scenes.FindAll<KroxyParkDropItem>()) hands.Tap([coin]);
        return true;
    }

    bool Visit(KroxyParkCellObject? house, Place place) =>
        hands.TapIn(house) && hands.Until(() => Places.Current == place && Hands.IsFree);

    bool ReadBestiary()
    {
        if (!Visit(Hands.The<KroxyParkCellObject_DinoBestiary>(), Place.DinoBestiary)) return false;
        hands.Tap(Scenes.FindAll<DinoBestiaryCard>().SelectMany(card => card.Object.GetAllInChildren<IPointerClick>()));
        return hands.Until(() => Hands.Dialog is DialogDinoCard, 3);
    }

    bool MakeSomething()
    {
        var house = Hands.The<ParkFactoryButton>()!;
        if (hands.WalkTo(house) && !house._RootActive.IsActiveSelf) hands.Wait(1);   // it opens before one's eyes
        if (!Visit(house, Place.Factory)) return false;
        // The slots are searched again after each product, because making one can change what is
        // available. The loop ends, with success, when nothing more can be made.
        while (Scenes.FindAll<FactoryScrollItemSlot>().Find(slot => slot._Item.IsAvailable) is { } product)
        {
            if (!hands.Tap(product.Object) || !hands.Tap("ButtonStart")) return false;
            if (!hands.Until(() => hands.Tap("ButtonTake"), 10)) return false;
            hands.Wait(1);
        }
        return true;
    }

    /// <summary>
    /// The condition in All admits a camp that is idle or has finished. A finished training must be
    /// dealt with first, and this visit then ends at its dialog; otherwise a dinosaur is picked and
    /// the training must really begin.
    /// </summary>
    bool Train()
    {
        if (Camp!._TrainingData.IsTrainingCompleted) return Open<DialogTrainingCompleted>(Camp);
        return Open<DialogTrainingDinoSelector>(Camp) && hands.Tap("ButtonPick")
            && hands.Until(() => Camp._TrainingData.IsDinoTraining, 3);
    }

    bool Dance()
    {
        var party = Party!;
        if (!hands.WalkTo(party.ParkPosition.X)) return false;
        // The filter runs as the loop gets to each slot, so one that has been filled in the
        // meantime is skipped.
        foreach (var slot in party._Slots.Where(slot => slot._IconAddDino.IsActive))
        {
            if (hands.Tap(slot)) hands.Until(() => hands.Tap("DialogRaveDinoSelector/ButtonPick"), 3);
            // An open dialog would cover the next slot, so the outing is given up if it does not
            // close.
            if (!hands.Until(() => Hands.Dialog is null, 3)) return false;
        }
        if (!hands.Tap(party._DjBrunsel) || !hands.Until(() => hands.Tap("DialogRaveParty/ButtonStart"), 3)) return false;
        // Stays until the party is over. IsAlive is asked first, since the cell may be gone by
        // then and its state should not be read.
        return hands.Until(() => party.IsPartyActive, 3) && hands.Until(() => !party.IsAlive || !party.IsPartyActive, 120);
    }

    bool Decorate()
    {
        var things = Scenes.FindAll<ObjectSelectableType>(includeInactive: true);
        var thing = things[hands.Luck.Next(things.Count)];
        if (!hands.WalkTo(thing) || !hands.Tap(thing)) return false;
        if (!hands.Sees<DialogSelectDecoration>()) return false;
        // Looks for something not yet unlocked that costs no gems and at most a quarter of the
        // coins: with 400 coins, up to 100.
        var look = Scenes.FindAll<DlgSelectTypeObjectSlot>().Find(slot =>
            slot is { Available: true, Unlocked: false, ObjectTypeData.Price: { Gems: 0, Coins: var coins } }
            && coins <= Shared.Coins.RealValue / 4);
        // Having opened the dialog is enough for success when nothing suitable is on offer or it
        // cannot be reached.
        if (look is null || !hands.ScrollTo(look.Object) || !hands.Tap(look.Object)) return true;
        return hands.Until(() => hands.Tap("DialogSelectDecoration/ButtonBuy"), 2);
    }
}
