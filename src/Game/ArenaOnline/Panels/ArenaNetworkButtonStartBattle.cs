namespace Kroxy.ArenaOnline;

/// <summary>Starts the search for an opponent, and the battle as soon as both teams stand.</summary>
public sealed class ArenaNetworkButtonStartBattle : Component
{
    /// <summary>The team is settled.</summary>
    public static QelEvent EventButtonPressed;

    /// <summary>The button has gone after a press: the search may begin.</summary>
    public static QelEvent EventButtonEndHiding;

    /// <summary>The teams of both players stand: the panels come, and the countdown runs.</summary>
    public static QelEvent EventStartBattle;

    public BattleSide _Player = null!;
    public Button _Button = null!;
    public ObjectInOutGroup _Fader = null!;
    public AudioClip? _SfxStartBattle;

    bool m_bEntered;

    public bool CanStartBattle => m_bEntered && _Player.HasAnyDinoAlive;

    public void EvBtnPressed()
    {
        if (!QelNetworkManager.IsInternetConnection) DialogManager.ShowNoInternetConnection();
        else if (CanStartBattle) StartRoutine(Leave());
    }

    protected override void OnCreated()
    {
        _Player.EventAnimEnterCompleted.Listen(this, _ => Offer(true));
        _Player.EventDinoSelected.Listen(this, _ => Offer(m_bEntered));
        ArenaNetworkManager.EventReturnToParkPressed.Listen(this, _ => Offer(false));
        DialogMultiplayerMatchMaker.EventButtonClosePressed.Listen(this, EvBtnCancelMultiPressed);
        ArenaNetworkManager.EventAllNetworkPlayersReadyForBattle.Listen(this, _ => EvAllPlayersReadyForBattle());
    }

    void Offer(bool entered)
    {
        m_bEntered = entered;
        _Fader.StartTransition(_Button.Interactable = CanStartBattle);
    }

    IEnumerator<Wait> Leave()
    {
        EventButtonPressed.FastInvoke();
        Offer(false);
        if (QelNetworkManager.IsFriendlyBattle) HerokuSessionManager.StartArenaBattle();
        yield return _Fader.Settled;
        EventButtonEndHiding.FastInvoke();
    }

    void EvBtnCancelMultiPressed()
    {
        Offer(true);
        if (QelNetworkManager.IsFriendlyBattle) HerokuSessionManager.FreezeArenaBattle();
    }

    void EvAllPlayersReadyForBattle()
    {
        KroxySfxManager.PlayOnceSfx(_SfxStartBattle);
        EventStartBattle.FastInvoke();
    }
}
