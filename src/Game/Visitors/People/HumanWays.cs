/*
 * Decides where a visitor goes from the point it has reached. ProcessHuman picks the handler; a
 * handler typically records the current point, sets a goal on the Route and changes the FSM state.
 * When a walk is completed, KroxyHuman calls ProcessHuman for the destination, which closes the
 * loop.
 */
namespace Kroxy.Visitors;

/// <summary>What a visitor does on reaching each kind of point.</summary>
public static class HumanWays
{
    extension(KroxyNavPoint point)
    {
        /// <summary>A visitor has arrived.</summary>
        public void ProcessHuman(KroxyHuman human)
        {
            // Overloads bind to the declared type, so a border held as a plain KroxyNavPoint needs
            // the cast here to get its own handler.
            if (point is IHumanStop stop) stop.ProcessHuman(human);
            else if (point is KroxyNavPoint_InOutCell border) human.ProcessNavPoint(border);
            else human.ProcessNavPoint(point);
        }
    }

    extension(KroxyHuman human)
    {
        public void ProcessNavPoint(KroxyNavPoint point) => human.WalkOn(point);

        public void ProcessNavPoint(KroxyNavPoint_Switch point)
        {
            // With the side way active and _NoChildrenAllowed set, a visitor with one child keeps
            // to _NextPoints, while one without children turns off.
            bool turnsOff = point.SecondaryNavPointsActive && !(point._NoChildrenAllowed && human.HasAnyChilds);
            human.WalkOn(point, turnsOff ? point._SecondaryNextPoints : point._NextPoints);
        }

        public void ProcessNavPoint(KroxyNavPoint_InOutCell point)
        {
            if (point.NextCellNavPoint is { } beyond && !human.Route.IsVisitedNavPoint(beyond))
            {
                // MoveTo also remembers this border once the visitor has arrived, so the far side
                // finds it visited and leads on into the new cell instead of straight back.
                human.Route.AddVisitedPoint(beyond);
                human.WalkTo(point, beyond);
            }
            else human.WalkOn(point);
        }

        public void ProcessNavPoint(KroxyNavPoint_EnterPark point)
        {
            // For a counted visitor the manager answers this event by destroying it, so nothing
            // may follow.
            if (human.MayLeave) human.EventLeftPark.FastInvoke(human);
            else human.Route.SelectNextNavPoint(point._NextPoints);
        }

        public void ProcessNavPoint(KroxyNavPoint_ExitPark point)
        {
            if (human.MayLeave) human.WalkTo(point, Dice.Pick(point._ExitPoints));
            else human.WalkOn(point);
        }

        public void ProcessNavPoint(KroxyNavPoint_OpenGate point)
        {
            if (human.ParkManager.IsParkOpen) human.WalkOn(point);
            else human.StayAt<FSMHumanStateOpenGate>(point);
        }

        public void ProcessNavPoint(KroxyNavPoint_RaveParty point)
        {
            if (point.RavePartyActive) human.StayAt<FSMHumanStateRaveParty>(point);
            else human.WalkOn(point);
        }

        /// <summary>Whoever has loose coins and both hands free buys, and is sad if all is sold.</summary>
        internal void ConsiderSnack(KroxyNavPoint_FoodBooth point)
        {
            bool hungry = human is { CanDropCoins: true, HasItemInLeftHand: false, HasItemInRightHand: false };
            if (hungry && point._FoodBooth.CanHumanBuyFood)
            {
                // Forgotten first, so that they are open to choice again after the purchase.
                human.Route.RemoveVisitedNavPoints(point._NextPoints);
                // The goal must be set before the stay, because the booth state's completion
                // processes the destination.
                human.Route.MoveTo(point._FoodBooth._FoodBoothNavPoint);
                human.StayAt<FSMHumanStateFoodBooth>(point);
                return;
            }
            human.PassBy(point);
            if (hungry && human.IsVisible) human.PlayMoodSad();
        }

        /// <summary>Chooses where to go next, and hesitates before it does.</summary>
        internal void PassBy(KroxyNavPoint point)
        {
            human.Route.CurrentNavPoint = point;
            human.Route.RemoveVisitedNavPoints(point._NextPoints);
            human.Route.SelectNextNavPoint(point._NextPoints);
            // The goal is already set, so the end of the idle state finds it unreached and starts
            // the walk.
            human.FSM.Change<FSMHumanStateIdle>();
        }

        internal void WalkOn(KroxyNavPoint from, KroxyNavPoint[]? choice = null)
        {
            human.Route.CurrentNavPoint = from;
            // An empty choice clears the memory of visited points but leaves the destination as it
            // was.
            human.Route.SelectNextNavPoint(choice ?? from._NextPoints);
            human.FSM.Change<FSMHumanStateWalking>();
        }

        internal void WalkTo(KroxyNavPoint from, KroxyNavPoint to)
        {
            human.Route.CurrentNavPoint = from;
            human.Route.MoveTo(to);
            human.FSM.Change<FSMHumanStateWalking>();
        }

        // Leaves the goal alone and resets the pace to 1, which also ends a frightened run.
        internal void StayAt<T>(KroxyNavPoint point) where T : FSMHumanState
        {
            (human.Route.CurrentNavPoint, human.VelocityDeltaScale) = (point, 1);
            human.FSM.Change<T>();
        }
    }
}
