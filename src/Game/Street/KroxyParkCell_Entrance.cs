namespace Kroxy.Street;

/// <summary>The cell at column 0: the gate and its decorations, the ticket booth, and where visitors come and go.</summary>
public sealed class KroxyParkCell_Entrance : KroxyParkCell
{
    public static QelEvent<KroxyParkCell_Entrance> EventEntranceGotFocus;

    public KroxyParkCellObject_TicketBooth _TicketBooth = null!;
    public Vector3Variable _ParkFaderCircleScreenPos = null!;
    public Transform _ParkFaderCircleFocus = null!;

    /// <summary>Where visitors leave and arrive, where they queue at the closed gate, and stand in the open park.</summary>
    public KroxyNavPoint _HumansExitPoint = null!, _HumansEnterPoint = null!;
    public KroxyNavPoint _HumansSpawnPoint = null!, _HumansSpawnPointParkOpen = null!;

    public ObjectSelectableType _DecorationGate = null!;

    /// <summary>The gate is one of them.</summary>
    public ObjectSelectableType[] _Decorations = [];

    public EntranceSpecialOfferHandler _SpecialOfferHandler = null!;
    public KroxyTutorialSO _TutorialSelectDecoration = null!;
    public Vector2 _TutorialArrowOffset;
    public float _TutorialDelayShowArrow = 1;

    KroxyTutorialArrow? m_COTutorialArrow;
    Routine? m_enumDelayShowTutoriaArrow;

    public override void Init(KroxyParkManager manager, GridPoint parkPosition, Vector2 position)
    {
        // A game that ended in the middle of the tutorial needs its ruin back, or there would be nothing to rebuild.
        if (!_TutorialSelectDecoration.IsCompleted) SaveGame.File._SelectableTypesIndex.Remove(_DecorationGate._Id);
        ObjectSelectableType.InitAll(_Decorations, earlier => earlier == 0 ? "" : $" ({earlier})");
        ObjectSelectableType.SetInteractable(_Decorations, _TutorialSelectDecoration.IsCompleted);
        base.Init(manager, parkPosition, position);
        _SpecialOfferHandler.Init(this);
        var focus = _ParkFaderCircleFocus.Position - GlobalPositionForCamera + manager.MainCamera.Transform.Position;
        _ParkFaderCircleScreenPos.Value = manager.ParkToScreenPoint(focus);
        ObjectSelectableType.EventObjectPressed.Listen(this, _ => HideTutorialArrow());
    }

    public override KroxyNavPoint GetRandomHumanSpawnPointParkOpen() => _HumansSpawnPointParkOpen;

    public override void CellOnGotFocus()
    {
        if (HasFocus) return;
        base.CellOnGotFocus();
        EventEntranceGotFocus.FastInvoke(this);
    }

    public void StartTutorialParkDecorations()
    {
        _DecorationGate.Interactable = true;
        _DecorationGate.SetSelected(true);
        _TicketBooth._BoothButton.Interactable = _TicketBooth._IncomeButton.Interactable = false;
        m_enumDelayShowTutoriaArrow ??= CallAfter(_TutorialDelayShowArrow, () =>
            m_COTutorialArrow = ParkManager.PointAt(_DecorationGate.Transform.Position + _TutorialArrowOffset));
    }

    public void EndTutorialParkDecorations()
    {
        ObjectSelectableType.SetInteractable(_Decorations, true);
        _TicketBooth._BoothButton.Interactable = _TicketBooth._IncomeButton.Interactable = true;
    }

    void HideTutorialArrow()
    {
        m_enumDelayShowTutoriaArrow?.Stop();
        m_COTutorialArrow?.Hide();
        (m_enumDelayShowTutoriaArrow, m_COTutorialArrow) = (null, null);
    }
}
