namespace Kroxy.Visitors;

/// <summary>How a visitor takes what happens in the park: sights, frights and parties.</summary>
public static class HumanReactions
{
    const int SpotsTried = 8;

    extension(KroxyHuman human)
    {
        /// <summary>Comes running from next door to cheer at something new.</summary>
        public void ComeToSee(KroxyParkCell cell)
        {
            if (human.StepNextDoor(cell)) human.EvNewObjectDiscovered(cell);
        }

        /// <summary>Runs from where it stands to cheer at something new.</summary>
        public void EvNewObjectDiscovered(KroxyParkCell cell) => human.DashTo<FSMHumanStateNewDino>(cell);

        /// <summary>Comes running from next door for one jump of joy.</summary>
        public void EvCellEvent(KroxyParkCell cell)
        {
            if (human.StepNextDoor(cell)) human.DashTo<FSMHumanStateCageEvent>(cell);
        }

        public void EvStateHappyNewDinoDropItems()
        {
            if (Dice.Chance(human._Settings._HappyNewDinoProbDropItems))
                human.DropItems(human._Settings._HappyNewDinoNumDropItems, isEarned: false);
        }

        public void EvScaredByDinoInCage() => human.CurrentState?.EvScaredByDinoInCage();
        public void EvScaredByWalkingDinoHuman(KroxyHumanDino dino) => human.CurrentState?.EvScaredByWalkingDinoHuman(dino);

        /// <summary>The visitor has had enough of this park, and flees toward the gate.</summary>
        public void SwitchToStateScaredByDino(KroxyHumanDino dino)
        {
            human.TimeCreate = Math.Min(human.TimeCreate, Time.Real - human._Settings._MinTimeInParkToExit);
            if (dino.Position.X >= human.Position.X) human.Route.TurnLeft();
            human.FSM.Change<FSMHumanStateScaredByDino>();
        }

        public void EvRavePartyStart(KroxyNavPoint_RaveParty floor)
        {
            floor.StartParty(human);
            human._Figure.ShowsBack = Dice.Chance(0.3f);
        }

        public void EvRavePartyStop(KroxyNavPoint_RaveParty floor, bool completed)
        {
            float rest = completed ? human._Settings.GetRavePartyCompletedIdleTime() : human._Settings.GetWalkWaitTime();
            floor.StopParty(human);
            human.FSM.Rest(rest);
            if (Dice.Value > 0.5f) return;
            if (completed) human.PlayMoodExited();
            else human.PlayMoodSad();
        }

        /// <summary>For a song that played to its end. The player has paid for it, so the tips are earned.</summary>
        public void TipForParty() => human.DropItems(human._Settings._RavePartyNumExtraCoins, isEarned: true);

        void DropItems(int count, bool isEarned)
        {
            for (int i = 0; i < count; i++) human.DropRandomItem(isEarned);
        }

        /// <summary>
        /// Puts it just inside the nearest cell that the player does not see, unless it is being watched; false if there is none.
        /// </summary>
        bool StepNextDoor(KroxyParkCell cell)
        {
            if (human.IsInView) return true;
            var (left, right) = (Border(-1), Border(1));
            var border = right is null || (left is not null && Dice.Value <= 0.5f) ? left : right;
            if (border is not { _NextPoints: [var start, ..] }) return false;
            (human.Position, human.Route.CurrentNavPoint) = (start.PositionForHuman, start);
            human._Figure.FadeIn();   // the player may have swiped there, or sees the whole row
            return true;

            KroxyNavPoint? Border(int side)
            {
                var next = cell;
                do next = cell.ParkManager.GetCell(next.ParkPosition.Beside(side));
                while (next is { IsInView: true });
                return next?.GetInOutCell(new(-side));
            }
        }

        void DashTo<T>(KroxyParkCell cell) where T : FSMHumanState
        {
            human.Route.MoveTo(cell._NavPoints[0]);
            human.Route.DestPosition = human.FreeSpotAt(cell._NavPoints[0]);
            human.FSM.Change<T>();
        }

        /// <summary>Of a few spots the one with the most elbow room, so that nobody cheers behind another's back.</summary>
        Vector2 FreeSpotAt(KroxyNavPoint point)
        {
            var others = human.HumanManager.Everybody.FindAll(other => other != human && other.Route.DestNavPoint == point);
            return Enumerable.Range(0, SpotsTried).Select(_ => point.PositionForHuman).MaxBy(spot =>
                others.Min(other => (float?)MathF.Abs(other.Route.DestPosition.X - spot.X)) ?? 0);
        }
    }
}
