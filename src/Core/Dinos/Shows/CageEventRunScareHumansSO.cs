namespace Kroxy.Dinos;

/// <summary>
/// Now and then one dinosaur frightens the visitors; the more of them watch, the likelier. All cages that share the asset
/// share its pause between two shows.
/// </summary>
public sealed class CageEventRunScareHumansSO : CageEventHandlerSO
{
    /// <summary>Real seconds.</summary>
    public float _MinTimeBtwEvents = 30;

    public float _EventProbPerHuman = 0.1f;

    double m_fLastTimeEventBegin;

    public bool CanStartEventSinceLastOne => Time.Real - m_fLastTimeEventBegin >= _MinTimeBtwEvents;

    public bool CanStartEventProbability(KroxyParkCell_Cage cage) => _EventProbPerHuman * cage.NumSpectators >= Dice.Value;

    public override void Init(KroxyParkCell_Cage cage) => m_fLastTimeEventBegin = 0;
    public override void CellOnGotFocus(KroxyParkCell_Cage cage) => TryEvent(cage);
    public override void HumanSpectatorStart(KroxyParkCell_Cage cage, Component human) => TryEvent(cage);

    public override bool CanStartEvent(KroxyParkCell_Cage cage) =>
        cage is { HasFocus: true, NumDinosActive: > 0, NumSpectators: > 0 }
        && CanStartEventSinceLastOne && CanStartEventProbability(cage);

    public override void ProcessEvent(KroxyParkCell_Cage cage)
    {
        if (cage.GetDinoActive(Dice.Range(0, cage.NumDinosActive)) is not { } dino) return;
        if (dino._StateCageEventOnFocus is { } part && part.CanStartEvent(dino)) part.ProcessEvent(dino);
        m_fLastTimeEventBegin = Time.Real;
    }

    void TryEvent(KroxyParkCell_Cage cage)
    {
        if (CanStartEvent(cage)) ProcessEvent(cage);
    }
}
