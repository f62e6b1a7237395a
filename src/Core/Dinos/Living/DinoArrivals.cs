namespace Kroxy.Dinos;

/// <summary>How a dinosaur takes its place in a cage, and how it makes room when another does.</summary>
public static class DinoArrivals
{
    extension(KroxyParkCageDino dino)
    {
        /// <summary>Starts it walking from there, or from elsewhere if that spot is crowded.</summary>
        public void InitCageLocalPosition(Vector2 localPosition)
        {
            dino.LocalPosition = dino.RoomySpot(dino.WalkingArea, wish: localPosition);
            dino.FSM.Change<FSMDinoStateWalking>();
        }

        public void ActivateDinoToIdleState()
        {
            if (dino.Object.IsActiveSelf) return;
            dino.Object.SetActive(true);
            dino.FSM.Change<FSMDinoStateIdle>();
        }

        /// <summary>Rebuilt, hatched or merged: it pops up where it stands and enjoys the moment.</summary>
        public void SetFirstDayInCage()
        {
            dino.LocalPosition = dino.WalkingArea.Clamp(dino.LocalPosition);
            dino.FSM.Change<FSMDinoStateFirstDay>().WaitTimerToSwitchState = dino._StateNewDinoFromReconstruction._ActiveTime;
            dino._Animator.Appear();
            dino._Shells?.Hatch(dino);
        }

        /// <summary>Unseen until the box bursts; then it tumbles out to its landing place.</summary>
        public void SetOutOfBox(Vector2 landing)
        {
            dino.FSM.Change<FSMDinoStateFirstDay>().WaitTimerToJump = 1;
            dino.Object.Add<DinoTumble>().Begin(dino, dino.WalkingArea.Clamp(landing));
        }

        public void AttachEgg()
        {
            if (dino.DinoData._Eggs.Length > 0) dino.FSM.Change<FSMDinoStateEgg>();
        }

        /// <summary>Makes room for a newcomer at once, on a free stretch of any edge of the cage.</summary>
        public void EvNewDinoInCageFromReconstruction(bool newlyDiscovered)
        {
            if (dino.IsInjured || dino.IsInPlay) return;
            dino.FSM.Change<FSMDinoStateIdle>();
            dino.LocalPosition = dino.RoomySpotOnTheEdge();
            dino.Face(dino.Cage._CageRoot.Position);
        }

        public void EvNewDinoInCageFromMerging(bool newlyDiscovered)
        {
            if (newlyDiscovered && !dino.IsInjured && !dino.IsInPlay) dino.FSM.Change<FSMDinoStateNewDinoGiveSpace>();
        }
    }
}
