namespace Kroxy.Arena;

/// <summary>Starts a battle against the computer. It shows when both teams are in, and the player's has somebody in it.</summary>
public sealed class ArenaButtonStartBattle : Component
{
    public static QelEvent EventButtonPressed;

    /// <summary>The button has gone: the countdown may begin.</summary>
    public static QelEvent EventStartBattle;

    public BattleFlow _Flow = null!;
    public ObjectInOutGroup _Fader = null!;
    public AudioClip? _SfxStartBattle;

    bool m_bBothEntered;

    public bool CanStartBattle => m_bBothEntered && _Flow._Player.HasAnyDinoAlive;

    public void EvBtnPressed()
    {
        if (!CanStartBattle) return;
        KroxySfxManager.PlayOnceSfx(_SfxStartBattle);
        EventButtonPressed.FastInvoke();
        Offer(false);
        StartRoutine(StartWhenGone());
    }

    protected override void OnCreated()
    {
        _Flow._Enemy.EventAnimEnterCompleted.Listen(this, _ => Offer(true));
        _Flow._Player.EventDinoSelected.Listen(this, _ => Offer(m_bBothEntered));
        ArenaButtonBackToPark.EventButtonPressed.Listen(this, () => Offer(false));
    }

    void Offer(bool bothEntered)
    {
        m_bBothEntered = bothEntered;
        _Fader.StartTransition(CanStartBattle);
    }

    IEnumerator<Wait> StartWhenGone()
    {
        yield return _Fader.Settled;
        EventStartBattle.FastInvoke();
    }
}
