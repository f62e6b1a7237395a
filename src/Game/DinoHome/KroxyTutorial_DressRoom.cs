using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.DinoHome;

/// <summary>
/// The mask opens the lairs at once. Home from that dig, the player hears of them from the mentor, and is led into the first.
/// </summary>
public sealed class KroxyTutorial_DressRoom : KroxyTutorial_DigSiteCollectable
{
    static readonly GridPoint FirstCage = new(1);

    [LocalizationID] public string _LIDMentorTextPark = "";

    /// <summary>From the lair to the arrow's tip.</summary>
    public Vector2 _TutorialArrowOffset;

    protected override IEnumerator<Wait> Use()
    {
        if (!SaveGame.File._DressRoomUnlocked) OpenLairs();
        Meanwhile(ComeHomeToLair());
        yield return Lead(PresentLair());
    }

    static void OpenLairs()
    {
        SaveGame.File._DressRoomUnlocked = true;
        SaveGame.Save();
        if (KroxyParkManager.IsSingletonCreated) KroxyParkManager.EventDinoLairUnlocked.FastInvoke(ThePark);
    }

    static IEnumerator<Wait> ComeHomeToLair()
    {
        yield return KroxyParkManager.EventParkEnabled.Next();
        ThePark._ParkCamera.MoveToParkCellNow(FirstCage);
    }

    // Something may have taken the camera elsewhere first, such as a new gate from the shop.
    IEnumerator<Wait> PresentLair()
    {
        if (ThePark.GetCell<KroxyParkCell_Cage>(FirstCage)?._DressRoom is not { } lair) yield break;
        if (CellAhead?.ParkPosition != FirstCage) yield return CameraMovesTo(FirstCage.X);
        yield return Say(_LIDMentorTextPark, AreaOf(lair));
        EvTutorialCompleted();
        using var light = Spotlight.On(lair, arrowAt: lair.Transform.Position + _TutorialArrowOffset);
        KroxyTopPanel.SetEnabled(false);
        yield return KroxyParkFader.EventFadeInCompleted.Next(way => way is (Place.Park, Place.DinoLair));
        KroxyTopPanel.SetEnabled(true);
    }
}
