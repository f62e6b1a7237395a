/*
 * Offers outings that open something in the park mainly to look at it. Once wraps each as an
 * Errand with a pull of 0, a condition that tells whether the thing is there, and an action that
 * returns true only if its steps worked. The actions are chains that stop at the first failing
 * step: Open taps a thing in the park, Visit goes into a building, and Look does so and then taps
 * a button there. SellBone and TrySettings are longer and have methods of their own.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>What a player taps once, to see what it does.</summary>
sealed class Curiosity(Hands hands, Manners manners)
{
    /// <summary>
    /// Names below DialogSettings; TrySettings opens the settings afresh for each.
    /// </summary>
    static readonly string[] Settings =
        ["ButtonLanguage", "ButtonPrivacy", "ButtonCredits", "ButtonSupport", "ButtonName", "ButtonAge", "ButtonSignIn"];

    /// <summary>
    /// Builds a new list at each access, with one entry for each special item of the museum. The
    /// conditions run only when an outing is asked whether it is open.
    /// </summary>
    public IOuting[] All =>
    [
        Once("a cage's board", () => true, () => Open<DialogCageStats>(Park.GetCage(0)!._InfoBoard)),
        Once("the settings", () => Shared.XP.RealValue > 2, TrySettings),
        Once("an event's sign", () => Hands.Seen("MarkerEvent/Look/Button") is not null,
            () => hands.Tap("MarkerEvent/Look/Button") && hands.Sees<DialogParkSpecialEvent>()),
        Once("a dinosaur that heals", () => Injured is not null,
            () => hands.WalkTo(Injured!.Cage.ParkPosition.X) && hands.Tap([Injured]) && hands.Sees<DialogSpeedUpSaurvale>()),
        Once("a dinosaur at training", () => Camp is { HasDino: true, _TrainingData.IsTrainingCompleted: false },
            () => Open<DialogTrainingCamp>(Camp) && hands.Tap("DialogTrainingCamp/ButtonCancel")
                && hands.Sees<DialogTrainingCampCancel>() && hands.Tap("DialogTrainingCampCancel/ButtonNo")),
        Once("totems", () => Hands.The<KroxyParkCellObject_CageTotems>() is not null,
            () => Open<DialogGoldTotems>(Hands.The<KroxyParkCellObject_CageTotems>())),
        Once("a helicopter on its way", () => ExpeditionManager.singleton._Expeditions.Any(trip => trip.IsUpdating),
            () => Look<KroxyParkCellObject_Expedition, DialogSpeedUpExpedition>(Place.Expeditions, "ButtonSpeedUp")),
        Once("an egg in the warmth", () => KroxyEggsManager.NumEggsIncubating > 0 && !KroxyEggsManager.IsEggReady,
            () => Look<KroxyParkCellObject_Incubator, DialogSpeedUpEgg>(Place.Incubator, "ButtonSpeedUp")),
        Once("the birthday cake", () => Hands.The<SpecialEventAnniversaryPlayer>() is not null,
            () => hands.WalkTo(Cake) && hands.Tap(Cake) && hands.Sees<DialogAnniversary>()),
        .. Shared.Gameplay._Trash.GetSpecialItems().Select(treasure => Once($"the {treasure._ID} in the museum",
            () => SaveGame.File.CollectableGet(treasure._ID) > 0, () => AskAbout(treasure))),
        Once("a spare bone", () => SpareBone is not null, SellBone),
    ];

    /// <summary>
    /// Not null only while the cake stands in the park, which the condition of its outing checks
    /// first.
    /// </summary>
    static SpecialEventAnniversaryPlayer Cake => Hands.The<SpecialEventAnniversaryPlayer>()!;

    /// <summary>Of a species that the park has already.</summary>
    static KroxyParkCellObject_Crate? SpareBone => Shared.XP.RealValue < 30 ? null
        : Array.Find(Park.GetCell<KroxyParkCell_Reconstruction>(new(-1))!._Crates, crate =>
            crate.Progress.Waiting > 0 && SaveGame.File.getCage($"{crate._Dino._ID}")?.isCapacityAvailable() == true);

    static KroxyParkManager Park => Hands.Park!;

    static KroxyParkCellObject_TrainingCamp? Camp => Hands.The<KroxyParkCellObject_TrainingCamp>();

    /// <summary>
    /// Searched again at each use, so the walk and the tap in the outing each ask for the first
    /// injured, active dinosaur of that moment.
    /// </summary>
    static KroxyParkCageDino? Injured => Park.GetAllCages().SelectMany(cage => cage.ActiveDinos)
        .FirstOrDefault(dino => dino is { IsInjured: true, IsActive: true });

    static Errand Once(string name, Func<bool> open, Func<bool> look) => new(name, 0, open, look);

    bool Open<T>(KroxyParkCellObject? thing) where T : TDialog => hands.TapIn(thing) && hands.Sees<T>();

    /// <summary>
    /// The button is tried repeatedly, because it need not be there at once when the building has
    /// just been entered.
    /// </summary>
    bool Look<THouse, TDialogThere>(Place place, string button) where THouse : KroxyParkCellObject where TDialogThere : TDialog =>
        Visit<THouse>(place) && hands.Until(() => hands.Tap(button), 5) && hands.Sees<TDialogThere>();

    /// <summary>
    /// True only when the place is current and the hands are free, so that callers can search its
    /// scene straight away.
    /// </summary>
    bool Visit<T>(Place place) where T : KroxyParkCellObject =>
        hands.TapIn(Hands.The<T>()) && hands.Until(() => Places.Current == place && Hands.IsFree);

    /// <summary>
    /// Finds the entry by its item and scrolls to it before tapping, as it may lie outside the
    /// visible part of the list.
    /// </summary>
    bool AskAbout(TrashSO treasure) => Visit<KroxyParkCellObject_Collectables>(Place.Collectables)
        && Scenes.FindAll<SpecialTrashBestiaryItem>().Find(it => it.Item == treasure) is { } entry
        && hands.ScrollTo(entry.Object) && hands.Tap(entry) && hands.Sees<DialogInfo>();

    bool SellBone()
    {
        // SpareBone demands a cage with room, so a species without a cage does not count here. Its
        // bones are still needed for the first dinosaur.
        if (!hands.TapIn(SpareBone) || !hands.Until(() => Places.Current == Place.Reconstruction && Hands.IsFree)) return false;
        hands.Wait(1.5f);   // the truck drives up
        if (Scenes.FindAll<BoneInventoryElement>().Find(bone => bone.CanBeCarried) is not { } bone) return false;
        var mouth = bone.Page._SellingBones._BoneDestPosition;
        // The target is a function, so the position of the mouth is read when Carry asks for it
        // and not beforehand. The bone is let go 133 below that point.
        hands.Carry(Screen.PointOf(bone.Object), () => mouth.Position - new Vector2(0, 133), 1);
        return hands.Until(() => hands.Tap("Offer/ButtonOffer"), 5)
            && hands.Until(() => hands.Tap("DialogSellBones/ButtonSell"), 3);
    }

    bool TrySettings()
    {
        // Each turn ends with GoHome, which is why the settings must be opened again for the next
        // button.
        foreach (string button in Settings)
        {
            if (!hands.Tap("TopPanel/Settings")) return false;
            hands.Sees<DialogSettings>();
            // The result is not looked at: a button that is missing is passed over, and the round
            // goes on with the next.
            hands.Tap($"DialogSettings/{button}");
            hands.Wait(1);
            // These two dialogs are closed by key before GoHome is asked to bring the game to
            // rest.
            if (Hands.Dialog is DialogEnterAge or DialogPickAccount) hands.Press(Key.Escape);
            if (!manners.GoHome()) return false;
        }
        return true;
    }
}
