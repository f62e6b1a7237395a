/*
 * Shows the saved multiplayer rating when the player's dinos begin to enter, hides it when the
 * start button is pressed, and brings it back, read afresh from the save, if the matchmaker is
 * closed.
 */
namespace Kroxy.ArenaOnline;

/// <summary>The player's rating, while the team is being chosen.</summary>
public sealed class ArenaNetworkBattlePanelUI_KO : Component
{
    public ArenaNetworkManager _Arena = null!;
    public Text _Progress = null!;
    public ObjectInOutGroup _InOut = null!;

    protected override void OnCreated()
    {
        _Arena._PlayerDinosManager.EventAnimEnterStart.Listen(this, _ => Show());
        ArenaNetworkButtonStartBattle.EventButtonPressed.Listen(this, _InOut.StartTransitionOut);
        DialogMultiplayerMatchMaker.EventButtonClosePressed.Listen(this, Show);
    }

    void Show()
    {
        _Progress.SetGrouped(SaveGame.File.ArenaMultiplayerRating);
        _InOut.StartTransitionIn();
    }
}
