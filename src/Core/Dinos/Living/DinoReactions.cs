namespace Kroxy.Dinos;

/// <summary>What goes on in a cage can stir a dinosaur, unless the player is busy with it.</summary>
public static class DinoReactions
{
    extension(KroxyParkCageDino dino)
    {
        /// <summary>The very grabs that set it running in circles must not stop it again.</summary>
        bool HasEyesForOthers => !dino.IsInPlay && dino.FSM.State is not FSMDinoStateNewDinoRunAround;

        public void Jump()
        {
            if (dino.HasEyesForOthers) dino.FSM.Change<FSMDinoStateJump>();
        }

        public void LookAtDino(KroxyParkCageDino other)
        {
            if (dino.HasEyesForOthers) dino.FSM.Change<FSMDinoStateIdle>().Watch(other);
        }

        public void RunAroundDino(KroxyParkCageDino other, int index)
        {
            if (!dino.IsInPlay) dino.FSM.Change<FSMDinoStateNewDinoRunAround>().Init(other, index);
        }

        public void AttackDino(KroxyParkCageDino other, DinoStateAttackDinoSO settings)
        {
            if (!dino.IsInPlay) dino.FSM.Change<FSMDinoStateAttackDino>().Init(other, settings);
        }

        public void ChangeState(DinoStateSO settings)
        {
            if (!dino.IsInPlay) dino.FSM.ChangeState(settings.SwitchToState, settings.SwitchToDefaultState);
        }
    }
}
