/*
 * Plays the car's part in the tutorials, one step for each event that the garage, the star lesson
 * or the second-trip lesson raises. The vehicle object calls Init, which subscribes only to the
 * steps still ahead of the player, and calls EvGoPressed when GO is pressed, which clears the
 * arrow and spotlight kept in the fields. Handlers for one-time steps unsubscribe before they do
 * anything else.
 */
namespace Kroxy.DigMap;

/// <summary>The car's part in the first tutorials: the first trip, the star that flies from GO, and the second trip.</summary>
public sealed class VehicleLessons : Component
{
    public KroxyTutorialSO _TutorialAchievementButton = null!, _TutorialSecondGO = null!;
    public float _DelayShowFirstCar = 0.6f;

    /// <summary>From the GO button to the arrow's tip.</summary>
    public Vector2 _TutorialArrowOffset;

    KroxyParkCellObject_Vehicle m_pVehicle = null!;
    Spotlight? m_pSpotlight;
    KroxyTutorialArrow? m_COTutorialArrow;

    KroxyParkManager Park => m_pVehicle.ParkManager;
    KroxyParkButton Go => m_pVehicle._Button;
    Vector2 ArrowPoint => Go.Transform.Position + _TutorialArrowOffset;

    internal void Init(KroxyParkCellObject_Vehicle vehicle)
    {
        m_pVehicle = vehicle;
        if (!SaveGame.File.HasBegun())
        {
            DialogHangar.EventVehiclePurchased.Listen(this, EvFirstCarPurchased);
            KroxyParkCellObject_Crate.EventTutorialCompleted.Listen(this, _ => Go.Interactable = true);
        }
        if (!_TutorialAchievementButton.IsCompleted) KroxyTutorial_AchievementButton.EventEmitXP.Listen(this, EvEmitXP);
        if (!_TutorialSecondGO.IsCompleted) KroxyTutorial_SecondGO.EventShowcaseSecondGO.Listen(this, EvShowcaseSecondGO);
    }

    internal void EvGoPressed()
    {
        m_pSpotlight?.Dispose();
        m_COTutorialArrow?.Hide();
        (m_pSpotlight, m_COTutorialArrow) = (null, null);
        // In the intro GO works once; the crate listener set up in Init makes it pressable again.
        if (!Park.IsIntroCompleted) Go.Interactable = false;
    }

    void EvFirstCarPurchased(VehicleSO vehicle)
    {
        // Later purchases in the same session must not replay the first arrival.
        DialogHangar.EventVehiclePurchased -= EvFirstCarPurchased;
        StartRoutine(DelayTutorialShowButtonGO());
    }

    IEnumerator<Wait> DelayTutorialShowButtonGO()
    {
        // Input is held until the routine ends, by default 0.6 + 0.5 = 1.1 seconds plus the frames
        // between, so nothing can be tapped before the spotlight stands.
        using var hold = KroxyGameInput.Hold(this);
        yield return Wait.Seconds(_DelayShowFirstCar);
        // Must precede DriveUp, which plays its animation on the model created here.
        m_pVehicle.InitVehicle();
        m_pVehicle.DriveUp();
        yield return Wait.Seconds(m_pVehicle._DelayShowButtonGO);
        m_pVehicle._ButtonInOut.StartTransitionIn();
        m_pSpotlight = Spotlight.On(m_pVehicle._ButtonInOut.Object, ArrowPoint);
    }

    void EvShowcaseSecondGO()
    {
        KroxyTutorial_SecondGO.EventShowcaseSecondGO -= EvShowcaseSecondGO;
        Park.CameraMovementActive = true;
        m_COTutorialArrow = Park.PointAt(ArrowPoint);
    }

    void EvEmitXP()
    {
        KroxyTutorial_AchievementButton.EventEmitXP -= EvEmitXP;
        ShadePark(true);
        KroxyCurrencyEmitter.EmitCurrencyBackUI(KroxyCollectedResource.EType.XP, 0, Screen.PointOf(Go.Object));
        // Subscribed only now, so that a press on the star before the park is shaded does not use
        // up the handler that lifts the shade.
        KroxyTopPanelXp.EventPressed.Listen(this, EvStarPressed);
    }

    void EvStarPressed()
    {
        KroxyTopPanelXp.EventPressed -= EvStarPressed;
        ShadePark(false);
    }

    void ShadePark(bool shaded)
    {
        Park.BlackVisible = shaded;
        Park.Interactable = Park.CameraMovementActive = !shaded;
    }
}
