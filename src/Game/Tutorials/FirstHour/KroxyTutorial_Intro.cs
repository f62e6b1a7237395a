using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.Tutorials;

/// <summary>
/// From the overgrown gate to the first dinosaur. The garage, the map, the dig site, the workshop and the building site each
/// teach their own part in between. A game closed before the dinosaur is rebuilt begins anew, and only remembers the name;
/// one closed later goes on at the dinosaur's home.
/// </summary>
public sealed class KroxyTutorial_Intro : KroxyTutorialSO
{
    const int Gate = 0, Garage = -1, FirstCage = 1;

    public static QelEvent EventShowDialogEnterPlayerName;

    /// <summary>The mentor has presented the hangar.</summary>
    public static QelEvent EventShowcaseHangar;

    /// <inheritdoc cref="DigSiteIntro.HighlightsBoxes"/>
    public static bool HiglightBones
    {
        get => DigSiteIntro.HighlightsBoxes;
        set => DigSiteIntro.HighlightsBoxes = value;
    }

    [LocalizationID] public string _MentorFirstTextID = "", _MentorEnteredName = "", _MentorPurchaseVehicle = "";
    [LocalizationID] public string _MentorFirstCrate = "";
    public float _DelayAfterDropCrateCompleted = 1, _DelayShowcaseCrate = 1;
    public float _DelayShowFirstDino = 4, _DelayShowHandSwipeRight = 2;

    /// <summary>
    /// The save calls it done as soon as there is a dinosaur to keep. That sits in its box then, and without it the next lessons
    /// make no sense.
    /// </summary>
    protected override bool IsOver(SaveFile save) => base.IsOver(save)
        && (save.isTutorialCompleted(eTutorialID.SecondGo) || save._Cages.Count == 0
            || save._Cages.Values.Any(cage => !cage._FirstTime));

    protected override IEnumerator<Wait> Steps()
    {
        if (SaveGame.File.HasBegun()) yield return Lead(ReturnToFirstHome());
        else
        {
            HiglightBones = true;
            Meanwhile(Welcome());
            yield return Wait.For(PresentCrate());
            yield return Wait.For(MeetFirstDino());
        }
        EvTutorialCompleted();
        KroxyUIManager.SetVisibleHandSwipeRight(FirstCage, Gate, _DelayShowHandSwipeRight);
    }

    IEnumerator<Wait> Welcome()
    {
        using var sign = Signpost.To(cell => cell.ParkPosition.X == Garage);
        yield return KroxyParkManager.EventIntroCompleted.Next();
        yield return Say(_MentorFirstTextID, KroxyTutorial_RebuildPark.AreaOfGate);
        EventShowDialogEnterPlayerName.FastInvoke();
        yield return DialogManager.EventDialogEndHiding.Next();
        yield return Say(_MentorEnteredName);

        KroxyUIManager.SetVisibleHandSwipeRight(Gate, Garage);
        yield return CameraReaches(new GridPoint(Garage));
        var hangar = CellAhead!.Object.GetInChildren<KroxyParkCellObject_Hangar>()!;
        yield return Say(_MentorPurchaseVehicle, AreaOf(hangar.Object));
        ThePark.CameraMovementActive = false;
        hangar.Showcase();
        EventShowcaseHangar.FastInvoke();
    }

    IEnumerator<Wait> PresentCrate()
    {
        var crate = KroxyParkCellObject_Crate.EventUnlocked.Next();
        yield return crate;
        yield return KroxyParkCellObject_Crate.EventDropCompleted.Next();
        yield return Pause(_DelayAfterDropCrateCompleted);
        yield return Say(_MentorFirstCrate, AreaOf(crate.Value.Object));
        yield return Pause(_DelayShowcaseCrate);
        crate.Value.ShowcaseCrate();
        yield return KroxyParkCellObject_Crate.EventTutorialCompleted.Next();
    }

    /// <summary>By now it is a building site, or the box stands there.</summary>
    IEnumerator<Wait> ReturnToFirstHome()
    {
        if (IsOver(SaveGame.File)) yield break;   // a quick hand has opened the box first
        TopPanelCues.PresentCoins();
        yield return CameraMovesTo(FirstCage);
        ThePark.CameraMovementActive = false;
        if (ThePark.GetCell<KroxyParkCell_CageUnderConstruction>(new(FirstCage)) is { } site) site.TeachSpeedUp();
        else TopPanelCues.PresentGems();
        yield return Wait.For(MeetFirstDino());
    }

    IEnumerator<Wait> MeetFirstDino()
    {
        var cage = KroxyParkCell_Cage.EventDinoBoxPressed.Next();
        yield return cage;
        yield return Pause(_DelayShowFirstDino);
        ThePark.CameraMovementActive = true;
        var greeting = (KroxyTutorial_FirstDino)ThePark.GetTutorial(eTutorialID.VeloBox);
        greeting.Greet(cage.Value);
        yield return DialogMentor.EventMentorStartHiding.Next();
        greeting.EvTutorialCompleted();
    }
}
