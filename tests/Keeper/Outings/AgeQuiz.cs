/*
 * Plays through IsOver, which drags at most one dinosaur per call and ends the game only once the
 * passed time is zero.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>The ages: a row of six that mostly grows from left to right.</summary>
sealed class AgeQuiz(Hands hands, Manners manners) : SmallGame<CorrectLevelManager>(hands, manners)
{
    protected override Place Place => Place.MinigameCorrectLevel;

    protected override bool IsOver()
    {
        if (Game._Timer.PassedTime == 0) return true;
        if (!Game._Timer.Enabled || Game._Slots.Where(slot => slot.IsOpen).ToList() is not [var next, ..] open) return false;
        // A miss aims at the last open slot, so with one slot left even a miss lands right.
        var place = Knows(seconds: 0.6f, chance: 0.9f) ? next : open[^1];
        if (Hands.Seen($"Aged{next.Level}") is { } dino)
            Hands.Drag(Screen.PointOf(dino), Screen.PointOf(place.Object), seconds: 0.35f);
        return false;
    }
}
