namespace Kroxy.Tests.Keeper;

/// <summary>What a player taps once, to see what it does.</summary>
sealed class Curiosity(Hands hands, Manners manners)
{
    static readonly string[] Settings =
    [
        "ButtonLanguage", "ButtonPrivacy", "ButtonCredits", "ButtonSupport", "ButtonInvite", "ButtonName", "ButtonAge",
        "ButtonSignIn",
    ];

    public IOuting[] All =>
    [
        Once("a cage's board", () => true, () => Open<DialogCageStats>(Park.GetCage(0)!._InfoBoard)),
        Once("the settings", () => Shared.XP.RealValue > 2, TrySettings),
        Once("the closed arena", () => Shared.XP.RealValue is > 2 and < 8,
            () => Open<DialogArenaLocked>(Hands.The<KroxyParkCellObject_Arena>())),
        Once("the closed world arena", () => Shared.XP.RealValue is > 8 and < 17,
            () => Open<DialogMultiplayerLocked>(Hands.The<KroxyParkCellObject_ArenaMultiplayer>())),
        Once("the closed tent", () => Shared.XP.RealValue is > 10 and < 17,
            () => Open<DialogMultiplayerLocked>(Hands.The<KroxyParkCellObject_ArenaTournament>())),
        Once("the closed harbour", () => Shared.XP.RealValue is > 10 and < 17,
            () => Open<DialogMultiplayerLocked>(Hands.The<KroxyParkCellObject_Multidig>())),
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
    ];

    static KroxyParkManager Park => Hands.Park!;

    static KroxyParkCellObject_TrainingCamp? Camp => Hands.The<KroxyParkCellObject_TrainingCamp>();

    static KroxyParkCageDino? Injured => Park.GetAllCages().SelectMany(cage => cage.ActiveDinos)
        .FirstOrDefault(dino => dino is { IsInjured: true, IsActive: true });

    static Errand Once(string name, Func<bool> open, Func<bool> look) => new(name, 0, open, look);

    bool Open<T>(KroxyParkCellObject? thing) where T : TDialog => hands.TapIn(thing) && hands.Sees<T>();

    bool Look<THouse, TDialogThere>(Place place, string button) where THouse : KroxyParkCellObject where TDialogThere : TDialog =>
        hands.TapIn(Hands.The<THouse>()) && hands.Until(() => Places.Current == place && Hands.IsFree)
        && hands.Until(() => hands.Tap(button), 5) && hands.Sees<TDialogThere>();

    bool TrySettings()
    {
        foreach (string button in Settings)
        {
            if (!hands.Tap("TopPanel/Settings")) return false;
            hands.Sees<DialogSettings>();
            hands.Tap($"DialogSettings/{button}");
            hands.Wait(1);
            if (Hands.Dialog is DialogEnterAge or DialogPickAccount) hands.Press(Key.Escape);
            if (!manners.GoHome()) return false;
        }
        return true;
    }
}
