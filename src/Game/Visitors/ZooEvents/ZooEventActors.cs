/*
 * Puts an event's walker into the crowd and has it taken out again. The VIP and cage starts draw a
 * cast, store it in Preferences and then run their own restart, so a new event and a restored one
 * are built the same way; the escaped dinosaur shares LetLoose instead. A false result leaves the
 * event inactive. RegisterActorEvents ties the actors' closing events to their removal.
 */
namespace Kroxy.Visitors;

/// <summary>The zoo events played by somebody in the crowd. Each start and restart says whether it could be done.</summary>
public static class ZooEventActors
{
    extension(KroxyHumanManager crowd)
    {
        public bool StartEventVip(ZooEventsSO zooEvent)
        {
            var looks = crowd._HumanVip.Component._SpritesContainer._Items;
            // Prefers a look that nobody in the crowd wears; if all are taken, the draw below is
            // from the full set.
            var unworn = looks.Except(crowd.ActiveHumans.Select(human => human.GenderSettings)).ToArray();
            Preferences.SetString(ZooEventCast.Vip, Dice.Pick(unworn.Length > 0 ? unworn : looks).ID);
            return crowd.ReStartEventVip(zooEvent);
        }

        public bool ReStartEventVip(ZooEventsSO zooEvent)
        {
            if (Preferences.GetString(ZooEventCast.Vip) is not [_, ..] id) return false;
            var vip = crowd.AddActiveHuman(crowd.InitForParkOpen(crowd._HumanVip, isLate: true));
            vip.InitSprites(id);
            // Read back from the guest, since an id without a look leaves it dressed as it was.
            zooEvent._TargetIcon = vip.GenderSettings.Front;
            return true;
        }

        public bool StartEventHumanInCage()
        {
            if (crowd.Park.EligibleCages() is not [_, ..] cages) return false;
            cages.RandomItem().Remember();
            Preferences.SetString(ZooEventCast.Look, crowd._HumanInCage.Component._SpritesContainer.GetRandomGender().AssetName);
            return crowd.ReStartEventHumanInCage();
        }

        public bool ReStartEventHumanInCage()
        {
            if (crowd.Park.RecallCage() is not { } cage) return false;
            crowd.AddActiveHuman(crowd.Create(crowd._HumanInCage, cage.GetRandomHumanSpawnPointParkOpen()!))
                .InitInCage(cage, Preferences.GetString(ZooEventCast.Look));
            return true;
        }

        // The drawn cage may have no dinosaur fit to go; CastDino then gives null and the start
        // fails.
        public bool StartEventDinoEscaped() =>
            crowd.Park.EligibleCages().FindAll(cage => !cage.DinoData._Flying) is [_, ..] cages
            && crowd.LetLoose(cages.RandomItem().CastDino());

        public bool ReStartEventDinoEscaped() => crowd.LetLoose(crowd.Park.RecallDino());

        internal void RegisterActorEvents()
        {
            KroxyHumanVip.EventForcedDeactivated.Listen(crowd, crowd.RemoveActiveHuman);
            KroxyHumanInCage.EventCancelled.Listen(crowd, crowd.RemoveActiveHuman);
            KroxyHumanDino.EventCollected.Listen(crowd, crowd.RemoveActiveHuman);
            KroxyHumanDino.EventForceDeactivated.Listen(crowd, crowd.RemoveActiveHuman);
        }

        bool LetLoose(KroxyParkCageDino? dino)
        {
            if (dino is not null) crowd.AddActiveHuman(crowd.InitForParkOpen(crowd._DinoEscaped, isLate: true)).InitDino(dino);
            return dino is not null;
        }
    }

    /// <summary>Has something done whenever a zoo event of this kind is called off, for as long as the actor lives.</summary>
    internal static void WhenCancelled(this Component actor, ZooEventsSO.eEventType kind, Action withdraw) =>
        KroxyParkSpecialEventsManager.EventSpecialEventCancelled.Listen(actor, cancelled =>
        {
            // A guest found earlier still hears later cancellations of its kind, so withdraw has
            // to check for itself whether the actor was already found.
            if (cancelled._Type == kind && actor.IsAlive) withdraw();
        });
}
