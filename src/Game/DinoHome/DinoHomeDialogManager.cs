/*
 * Listens to the manager and to the dinosaurs, and derives both arrows anew from the manager's
 * index and count at each event, so it keeps no state of its own.
 */
namespace Kroxy.DinoHome;

/// <summary>Shows an arrow on each side on which a dinosaur waits, while the one on the stage is on its feet.</summary>
public sealed class DinoHomeDialogManager : Component
{
    public DinoHomeManager _Manager = null!;
    public ObjectInOutGroup _ButtonNextDino = null!, _ButtonPrevDino = null!;

    /// <summary>
    /// With three dinosaurs the last index is 2, and 2 &lt; 2 hides the arrow; an empty cage gives
    /// 0 &lt; -1.
    /// </summary>
    bool HasNext => _Manager.SelectedDinoIndex < _Manager.NumDinos - 1;
    bool HasPrevious => _Manager.SelectedDinoIndex > 0;

    protected override void OnCreated()
    {
        DinoHomeManager.EventInitialized.Listen(this, EvManagerInitialized);
        DinoHomeManager.EventDinoSelected.Listen(this, _ => ShowArrows(true));
        DinoHomeItem.EventDinoDragBegin.Listen(this, _ => ShowArrows(false));
        // Let go in the air, it gets its arrows back on landing; let go at height 0, no landing
        // follows.
        DinoHomeItem.EventDinoDragEnd.Listen(this, dino => ShowArrows(dino.IsOnTheGround));
        DinoHomeItem.EventDinoHitGround.Listen(this, _ => ShowArrows(true));
    }

    void EvManagerInitialized(DinoHomeManager manager)
    {
        _ButtonNextDino.SetState(HasNext);
        _ButtonPrevDino.SetState(HasPrevious);
    }

    void ShowArrows(bool shown)
    {
        _ButtonNextDino.StartTransition(shown && HasNext);
        _ButtonPrevDino.StartTransition(shown && HasPrevious);
    }
}
