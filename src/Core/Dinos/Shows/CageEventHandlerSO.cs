namespace Kroxy.Dinos;

/// <summary>Decides when the dinosaurs of a cage put on a show. The cage tells it of its focus and of its visitors.</summary>
public abstract class CageEventHandlerSO : Asset
{
    public virtual void Init(KroxyParkCell_Cage cage) { }
    public virtual void OnDestroyEvent(KroxyParkCell_Cage cage) { }
    public virtual void CellOnGotFocus(KroxyParkCell_Cage cage) { }
    public virtual void CellOnLostFocus(KroxyParkCell_Cage cage) { }
    public virtual bool CanStartEvent(KroxyParkCell_Cage cage) => true;
    public virtual void ProcessEvent(KroxyParkCell_Cage cage) { }
    public virtual void HumanSpectatorStart(KroxyParkCell_Cage cage, Component human) { }
    public virtual void HumanSpectatorEnd(KroxyParkCell_Cage cage, Component human) { }
}
