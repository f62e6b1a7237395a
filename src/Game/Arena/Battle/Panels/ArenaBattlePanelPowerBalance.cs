/*
 * Shows both teams' power as numbers and a bar: Compare sets the bar's goal and enables the
 * component, and Tick moves towards it until it is reached.
 */
namespace Kroxy.Arena;

/// <summary>Compares the power of the two teams while the player's is being chosen.</summary>
public sealed class ArenaBattlePanelPowerBalance : Component
{
    public BattleFlow _Flow = null!;
    public ObjectInOutGroup _InOut = null!;
    public Text _PlayerPower = null!, _EnemyPlayerPower = null!;

    /// <summary>The player's part, and its width when that is nothing and everything.</summary>
    public Transform _BalanceProgressBar = null!;

    public Vector2 _MinMaxWidth = new(32, 700);
    public float _ProgressSpeed = 1;

    float m_fCurrentLerp, m_fDestLerp;

    protected override void OnCreated()
    {
        _Flow._Enemy.EventAnimEnterCompleted.Listen(this, EvEnemyDinosEnterCompleted);
        _Flow._Player.EventDinoSelected.Listen(this, _ => Compare());
        _Flow.EventStartBattle.Listen(this, _InOut.StartTransitionOut);
    }

    protected override void Tick()
    {
        m_fCurrentLerp = Maths.MoveTowards(m_fCurrentLerp, m_fDestLerp, _ProgressSpeed * Time.UnscaledDelta);
        _BalanceProgressBar.Size = new(Maths.Lerp(_MinMaxWidth.X, _MinMaxWidth.Y, m_fCurrentLerp), _BalanceProgressBar.Size.Y);
        // Stops the ticking on arrival; Compare turns it on again.
        Enabled = m_fCurrentLerp != m_fDestLerp;
    }

    void EvEnemyDinosEnterCompleted(BattleSide enemy)
    {
        Compare();
        // The first comparison skips the slide, so the bar is at its goal when the panel comes in.
        m_fCurrentLerp = m_fDestLerp;
        _InOut.StartTransitionIn();
    }

    void Compare()
    {
        // 300 against 100 gives 0.75, a width of 533 between 32 and 700. With no power on either
        // side the share is 0.
        var (player, enemy) = (_Flow._Player.TotalPowerBaseFloat, _Flow._Enemy.TotalPowerBaseFloat);
        _PlayerPower.SetGrouped(player);
        _EnemyPlayerPower.SetGrouped(enemy);
        (m_fDestLerp, Enabled) = ((float)player / Math.Max(player + enemy, 1), true);
    }
}
