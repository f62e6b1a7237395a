namespace Kroxy.Dinos;

/// <summary>How a dinosaur leaves its cage to hide or to run away, and how it comes back.</summary>
public static class DinoEscapes
{
    extension(KroxyParkCageDino dino)
    {
        public void StartEventHiding()
        {
            dino.Object.SetActive(false);
            dino.IsActive = false;
            dino.EventActiveStateChanged.FastInvoke(dino);   // also for one that was away already
        }

        public void StopEventHiding()
        {
            dino.ActivateDinoToIdleState();
            dino.IsActive = true;
        }

        /// <summary>From now on it goes wherever the carrier goes.</summary>
        public void StartEventRunaway(Transform carrier)
        {
            dino.StandOn(carrier);
            dino.FSM.Change<FSMDinoStateRunaway>();
            dino.IsActive = false;
        }

        public void EvDinoRunawayCaptured()
        {
            dino.FSM.Change<FSMDinoStateIdle>().MaxIdleTime = float.PositiveInfinity;
            dino.EventDinoRunawayCaptured.FastInvoke(dino);
        }

        public void EvDinoRunawayCompleted()
        {
            dino.FSM.Change<FSMDinoStateIdle>().MaxIdleTime = 1;
            dino.StandOn(dino.Cage._CageRoot);
            dino.IsActive = true;
        }

        public void EvDinoRunawayDeactivated() => dino.EvDinoRunawayCompleted();

        void StandOn(Transform parent)
        {
            dino.Object.SetParent(parent.Object, keepWorldPlace: false);
            dino.LocalPosition = Vector2.Zero;
        }
    }
}
