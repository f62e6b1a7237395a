/*
 * Ties the trips into the game: Register makes the chart scene and two dialogs known, with samples
 * of both, AddToCommon and AddToPark add the running components, and Furnish fills a sample save.
 * ExpeditionLook.All is the shared source: dialogs, manager and save take their helicopters, trips
 * and maps from it, so a trip added there reaches them too.
 */
namespace Kroxy.Content;

using eTutorialID = KroxyTutorialSO.eTutorialID;

/// <summary>The helicopters and their trips.</summary>
public sealed class ExpeditionsContent : RoomContent
{
    public override Component Routes => new ExpeditionsRoutes();

    public override void Register()
    {
        Scenes.Register(Place.Expeditions.SceneName, ExpeditionChart.Build);

        Dialogs.Register<DialogExpeditionSummary>(dialog =>
        {
            var sky = RewardRevealLook.Build(dialog, "ID_EXPEDITION_FINDS")
                .Add("Sky").At(Anchor.TopLeft, 115, -345).Add(new Bob { Reach = new(0, 10) }).Object;
            // The helicopters keep the order of ExpeditionLook.All and start hidden. They hang in
            // one sky, so a single Bob moves them together.
            dialog._Helicopters = [.. ExpeditionLook.All.Select(look => look.AddHelicopter(sky, 0.5f, flying: true).Hidden())];
            // RewardRevealLook.Build must have run and made Title/Label: the ! checks nothing at
            // run time, so a renamed object fails here.
            dialog._Title = dialog.Object.Find("Title/Label")!.Get<LocalizationText>()!;
        });
        Dialogs.Sample<DialogExpeditionSummary>(dialog => dialog.InitDialog(SampleHaul()));

        Dialogs.Register<DialogSpeedUpExpedition>(dialog =>
        {
            dialog._Helicopters = [.. ExpeditionLook.All.Select(look => Pictures.Get(look.Helicopter))];
            SpeedUpLook.Build(dialog, "ID_EXPEDITION_HURRY", "ID_EXPEDITION_HURRY_TEXT", dialog._Helicopters[0]);
        });
        Dialogs.Sample<DialogSpeedUpExpedition>(dialog =>
        {
            var trip = ExpeditionLook.All[1].NewExpedition();
            // Started before InitDialog, so that the dialog gets a trip under way, with time left
            // to shorten.
            trip.StartExpedition(TimeManager.Now);
            dialog.InitDialog(trip);
        });
    }

    public override void AddToCommon(Scene common) => common.Add(nameof(ExpeditionReminder)).Add<ExpeditionReminder>();

    // Beside the park, not in it: the park is switched off while the chart is in view.
    public override void AddToPark(KroxyParkManager park) => park.Object.Scene!.Add("Trips").Add(new ExpeditionManager
    {
        _Expeditions = [.. ExpeditionLook.All.Select(look => look.NewExpedition())],
        _TutorialExpedition = Shared.Tutorials[eTutorialID.FirstExpedition],
        _Rewards = PrizesContent.Rewards,
    });

    public override void Furnish(SamplePark sample)
    {
        sample.Save._ExpeditionUnlocked = sample.Save._NotificationsShowed = true;
        sample.Save._ExpeditionSendNumber = 12;
        // Gives the sample one of each map that a closed panel shows as its unlock item, and marks
        // it discovered.
        foreach (string map in ExpeditionLook.All.Select(look => look.Settings._UnlockItem._ID))
        {
            sample.Save._Trashe.Set(map, 1);
            sample.Save.DiscoverID(map);
        }
    }

    public static void House(KroxyParkCell cell, Vector2 plot) => ExpeditionTower.Build(cell, plot);

    /// <summary>
    /// Five rewards of five types, so the sample shows each of these kinds once. Dino2 must exist
    /// and have at least one bone, or this throws.
    /// </summary>
    static Reward[] SampleHaul()
    {
        var card = Economy.Named<BattleCardSO>("BC_card_thief");
        return
        [
            new(1, card._IconAssetPath, Reward.EType.CARD) { Card = card, _EpicReward = true },
            new(1, Shared.Gameplay.GetDino(eDinoID.Dino2)!._AllBones[0].Sprite, Reward.EType.BONE),
            new(2, "trash;compass", Reward.EType.ITEM),
            new(640, PrizesContent.CoinsPicture, Reward.EType.COINS) { Currency = Shared.Coins },
            new(1, "wear;hat_party", Reward.EType.DINO_DECORATION),
        ];
    }
}
