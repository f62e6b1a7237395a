using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.Tutorials;

/// <summary>
/// The park's own side of two tutorials: it shows off the ruined gate, and leads into the lair once that has opened.
/// </summary>
public sealed class ParkTutorialHooks : Component
{
    static readonly GridPoint FirstCage = new(1);

    public KroxyTutorial_RebuildPark _TutorialsSelectParkDecoration = null!;
    public KroxyTutorialSO _TutorialDinoDecoration = null!;
    [LocalizationID] public string _TutorialDinoDecorationParkText = "ID_SZAFA_TUT";
    public Vector2 _TutorialArrowDinoLairOffset;

    protected override void OnCreated()
    {
        _TutorialsSelectParkDecoration.EventShowcaseGate.Listen(this, () => StartRoutine(ShowcaseGate()));
        _TutorialDinoDecoration.EventCompleted.Listen(this, EvTutorialDinoDecorationCompleted);
    }

    IEnumerator<Wait> ShowcaseGate()
    {
        var entrance = ThePark.GetCell<KroxyParkCell_Entrance>(new(0))!;
        using (Spotlight.On(entrance._DecorationGate.Object))
        {
            KroxyParkManager.EventHideUI.FastInvoke(ThePark);
            entrance.StartTutorialParkDecorations();
            yield return _TutorialsSelectParkDecoration.EventCompleted.Next();
        }
        KroxyParkManager.EventShowUI.FastInvoke(ThePark);
        entrance.EndTutorialParkDecorations();
    }

    // The mask is found at a dig site: the park is hidden, so the routine begins when it is shown again.
    void EvTutorialDinoDecorationCompleted(KroxyTutorialSO found)
    {
        SaveGame.File._DressRoomUnlocked = true;
        KroxyParkManager.EventDinoLairUnlocked.FastInvoke(ThePark);
        StartRoutine(LeadIntoLair());
    }

    IEnumerator<Wait> LeadIntoLair()
    {
        if (!ThePark._ParkCamera.IsShown) yield return KroxyParkManager.EventParkEnabled.Next();
        ThePark._ParkCamera.MoveToParkCellNow(FirstCage);
        yield return _TutorialDinoDecoration.Lead(PresentLair());
    }

    // Something may have taken the camera elsewhere first, such as a new gate from the shop.
    IEnumerator<Wait> PresentLair()
    {
        if (ThePark.GetCell<KroxyParkCell_Cage>(FirstCage)?._DressRoom is not { } lair) yield break;
        if (CellAhead?.ParkPosition != FirstCage) yield return CameraMovesTo(FirstCage.X);
        yield return Say(_TutorialDinoDecorationParkText, AreaOf(lair));
        using var light = Spotlight.On(lair, arrowAt: lair.Transform.Position + _TutorialArrowDinoLairOffset);
        KroxyTopPanel.SetEnabled(false);
        yield return KroxyParkFader.EventFadeInCompleted.Next(way => way is (Place.Park, Place.DinoLair));
        KroxyTopPanel.SetEnabled(true);
    }
}
