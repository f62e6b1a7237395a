/*
 * Collect sets a moment in real time and shows the waiting icon; once Tick reaches that moment it
 * rolls the round and hands it to Ready. Halt calls the roll off.
 */
namespace Kroxy.Arena;

/// <summary>The computer's side: it thinks for a while, as a person would, and then rolls its round.</summary>
public class ArenaDinosManager_EnemyAI : BattleSide
{
    /// <summary>
    /// Infinity means that no roll is due.
    /// </summary>
    double m_fRollAt = double.PositiveInfinity;

    public ArenaNetworkBotSettings Tier { get; set; } = null!;

    public override void Halt()
    {
        base.Halt();
        m_fRollAt = double.PositiveInfinity;
    }

    protected override void Collect(ArenaDino dino)
    {
        m_fRollAt = Time.Real + GetDelayToAttack(dino.NumAttacksPerRound);
        Marks.IconWaitingVisible = true;
    }

    protected virtual float GetDelayToAttack(int numAttacksPerRound) =>
        Tier._DelayToAttack + Tier._ExtraDelayPerAttack * numAttacksPerRound;

    protected override void Tick()
    {
        if (Time.Real < m_fRollAt) return;
        // Cleared before Ready, so one Collect rolls once and a moment set during Ready survives.
        m_fRollAt = double.PositiveInfinity;
        Marks.IconWaitingVisible = false;
        Ready(ComputerRoll.Roll(Tier, SelectedDino.ArenaDinoLevelSettings, SelectedDino.CurrentPower));
    }
}
