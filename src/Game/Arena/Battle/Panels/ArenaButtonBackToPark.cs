namespace Kroxy.Arena;

/// <summary>Leaves the arena while the team is being chosen.</summary>
public sealed class ArenaButtonBackToPark : Component
{
    public static QelEvent EventButtonPressed;

    public ArenaManager _Arena = null!;
    public ArenaTutorial _Tutorial = null!;
    public Button _Button = null!;
    public ObjectInOutGroup _Fader = null!;

    public void EvBtnPressed()
    {
        _Button.Interactable = false;
        EventButtonPressed.FastInvoke();
    }

    protected override void OnCreated()
    {
        // The first time it waits for a choice, unless there is a team already, or nobody to choose.
        _Arena._EnemyAIDinosManager.EventAnimEnterCompleted.Listen(this,
            _ => Offer(!_Tutorial.IsRunning || _Arena._PlayerDinosManager.HasAnyDinoAlive || !_Arena.Book.HasAnyFit));
        _Arena._PlayerDinosManager.EventDinoSelected.Listen(this, _ => Offer(true));
        ArenaButtonStartBattle.EventButtonPressed.Listen(this, () => Offer(false));
    }

    void Offer(bool offered) => _Fader.StartTransition(_Button.Interactable = offered);
}
