/*
 * Offers the way out from the end of the dinos' entrance until the start button is pressed, and
 * again if the matchmaker is closed. A press either leaves at once or, with a tournament run under
 * way, raises EventButtonPressedNeedConfirm; a yes in DialogTournamentExit then arrives at the
 * same Leave.
 */
namespace Kroxy.ArenaOnline;

/// <summary>Leaves the online arena while the team is being chosen. A run of won battles needs a second word.</summary>
public sealed class ArenaNetworkButtonBackToPark : Component
{
    public static QelEvent EventButtonPressed, EventButtonPressedNeedConfirm;

    public ArenaNetworkManager _Arena = null!;
    public Button _Button = null!;
    public ObjectInOutGroup _Fader = null!;

    public void EvBtnPressed()
    {
        // With no battle won yet there is no run to lose, so even a tournament is left without a
        // question.
        bool isRunUnderway = QelNetworkManager.IsTournamentBattle && _Arena.NumTournamentsBattlesWon > 0;
        if (isRunUnderway) EventButtonPressedNeedConfirm.FastInvoke();
        else Leave();
    }

    protected override void OnCreated()
    {
        _Arena._PlayerDinosManager.EventAnimEnterCompleted.Listen(this, _ => Offer(true));
        ArenaNetworkButtonStartBattle.EventButtonPressed.Listen(this, () => Offer(false));
        DialogMultiplayerMatchMaker.EventButtonClosePressed.Listen(this, () => Offer(true));
        DialogTournamentExit.EventButtonYesPressed.Listen(this, Leave);
    }

    void Leave()
    {
        _Button.Interactable = false;
        EventButtonPressed.FastInvoke();
    }

    /// <summary>
    /// The one value sets both the button and its fader, so the button takes presses only while it
    /// is offered.
    /// </summary>
    void Offer(bool offered) => _Fader.StartTransition(_Button.Interactable = offered);
}
