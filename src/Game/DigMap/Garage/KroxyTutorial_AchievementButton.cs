using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.DigMap;

/// <summary>At the garage a star flies up to the top panel, and waits there to be pressed.</summary>
public sealed class KroxyTutorial_AchievementButton : KroxyTutorialSO
{
    /// <summary>Asks the jeep to send the star off.</summary>
    public static QelEvent EventEmitXP;

    [LocalizationID] public string _MentorTextAchievements = "";
    public GridPoint cell_pos = new(-1);
    public Template<KroxyTutorialArrow> _TutorialFinger = null!;
    public Vector2 _FingerOffset = new(-24, -14);

    protected override IEnumerator<Wait> Steps()
    {
        Meanwhile(ShowWayAfterOpening(cell_pos));
        yield return CameraReaches(cell_pos);
        yield return Lead(PresentStar());
    }

    IEnumerator<Wait> PresentStar()
    {
        yield return Say(_MentorTextAchievements);
        EventEmitXP.FastInvoke();
        yield return KroxyCurrencyEmitter.EventResourcesEndMoving.Next((_, kind) => kind == KroxyCollectedResource.EType.XP);
        var star = Scenes.FindAll<KroxyTopPanelXp>(includeInactive: true)[0].Object;
        var finger = PointAt(star);
        try { yield return KroxyTopPanelXp.EventPressed.Next(); }
        finally { finger.Hide(); }
        EvTutorialCompleted();
    }

    // Beside the star, which shakes, and held by the same corner of a window that may change its size.
    KroxyTutorialArrow PointAt(SceneObject star)
    {
        var finger = _TutorialFinger.Instantiate(star.Parent);
        (finger.Transform.AnchorMin, finger.Transform.AnchorMax) = (star.Transform.AnchorMin, star.Transform.AnchorMax);
        finger.Transform.Position = Screen.PointOf(star) + _FingerOffset;
        return finger;
    }
}
