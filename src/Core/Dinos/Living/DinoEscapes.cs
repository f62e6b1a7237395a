namespace Kroxy.Dinos;

/// <summary>How a dinosaur leaves its cage to hide, to visit, to run away or for good, and how it comes back.</summary>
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

        public void StartEventSwitchCage(KroxyParkCell_Cage visited)
        {
            dino.FSM.Change<FSMDinoStateSwitchedCage>().Init(visited);
            dino.IsActive = false;
        }

        public void EvDinoSwitchedCageCaptured()
        {
            dino.FSM.Change<FSMDinoStateIdle>();
            dino.IsActive = true;
            KroxyParkCageDino.EventDinoSwitchedCageCaptured.FastInvoke(dino);
        }

        /// <summary>The visit is called off: it is home at once.</summary>
        public void EvDinoSwitchedCageDeactivated()
        {
            if (dino.FSM.State is FSMDinoStateSwitchedCage visit)
            {
                visit.ReturnToCage();
                dino.FSM.Change<FSMDinoStateIdle>();
            }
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

        public void EvReleaseDinoBegin() => dino.FSM.Change<FSMDinoStateSell>();

        /// <summary>Lifts the rejoicing dinosaur off the ground, where its shadow stays behind.</summary>
        internal void TakeOff()
        {
            dino._Posture._ShadowSprite?.Enabled = false;
            dino._Animator.Perform("roar");
            dino._Animator.Stand("dance_1");
        }

        void StandOn(Transform parent)
        {
            dino.Object.SetParent(parent.Object, keepWorldPlace: false);
            dino.LocalPosition = Vector2.Zero;
        }
    }
}
