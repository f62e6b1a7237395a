namespace Kroxy.Mentor;

/// <summary>What tutorials are made of: <c>yield return Say(text)</c>.</summary>
public static class TutorialSteps
{
    /// <summary>Whoever stays away from a lesson's cell for so long is shown the way.</summary>
    const float SecondsWithoutWay = 4;

    /// <summary>The park is in view and takes input, and no dialog, spotlight or lesson has the player's attention.</summary>
    public static bool IsParkCalm =>
        KroxyParkManager.IsSingletonCreated && ThePark is { InitCompleted: true, IsParkEnabled: true, Opening.IsUnderWay: false }
        && KroxyParkFader.Underway is null && KroxyGameInput.IsActive
        && DialogManager.singleton.NumOpenedDialogs == 0 && !Spotlight.IsAnyOn && !IsLessonOn;

    /// <summary>From the lesson's first move to its last word; only the lesson itself takes the camera elsewhere meanwhile.</summary>
    public static bool IsLessonOn { get; internal set; }

    /// <summary>One is on, or begins as soon as the park is calm: the player may have to watch when the last dialog has gone.</summary>
    public static bool IsLessonAhead => IsLessonOn || NumLessonsWaiting > 0;

    internal static int NumLessonsWaiting { get; set; }

    public static KroxyParkManager ThePark => KroxyParkManager.singleton;

    /// <summary>The cell on which the camera rests, or for which it is heading. Far from the park there is none.</summary>
    public static KroxyParkCell? CellAhead =>
        KroxyParkManager.IsSingletonCreated ? ThePark.GetCell(ThePark._ParkCamera.DestParkPosition) : null;

    /// <summary>Where the houses of the cell ahead stand.</summary>
    public static Rect AreaOfLawn => OnScreen(new(CellAhead!.GlobalPosition - new Vector2(2.6f, 0), new(5.2f, 4.2f)));

    /// <summary>
    /// The mentor speaks, maybe of a part of the screen that stays in the light; the wait ends when she has left.
    /// </summary>
    public static Wait Say(string textId, Rect? subject = null)
    {
        var left = DialogMentor.EventMentorEndHiding.Next();
        DialogManager.ShowMentor(textId, subject);
        return left;
    }

    /// <summary>What a thing's pictures cover of the screen; none if it shows none.</summary>
    public static Rect? AreaOf(SceneObject? thing) =>
        Around(thing?.GetAllInChildren<SpriteRenderer>().Select(picture => picture.Bounds.Transformed(picture.Transform.Matrix)));

    public static Rect? AreaOfDinos(KroxyParkCell_Cage cage) => Around(cage.ActiveDinos
        .Select(dino => dino.Figure._Puppet).Select(body => body.Bounds.Transformed(body.Transform.Matrix)));

    /// <summary>Seconds of game time in which the player can only watch.</summary>
    public static Wait Pause(float seconds) => Watch(Wait.Seconds(seconds));

    /// <summary>The same for as long as something takes that is sure to end.</summary>
    public static Wait Watch(Wait wait) => Wait.For(Holding(wait));

    /// <summary>
    /// Until the player's camera rests on such a cell; on its way there the player can only watch. A jump behind the curtain
    /// counts once the curtain is open. The cell in view is also looked at again when the given news comes.
    /// </summary>
    public static Wait CameraReaches(Predicate<KroxyParkCell?> wanted, Func<Cue>? news = null) => Wait.For(Reach(wanted, news));

    /// <summary>The same for one certain cell, to which a hand shows the way from wherever the player lingers.</summary>
    public static Wait CameraReaches(GridPoint position) =>
        Wait.For(Reach(cell => cell?.ParkPosition == position, news: null, column: position.X));

    /// <summary>Takes the player to a column.</summary>
    public static Wait CameraMovesTo(int column)
    {
        ThePark._ParkCamera.MoveToParkCell(new(column), ThePark._ParkCamera._MoveTimeToGate);
        return CameraRests();
    }

    /// <summary>A game that starts in the middle of a tutorial shows the way to where it goes on.</summary>
    public static IEnumerator<Wait> ShowWayAfterOpening(GridPoint position)
    {
        yield return KroxyParkManager.EventIntroCompleted.Next();
        ShowWayTo(position.X, delay: 0);
    }

    static void ShowWayTo(int column, float delay)
    {
        int start = ThePark._ParkCamera.DestParkPosition.X;
        if (start != column) KroxyUIManager.SetVisibleHandSwipeRight(start, column, delay);
    }

    static Rect OnScreen(Rect inWorld) => inWorld.Transformed(Camera.Main!.Matrix);

    static Rect? Around(IEnumerable<Rect>? parts) =>
        parts?.Select(OnScreen).Aggregate((Rect?)null, (all, part) => all?.Union(part) ?? part);

    static Wait CameraRests() => Watch(Wait.Until(
        () => !KroxyParkManager.IsSingletonCreated || !ThePark._ParkCamera.IsTransitioning));

    static IEnumerator<Wait> Holding(Wait wait)
    {
        using var hold = KroxyGameInput.Hold(SaveGame.singleton);
        yield return wait;
    }

    static IEnumerator<Wait> Reach(Predicate<KroxyParkCell?> wanted, Func<Cue>? news, int? column = null)
    {
        using var sign = Signpost.To(wanted);
        while (true)
        {
            while (!IsParkCalm) yield return Wait.NextFrame;
            if (wanted(CellAhead))
            {
                yield return CameraRests();
                if (wanted(CellAhead)) yield break;
                continue;
            }
            if (column is { } goal) ShowWayTo(goal, SecondsWithoutWay);
            var moved = KroxyParkManager.EventCameraTransitionToCellBegin.Next().Or(KroxyParkFader.EventJourneyOpened.Next());
            yield return news is null ? moved : moved.Or(news());
        }
    }
}
